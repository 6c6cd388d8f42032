#pragma once

#include "AtTheHub.h"
#include "account/DataManager.h"
#include "core/config/PageState.h"
#include "match_screens/full_time/PostMatch_ModalContent.h"
#include "match_screens/match/Match_Page.h"
#include "testing/Tunnel.h"

/// A manager who has just kicked off, with the match before him.
class WatchingTest : public HubTest {
 protected:
  explicit WatchingTest(double speed = 20) : HubTest({.matchSpeed = speed}) {}

  void SetUp() override {
    HubTest::SetUp();
    match = answerTo("match/get-next-match")["match"]["l"]["match_id"];
    ASSERT_TRUE(open());
  }

  void goToTheMatch() const {
    PageManager::Instance().ShowPage(PageState::Page_MatchCenter, MatchPage{.match = match});
  }
  /// Opens the match, and waits until it is shown.
  bool open() {
    goToTheMatch();
    return passUntil([&] { return page() && page()->Controller().matchActive; });
  }
  Found<Match_Page> page() const { return qobject_cast<Match_Page*>(PageManager::Instance().CurrentPage.data()); }
  bool isOver() const { return page()->Controller()._matchEnded; }

  void closeEarnings() {
    auto earnings = onTop<PostMatch_ModalContent>();
    ASSERT_TRUE(earnings);
    pass(0.5);
    tap(*earnings->buttonClose);
    ASSERT_TRUE(passUntil([] { return !Modal::Instance().IsVisible(); }));
  }

  /// The program was ended wherever it was.
  void startAgain() {
    Modal::Instance().Reset();
    LoginManager::ResetLoginManager();
    DataManager::ResetDataManagerInstance();
    HubTest::SetUp();
  }

  /// What a player reads when it is over.
  QString told() const {
    QStringList words{page()->bar->textHomeScore->text() + " - " + page()->bar->textAwayScore->text()};
    for (const ClubNotes* notes : {page()->matchSlide->homeNotes, page()->matchSlide->awayNotes}) {
      for (const ClubNotes::Note& note : notes->notes()) words << note.icon + note.name + note.minutes;
    }
    return words.join("\n");
  }

  qint64 match = 0;
};

/// Matches are followed through it. That a line has died there is noticed sooner than usual.
class LiveTunnel : public Tunnel {
 public:
  static constexpr int quicker = 20;  // times

  explicit LiveTunnel(PracticeServer& server) : Tunnel(quint16(QUrl(server.liveAddress()).port())) {
    server.rework([from = server.liveAddress().toUtf8(), to = address().toUtf8()](const Request&, Answer answer) {
      answer.body.replace(from, to);
      return answer;
    });
  }
  ~LiveTunnel() { LiveMatchConnection::longestSilence = usually_; }

 private:
  using LiveMatchConnection = OrvaneConnection::LiveMatchConnection;
  const int usually_ =
      std::exchange(LiveMatchConnection::longestSilence, LiveMatchConnection::longestSilence / quicker);
};
