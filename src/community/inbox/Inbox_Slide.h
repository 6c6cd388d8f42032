#pragma once

#include "community/inbox/MessagePane.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"

/// All messages, day by day, and the one that is being read. What it brings is claimed on the spot; other managers can
/// be answered.
class Inbox_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Inbox_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(SceneItem, frameWindow)
  WIDGET(Scroller, inboxScroller)
  WIDGET(MainButton, buttonMarkAllRead)
  WIDGET(MessagePane, messageWindow)

 public:
  static constexpr int messagesAtOnce = 10, mostMessages = 100;

  /// The one that is being read, or none.
  const InboxMessage* Selected() const { return selected_.get(); }

 protected:
  void componentComplete() override;
  void onDisable() override;
  void OnShow() override;

 private:
  using Message = std::shared_ptr<InboxMessage>;

  void ShowFirst(const InboxReply& reply);
  void ShowNew(const InboxReply& reply);
  void TakeClaimed(const Message& known, const InboxMessage& told);
  void ShowMore(const std::function<void()>& then = {});
  void LoadMore(int count, std::size_t offset, const std::function<void(const InboxReply&)>& then);
  void Add(const InboxReply& more);
  void ShowData();
  bool HasMore() const;

  void Select(const Message& message);
  void ShowWhatIsLeft();
  void NextUnreadMessage();
  void BringIntoSight(const Message& message, double seconds);
  void MarkAsRead(const Message& message);
  void MarkAllAsRead(std::size_t from = 0);

  void Follow(const InboxMessage::Action& action, MainButton& button);
  void OpenPage(const InboxMessage::Action& action);
  void OpenClub(qint64 clubId);
  void Claim(MainButton& button);
  void DeleteMessage();
  void Forget(const Message& message);
  void ComposeMessage();
  /// Remembers the open message, so that it is open again on the way back.
  void RememberMessage();

  std::vector<Message> messages_;  // the newest first
  QString shownOn_;                // "today" is another day tomorrow
  int totalCount_ = 0;
  bool isLoadingMore_ = false;
  bool isRemembered_ = false;
  bool isIn_ = false;  // the frame has come in
  Message selected_;
};
