#include "practice_server/network/LiveFeed.h"

#include <gmock/gmock.h>

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QTemporaryDir>
#include <QUrlQuery>
#include <set>

#include "practice_server/PracticeServer.h"
#include "practice_server/world/MatchCards.h"

namespace {

bool waitUntil(const std::function<bool()>& isTrue) {
  const QDeadlineTimer deadline(60'000);
  while (!isTrue() && !deadline.hasExpired()) QCoreApplication::processEvents(QEventLoop::AllEvents, 10);
  return isTrue();
}

/// Somebody in front of a live match.
class Watcher {
 public:
  Watcher(const PracticeServer& server, qint64 match, qint64 club, const char* language = "en-GB") {
    QObject::connect(&socket_, &QWebSocket::connected, &socket_, [=, this] {
      say({{"subscribe", std::to_string(match)}, {"club_id", std::to_string(club)}, {"language", language}});
    });
    QObject::connect(&socket_, &QWebSocket::textMessageReceived, &socket_,
                     [this](const QString& text) { heard.push_back(Json::parse(text.toStdString())); });
    socket_.open(QUrl(server.liveAddress() + "/app"));
  }

  void say(const Json& message) { socket_.sendTextMessage(QString::fromStdString(message.dump())); }
  bool isConnected() const { return socket_.state() == QAbstractSocket::ConnectedState; }

  const Json* find(const char* key) const {
    for (const Json& message : heard) {
      if (message.contains(key)) return &message;
    }
    return nullptr;
  }
  bool waitFor(const char* key) const {
    return waitUntil([&] { return find(key); });
  }

  /// The report as far as it was told.
  Json report() const {
    Json report = Json::object();
    for (const Json& message : heard) {
      if (message.contains("catchup")) report = message["catchup"];
      if (message.contains("half"))
        report[message["half"].get<std::string>()][std::to_string(message["min"].get<int>())] = message["data"];
    }
    return report;
  }

  std::vector<Json> heard;

 private:
  QWebSocket socket_;
};

}  // namespace

class LiveFeedTest : public testing::Test {
 protected:
  void play(double speed) {
    server = std::make_unique<PracticeServer>(PracticeServer::Options{.matchSpeed = speed});
    const Json club = post("public/connect")["data"]["club"];
    ownClub = club["id"];
    match = post("match/get-next-match")["data"]["match"]["l"]["match_id"];
    const Json begun = post("match/play-match-live")["data"];
    ASSERT_EQ(begun["is_live"], true);
    const Json& clubs = begun["match"]["clubs"];
    ownSide = clubs["home"]["id"] == ownClub ? "home" : "away";
    rival = clubs[ownSide == "home" ? "away" : "home"]["id"];
    lineup = clubs[ownSide]["lineup"];
  }

  Json post(const QString& path, std::map<QString, QString> fields = {}) {
    fields.insert({{"token", "me"}, {"match_id", QString::number(match)}});
    QUrlQuery form;
    for (const auto& [name, value] : fields)
      form.addQueryItem(QUrl::toPercentEncoding(name), QUrl::toPercentEncoding(value));
    QNetworkRequest request(QUrl(server->address() + "/api/v1/" + path));
    request.setHeader(QNetworkRequest::ContentTypeHeader, "application/x-www-form-urlencoded");
    const std::unique_ptr<QNetworkReply> reply(network.post(request, form.toString(QUrl::FullyEncoded).toUtf8()));
    EXPECT_TRUE(waitUntil([&] { return reply->isFinished(); })) << path.toStdString();
    return Json::parse(reply->readAll().toStdString());
  }

  QNetworkAccessManager network;
  std::unique_ptr<PracticeServer> server;
  qint64 match = 0, ownClub = 0, rival = 0;
  std::string ownSide;
  Json lineup;
};

/// What stays of a live match when it's over.
static Json withoutSmallTalk(Json report) {
  int smallTalk = 0;
  for (Json& half : report) {
    for (Json& minute : half) {
      for (Json& event : minute) {
        if (event["name"] != MatchSimulation::smallTalk) continue;
        ++smallTalk;
        event["name"] = "play";
        event["content"] = Json::array();
      }
    }
  }
  EXPECT_GT(smallTalk, 5);
  return report;
}

TEST_F(LiveFeedTest, WhoeverWatchesFromTheStartOrJoinsLateSeesTheWholeMatch) {
  play(200);
  const Watcher early(*server, match, ownClub);
  ASSERT_TRUE(waitUntil([&] { return early.report().contains("half2"); }));
  const Watcher late(*server, match, 0);
  ASSERT_TRUE(early.waitFor("match_end") && late.waitFor("match_end"));

  const Watcher german(*server, match, 0, "de-DE");
  ASSERT_TRUE(german.waitFor("match_end"));
  EXPECT_NE(german.report(), early.report()) << "everybody hears his own language";

  const Json replay = post("match/get-match-info")["data"];
  EXPECT_EQ(replay["is_live"], false);
  EXPECT_TRUE(early.report() == late.report());
  EXPECT_TRUE(withoutSmallTalk(early.report()) == replay["match"]["report"]);
  EXPECT_TRUE(late.find("catchup"));
  EXPECT_FALSE(early.find("catchup"));
  EXPECT_EQ((*early.find("match_end"))["postmatch"], replay["match"]["match_data"]["postmatch"]);
  EXPECT_NE(post("match/get-next-match")["data"]["match"]["l"]["match_id"], match);
}

TEST_F(LiveFeedTest, OnlyWhoKickedOffMaySkipAndNotWhileBothWatch) {
  play(1);
  Watcher owner(*server, match, ownClub);
  ASSERT_TRUE(owner.waitFor("subscribed"));
  {
    Watcher other(*server, match, rival);
    ASSERT_TRUE(other.waitFor("subscribed"));
    owner.say({{"skip_match", std::to_string(match)}});
    ASSERT_TRUE(owner.waitFor("skip_error"));
    EXPECT_EQ((*owner.find("skip_error"))["skip_error"], "skip_block_online");
  }
  Watcher stranger(*server, match, 0);
  ASSERT_TRUE(stranger.waitFor("subscribed"));
  stranger.say({{"skip_match", std::to_string(match)}});
  ASSERT_TRUE(stranger.waitFor("skip_error"));
  EXPECT_EQ((*stranger.find("skip_error"))["skip_error"], "skip_block_notstarter");

  owner.say({{"skip_match", std::to_string(match)}});
  ASSERT_TRUE(owner.waitFor("match_end"));
  EXPECT_TRUE(owner.find("match_end")->contains("catchup"));
  EXPECT_TRUE(stranger.waitFor("postmatch"));
}

TEST_F(LiveFeedTest, OrdersPauseTheMatchAndChangeItAllOrNothing) {
  play(20);
  const Watcher watcher(*server, match, ownClub);
  ASSERT_TRUE(watcher.waitFor("half"));
  const std::string out = std::to_string(lineup[10]["id"].get<qint64>()),
                    in = std::to_string(lineup.back()["id"].get<qint64>());
  std::map<QString, QString> orders{{"orders[0][command]", "sub"},
                                    {"orders[0][par1]", QString::fromStdString(out)},
                                    {"orders[0][par2]", QString::fromStdString(in)},
                                    {"orders[1][command]", "men"},
                                    {"orders[1][par1]", "9"}};
  EXPECT_EQ(post("match/run-live-orders", orders)["data"]["success"], false);
  orders["orders[1][par1]"] = "7";
  EXPECT_EQ(post("match/run-live-orders", orders)["data"]["success"], true);
  ASSERT_TRUE(watcher.waitFor("pause"));
  EXPECT_EQ((*watcher.find("pause"))["club_id"], ownClub);
  EXPECT_TRUE(waitUntil([&] { return watcher.report().dump().find("\"player_in\":" + in) != std::string::npos; }));
}

TEST_F(LiveFeedTest, NoWebPageDrivesTheGame) {
  play(1);
  const auto isLetIn = [this](const QString& origin) {
    QWebSocket visitor(origin);
    bool isIn = false;
    QObject::connect(&visitor, &QWebSocket::connected, &visitor, [&] { isIn = true; });
    visitor.open(QUrl(server->liveAddress() + "/app"));
    EXPECT_TRUE(waitUntil([&] { return isIn || visitor.state() == QAbstractSocket::UnconnectedState; }));
    return isIn;
  };
  EXPECT_TRUE(isLetIn("")) << "the client has no origin";
  EXPECT_FALSE(isLetIn("http://elsewhere.example"));

  for (const char* header : {"Origin", "Sec-Fetch-Site"}) {
    QNetworkRequest request(QUrl(server->address() + "/api/v1/public/connect?token=page"));
    request.setRawHeader(header, "cross-site");
    const std::unique_ptr<QNetworkReply> reply(network.get(request));
    EXPECT_TRUE(waitUntil([&] { return reply->isFinished(); }));
    EXPECT_EQ(reply->attribute(QNetworkRequest::HttpStatusCodeAttribute), 403) << header;
  }
}

TEST_F(LiveFeedTest, AMatchGoesOnWhenItsWatchersAreCutOff) {
  play(100);
  const Watcher before(*server, match, ownClub);
  ASSERT_TRUE(before.waitFor("half"));
  server->cutLive();
  ASSERT_TRUE(waitUntil([&] { return !before.isConnected(); }));
  const Watcher after(*server, match, ownClub);
  ASSERT_TRUE(after.waitFor("catchup"));
  EXPECT_TRUE(after.waitFor("match_end"));
}

TEST_F(LiveFeedTest, AClubPlaysOneMatchAtATime) {
  play(1);
  const Json next = post("match/get-next-match");
  EXPECT_EQ(next["user"]["notifications"]["live_matches"][0]["match_id"], match);
  EXPECT_EQ(next["data"]["match"]["l"]["play_info"]["is_live"], true);

  match = next["data"]["match"]["c"]["match_id"];
  server->change([](World& world) { world.skip(world.roundLength() / 2); });
  const Json other = post("match/get-match-info");
  EXPECT_FALSE(other.contains("error")) << "the rival isn't busy";
  EXPECT_EQ(other["data"]["play_now"], false);
  EXPECT_TRUE(other["data"].contains("prematch")) << "it can be looked at all the same";
  EXPECT_EQ(post("match/play-match-live")["error"], "another_match_live");
}

TEST_F(LiveFeedTest, AClubWithoutATeamLosesWithoutAKick) {
  server = std::make_unique<PracticeServer>(PracticeServer::Options{});
  ownClub = post("public/connect")["data"]["club"]["id"];
  match = post("match/get-next-match")["data"]["match"]["l"]["match_id"];
  server->change([this](World& world) {
    for (Player& player : world.findClub(ownClub)->squad) player.fitAgain = world.round() + 1;
  });
  const Json data = post("match/play-match-live")["data"];
  EXPECT_EQ(data["is_live"], false);
  const Json& report = data["match"]["report"];
  EXPECT_NE(report["nomatch"], ownClub);
  EXPECT_EQ(report["home_score"].get<int>() + report["away_score"].get<int>(), 3);
}

TEST_F(LiveFeedTest, AMatchThatHasBegunCountsAfterARestart) {
  const QTemporaryDir folder;
  const QString file = folder.filePath("world.json"), afterCrash = folder.filePath("crashed.json");
  const auto start = [&](const QString& world) {
    server = std::make_unique<PracticeServer>(PracticeServer::Options{.file = world});
    post("public/connect");
  };
  start(file);
  match = post("match/get-next-match")["data"]["match"]["l"]["match_id"];
  ASSERT_EQ(post("match/play-match-live")["data"]["is_live"], true);
  const std::map<QString, QString> orders{
      {"orders[0][command]", "men"}, {"orders[0][par1]", "7"}, {"orders[1][command]", "boost_att"}};
  ASSERT_EQ(post("match/run-live-orders", orders)["data"]["success"], true);
  server->change([](World& world) { world.keepNow(); });
  ASSERT_TRUE(QFile::copy(file, afterCrash));
  server.reset();

  std::set<std::string> reports;
  for (const QString& world : {file, afterCrash}) {
    start(world);
    const Json info = post("match/get-match-info")["data"];
    ASSERT_TRUE(info.contains("postmatch")) << info["play_now"];
    reports.insert(info["match"]["report"].dump());
    server.reset();
  }
  EXPECT_EQ(reports.size(), 1u) << "it ends as it has begun";
  EXPECT_NE(reports.begin()->find("mentality_change"), std::string::npos) << "with his orders";
}

TEST(LiveFeedPauseTest, AMinuteIsToldToItsEndAndTwoManagersAreWaitedForAsLongAsOne) {
  World world{{}};
  const Json clubs = Matches::clubsOf(world, {.home = 70, .away = 71});
  const qint64 home = clubs["home"]["id"], away = clubs["away"]["id"];
  /// How long the first minute lasts when these managers make changes in it.
  const auto lengthWith = [&](const std::vector<qint64>& managers) {
    qint64 now = 0, begins = 0;
    LiveFeed feed(
        1, [](auto&&...) { return Json(); }, [&] { return now; });
    feed.start(1, clubs, MatchSimulation(clubs["home"], clubs["away"], false, 1), home);
    const auto playTo = [&](int minute) {
      for (; feed.find(1)->minutesPlayed() < minute; now += 100) feed.catchUp();
    };
    playTo(1);
    begins = now;
    now += 500;
    for (const qint64 club : managers) feed.pause(1, club, 3000);
    playTo(2);
    return now - begins;
  };
  const qint64 usual = lengthWith({});
  EXPECT_EQ(lengthWith({home}), usual + 3000);
  EXPECT_EQ(lengthWith({home, away}), usual + 3000);
}

TEST(LiveFeedPauseTest, NoMinuteIsLongerForSmallTalk) {
  World world{{}};
  const Json clubs = Matches::clubsOf(world, {.home = 70, .away = 71});
  qint64 now = 0;
  LiveFeed feed(
      1, [](auto&&...) { return Json(); }, [&] { return now; });
  feed.start(1, clubs, MatchSimulation(clubs["home"], clubs["away"], false, 1), clubs["home"]["id"]);
  const auto playOn = [&] {
    const int minute = feed.find(1)->minutesPlayed();
    const qint64 begun = now;
    while (feed.find(1) && feed.find(1)->minutesPlayed() == minute) now += 100, feed.catchUp();
    return now - begun;
  };
  playOn();
  int smallTalk = 0;
  while (feed.find(1)) {
    const Json minute = feed.find(1)->report().back().back();
    const qint64 length = playOn();
    if (minute[0]["name"] != MatchSimulation::smallTalk) continue;
    ++smallTalk;
    EXPECT_EQ(length, 1500) << minute;
  }
  EXPECT_GT(smallTalk, 5);
}
