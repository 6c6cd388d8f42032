#pragma once

#include "ui/widgets/controls/MainButton.h"

/// One answer of several. The chosen one is white; one that is still out of reach has a lock, and says why.
class ChoiceButton : public MainButton {
  Q_OBJECT
  QML_NAMED_ELEMENT(ChoiceButtonBehaviour)
  Q_PROPERTY(bool isLocked READ isLocked NOTIFY lockedChanged)
  Q_PROPERTY(bool isChosen READ isChosen NOTIFY faceChanged)

 public:
  bool isLocked() const { return isLocked_; }
  void lock() {
    isLocked_ = true;
    Q_EMIT lockedChanged();
  }
  bool isChosen() const { return ButtonColor() == ButtonColors::White; }
  void setChosen(bool isChosen) { SetButtonColor(isChosen ? ButtonColors::White : ButtonColors::Blue); }

 Q_SIGNALS:
  void lockedChanged();

 private:
  bool isLocked_ = false;
};
