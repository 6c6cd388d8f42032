#pragma once

#include <QtQml/qqmlregistration.h>

#include "platform/items/Label.h"
#include "platform/items/Picture.h"

/// The head of a sponsor's paper: his sign and his name in his colours.
class SponsorHead : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SponsorHeadBehaviour)
  WIDGET(Picture, sponsorLogo)
  WIDGET(Label, sponsorName)

 public:
  void show(int sponsorId) {
    static constexpr std::array names{"LARKMILL", "QUANDREL", "TINDERVO", "BRINDLOW",
                                      "ORRINDA",  "MOLLABY",  "VOLTWICK", "KESTWIN"};
    const auto sponsor = std::size_t(qAbs(qint64(sponsorId))) % names.size();
    sponsorLogo->setSprite("sponsors/head" + QString::number(sponsor));
    sponsorName->setPlainText(names[sponsor]);
  }
};
