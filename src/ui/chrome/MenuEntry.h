#pragma once

#include "core/config/PageStateForward.h"
#include "ui/widgets/controls/MainButton.h"

/// Where a button of the main menu leads, and from when on. All of them stand in MenuPanel.qml, in a line each.
class MenuEntry : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  WIDGET(MainButton, button)
  Q_PROPERTY(QString page READ pageName WRITE setPageName)
  Q_PROPERTY(bool needsFirstMatch MEMBER needsFirstMatch_)
  Q_PROPERTY(bool isLocked READ isLocked NOTIFY lockedChanged)

 public:
  PageState page = {};

  QString pageName() const;
  void setPageName(const QString& name);

  bool isLocked() const { return isLocked_; }
  void unlock(bool hasPlayed) {
    isLocked_ = needsFirstMatch_ && !hasPlayed;
    Q_EMIT lockedChanged();
  }

 Q_SIGNALS:
  void lockedChanged();

 private:
  bool needsFirstMatch_ = false;
  bool isLocked_ = false;
};
