/*
 * Turns the outcome of a match into the colour and icon that QML binds to, and deactivates the box
 * when there is no outcome to show.
 */
#pragma once

#include "platform/scene/Look.h"
#include "platform/scene/SceneItem.h"
#include "records/Club.h"

/// How one of a club's last matches ended; hidden where there was none.
class FormBox : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(FormBoxBehaviour)
  Q_PROPERTY(QColor colour MEMBER colour_ NOTIFY changed)
  Q_PROPERTY(QString sign MEMBER sign_ NOTIFY changed)

 public:
  using Outcome = Zarvo::Club::outcome;

  void SetRecColor(Outcome outcome) {
    setActive(outcome != Outcome::na);
    const bool isWon = outcome == Outcome::win, isDrawn = outcome == Outcome::draw;
    // What is neither won nor drawn takes the look of a defeat. That includes na, where it doesn't
    // matter because the box is inactive.
    colour_ = isWon ? Look::go() : isDrawn ? Look::quiet() : Look::danger();
    sign_ = isWon ? "icons/tick" : isDrawn ? "icons/dash" : "icons/close";
    Q_EMIT changed();
  }

 Q_SIGNALS:
  void changed();

 private:
  QColor colour_;
  QString sign_;
};
