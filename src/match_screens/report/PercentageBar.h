#pragma once

#include "core/util/Numbers.h"
#include "platform/items/Label.h"
#include "records/clubColour.h"

/// Two figures and the bar that they share.
class PercentageBar : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(PercentageBarBehaviour)
  WIDGET(Label, leftValue)
  WIDGET(Label, rightValue)
  Q_PROPERTY(double share MEMBER share_ NOTIFY changed)
  Q_PROPERTY(QColor leftColour MEMBER leftColour_ NOTIFY changed)
  Q_PROPERTY(QColor leftRim MEMBER leftRim_ NOTIFY changed)
  Q_PROPERTY(QColor rightColour MEMBER rightColour_ NOTIFY changed)
  Q_PROPERTY(QColor rightRim MEMBER rightRim_ NOTIFY changed)

 public:
  void SetBar(int left, int right, bool isPerCent = false) {
    const auto shown = [=](int value) { return isPerCent ? UtilityFunctions::PerCent(value) : QString::number(value); };
    share_ = left + right == 0 ? 0.5 : double(left) / (left + right);
    leftValue->setText(shown(left));
    rightValue->setText(shown(right));
    Q_EMIT changed();
  }
  void Wear(const Zarvo::Club& left, const Zarvo::Club& right) {
    leftColour_ = colourOf(left);
    leftRim_ = secondColourOf(left);
    rightColour_ = colourOf(right);
    rightRim_ = secondColourOf(right);
    Q_EMIT changed();
  }

 Q_SIGNALS:
  void changed();

 private:
  double share_ = 0.5;  // of the left one
  QColor leftColour_, leftRim_, rightColour_, rightRim_;
};
