#pragma once

#include "players/card/TrainingOffer.h"
#include "training/personal/ChosenPlayer.h"
#include "ui/lessons/TutorialHand.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/controls/Tabs.h"
#include "ui/widgets/lists/Scroller.h"

/// One player at a time gets better for credits: he stands there with all he can do, and the others wait in a list,
/// each with his price. For a while an offer may lower the prices, or have the training bring more.
class TrainingPersonal_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(TrainingPersonal_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(ChosenPlayer, chosen)
  WIDGET(SceneItem, offerBackground)
  WIDGET(Label, offerText)
  WIDGET(Countdown, countdownLabel)
  WIDGET(Tabs, orders)
  WIDGET(Scroller, scroller)

 public:
  enum SortingOption { QUALITY = 1, POTENTIAL, AGE };
  Q_ENUM(SortingOption)

 protected:
  void OnShow() override;

 private:
  void Load();
  void PointAtTraining();
  void ShowOffer();
  void Sort(SortingOption order);
  void ShowPlayers(bool keepPosition);
  void Choose(qint64 player);
  void Train(bool isHomegrown);
  void OnPlayerTrained(const Zarvo::Player& trained);
  void ChooseFocus();
  const Zarvo::Player* ChosenOne() const;

  std::vector<Zarvo::Player> players_;
  std::optional<TrainingOffer> offer_;
  qint64 chosen_ = 0;
  TutorialHand hand_;
};
