// Follows a match of the practice server in text: live, with the connection cut on the way, and then as a replay.

#include <QCommandLineParser>
#include <QGuiApplication>
#include <QRegularExpression>
#include <QTemporaryDir>
#include <QThread>
#include <cstdio>

#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "core/config/Config.h"
#include "core/net/APICallManager.h"
#include "match/MatchController.h"
#include "platform/device/Assets.h"
#include "platform/motion/FrameLoop.h"
#include "practice_server/PracticeServer.h"

namespace {

void print(const QString& line) {
  std::printf("%s\n", qPrintable(line));
  std::fflush(stdout);
}

void passUntil(const std::function<bool()>& isSo) {
  while (!isSo()) {
    frameLoop().step();
    QCoreApplication::processEvents();
    QThread::msleep(1);
  }
}

Json ask(const QString& path, const APICallManager::Fields& fields = {}) {
  const Owner owner;
  std::optional<Json> answer;
  APICallManager::Instance().Ask({path, fields}, {owner, [&](const Json& reply) { answer = reply; }});
  passUntil([&] { return answer.has_value(); });
  return answer->at("data");
}

/// Somebody in front of the match who reads it aloud.
class Reader : public MatchController {
 public:
  explicit Reader(qint64 match) {
    OnErrorMessage.add(*this, [](const QString& text, bool) { qFatal("%s", qPrintable(text)); });
    OnMatchAvailable.add(*this, [this] { SetMatchData(); });
    OnMatchStart.add(*this, [this] {
      print(QStringLiteral("\n%1, %2 against %3, %4")
                .arg(matchTypeAndDescription, this->match.clubs.home.nameMed, this->match.clubs.away.nameMed,
                     matchRunningType == MatchRunningType::LIVEMATCH ? "live" : "as a replay"));
      Play();
    });
    OnMatchAction.add(*this, [this](const MatchAction& action) {
      if (!action.text.isEmpty()) say(FormatMatchText(action.text, action.score));
    });
    OnMatchTextShow.add(*this, [this](const QString& text) { say(text); });
    OnConnectionLost.add(*this, [this](bool isLost) { wasCut = isLost; });
    SetMatch(match);
  }

  /// The score and who scored; the same however the match was followed.
  QString result() const {
    QStringList scorers;
    for (const auto& [minute, rows] : matchEvents) {
      for (const MatchEvent& row : rows) {
        const bool isGoal = row.eventIcon1 == MatchIcon::GOAL || row.eventIcon1 == MatchIcon::PENALTY;
        if (isGoal) scorers << QStringLiteral("%1 %2'").arg(row.playerName1).arg(minute.number);
      }
    }
    const MatchStats &home = matchStats.at(this->match.clubs.home.id), &away = matchStats.at(this->match.clubs.away.id);
    return QStringLiteral("%1 - %2 (%3), shots %4 - %5, cards %6 - %7")
        .arg(home.goals)
        .arg(away.goals)
        .arg(scorers.join(", "))
        .arg(home.shots)
        .arg(away.shots)
        .arg(home.yellowCards + home.redCards)
        .arg(away.yellowCards + away.redCards);
  }

  bool wasCut = false;

 private:
  void say(QString text) {
    static const QRegularExpression tag("<[^>]*>");
    print(QStringLiteral("%1' %2").arg(currentMinute, 3).arg(text.remove(tag)));
  }
};

}  // namespace

int main(int argc, char** argv) {
  const QTemporaryDir data;
  qputenv("ZYK_DATA", data.path().toUtf8());
  if (qEnvironmentVariableIsEmpty("QT_QPA_PLATFORM")) qputenv("QT_QPA_PLATFORM", "offscreen");
  QGuiApplication application(argc, argv);
  QCommandLineParser arguments;
  arguments.setApplicationDescription("Follows a match of the practice server in text, live and as a replay.");
  arguments.addHelpOption();
  arguments.addOptions({{"seed", "Another world, another match.", "NUMBER", "1"},
                        {"speed", "How many times faster than a match is played.", "TIMES", "100"},
                        {"cut", "When the connection breaks.", "MINUTE", "30"}});
  arguments.process(application);
  const double speed = arguments.value("speed").toDouble();
  const int cutAt = arguments.value("cut").toInt();

  openAssets();
  PracticeServer server({.seed = arguments.value("seed").toUInt(), .matchSpeed = speed});
  Config::SetDomain(server.address());
  gameClock().setTimeScale(speed / 10);  // a frame here takes a few milliseconds
  APICallManager::Instance().ApiToken = "reader";
  DataManager::Instance().Club.id = ask("public/connect")["club"]["id"];
  const qint64 match = ask("match/get-next-match")["match"]["l"]["match_id"];

  auto reader = std::make_unique<Reader>(match);
  passUntil([&] { return reader->_matchEnded || reader->currentMinute >= cutAt; });
  server.cutLive();
  passUntil([&] { return reader->_matchEnded || reader->wasCut; });
  if (reader->wasCut) {
    print("     The connection is lost. Back to the match.");
    reader = std::make_unique<Reader>(match);
  }
  passUntil([&] { return reader->_matchEnded; });
  const QString live = reader->result();

  reader = std::make_unique<Reader>(match);
  passUntil([&] { return reader->_matchEnded; });
  const QString replay = reader->result();

  print("\nLive:   " + live + "\nReplay: " + replay);
  return live == replay ? 0 : 1;
}
