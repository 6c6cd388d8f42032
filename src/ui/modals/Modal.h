#pragma once

#include <QtQml/qqmlregistration.h>

#include <functional>

#include "platform/scene/SceneItem.h"
#include "platform/scene/Templates.h"

/// What the two modal hosts share. A host holds one content at a time; a new one takes the place of the old. The
/// actions are hooks for whoever shows a content; they are forgotten when the host resets.
class ModalHost : public SceneItem {
  Q_OBJECT
  QML_ANONYMOUS
  WIDGET(SceneItem, contentContainer)
  Q_PROPERTY(bool isLit READ isLit NOTIFY lightChanged)

 public:
  using Action = std::function<void()>;

  static constexpr double fadeTime = 0.12;  // seconds

  explicit ModalHost(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  Action OnBeforeShow, OnShow, OnBeforeHide, OnHide;

  /// Opens anew what is shown. A content that must not come twice forgets it.
  Action Reopen;
  /// For whoever has to go to the shop in between: back to what is shown now, as long as the page stays the same.
  Action WayBack() const;

  bool IsVisible() const { return isShown_; }
  /// Nothing is shown, nor on its way.
  bool IsFree() const { return !isShown_ && !isLeaving_; }
  /// A button of it waits for the server's answer.
  bool IsBusy() const;
  SceneItem* CurrentContent() const { return content_; }

  /// Puts a copy of the template in, or none when it cannot be loaded.
  template <class Content = SceneItem>
  Content* SetContent(const QString& path) {
    ClearContent();
    auto* content = qobject_cast<Content*>(fillWithTemplate(path, contentContainer));
    content_ = content;
    return content;
  }
  void ClearContent();
  void Reset();
  /// Runs it now, or when the content that is leaving has gone: what comes sooner goes with it.
  void WhenFree(Action action);

  void ShowLoading();
  void HideLoading();

  /// A content with a ground of its own leaves what lies around it in the light.
  bool isLit() const { return isLit_; }
  void SetLit(bool isLit);

 Q_SIGNALS:
  void lightChanged();

 protected:
  void fadeIn();
  void fadeOut(Action onEnd);

  bool isShown_ = false;

 private:
  QPointer<SceneItem> content_;
  bool isLeaving_ = false;
  bool isLit_ = false;
  Action next_;
};

/// The general host.
class Modal : public ModalHost {
  Q_OBJECT
  QML_NAMED_ELEMENT(ModalBehaviour)

 public:
  explicit Modal(QQuickItem* parent = nullptr) : ModalHost(parent) {}

  static Modal& Instance();

  /// After the host has reset. Kept for the next hide when that is asked for.
  Action OnAfterHide;

  void Show();
  void Hide(bool keepOnAfterHide = false);
};

/// The host of what the staff has to say, above the general one.
class Modal_Staff : public ModalHost {
  Q_OBJECT
  QML_NAMED_ELEMENT(Modal_StaffBehaviour)

 public:
  explicit Modal_Staff(QQuickItem* parent = nullptr) : ModalHost(parent) {}

  static Modal_Staff& Instance();

  /// Runs once, as soon as the host is told to hide.
  Action Hidden;

  void Show();
  void Hide();
};
