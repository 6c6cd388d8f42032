/*
 * Runs the connection against a websocket server on the same machine and checks which events it
 * raises, and in which order. The fixture writes the events into heard and what reaches the server
 * into received. A test waits for one entry with hears and then compares the whole list, so that
 * an event too many is noticed as well as one that is absent.
 */
#include "core/net/LiveMatchConnection.h"

#include <QTcpServer>
#include <QWebSocketServer>

#include "testing/Play.h"
#include "testing/Tunnel.h"

using OrvaneConnection::LiveMatchConnection;
using testing::ElementsAre;

/// A connection to a server of the test's own, with everything that either of them heard.
class LiveMatchConnectionTest : public Play {
 protected:
  LiveMatchConnectionTest() {
    listen();
    QObject::connect(&server, &QWebSocketServer::newConnection, [this] {
      // Each new connection takes the place of the last, so client is the server's end of the
      // newest one.
      client = server.nextPendingConnection();
      QObject::connect(client, &QWebSocket::textMessageReceived, [this](const QString& text) { received << text; });
    });
    connection.OnOpen.add(owner, [this] { heard << "open"; });
    connection.OnClose.add(owner, [this] { heard << "closed"; });
    connection.OnDisconnected.add(owner, [this] { heard << "down"; });
    connection.OnMessage.add(owner, [this](const Json& message) { heard << QString::fromStdString(message.dump()); });
    // OnUnsubscribe is left without a listener on purpose: the first test expects such a message
    // to come through OnMessage instead.
    connection.OnSubscribe.add(owner, [this](const QString& match) { heard << "subscribed to " + match; });
  }

  // Port 0 lets the system choose a free one. A test that needs the same server again passes the
  // old port.
  void listen(quint16 port = 0) { ASSERT_TRUE(server.listen(QHostAddress::LocalHost, port)); }
  void connectTo(const QString& address) { connection.Init("app", address).Connect(); }
  bool hears(const QString& what) {
    return passUntil([&] { return heard.contains(what); });
  }

  Owner owner;
  QWebSocketServer server{"live", QWebSocketServer::NonSecureMode};
  QPointer<QWebSocket> client;  // as the server sees it
  QStringList received, heard;
  // Declared last and so destroyed first, while the lists that its listeners write to still exist.
  LiveMatchConnection connection;
};

TEST_F(LiveMatchConnectionTest, SubscribesAndHandsOnWhatTheServerTells) {
  EXPECT_EQ(connection.LiveMatchGetConnectionState(), "Initialized");
  connectTo(server.serverUrl().toString());
  connection.Subscribe("7", "3", "en-GB");  // before the connection is open: it has to be repeated then
  ASSERT_TRUE(hears("open"));
  EXPECT_EQ(client->requestUrl().path(), "/app");

  connection.Subscribe("7", "3", "en-GB");
  connection.Skip("7");
  // Two messages, not three: the subscription from before the opening was dropped and not sent
  // later.
  ASSERT_TRUE(passUntil([&] { return received.size() == 2; }));
  EXPECT_THAT(received, ElementsAre(R"({"subscribe":"7","club_id":"3","language":"en-GB"})", R"({"skip_match":"7"})"));

  heard.clear();
  // The brackets match, so only the depth of 100,000 arrays makes this unreadable. It has to be
  // dropped like the nonsense, without harm to the messages after it.
  const QByteArray abyss = R"({"deep":)" + QByteArray(100'000, '[') + QByteArray(100'000, ']') + "}";
  for (const char* text :
       {R"({"subscribed":7})", "nonsense", "[1]", abyss.data(), R"({"unsubscribed":7})", R"({"min":1})"}) {
    client->sendTextMessage(text);
  }
  // Messages keep their order, so once this last one is heard, the five before it have been dealt
  // with.
  ASSERT_TRUE(hears(R"({"min":1})"));
  EXPECT_THAT(heard, ElementsAre("subscribed to 7", R"({"unsubscribed":7})", R"({"min":1})"));

  heard.clear();
  connection.Connect();
  // No frame has to pass here, because Connect raises OnOpen within the call.
  EXPECT_THAT(heard, ElementsAre("open")) << "it stands already";
}

TEST_F(LiveMatchConnectionTest, TriesAgainUntilTheServerIsThere) {
  // Taken before the server closes, as the port is needed to bring it back in the same place.
  const QUrl address = server.serverUrl();
  server.close();
  connectTo(address.toString());
  // Waiting for the failure makes sure that the opening below comes from a retry and not from the
  // first attempt.
  ASSERT_TRUE(passUntil([&] { return connection.LiveMatchGetConnectionState() == "Failed"; }));
  listen(quint16(address.port()));
  EXPECT_TRUE(hears("open"));
  // Failed attempts raise neither OnClose nor OnDisconnected, since nothing was open.
  EXPECT_THAT(heard, ElementsAre("open"));
}

TEST_F(LiveMatchConnectionTest, StopsTryingWhenNobodyWantsItAnyMore) {
  // The first address is well formed but has no server behind it, the second is no websocket
  // address at all. Both have to end in the same state.
  for (const char* address : {"ws://127.0.0.1:1", "nowhere"}) {
    connectTo(address);
    ASSERT_TRUE(passUntil([&] { return connection.LiveMatchGetConnectionState() == "Failed"; })) << address;
    connection.Close();
    pass(60);
    // A retry that was still alive would have changed the state to Connecting.
    EXPECT_EQ(connection.LiveMatchGetConnectionState(), "Failed");
  }
}

TEST_F(LiveMatchConnectionTest, WaitsLongerAfterEachFailure) {
  for (int failures = 1; failures < 6; ++failures) {
    // The longest wait after one failure is compared with the shortest after the next: 1 and 1
    // second, then 2 and 2, up to 16 and 16.
    EXPECT_LE(LiveMatchConnection::SecondsToRetry(failures, 1), LiveMatchConnection::SecondsToRetry(failures + 1, 0));
  }
  // The count is cut to 6, so a hundred failures wait no longer than six.
  EXPECT_EQ(LiveMatchConnection::SecondsToRetry(100, 1), 32);
}

TEST_F(LiveMatchConnectionTest, GivesUpAServerThatNeverSaysHello) {
  // A plain TCP server accepts the connection but never answers the handshake. No error comes from
  // the socket, and only the time limit can end the attempt.
  QTcpServer silent;
  ASSERT_TRUE(silent.listen(QHostAddress::LocalHost));
  // The limit is shared by all connections and read when an attempt opens, so it is shortened
  // before connecting.
  const int usually = std::exchange(LiveMatchConnection::longestHandshake, 100);
  connectTo("ws://127.0.0.1:" + QString::number(silent.serverPort()));
  EXPECT_TRUE(passUntil([&] { return connection.LiveMatchGetConnectionState() == "Failed"; }));
  // Put back before the retry is awaited, so that the second attempt may take its usual time and
  // can be seen connecting.
  LiveMatchConnection::longestHandshake = usually;
  EXPECT_TRUE(passUntil([&] { return connection.LiveMatchGetConnectionState() == "Connecting"; })) << "and tries again";
}

TEST_F(LiveMatchConnectionTest, NoticesALineThatDiesWithoutAWord) {
  Tunnel tunnel(server.serverPort());
  // With 300 milliseconds of allowed silence a ping goes out every 100.
  const int usually = std::exchange(LiveMatchConnection::longestSilence, 300);
  connection.OnSilence.add(owner, [this] { heard << "nothing"; });
  connectTo(tunnel.address());
  ASSERT_TRUE(hears("open"));
  // This wait is meant to run out: the pongs alone keep the silence from being reported.
  EXPECT_FALSE(passUntil([&] { return heard.contains("nothing"); }, 30));
  EXPECT_THAT(heard, ElementsAre("open")) << "the server has nothing to tell, but it is there";
  tunnel.silence();
  EXPECT_TRUE(hears("nothing"));
  LiveMatchConnection::longestSilence = usually;
}

TEST_F(LiveMatchConnectionTest, ReportsABrokenConnectionOnceAndLeavesItDown) {
  connectTo(server.serverUrl().toString());
  ASSERT_TRUE(hears("open"));
  client->abort();
  // OnDisconnected is raised after OnClose, so both are in the list by now.
  ASSERT_TRUE(hears("down"));
  pass(60);
  EXPECT_THAT(heard, ElementsAre("open", "closed", "down"));
  // A retry would have left this state and, with the server still there, added a second "open".
  EXPECT_EQ(connection.LiveMatchGetConnectionState(), "Disconnected");
}

TEST_F(LiveMatchConnectionTest, HearsNothingMoreOfAConnectionThatWasReplaced) {
  connectTo(server.serverUrl().toString());
  ASSERT_TRUE(hears("open"));
  const QPointer<QWebSocket> old = client;
  old->sendTextMessage(R"({"old":true})");
  connection.Close();
  heard.clear();
  // The old socket is still closing. Connect doesn't wait for it but replaces it, and its late
  // signals carry an old number.
  connection.Connect();
  ASSERT_TRUE(hears("open"));
  client->sendTextMessage(R"({"new":true})");
  ASSERT_TRUE(hears(R"({"new":true})"));
  // Neither the old message nor the end of the first connection is reported.
  EXPECT_THAT(heard, ElementsAre("open", R"({"new":true})"));
}

TEST_F(LiveMatchConnectionTest, AMessageWithoutMeasureEndsTheConnection) {
  connectTo(server.serverUrl().toString());
  ASSERT_TRUE(hears("open"));
  // Nine megabytes are over the limit set in Open. The message is not delivered, and the listeners
  // hear what they hear of any broken connection.
  client->sendTextMessage(QString(9 * 1024 * 1024, 'x'));
  EXPECT_TRUE(hears("down"));
  EXPECT_THAT(heard, ElementsAre("open", "closed", "down"));
}
