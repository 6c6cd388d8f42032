#pragma once

#include "ui/navigation/Slide.h"
#include "ui/widgets/clubs/TeamFigures.h"
#include "ui/widgets/controls/MainButton.h"

struct TrainingPage {
  std::optional<int> skipCost = {};  // of the next training, which may be trained now
};

inline void read(const Json& json, TrainingPage& told) { Members{json}.ifReadable("skip_cost", told.skipCost); }

/// Today's training: the team comes running, and dribbles or trains at once. Beside it lie the ways to all other
/// training.
class Training_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Training_SlideBehaviour)
  WIDGET(TeamFigures, team)
  WIDGET(SceneItem, frames)
  WIDGET(MainButton, startGameBtn)
  WIDGET(MainButton, howToPlayBtn)
  WIDGET(MainButton, startDailyTrainingMainButton)
  WIDGET(MainButton, buttonCamp)
  WIDGET(MainButton, buttonPersonal)
  WIDGET(MainButton, buttonReport)

 protected:
  void OnShow() override;
  void onStart() override;

 private:
  void StartDailyTraining();
};
