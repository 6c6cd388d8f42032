#pragma once

#include "training/daily/NextTraining.h"
#include "training/report/QualityBubble.h"
#include "training/result/TrainedSquad.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/lists/Scroller.h"

struct TrainingReportPage {
  bool isNew = false;                      // the user comes from the training: the gains land one by one
  std::optional<NextTraining> known = {};  // saves a question, once
};

/// What the last training did: the gains of each line on the pitch, every player beside it, and the time until the next
/// one. After a training the figures land one by one.
class TrainingReport_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(TrainingReport_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Waiting, gains)
  WIDGET(SceneItem, totalHolder)
  WIDGET(Label, totalLabel)
  WIDGET(SceneItem, flare)
  WIDGET(SceneItem, squadValueHolder)
  WIDGET(Label, squadValueLabel)
  WIDGET(QualityBubble, goalkeeping)
  WIDGET(QualityBubble, defence)
  WIDGET(QualityBubble, midfield)
  WIDGET(QualityBubble, attack)
  WIDGET(Scroller, scroller)
  WIDGET(MainButton, buttonExpand)
  WIDGET(SceneItem, countdownHolder)
  WIDGET(Countdown, countdown)
  WIDGET(MainButton, buttonDailyTraining)
  WIDGET(MainButton, buttonCamp)
  WIDGET(SceneItem, campBadge)
  WIDGET(MainButton, buttonPersonal)
  WIDGET(SceneItem, personalBadge)
  Q_PROPERTY(bool isBeginner MEMBER isBeginner_ NOTIFY expandedChanged)  // all skills, above what the team gained
  Q_PROPERTY(bool isExpanded READ isExpanded NOTIFY expandedChanged)
  Q_PROPERTY(double timeLeft MEMBER timeLeft_ NOTIFY timeLeftChanged)  // share of the longest wait so far

 public:
  bool isExpanded() const { return isExpanded_; }

  // What the training behind the next report was. Shown once.
  static inline bool trainingDataIsFromCamp = false;
  static inline QString clubValueIncrease;

 Q_SIGNALS:
  void expandedChanged();
  void timeLeftChanged();

 protected:
  void OnShow() override;

 private:
  void BindButtons();
  void StartCountdown(const NextTraining& next);
  void ShowGains(const TrainedSquad& squad);
  void ShowPlayers();
  void Expand();
  void ShowOverview();
  void LandOneByOne();
  void AskForOffer();

  static inline double longestWait_ = 0;  // seconds

  std::vector<Zarvo::Player> players_;  // the largest gain first
  bool isFromCamp_ = false;
  bool isBeginner_ = false;
  bool isExpanded_ = false;
  double timeLeft_ = 0;
};
