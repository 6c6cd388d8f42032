#pragma once

#include "platform/scene/SceneItem.h"

/// An arrow for each of a player's ten skills. That of a skill that has got better rises, stays for a moment, and
/// fades.
class PlayerPersonalTraining : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(PlayerPersonalTrainingBehaviour)
  WIDGET(QQuickItem, arrows)

 public:
  /// In the order of a player's skills, from strength on.
  void Activate(int skill);
};
