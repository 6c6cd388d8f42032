/*
 * Runs the inbox: it loads messages page by page, lists them under headings for their days and
 * opens one in the message window. The reply to OnShow goes to ShowFirst while the list is empty
 * and to ShowNew otherwise; older pages come through LoadMore and Add, and ShowData builds the
 * rows anew. The list, the rows and selected_ share the same InboxMessage objects, so a change to
 * one reaches them all, but the cells must be refreshed to draw it. Messages are often compared by
 * pointer, so a known one has to keep its object when the server tells of it again.
 */
#include "community/inbox/Inbox_Slide.h"

#include "account/DataManager.h"
#include "account/OfUser.h"
#include "community/inbox/InboxCellView.h"
#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "core/util/DateAndTimeHelper.h"
#include "core/util/EnumUtils.h"
#include "core/util/Replies.h"
#include "platform/Translations.h"
#include "players/PlayerCard.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/effects/enterFromLeft.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/ShopModals.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"
#include "ui/navigation/goTo.h"
#include "ui/orders/Order.h"
#include "ui/widgets/lists/ShowMoreCellView.h"

namespace {

/// The message that led to another page is open again when the user comes back.
struct LeftMessage {
  int message = 0;
  // Its index in the list, from which OnShow reckons how many messages to ask for.
  int place = 0;
};
OfUser<LeftMessage> left;

using Kind = InboxMessage::Action::Kind;

Waiting::Call pageOfMessages(int limit, std::size_t offset) {
  return {"user/get-messages", {{"limit", QString::number(limit)}, {"offset", QString::number(offset)}}};
}

QString dayOf(qint64 time) {
  return DateAndTimeHelper::TimeConverter(time, DateAndTimeHelper::TimeConvertOptionsEnum::DateMonth);
}

QString today() { return dayOf(DateAndTimeHelper::CurrentDateTimeInSeconds()); }

// Days are compared by their text. Yesterday is found by going back 86,400 seconds, for example
// from noon on 5 March to noon on 4 March.
QString nameOfDay(qint64 time) {
  constexpr qint64 dayLength = 86'400;
  const QString day = dayOf(time), yesterday = dayOf(DateAndTimeHelper::CurrentDateTimeInSeconds() - dayLength);
  return day == today() ? text("Misc/Time/Today") : day == yesterday ? text("Misc/Time/Yesterday") : day;
}

/// A present stays new until he has seen it: nothing else would remind him of it.
bool isReadWithAll(const std::shared_ptr<InboxMessage>& message) { return !message->isRead && !message->hasGift(); }

/// What was in a message.
struct ClaimedGift {
  QString type;
};

void read(const Json& json, ClaimedGift& gift) { Members{json}("type", gift.type); }

}  // namespace

void Inbox_Slide::componentComplete() {
  Slide::componentComplete();
  inboxScroller->AddKind<InboxDayCellView>();
  inboxScroller->AddKind<ShowMoreCellView>();
  inboxScroller->AddKind<InboxCellView>([this](const InboxMessage& message) {
    // The cell hands over the bare message, while Select needs the shared pointer from the list. A
    // tap on a message that has left the list does nothing.
    const auto tapped = std::ranges::find(messages_, message.id, [](const Message& each) { return each->id; });
    if (tapped != messages_.end()) Select(*tapped);
  });
  buttonMarkAllRead->ButtonClick = [this] { MarkAllAsRead(); };
  // Hidden until Select shows a message in it, so the handlers below can rely on selected_ being
  // set.
  messageWindow->setActive(false);
  messageWindow->buttonNextUnread->ButtonClick = [this] { NextUnreadMessage(); };
  messageWindow->buttonDelete->ButtonClick = [this] { DeleteMessage(); };
  messageWindow->OnAction = [this](const InboxMessage::Action& action, MainButton& button) { Follow(action, button); };
  messageWindow->OnReply = [this] { ComposeMessage(); };
  messageWindow->OnSendersClub = [this] { OpenClub(selected_->fromClubId); };
}

void Inbox_Slide::onDisable() {
  Slide::onDisable();
  // RememberMessage has run before another page opens, and its note must outlive this slide.
  // Otherwise the note is cleared, and the next visit starts with an unread message.
  if (isRemembered_) return;
  *left = {};
}

void Inbox_Slide::OnShow() {
  constexpr int moreThanRemembered = 5;
  // Taking the id out of the page options keeps a second OnShow from opening it again. Its place
  // isn't known yet, so 50 is assumed, which asks for 55 messages.
  if (const int named = std::exchange(PageManager::Instance().GetPageOptions().Get<InboxPage>().message, 0)) {
    *left = {.message = named, .place = mostMessages / 2};
  }
  // A message left at place 23 asks for 28, so it is still among them when up to four new ones
  // have come in above it. Places 0 to 9 fit into the usual ten.
  const int limit = left->place < messagesAtOnce ? messagesAtOnce : left->place + moreThanRemembered;
  // Whether the list is empty is looked up when the reply arrives, not when it is asked for.
  waiting->Load<InboxReply>(pageOfMessages(limit, 0),
                            [this](const InboxReply& reply) { messages_.empty() ? ShowFirst(reply) : ShowNew(reply); });
}

void Inbox_Slide::ShowFirst(const InboxReply& reply) {
  messages_ = reply.messages;
  totalCount_ = reply.totalCount;
  // Comes before any selecting, because BringIntoSight searches the rows that are built here.
  ShowData();
  if (messages_.empty()) return;
  if (!std::exchange(isIn_, true)) enterFromLeft(*frameWindow);
  const LeftMessage remembered = std::exchange(*left, {});
  const auto known = std::ranges::find(messages_, remembered.message, [](const Message& each) { return each->id; });
  // Without a remembered message, or when it isn't in the reply, the first unread one opens, or
  // the newest if all are read.
  if (known == messages_.end()) return NextUnreadMessage();
  Select(*known);
  BringIntoSight(*known, 0);
}

/// What has come and gone while the page was open; the open message stays. When a whole page is new, the older ones are
/// dropped and come again with "Show more".
void Inbox_Slide::ShowNew(const InboxReply& reply) {
  if (reply.messages.empty()) return;  // the user may still be reading one that was deleted elsewhere
  std::vector<Message> now;
  bool isAllNew = true;
  for (const Message& told : reply.messages) {
    const auto known = std::ranges::find(messages_, told->id, [](const Message& each) { return each->id; });
    // The known object wins over the fresh copy: it carries what was done here, such as isRead,
    // and selected_ may point to it.
    now.push_back(known == messages_.end() ? told : *known);
    if (known == messages_.end()) continue;
    isAllNew = false;
    TakeClaimed(*known, *told);
  }
  // The reply speaks only for the time down to its oldest message. With times as ids, a list of 9,
  // 8, 7 and a reply of 10, 8 give 10, 8, 7: 9 is missing though newer than 8, so it has gone,
  // while 7 is simply older. If 9 is open, it is put back between 10 and 8.
  const qint64 oldest = reply.messages.back()->time;
  for (const Message& known : messages_) {
    const bool isGone = known != selected_ && known->time > oldest;  // the staff say some things once only
    // When nothing in the reply is known, there may be a gap between it and the old list. ShowMore
    // counts its offset from the size of the list, so it would not fill that gap. Even the open
    // message leaves the list then, though the window goes on showing it.
    if (isAllNew || isGone || std::ranges::count(now, known) > 0) continue;
    now.insert(std::ranges::find_if(now, [&](const Message& each) { return each->time < known->time; }), known);
  }
  // The pointers are compared here. If they are the same and the day hasn't changed, the rows can
  // stay; TakeClaimed has already redrawn the open message where needed.
  if (now == messages_ && shownOn_ == today()) return;
  messages_ = std::move(now);
  totalCount_ = reply.totalCount;
  ShowData();
}

/// What the message brings may have been claimed on another device.
void Inbox_Slide::TakeClaimed(const Message& known, const InboxMessage& told) {
  // A different number of actions is the sign that something was claimed elsewhere. Messages
  // claimed here, or just being claimed, are left to Claim.
  if (known->isClaimed || known->isBeingClaimed || known->actions.size() == told.actions.size()) return;
  known->actions = told.actions;
  if (known == selected_) messageWindow->show(*known);
}

// With 20 of 35 loaded there are more; with 100 of 250 there are not, since the list is offered
// only up to mostMessages.
bool Inbox_Slide::HasMore() const { return int(messages_.size()) < std::min(totalCount_, mostMessages); }

void Inbox_Slide::ShowData() {
  if (messages_.empty()) return waiting->ShowEmpty(text("Users/Inbox/No mail yet"));
  shownOn_ = today();
  Scroller::Rows rows;
  QString day;
  // A heading is added whenever the day differs from that of the message before, so the list must
  // be sorted by time, or a day would appear twice.
  for (const Message& message : messages_) {
    if (const QString other = dayOf(message->time); other != day) {
      day = other;
      rows.push_back(std::make_shared<InboxDay>(nameOfDay(message->time)));
    }
    rows.push_back(message);
  }
  if (HasMore()) {
    rows.push_back(std::make_shared<ShowMoreScrollerData>(text("Misc/Buttons/Show More"), [this] { ShowMore(); }));
  }
  inboxScroller->SetRows(std::move(rows), true);
  ShowWhatIsLeft();
}

// The callback runs once the new rows stand. It doesn't run if the call fails or another load is
// under way.
void Inbox_Slide::ShowMore(const std::function<void()>& then) {
  const auto show = [then](const InboxReply&) {
    if (then) then();
  };
  LoadMore(messagesAtOnce, messages_.size(), show);
}

void Inbox_Slide::LoadMore(int count, std::size_t offset, const std::function<void(const InboxReply&)>& then) {
  // One load at a time: a second request is dropped together with its callback, not queued.
  if (std::exchange(isLoadingMore_, true)) return;
  ShowLoadingOverlay();
  const auto onReply = [this, then](const Json& reply) {
    // Cleared before the callback runs, because MarkAllAsRead asks for its next page from there.
    isLoadingMore_ = false;
    HideLoadingOverlay();
    const auto more = dataIn<InboxReply>(reply);
    // An unreadable reply leaves the list as it was.
    if (!more) return ModalConfig::PopFailure();
    Add(*more);
    ShowData();
    then(*more);
  };
  const auto onFail = [this](const QString&) { isLoadingMore_ = false; };
  Waiting::Call call = pageOfMessages(count, offset);
  call.tellsUser = true;
  APICallManager::Instance().Ask(call, {*this, onReply}, {*this, onFail});
}

/// When new messages have come in, the next page begins with some that are known already. A page without any unknown
/// one is the end.
void Inbox_Slide::Add(const InboxReply& more) {
  const std::size_t before = messages_.size();
  for (const Message& message : more.messages) {
    const auto isIt = [&](const Message& known) { return known->id == message->id; };
    if (std::ranges::none_of(messages_, isIt)) messages_.push_back(message);
  }
  // Equal times keep their order, so messages don't change places from one page to the next.
  std::ranges::stable_sort(messages_, std::ranges::greater(), [](const Message& each) { return each->time; });
  // If 20 are known, the server counts 25 and the page brings nothing new, the total becomes 20.
  // HasMore is then false, which also keeps NextUnreadMessage from asking again and again.
  totalCount_ = messages_.size() == before ? int(before) : more.totalCount;
}

// --- Reading ---

void Inbox_Slide::Select(const Message& message) {
  selected_ = message;
  InboxCellView::selected = message->id;
  messageWindow->show(*message);
  if (!message->isRead) MarkAsRead(message);
  inboxScroller->RefreshActiveCellViews();
  ShowWhatIsLeft();
}

void Inbox_Slide::ShowWhatIsLeft() {
  // Next is offered while there is another message to go to: an older one, one still to be loaded
  // or an unread one further up.
  const bool isLast = !HasMore() && (messages_.empty() || selected_ == messages_.back());
  const bool isAllRead = std::ranges::all_of(messages_, [](const Message& each) { return each->isRead; });
  messageWindow->buttonNextUnread->SetInteractable(!isLast || !isAllRead);
  // Unread presents alone don't enable the button, but messages still to be loaded do, as some of
  // them may be unread.
  buttonMarkAllRead->SetInteractable(std::ranges::any_of(messages_, isReadWithAll) || HasMore());
}

/// The first unread one, or else the one that follows.
void Inbox_Slide::NextUnreadMessage() {
  const auto isUnread = [this](const Message& each) { return !each->isRead && each != selected_; };
  auto next = std::ranges::find_if(messages_, isUnread);
  if (next == messages_.end()) {
    const auto current = std::ranges::find(messages_, selected_);
    // An open message that is no longer in the list leads to the newest one.
    next = current == messages_.end() ? messages_.begin() : std::next(current);
    // At the end of the list the next page is loaded and the search starts over, so an unread
    // message in that page is found first.
    if (next == messages_.end()) return HasMore() ? ShowMore([this] { NextUnreadMessage(); }) : void();
  }
  const Message message = *next;
  Select(message);
  BringIntoSight(message, 0.25);
}

void Inbox_Slide::BringIntoSight(const Message& message, double seconds) {
  const auto& rows = inboxScroller->GetRows();
  // The rows also hold the headings, so the index in messages_ would be too small.
  const int row = int(std::ranges::find(rows, std::static_pointer_cast<ScrollerData>(message)) - rows.begin());
  // The rows at both edges may be cut off and count as hidden: with rows 2 to 8 visible, 3 to 7
  // are in sight. The jump goes one row higher, which shows the heading above the first message of
  // a day.
  const bool isInSight = row > inboxScroller->FirstVisibleIndex() && row < inboxScroller->LastVisibleIndex();
  if (!isInSight) inboxScroller->JumpToDataIndex(std::max(0, row - 1), seconds, ease::outExpo);
}

/// Shown as read at once. If the server misses the call, the message is new again on the next visit.
void Inbox_Slide::MarkAsRead(const Message& message) {
  // Changes the shared message only; the caller refreshes the cells and calls ShowWhatIsLeft.
  message->isRead = true;
  const QString type = message->isFrom(InboxMessage::Sender::Staff) ? "personnel" : "";
  APICallManager::Instance().Ask({"user/read-message", {{"message_id", QString::number(message->id)}, {"type", type}}});
}

/// Also those that the user hasn't scrolled to. They are asked for from the first one on: when some have gone while the
/// page was open, others have taken their places.
void Inbox_Slide::MarkAllAsRead(std::size_t from) {
  const auto markKnown = [this] {
    for (const Message& message : messages_) {
      if (isReadWithAll(message)) MarkAsRead(message);
    }
    inboxScroller->RefreshActiveCellViews();
    ShowWhatIsLeft();
  };
  // The loaded ones change at once, without waiting for the reply, and stay read if the load
  // fails.
  markKnown();
  LoadMore(mostMessages, from, [this, from, markKnown](const InboxReply& reply) {
    markKnown();
    const std::size_t to = from + reply.messages.size();
    // With 250 messages the pages start at 0, 100 and 200, and the third one reaches the total. An
    // empty page ends it too, or the same offset would be asked for without end. The list can grow
    // beyond mostMessages this way.
    if (to > from && to < std::size_t(reply.totalCount)) MarkAllAsRead(to);
  });
}

// --- What a message leads to ---

void Inbox_Slide::Follow(const InboxMessage::Action& action, MainButton& button) {
  switch (action.kind) {
    case Kind::Player:
      // An action whose player wasn't told does nothing.
      if (action.player) PlayerCard::GeneratePlayerCard3D(action.player->id);
      return;
    case Kind::Club:
      return OpenClub(action.clubId);
    case Kind::Page:
      return OpenPage(action);
    case Kind::Shop:
      return openModal(ShopModal{ShopSection::CREDITS});
    case Kind::CashInjection:
      return openModal(CashInjectionModal{});
    case Kind::Claim:
      return Claim(button);
    case Kind::None:
      return;
  }
}

// Has to run before the page changes, since onDisable clears the note unless isRemembered_ is set.
void Inbox_Slide::RememberMessage() {
  isRemembered_ = true;
  *left = {.message = int(selected_->id), .place = int(std::ranges::find(messages_, selected_) - messages_.begin())};
}

void Inbox_Slide::OpenClub(qint64 clubId) {
  RememberMessage();
  goToClub(clubId);
}

/// Pages are known by their names; some have others than the client's.
void Inbox_Slide::OpenPage(const InboxMessage::Action& action) {
  RememberMessage();
  // The slide decides before the page does: "Page_Club" with "Staff" leads to the user's own club,
  // and the page's name isn't looked at.
  if (action.slide == "Staff") return goToOwnClub(action.slide);
  const QString name = action.page == "Page_Home" ? "Page_Next_Match" : action.page;
  const auto page = UtilityFunctions::EnumUtils::Parse<PageState>(name);
  // A name that PageState doesn't have gets the notice instead of a page.
  page ? PageManager::Instance().ShowPage(*page, PageOptions().SetSlide(action.slide)) : ModalConfig::PopComingSoon();
}

/// All messages share the button. It is busy only while this one is shown.
void Inbox_Slide::Claim(MainButton& button) {
  // Holds on to the message that was open when the button was pressed. If another one is open when
  // the answer comes, the state is still stored in the right message, and the window is left
  // alone.
  const auto end = [this, message = selected_](bool isClaimed) {
    message->isBeingClaimed = false;
    message->isClaimed = isClaimed;
    if (message == selected_) messageWindow->show(*message);
  };
  const auto celebrate = [end, &button](const ClaimedGift& gift) {
    end(true);
    sounds().inboxClaimCredits.Play();
    // Other presents get the sound without particles.
    if (gift.type != "zarvo" && gift.type != "cash") return;
    const bool isCash = gift.type == "cash";
    ParticleSpawner::StaticSpawner(button, isCash ? topBar().buttonCash : topBar().buttonZarvo,
                                   isCash ? ParticleType::Cash : ParticleType::Zarvo, 10, 0.5);
  };
  const auto sayWhy = [end](const Order::Refusal& refusal) {
    end(refusal.isNews());  // another device has claimed it
    refusal.tell();
  };
  // Kept in the message as well as on the button, so that the button is busy again when the user
  // leaves this message and returns to it before the answer.
  selected_->isBeingClaimed = true;
  button.SetBusy(true);
  placeOrder({.call = {"user/claim-message", {{"message_id", QString::number(selected_->id)}}},
              .ifLost = Order::claimAgain(isInClub),
              .onGranted = {*this, celebrate},
              .onRefused = {*this, sayWhy}});
}

// The message is captured when the order is placed, as the user may open another before the answer
// comes.
void Inbox_Slide::DeleteMessage() {
  placeOrder({.call = {"user/delete-message", {{"message_id", QString::number(selected_->id)}}},
              .ifLost = Order::deleteAgain,
              .button = messageWindow->buttonDelete,
              .onGranted = {*this, [this, message = selected_] { Forget(message); }},
              .onRefused = {*this, [this, message = selected_](const Order::Refusal& refusal) {
                              refusal.tell();
                              if (refusal.isNews()) Forget(message);  // it has gone already
                            }}});
}

/// The older one beside it opens instead, or else the newer one.
void Inbox_Slide::Forget(const Message& message) {
  const auto gone = std::ranges::find(messages_, message);
  if (gone == messages_.end()) {  // many new ones have taken its place in the list
    if (message == selected_ && !messages_.empty()) Select(messages_.front());
    return;
  }
  const auto after = messages_.erase(gone);
  // Keeps HasMore right: 20 of 35 become 19 of 34.
  --totalCount_;
  if (messages_.empty()) return waiting->Reload();  // there may be older ones
  // Deleting 8 from 9, 8, 7 opens 7; deleting 7 opens 8. The pointer is copied before the rows are
  // rebuilt.
  const Message next = after == messages_.end() ? messages_.back() : *after;
  ShowData();
  if (message == selected_) Select(next);
}

// Hands over the content as it was written; text() would already have its markup escaped.
void Inbox_Slide::ComposeMessage() {
  PageManager::Instance().ShowPage(PageState::Page_InboxCompose,
                                   ComposePage{.user = selected_->from,
                                               .club = selected_->fromClubId,
                                               .to = selected_->fromName + " / " + selected_->fromClubName,
                                               .answers = selected_->content});
}
