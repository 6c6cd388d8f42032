#pragma once

#include "platform/items/Label.h"

/// After a training the trainer flexes over the player and says what it was worth; then the experience flies to
/// the skills that have grown.
class TrainingFlex : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TrainingFlexBehaviour)
  WIDGET(SceneItem, cone)  // of light
  WIDGET(SceneItem, personCanvas)
  WIDGET(Label, trainingLabel)

 public:
  static constexpr double experienceFlies = 2.2, flight = 0.8;  // seconds

  void StartFlex(int training, const std::vector<SceneItem*>& grown);

 private:
  void Show(SceneItem& part, double after, double seconds);
  void SendExperience(const std::vector<QPointer<SceneItem>>& grown);
};
