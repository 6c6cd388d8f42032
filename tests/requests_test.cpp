#include "Online.h"
#include "core/config/Config.h"
#include "platform/motion/FrameLoop.h"
#include "testing/Tunnel.h"

using Json = APICallManager::Json;
using ErrorType = APICallManager::ErrorType;

class RequestsTest : public Online {
 protected:
  RequestsTest() {
    api.ApiToken = "secret-token";
    api.OnApiData = nullptr;
    api.OnApiError = [this](ErrorType type, const APICallManager::RequestPointer& request) {
      errors.push_back(type);
      request->onFail(request->error);
    };
  }

  ~RequestsTest() override {
    api.OnApiData = hook_;
    api.OnApiError = errorHandler_;
  }

  /// Asks for something that the server knows, and waits for whatever comes of it.
  void ask(const QString& path = "user/get-resume") {
    api.Ask({path, {{"type", "a&b=c"}}}, {owner, [this](const Json&) { ++successes; }},
            {owner, [this](const QString&) { ++failures; }});
    ASSERT_TRUE(passUntil([this] { return successes + failures > 0; }));
  }

  int sent(const QString& path = "user/get-resume") const { return int(server.requests(path).size()); }

  APICallManager& api = APICallManager::Instance();
  std::vector<ErrorType> errors;
  int successes = 0, failures = 0;

 private:
  const decltype(api.OnApiData) hook_ = api.OnApiData;
  const decltype(api.OnApiError) errorHandler_ = api.OnApiError;
};

TEST_F(RequestsTest, CarriesItsFieldsAndTheEnvelope) {
  ask("public/connect");
  EXPECT_EQ(successes, 1);
  const Request request = server.requests("public/connect").front();
  EXPECT_EQ(request["type"], "a&b=c");
  EXPECT_EQ(request["token"], "secret-token");
  EXPECT_EQ(request["APP_VERSION"], "10058");
  EXPECT_FALSE(request["DEVICE_PLATFORM"].isEmpty());

  api.Ask({.path = "public/log-error", .fields = {{"x", "&y=1"}}, .isGet = true}, {owner, [](const Json&) {}});
  api.Ask({.path = "public/send-delta-event", .json = Json{{"name", "start"}}});
  ASSERT_TRUE(passUntil([&] { return sent("public/send-delta-event") + sent("public/log-error") == 2; }));
  EXPECT_EQ(server.requests("public/log-error").front()["x"], "&y=1");
  EXPECT_EQ(server.requests("public/send-delta-event").front().method, "PUT");
  EXPECT_EQ(server.requests("public/send-delta-event").front()["token"], "secret-token");
}

/// What becomes of a request whose transfers fail like this.
struct Failing {
  const char* name;
  Answer answer;
  int times;
  int sends;
  std::vector<ErrorType> errors;
};

/// 100,000 levels.
QByteArray abyss() { return R"({"data": )" + QByteArray(100'000, '[') + QByteArray(100'000, ']') + "}"; }
/// More than the client takes.
QByteArray flood() { return R"({"data": ")" + QByteArray(Http::largestReply, 'x') + "\"}"; }

std::ostream& operator<<(std::ostream& out, const Failing& failing) { return out << failing.name; }

class FailingRequests : public RequestsTest, public testing::WithParamInterface<Failing> {};

TEST_P(FailingRequests, AreSentAgainWhereThatMayHelp) {
  api.Ask({"public/connect"});
  ASSERT_TRUE(passUntil([&] { return sent("public/connect") == 1; }));
  server.fail("user/get-resume", GetParam().answer, GetParam().times);
  ask();
  EXPECT_EQ(sent(), GetParam().sends);
  EXPECT_EQ(errors, GetParam().errors);
  EXPECT_EQ(successes, GetParam().errors.empty() ? 1 : 0);
  EXPECT_EQ(failures, GetParam().errors.empty() ? 0 : 1);
}

INSTANTIATE_TEST_SUITE_P(All, FailingRequests,
                         testing::Values(Failing{"TwiceCut", {.isCut = true}, 2, 3, {}},
                                         Failing{"AlwaysUnavailable", {.status = 503}, 9, 4, {ErrorType::CALL_ERROR}},
                                         Failing{"HalfAReply", {.body = "{\"data\": {}}", .isHalf = true}, 1, 2, {}},
                                         Failing{"ServerError", {.status = 500}, 9, 1, {ErrorType::CALL_ERROR}},
                                         Failing{"Forbidden", {.status = 403}, 9, 1, {ErrorType::CALL_ERROR}},
                                         Failing{"AnErrorPage", {.body = "<html>"}, 1, 1, {ErrorType::PARSE_ERROR}},
                                         Failing{"AList", {.body = "[]"}, 1, 1, {ErrorType::PARSE_ERROR}},
                                         Failing{"Abyss", {.body = abyss()}, 1, 1, {ErrorType::PARSE_ERROR}},
                                         Failing{"Flood", {.body = flood()}, 9, 4, {ErrorType::CALL_ERROR}}),
                         [](const auto& info) { return info.param.name; });

TEST_F(RequestsTest, AnOutageOfASecondIsOutlasted) {
  api.Ask({"public/connect"});
  ASSERT_TRUE(passUntil([&] { return sent("public/connect") == 1; }));
  server.fail("user/get-resume", {.isCut = true}, 3);
  const double begin = gameClock().unscaledTime();
  ask();
  EXPECT_EQ(successes, 1);
  EXPECT_GT(gameClock().unscaledTime() - begin, 1);
}

TEST_F(RequestsTest, WhatMustNotHappenTwiceIsSentOnce) {
  server.fail("public/connect", {.isCut = true}, 9);
  api.Ask({.path = "public/connect", .isSentOnce = true}, {}, {owner, [this](const QString&) { ++failures; }});
  ASSERT_TRUE(passUntil([this] { return failures > 0; }));
  EXPECT_EQ(sent("public/connect"), 1);
}

TEST_F(RequestsTest, TheHookSeesAReplyFirstAndMayStopIt) {
  bool lets = false;
  std::vector<std::string> order;
  api.OnApiData = [&](const Json& reply, const APICallManager::Request&) {
    order.push_back(reply.contains("data") ? "hook" : "nothing");
    return lets;
  };
  const auto post = [&] {
    api.Ask({"public/connect"}, {owner, [&](const Json&) { order.push_back("screen"); }});
    const std::size_t before = order.size();
    ASSERT_TRUE(passUntil([&] { return order.size() > before; }));
    pass(0.1);
  };
  post();
  lets = true;
  post();
  EXPECT_THAT(order, testing::ElementsAre("hook", "hook", "screen"));
  api.OnApiData = nullptr;
}

TEST_F(RequestsTest, WhatTheHookStopsHasFailed) {
  api.OnApiData = [](const Json&, const APICallManager::Request&) { return false; };
  ask();
  EXPECT_EQ(successes, 0);
  EXPECT_EQ(failures, 1);
}

TEST_F(RequestsTest, LeavingAScreenLetsGoOfWhatItReadsButNotOfWhatItSaves) {
  for (const char* path : {"user/get-resume", "user/set-language"}) {
    const bool onlyReads = path == std::string("user/get-resume");
    server.fail(path, {.body = "{}", .delay = 1000});
    auto screen = std::make_unique<Owner>();
    int dropped = 0;
    const Owner test;
    api.OnReplyDropped.add(test, [&] { ++dropped; });
    api.Ask({path}, {*screen, [this](const Json&) { ++successes; }});
    ASSERT_TRUE(passUntil([&] { return sent(path) == 1; }));
    screen.reset();
    EXPECT_EQ(passUntil([&] { return dropped > 0; }, 0.5), onlyReads) << path;
    EXPECT_TRUE(passUntil([&] { return dropped > 0; })) << path;
    EXPECT_EQ(successes, 0);
  }
}

TEST_F(RequestsTest, AReplyThatOnlyTricklesIsGivenUpInTime) {
  const int usually = std::exchange(api.longestCall, 500);
  server.fail("user/get-resume", {.body = R"({"data": "A long story"})", .pace = 1}, 9);
  ask();
  EXPECT_EQ(failures, 1);
  EXPECT_EQ(sent(), 1);
  api.longestCall = usually;
}

TEST_F(RequestsTest, SlowPicturesKeepNoCallWaiting) {
  server.fail("files/get-profile-image", {.delay = 1500}, 20);
  int pictures = 0;
  for (int i = 0; i < 20; ++i) {
    api.GetTexture({"files/get-profile-image"}, {owner, [&](const QImage&) { ++pictures; }});
  }
  ASSERT_TRUE(passUntil([&] { return sent("files/get-profile-image") >= 6; }));
  ask("public/connect");
  EXPECT_EQ(successes, 1);
  EXPECT_EQ(pictures, 0);
}

TEST_F(RequestsTest, ARedirectNeverTakesTheTokenToAnotherServer) {
  PracticeServer stranger{{}};
  const Answer redirect{.status = 302, .location = stranger.address().toLatin1() + "/api/v1/public/log-error"};
  server.fail("user/get-languages", redirect, 9);
  api.Ask({.path = "user/get-languages", .isGet = true}, {owner, [this](const Json&) { ++successes; }},
          {owner, [this](const QString&) { ++failures; }});
  ASSERT_TRUE(passUntil([this] { return successes + failures > 0; }));
  EXPECT_EQ(failures, 1);
  EXPECT_TRUE(stranger.requests("public/log-error").empty());
}

TEST_F(RequestsTest, ALongReplyIsParsedWithoutHoldingAFrame) {
  Json reply{{"data", std::string(400'000, 'x')}};
  server.fail("public/connect", {.body = QByteArray::fromStdString(reply.dump())});
  ask("public/connect");
  EXPECT_EQ(successes, 1);
}

/// The road to the server leads through a tunnel, in which lines die without a word.
class DyingLineTest : public RequestsTest {
 protected:
  DyingLineTest() { Config::SetDomain(tunnel.address("http")); }
  ~DyingLineTest() override { api.longestCall = usually_; }

  /// Several at a time, so that as many connections stand.
  void askAtOnce() {
    constexpr int connections = 3;
    for (int i = 0; i < connections; ++i) api.Ask({"public/connect"}, {owner, [this](const Json&) { ++successes; }});
    ASSERT_TRUE(passUntil([this] { return successes == connections; }));
    successes = 0;
  }

  Tunnel tunnel{quint16(QUrl(server.address()).port())};

 private:
  const int usually_ = std::exchange(api.longestCall, 3000);
};

TEST_F(DyingLineTest, WhoComesBackIsOnlineAtOnce) {
  askAtOnce();
  tunnel.silence();
  frameLoop().wasAway.raise(600);
  ask();
  EXPECT_EQ(successes, 1);
}

TEST_F(DyingLineTest, ACallWithoutAnAnswerIsTheOnlyOne) {
  askAtOnce();
  tunnel.silence();
  ask();
  EXPECT_EQ(failures, 1);
  failures = 0;
  ask();
  EXPECT_EQ(successes, 1);
}

TEST_F(DyingLineTest, AnAnswerThatIsOnItsWayStillArrives) {
  server.fail("user/get-resume", {.body = R"({"data": {}})", .delay = 500});
  api.Ask({"user/get-resume"}, {owner, [this](const Json&) { ++successes; }});
  ASSERT_TRUE(passUntil([this] { return sent() == 1; }));
  frameLoop().wasAway.raise(600);
  ASSERT_TRUE(passUntil([this] { return successes == 1; }, 5));
  EXPECT_EQ(sent(), 1);
}

TEST_F(RequestsTest, TheServerSaysWhatTimeItIs) {
  const qint64 now = QDateTime::currentSecsSinceEpoch();
  for (const int wrongBy : {-86'400, 3600, 0}) {
    const PracticeServer other{{.clock = [=] { return now + wrongBy; }}};
    Config::SetDomain(other.address());
    gameClock().setWallTime({});
    successes = 0;
    ask("public/connect");
    EXPECT_NEAR(gameClock().unixTime(), now + wrongBy, 60);
  }
}
