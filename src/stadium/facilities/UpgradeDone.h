#pragma once

#include "platform/items/Label.h"

/// The word of the moment when the builders have finished. It falls into the picture and fades, while confetti still
/// comes down.
class UpgradeDone : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(UpgradeDoneBehaviour)
  WIDGET(SceneItem, word)
  WIDGET(Label, label)
  WIDGET(SceneItem, confettiHolder)

 public:
  /// The action runs when it has been read.
  void celebrate(std::function<void()> onRead);
};
