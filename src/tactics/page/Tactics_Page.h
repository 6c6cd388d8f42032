#pragma once

#include "tactics/page/Tactics_Slide.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/widgets/Waiting.h"

/// Where the user sets his team for the matches to come.
class Tactics_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(Tactics_PageBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Tactics_Slide, tacticsSlide)

 public:
  explicit Tactics_Page(QQuickItem* parent = nullptr) : OrvanePage(parent) {}
  QString GetPageName() const override;

 protected:
  void OnShow() override;
};
