#include "tactics/lineup/LineUpSaver.h"

#include <QDeadlineTimer>
#include <QGuiApplication>

#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/Tween.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/widgets/Order.h"
#include "ui/widgets/keepTrue.h"

namespace {

constexpr auto quiet = "quiet time", nextTry = "next try";
constexpr auto somePlaces = "tactics/set-players-pos", allPlaces = "tactics/set-full-lineup";

bool isAboutPlaces(const APICallManager::Call& call) { return call.path == somePlaces || call.path == allPlaces; }

}  // namespace

LineUpSaver& LineUpSaver::Instance() {
  static std::unique_ptr<LineUpSaver> instance;
  static QString user;
  const QString& token = APICallManager::Instance().ApiToken;
  const bool isAnother = std::exchange(user, token) != token;
  if (!instance || isAnother) instance = std::make_unique<LineUpSaver>();
  return *instance;
}

LineUpSaver::LineUpSaver() {
  // A phone may end a program in the background without a signal.
  QObject::connect(qGuiApp, &QGuiApplication::applicationStateChanged, &listener_, [this] { Flush(); });
  QObject::connect(qGuiApp, &QGuiApplication::aboutToQuit, &listener_, [this] { saveBeforeEnd(); });
}

void LineUpSaver::saveBeforeEnd() {
  constexpr int longest = 1000;  // milliseconds
  Flush();
  if (isPausing_) tellNext();
  for (const QDeadlineTimer patience(longest); isTelling_ && !patience.hasExpired();) {
    QCoreApplication::processEvents(QEventLoop::AllEvents, 10);
  }
}

void LineUpSaver::SetPlayerPosition(const LineUp& lineUp, qint64 player, qint64 other) {
  lineUp_ = lineUp;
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
  tell({somePlaces, std::move(fields)});
}

void LineUpSaver::SetAllPositions(const LineUp& lineUp) {
  lineUp_ = lineUp;
  isOwed_ = true;
  tweens().cancelCalls(*this, quiet);
  tween::after(*this, quietTime, [this] { Flush(); }).named(quiet);
}

void LineUpSaver::Flush() {
  tweens().cancelCalls(*this, quiet);
  if (std::exchange(isOwed_, false)) tell({allPlaces, wholeLineUp()});
}

void LineUpSaver::SetOrder(const QString& path, const QString& field, qint64 value) {
  tell({path, {{field, QString::number(value)}}});
}

LineUpSaver::Fields LineUpSaver::wholeLineUp() const {
  Fields fields;
  for (const LineUp::Player& player : lineUp_.squad()) {
    fields.emplace_back(QString("lineup[%1]").arg(player.id), player.onField ? player.fieldPosition : "none");
  }
  return fields;
}

/// Queues a call. One with all places replaces the earlier ones about places.
void LineUpSaver::tell(Call call) {
  changedAt_ = gameClock().unixTime();
  if (call.path == allPlaces) std::erase_if(waiting_, isAboutPlaces);
  waiting_.push_back(std::move(call));
  if (!isTelling_) tellNext();
}

void LineUpSaver::tellNext() {
  if (std::exchange(isPausing_, false)) tweens().cancelCalls(*this, nextTry);
  isTelling_ = !waiting_.empty();
  if (!isTelling_) return endWait();
  if (isLate_ && gameClock().unixTime() - changedAt_ > longestWish) return forgetOldChanges();
  const Call call = std::move(waiting_.front());
  waiting_.pop_front();
  const auto onReply = [this](const Json& reply) {
    isLate_ = false;
    QString refused;  // a player may have been sold on another device: then the page looks again
    if (JsonUtilityFunctions::CheckIfJTokenExists(reply, "error")) Members{reply}.ifReadable("error", refused);
    if (!refused.isEmpty()) Order::Refusal{refused, reply}.Tell();
    tellNext();
  };
  APICallManager::Instance().Ask(call, {*this, onReply}, {*this, [this, call](const QString&) { onLost(call); }});
}

/// Sends the line-up again until the server has it. A newer line-up takes the place of this one.
void LineUpSaver::onLost(const Call& call) {
  if (!std::exchange(isLate_, true)) {
    openModal(staffNews(StaffMembers::ASSISTANT_MANAGER, text("Matches/Tactics/Not saved yet")));
  }
  const auto isNewer = [&](const Call& other) { return other.path == call.path; };
  if (isAboutPlaces(call)) {
    std::erase_if(waiting_, isAboutPlaces);
    waiting_.push_front({allPlaces, wholeLineUp()});
  } else if (std::ranges::none_of(waiting_, isNewer)) {
    waiting_.push_front(call);
  }
  pause();
}

void LineUpSaver::pause() {
  constexpr double untilNextTry = 3;  // seconds
  isPausing_ = true;
  tween::after(*this, untilNextTry, [this] { tellNext(); }).named(nextTry);
  endWait();
}

/// As soon as the server can be reached: until then he can still read that they aren't saved.
void LineUpSaver::forgetOldChanges() {
  const auto forget = [this](const Json&) {
    GiveUp();
    tellNext();
    openModal(staffNews(StaffMembers::ASSISTANT_MANAGER, text("Matches/Tactics/Not saved")));
    comesDueIn(0);
  };
  APICallManager::Instance().Ask({"user/session-info"}, {*this, forget}, {*this, [this](const QString&) { pause(); }});
}

void LineUpSaver::GiveUp() {
  waiting_.clear();
  isLate_ = false;
  if (isPausing_) tellNext();
}

void LineUpSaver::endWait() {
  for (const Callback<>& action : std::exchange(whenSaved_, {})) action();
}

void LineUpSaver::WhenSaved(Callback<> action) {
  Flush();
  if (!isTelling_) return action();
  whenSaved_.push_back(std::move(action));
  if (isPausing_) tellNext();
}
