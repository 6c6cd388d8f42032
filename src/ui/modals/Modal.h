#pragma once

#include <QtQml/qqmlregistration.h>

#include <functional>

#include "core/util/Json.h"
#include "platform/Callback.h"
#include "platform/scene/SceneItem.h"

class MainButton;

/// What the stack asks of whatever is opened. The contents of modals derive from ModalContent, which says how they are
/// written.
class AnyModalContent {
 public:
  virtual ~AnyModalContent() = default;

  /// How it leaves: by its cross, by "back", or when its work is done. What lies over it stays.
  virtual void Close();

  /// A message is about what has happened, not about the page: it stays when another page comes.
  virtual bool IsMessage() const { return false; }
  /// Tells what has happened, and stays until the user has closed it, though nothing keeps it when the game ends.
  virtual bool IsNews() const { return false; }
  /// Has a ground of its own, and leaves what lies around it in the light.
  virtual bool IsLit() const { return false; }
  /// Comes in by itself instead of growing out of the middle.
  virtual bool HasOwnEntrance() const { return false; }
};

/// The cross that closes what lies uppermost there, be it a modal or a panel of a page. Nothing when none is seen.
MainButton* shownCross(const QQuickItem& place);

/// A content on its place in the stack.
class ModalLayer : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ModalLayerBehaviour)
  WIDGET(SceneItem, holder)

 public:
  /// False when there is no such template.
  bool fill(const QString& path);
  void appear();
  /// Tells how many layers lie above it. If there is any, this one sleeps: no finger or key reaches it.
  void rest(int above);
  void disappear(std::function<void()> onGone);
  void end();
  bool outlivesPage() const;

  /// Like a tap on the cross, also while a lesson has switched it off. A content without one just closes.
  void goBack();

  SceneItem* item() const { return item_; }
  AnyModalContent& content() const { return *content_; }

  Callback<> onClosed;
  int news = 0;  // its number, see News.h

 private:
  SceneItem* item_ = nullptr;
  AnyModalContent* content_ = nullptr;
};

/// All that lies over the page, as a stack: questions, messages, players' cards, rewards. What opens lies over what is
/// open, which stays as it is, sleeps, and wakes when all above it has gone. Contents are opened with openModal.
class Modal : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ModalBehaviour)
  WIDGET(SceneItem, shade)

 public:
  static constexpr double fadeTime = 0.12;  // seconds

  static Modal& Instance();

  /// Lays a copy of the template on top, unless `fill` finds that there is nothing to show. `onClosed` runs when it has
  /// gone, whatever way. Returns its layer if it is open then.
  ModalLayer* Open(const QString& path, const std::function<bool(SceneItem&)>& fill, Callback<> onClosed = {});

  bool IsVisible() const { return !layers_.empty(); }
  /// Nothing is open, nor still on its way out.
  bool IsFree() const { return layers_.empty() && leaving_ == 0; }
  /// What lies on top, or nothing.
  SceneItem* CurrentContent() const { return IsVisible() ? layers_.back()->item() : nullptr; }
  /// All that is open, from the lowest to the top.
  std::vector<SceneItem*> Contents() const;
  /// The topmost content of that kind, or nothing.
  template <class Content>
  Content* Find() const {
    Content* found = nullptr;
    for (SceneItem* item : Contents()) {
      if (auto* content = dynamic_cast<Content*>(item)) found = content;
    }
    return found;
  }

  /// Whether these news are open, or any.
  bool Shows(int news) const;
  bool ShowsNews() const;

  /// The device needn't keep these news any more, though they are still open.
  void MarkSeen(const QQuickItem& part);
  /// What is left of them.
  void KeepRest(const QQuickItem& part, const Json& value);

  /// Closes what lies on top.
  void Hide();
  /// Closes the content that the item is, or belongs to, wherever it lies.
  void Close(const QQuickItem& part);
  /// Closes all but messages and news, before another page is shown.
  void LeavePage();
  /// Closes all. News wait until their user returns.
  void LeaveAccount();
  /// The back key.
  void GoBack();
  /// Removes everything at once, without calling onClosed.
  void Reset();

 private:
  ModalLayer* LayerOf(const QQuickItem& part) const;
  void CloseLayer(ModalLayer& layer);
  void Drop(ModalLayer& layer);
  void Arrange();

  std::vector<ModalLayer*> layers_;
  int leaving_ = 0;
};
