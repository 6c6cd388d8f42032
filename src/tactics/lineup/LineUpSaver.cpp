#include "tactics/lineup/LineUpSaver.h"

#include <QDeadlineTimer>
#include <QGuiApplication>

#include "platform/motion/Tween.h"

namespace {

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
  // A phone may end a program that is not in sight without a word.
  QObject::connect(qGuiApp, &QGuiApplication::applicationStateChanged, &listener_, [this] { Flush(); });
  QObject::connect(qGuiApp, &QGuiApplication::aboutToQuit, &listener_, [this] { saveBeforeEnd(); });
}

void LineUpSaver::saveBeforeEnd() {
  constexpr int longest = 1000;  // milliseconds
  Flush();
  for (const QDeadlineTimer patience(longest); isTelling_ && !patience.hasExpired();) {
    QCoreApplication::processEvents(QEventLoop::AllEvents, 10);
  }
}

void LineUpSaver::SetPlayerPosition(const LineUp& lineUp, qint64 player, qint64 other) {
  lineUp_ = lineUp;
  if (isBehind_) {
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
  tell(somePlaces, std::move(fields));
}

void LineUpSaver::SetAllPositions(const LineUp& lineUp) {
  lineUp_ = lineUp;
  isOwed_ = true;
  tweens().cancelCalls(*this);
  tween::after(*this, quietTime, [this] { Flush(); });
}

void LineUpSaver::Flush() {
  tweens().cancelCalls(*this);
  if (!std::exchange(isOwed_, false)) return;
  isBehind_ = false;
  tell(allPlaces, wholeLineUp());
}

void LineUpSaver::SetOrder(const QString& path, const QString& field, qint64 value) {
  tell(path, {{field, QString::number(value)}});
}

LineUpSaver::Fields LineUpSaver::wholeLineUp() const {
  Fields fields;
  for (const LineUp::Player& player : lineUp_.squad()) {
    fields.emplace_back(QString("lineup[%1]").arg(player.id), player.onField ? player.fieldPosition : "none");
  }
  return fields;
}

void LineUpSaver::tell(const QString& path, Fields fields) {
  waiting_.push_back({path, std::move(fields)});
  if (!isTelling_) tellNext();
}

void LineUpSaver::tellNext() {
  isTelling_ = !waiting_.empty();
  if (!isTelling_) {
    for (const Callback<>& action : std::exchange(whenSaved_, {})) action();
    return;
  }
  const Call call = std::move(waiting_.front());
  waiting_.pop_front();
  const auto onFail = [this, isLineUp = isAboutPlaces(call)](const QString&) {
    if (isLineUp) std::erase_if(waiting_, isAboutPlaces);
    isBehind_ = isBehind_ || isLineUp;
    tellNext();
  };
  APICallManager::Instance().Post(call.fields, call.path, {*this, [this](const auto&) { tellNext(); }},
                                  {*this, onFail});
}

void LineUpSaver::WhenSaved(Callback<> action) {
  Flush();
  isBehind_ = false;  // whoever asks takes what the server has
  if (!isTelling_) return action();
  whenSaved_.push_back(std::move(action));
}
