/*
 * Passes changes of the line-up and of the tactics to the server through one queue. Tell adds a
 * call and TellNext sends the front one; its reply leads to the next, so one call is under way at
 * a time. A lost call goes back into the queue through OnLost and is tried again after a pause,
 * during which isTelling_ stays true. known_ holds the values that the server may have, and
 * CheckWhatHolds compares them with a fresh reply before old changes are sent again.
 */
#include "tactics/lineup/LineUpSaver.h"

#include <QDeadlineTimer>
#include <QGuiApplication>

#include "core/config/PageState.h"
#include "core/util/Replies.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/Tween.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/Order.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

constexpr auto quiet = "quiet time", nextTry = "next try";
constexpr auto somePlaces = "tactics/set-players-pos", allPlaces = "tactics/set-full-lineup";

/// Whether a change is about who stands where, and not about tactics.
constexpr auto isAboutPlaces = [](const auto& change) {
  return change.call.path == somePlaces || change.call.path == allPlaces;
};

/// Captain and set pieces. The server chooses who does it until the manager has, so the answer may change by itself.
bool isDuty(const QString& name) {
  return name == "captain" || name == "corners" || name == "penalty" || name == "freekick";
}

}  // namespace

LineUpSaver& LineUpSaver::Instance() {
  static std::unique_ptr<LineUpSaver> instance;
  static int user = 0;
  // Another user gets a new saver, and the old one goes with its queue. A reference from here
  // shouldn't be kept beyond a change of user.
  const bool isAnother = std::exchange(user, SignedIn::number) != SignedIn::number;
  if (!instance || isAnother) instance = std::make_unique<LineUpSaver>();
  return *instance;
}

LineUpSaver::LineUpSaver() {
  // A phone may end a program in the background without a signal.
  QObject::connect(qGuiApp, &QGuiApplication::applicationStateChanged, &listener_, [this] { Flush(); });
  QObject::connect(qGuiApp, &QGuiApplication::aboutToQuit, &listener_, [this] { SaveBeforeEnd(); });
}

void LineUpSaver::SaveBeforeEnd() {
  constexpr int longest = 1000;  // milliseconds
  Flush();
  if (isPausing_) TellNext();
  // Replies come in through the event loop, so it has to be kept running here. The loop ends when
  // the queue is empty or after a second, whichever comes first.
  for (const QDeadlineTimer patience(longest); isTelling_ && !patience.hasExpired();) {
    QCoreApplication::processEvents(QEventLoop::AllEvents, 10);
  }
}

void LineUpSaver::SetPlayerPosition(const LineUp& lineUp, qint64 player, qint64 other) {
  lineUp_ = lineUp;
  // After a lost call the server may lack earlier moves, so the whole line-up is sent instead of
  // this one move.
  if (isLate_) {
    isOwed_ = true;
    return Flush();
  }
  Fields fields;
  const auto add = [&](const QString& who, qint64 id) {
    const LineUp::Player* found = lineUp.find(id);
    if (!found) return;
    fields.emplace_back(who + "_id", QString::number(id));
    fields.emplace_back(who + "_pos", found->fieldPosition);
  };
  add("player1", player);
  add("player2", other);
  Tell({somePlaces, std::move(fields)}, PlacesIn(lineUp_));
}

void LineUpSaver::SetAllPositions(const LineUp& lineUp) {
  lineUp_ = lineUp;
  isOwed_ = true;
  // Counted at once and not just in Tell, so that a reply asked for before this can be known as
  // outdated during the quiet time.
  ++changes_;
  // Each new change starts the quiet time of 1.5 seconds again.
  tweens().cancelCalls(*this, quiet);
  tween::after(*this, quietTime, [this] { Flush(); }).named(quiet);
}

void LineUpSaver::Flush() {
  tweens().cancelCalls(*this, quiet);
  // Without a line-up that is owed this does nothing, so it may be called at any moment.
  if (!std::exchange(isOwed_, false)) return;
  const Setup places = PlacesIn(lineUp_);
  Tell({allPlaces, FieldsOf(places)}, places);
}

void LineUpSaver::SetOrder(const QString& path, const QString& field, qint64 value) {
  // From the path of a call to the name of its value in the reply. The names must match those in
  // SetupIn, or known_ can't be compared; a path that isn't listed makes at throw.
  static const std::map<QString, QString> names{
      {"tactics/set-mentality", "mentality"},   {"tactics/set-attacking-style", "playing_style"},
      {"tactics/set-focus-side", "focus_side"}, {"tactics/set-captain", "captain"},
      {"tactics/set-corner", "corners"},        {"tactics/set-penalty", "penalty"},
      {"tactics/set-freekick", "freekick"}};
  const QString number = QString::number(value);
  Tell({path, {{field, number}}}, {{names.at(path), number}});
}

LineUpSaver::Setup LineUpSaver::PlacesIn(const LineUp& lineUp) {
  Setup places;
  for (const LineUp::Player& player : lineUp.squad()) {
    // These names serve as fields of the call and as keys of known_. Player 7 in goal gives
    // lineup[7] = gk.
    places[QString("lineup[%1]").arg(player.id)] = player.onField ? player.fieldPosition : "none";
  }
  return places;
}

LineUpSaver::Setup LineUpSaver::SetupIn(const TacticsReply& reply) {
  Setup setup = PlacesIn(LineUp(reply.players));
  const Tactics& tactics = reply.tactics;
  for (const auto& [name, value] :
       std::initializer_list<std::pair<const char*, qint64>>{{"mentality", tactics.mentality},
                                                             {"playing_style", tactics.playingStyle},
                                                             {"focus_side", tactics.focusSide},
                                                             {"captain", tactics.captain},
                                                             {"corners", tactics.corners},
                                                             {"penalty", tactics.penalty},
                                                             {"freekick", tactics.freekick}}) {
    setup[name] = QString::number(value);
  }
  return setup;
}

void LineUpSaver::Learn(const TacticsReply& reply) {
  known_.clear();
  for (const auto& [name, value] : SetupIn(reply)) known_[name] = {value};
}

/// Queues a call. One with all places replaces the earlier ones about places.
void LineUpSaver::Tell(Call call, Setup brings) {
  changedAt_ = gameClock().unixTime();
  ++changes_;
  if (call.path == allPlaces) std::erase_if(waiting_, isAboutPlaces);
  waiting_.push_back({std::move(call), std::move(brings)});
  // While a call is under way or a pause runs, the new one just waits; the reply or the next try
  // fetches it.
  if (!isTelling_) TellNext();
}

void LineUpSaver::TellNext() {
  if (user_ != SignedIn::number) waiting_.clear();
  // Somebody may call this before the pause is over. The timer must go then, or it would start a
  // second call beside this one.
  if (std::exchange(isPausing_, false)) tweens().cancelCalls(*this, nextTry);
  isTelling_ = !waiting_.empty();
  if (!isTelling_) return EndWait();
  // With a last change at 1000, a try at 1060 still sends at once, while one at 1061 first asks
  // what the server has.
  if (isLate_ && gameClock().unixTime() - changedAt_ > longestWish) return CheckWhatHolds();
  const Change change = std::move(waiting_.front());
  waiting_.pop_front();
  // Noted before the answer, because the server may carry out a call whose reply gets lost. Until
  // then both the old value and the new one count as ours; a reply without refusal leaves just the
  // new one.
  for (const auto& [name, value] : change.brings) known_[name].insert(value);
  const auto onReply = [this, change](const Json& reply) {
    isLate_ = false;
    const auto refusal = Order::Refusal::in(reply);
    if (refusal) refusal->tell();  // a player may have been sold on another device: then the page looks again
    for (const auto& [name, value] : change.brings) {
      if (!refusal) known_[name] = {value};
    }
    orderHasWorked();
    TellNext();
  };
  APICallManager::Instance().Ask(change.call, {*this, onReply},
                                 {*this, [this, change](const QString&) { OnLost(change); }});
}

/// Sends the line-up again until the server has it. A newer line-up takes the place of this one.
void LineUpSaver::OnLost(const Change& change) {
  // The manager is told once per outage, not at each failed try.
  if (!std::exchange(isLate_, true)) {
    openModal(staffNews(StaffMembers::ASSISTANT_MANAGER, text("Matches/Tactics/Not saved yet")));
  }
  const auto isNewer = [&](const Change& other) { return other.call.path == change.call.path; };
  if (isAboutPlaces(change)) {
    std::erase_if(waiting_, isAboutPlaces);
    const Setup places = PlacesIn(lineUp_);
    // Built from the latest line-up, this covers the lost move and those that were waiting.
    waiting_.push_front({{allPlaces, FieldsOf(places)}, places});
  } else if (std::ranges::none_of(waiting_, isNewer)) {
    // The lost call goes back to the front to keep the order. If mentality 2 is lost while
    // mentality 3 waits, 2 is dropped.
    waiting_.push_front(change);
  }
  WaitForNextTry();
}

void LineUpSaver::WaitForNextTry() {
  constexpr double untilNextTry = 3;  // seconds
  isPausing_ = true;
  tween::after(*this, untilNextTry, [this] { TellNext(); }).named(nextTry);
  // Those who wait for WhenSaved are let go although nothing was saved, so a page isn't held up by
  // an outage.
  EndWait();
}

/// Old changes are sent only to the team that they were made in.
void LineUpSaver::CheckWhatHolds() {
  const auto compare = [this](const Json& reply) {
    const auto told = dataIn<TacticsReply>(reply);
    if (!told) return WaitForNextTry();
    const Setup now = SetupIn(*told);
    const bool isOurs = std::ranges::all_of(now, [this](const auto& one) {
      const auto& [name, value] = one;
      const auto isWaiting = [&](const Change& change) { return change.brings.contains(name); };
      const auto known = known_.find(name);
      // A name that was not known before, such as that of a new player, is no sign of another
      // device. With 2 and 3 known for the mentality, either is ours and 4 is not.
      if (known == known_.end() || known->second.contains(value)) return true;
      return isDuty(name) && std::ranges::none_of(waiting_, isWaiting);
    });
    // Without this TellNext would find the changes too old again and ask once more, without end.
    changedAt_ = gameClock().unixTime();
    if (!isOurs) {
      GiveUp();
      outageIsOver();  // the page shows what holds
      const bool isSeen = PageManager::Instance().CurrentPageState == PageState::Page_Tactics;
      if (isSeen) openModal(staffNews(StaffMembers::ASSISTANT_MANAGER, text("Matches/Tactics/Not saved")));
    }
    TellNext();
  };
  APICallManager::Instance().Ask({TacticsReply::call}, {*this, compare},
                                 {*this, [this](const QString&) { WaitForNextTry(); }});
}

void LineUpSaver::GiveUp() {
  waiting_.clear();
  isLate_ = false;
  // With the queue empty this ends the pause and clears isTelling_.
  if (isPausing_) TellNext();
}

void LineUpSaver::EndWait() {
  // The list is emptied before the actions run, so one that calls WhenSaved again can't disturb
  // the loop.
  for (const Callback<>& action : std::exchange(whenSaved_, {})) action();
}

void LineUpSaver::WhenSaved(Callback<> action) {
  Flush();
  if (!isTelling_) return action();
  // Queued before TellNext, which may run the actions right away. A pause is cut short, as
  // somebody is waiting.
  whenSaved_.push_back(std::move(action));
  if (isPausing_) TellNext();
}
