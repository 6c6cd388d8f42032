#pragma once

#include "platform/items/Label.h"
#include "ui/widgets/controls/MainButton.h"

/// A login that keeps the club safe: made or not yet.
class LoginLink : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(LoginLinkBehaviour)
  WIDGET(Label, description)
  WIDGET(MainButton, button)
  Q_PROPERTY(bool isLinked MEMBER isLinked_ NOTIFY changed)

 public:
  /// As whom the user is known there.
  void showLinked(const QString& as);
  void showOffer(const char* term);
  bool isLinked() const { return isLinked_; }

 Q_SIGNALS:
  void changed();

 private:
  bool isLinked_ = false;
};
