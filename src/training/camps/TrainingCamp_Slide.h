#pragma once

#include "training/camps/TrainingCamp.h"
#include "training/result/SquadTraining.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/Waiting.h"

/// Three camps to send the whole team to. For a while one may cost less or bring more; a camp that was won stands there
/// alone.
class TrainingCamp_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(TrainingCamp_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(SceneItem, frame)  // slides in
  WIDGET(TrainingCamp, campLeft)
  WIDGET(TrainingCamp, campMiddle)
  WIDGET(TrainingCamp, campRight)
  WIDGET(SceneItem, timerHolder)
  WIDGET(Countdown, timerCountdowner)
  Q_PROPERTY(int wonCamp MEMBER wonCamp_ NOTIFY wonCampChanged)  // 0 for none

 Q_SIGNALS:
  void wonCampChanged();

 protected:
  void OnShow() override;

 private:
  void SlideIn();
  void TellWait();
  void ShowCamps(const CampsReply& reply);
  void ShowWonCamp(const CampsReply& reply);
  void ShowOffer(CampsReply reply);
  void StartCamp(const SquadTraining::Plan& plan);

  int wonCamp_ = 0;
  qint64 openAt_ = 0;  // Unix time, of closed camps
  bool isIn_ = false;
};
