#pragma once

#include "fans/community/CommunityLinks.h"
#include "fans/support/FanHero.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"

/// Where the game's players meet in the social network: its news, and groups to talk in. Only who speaks the language
/// of the national group sees it.
class FanMenuCommunity_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(FanMenuCommunity_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(FanHero, hero)
  WIDGET(SceneItem, frameHolder)
  WIDGET(MainButton, news)
  WIDGET(MainButton, engDebate)
  WIDGET(MainButton, localDebate)
  WIDGET(Picture, nationalityLocal)

 public:
  /// In the network's own app, or on the web. No link for an id with anything in it that ids don't have.
  static QUrl LinkTo(const QString& kind, const QString& id, bool hasApp);

 protected:
  void OnShow() override;

 private:
  void OnData(const CommunityLinks& links);

  bool isIn_ = false;  // the frame has come in
};
