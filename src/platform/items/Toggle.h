#pragma once

#include <QPointer>

#include "platform/scene/Pointer.h"
#include "platform/scene/SceneItem.h"

class ToggleGroup;

/// A switch that is on or off; in a group, switching one on switches the others off.
class Toggle : public SceneItem, public PressHandler {
  Q_OBJECT
  QML_NAMED_ELEMENT(ToggleBehaviour)
  Q_PROPERTY(bool isOn READ isOn WRITE setOn NOTIFY changed)
  Q_PROPERTY(ToggleGroup* group MEMBER group_ NOTIFY groupChanged)

 public:
  bool isOn() const { return isOn_; }
  void setOn(bool isOn);
  /// For a screen that shows a state without having it reported back.
  void setOnSilently(bool isOn);

  Event<bool> onValueChanged;

  void pointerClick(const PointerEvent&) override;

 Q_SIGNALS:
  void changed();
  void groupChanged();

 protected:
  void componentComplete() override;

 private:
  friend class ToggleGroup;

  bool isOn_ = false;
  ToggleGroup* group_ = nullptr;
};

/// Toggles of which one is on. Tapping that one leaves it on.
class ToggleGroup : public QObject {
  Q_OBJECT
  QML_ELEMENT

 public:
  explicit ToggleGroup(QObject* parent = nullptr) : QObject(parent) {}

  Toggle* chosen() const;

 private:
  friend class Toggle;

  QList<QPointer<Toggle>> members_;
};
