/*
 * Keeps one honour and offers its kind and words to QML; show() replaces both and emits one signal
 * for the two.
 */
#pragma once

#include "club/seasons/ClubSeason.h"

class HonourView : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(HonourViewBehaviour)
  Q_PROPERTY(int kind READ kind NOTIFY changed)
  Q_PROPERTY(QString words READ words NOTIFY changed)

 public:
  void show(const Honour& honour) {
    honour_ = honour;
    Q_EMIT changed();
  }
  int kind() const { return honour_.kind; }
  QString words() const { return honour_.words; }

 Q_SIGNALS:
  void changed();

 private:
  Honour honour_;
};
