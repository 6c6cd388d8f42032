#pragma once

#include "platform/items/Label.h"

/// What the whole team has gained in one quality, on the line of the pitch where that counts.
class QualityBubble : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(QualityBubbleBehaviour)
  WIDGET(Label, gainLabel)

 public:
  void show(int gain) { gainLabel->setText("+" + QString::number(gain)); }
  /// Falls onto its place after so many seconds.
  void appear(double delay);
};
