#pragma once

#include "platform/items/Label.h"

/// A word that is stamped across something: sold, signed. It is out of sight until then.
class Stamp : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(StampBehaviour)
  WIDGET(Label, word)

 public:
  void land(const QString& term);
};
