#pragma once

#include "platform/items/Label.h"

/// Whoever has trained gets a visit: the trainer flexes over him and says how much he has gained, and then the
/// experience flies to what has grown.
class TrainingFlex : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TrainingFlexBehaviour)
  WIDGET(SceneItem, cone)  // of light
  WIDGET(SceneItem, personCanvas)
  WIDGET(Label, trainingLabel)

 public:
  static constexpr double experienceFlies = 2.2, flight = 0.8;  // seconds

  explicit TrainingFlex(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void StartFlex(int gain, const std::vector<SceneItem*>& grown);

 private:
  void Show(SceneItem& part, double after, double seconds);
  void SendExperience(const std::vector<QPointer<SceneItem>>& grown);
};
