/*
 * Asks the test server for matches and checks that the client's records, read from the JSON
 * answers, are complete and agree with themselves. The fixture connects and keeps the manager's
 * list of matches; infoOf() fetches one of them by its place in that list. The tests read a played
 * match, a coming one and the tutorial's match, and expectFullTeam() checks the line-ups of the
 * first two.
 */
#include "Online.h"
#include "practice_server/world/World.h"
#include "records/Match.h"
#include "records/PreMatch.h"

/// What the server tells of matches, as the client reads it.
class MatchInfoTest : public Online {
 protected:
  MatchInfoTest() {
    // The token is set first, since the requests below are made in the manager's name, and the
    // list is asked for once the client has connected.
    APICallManager::Instance().ApiToken = "me";
    answerTo("public/connect");
    matches = answerTo("club/get-manager-hub")["matches"];
  }

  // The tests rely on the order of the list: place 0 holds a match already played, place 5 one
  // still to come.
  APICallManager::Json infoOf(int fixture) {
    return answerTo("match/get-match-info",
                    {{"match_id", QString::number(matches[fixture]["match_id"].get<qint64>())}});
  }

  static void expectFullTeam(const std::vector<Zarvo::MatchPlayer>& players) {
    // Positions that sort before SUB1 count as on the pitch, so this depends on the order of the
    // enum.
    EXPECT_EQ(std::ranges::count_if(
                  players, [](const auto& player) { return player.fieldPositionEnum < Zarvo::MatchPlayer::SUB1; }),
              11);
    // This count takes in the bench too, so a spare goalkeeper has to carry a substitute's
    // position.
    EXPECT_EQ(std::ranges::count(players, Zarvo::MatchPlayer::GK, &Zarvo::MatchPlayer::fieldPositionEnum), 1);
    for (const Zarvo::MatchPlayer& player : players) {
      EXPECT_NE(player.fieldPositionEnum, Zarvo::MatchPlayer::NONE) << player.fieldPosition.toStdString();
      // Reading a match must not move anybody yet, not even when its report has substitutions in
      // it.
      EXPECT_EQ(player.fieldPositionEnum, player.matchPositionEnum);
    }
  }

  APICallManager::Json matches;
};

TEST_F(MatchInfoTest, APlayedMatchAddsUpToItsResult) {
  const Zarvo::Match match = Zarvo::Match::MatchFromToken(infoOf(0)["match"]);
  // An assertion rather than an expectation, because postMatch is dereferenced below.
  ASSERT_TRUE(match.IsComplete() && match.postMatch);
  expectFullTeam(match.clubs.home.players);
  expectFullTeam(match.clubs.away.players);

  int home = 0, away = 0;
  // The goals are counted from the events of the two halves, so the match has to be decided within
  // them. Two goals of the home club and one of the other must give the score "2-1".
  for (const auto* half : {&match.report.half1, &match.report.half2}) {
    for (const auto& [minute, events] : *half) {
      for (const auto& event : events) {
        for (const auto& change : event.parameters) {
          if (change.shot && change.shot->goal) ++(change.shot->team == match.clubs.home.id ? home : away);
        }
      }
    }
  }
  EXPECT_EQ(match.postMatch->score, QStringLiteral("%1-%2").arg(home).arg(away));
  EXPECT_EQ(matches[0]["home_score"], home);
  // Two teams of eleven make 22 ratings; substitutes who came on can add more.
  EXPECT_GE(match.postMatch->ratings.home.size() + match.postMatch->ratings.away.size(), 22u);
}

TEST_F(MatchInfoTest, TheNextMatchComesWithBothTeamsAndAdvice) {
  const auto data = infoOf(5);
  // In a match to come the teams lie beside the prematch part of the answer, so the reader is
  // given three pieces.
  const auto before = Zarvo::PreMatch::PreMatchFromToken(data["prematch"], data["home_team"], data["away_team"]);
  expectFullTeam(before.clubs.home.players);
  expectFullTeam(before.clubs.away.players);
  EXPECT_FALSE(before.personnelMessage.isEmpty() || before.personnelMessage.contains('['));
  EXPECT_EQ(before.matchType.competition, MatchType::League);
}

TEST_F(MatchInfoTest, TheFirstMatchHasWhatItsLessonsNeed) {
  Zarvo::Match match = Zarvo::Match::MatchFromToken(answerTo("tutorial/get-fake-match")["match"]);
  ASSERT_TRUE(match.IsComplete());
  const auto& team = match.clubs.home.players;
  const auto striker = std::ranges::find(team, Zarvo::MatchPlayer::FCR, &Zarvo::MatchPlayer::fieldPositionEnum);
  ASSERT_NE(striker, team.end());
  // The lessons depend on fixed places in the report. The second half goes on counting from the
  // first, hence its key 78 further down.
  EXPECT_TRUE(match.report.half1[5][0].parameters[0].boost);
  EXPECT_TRUE(match.report.half1[24][0].parameters[0].tacticalChange);
  const auto& substitution = match.report.half2[78][0].parameters[0].sub;
  // The player taken off must be the very striker found above, not just somebody in his position.
  EXPECT_TRUE(substitution && substitution->player_out == striker->id);
}

TEST_F(MatchInfoTest, TheFirstMatchIsTheSameForWhoComesBackToItLater) {
  const auto match = [this] { return Zarvo::Match::MatchFromToken(answerTo("tutorial/get-fake-match")["match"]); };
  const auto before = match();
  // The match is fetched once more after the world has moved on by three rounds. Ratings worked
  // out from the club's present state could differ by then.
  server.change([own = before.clubs.home.id](World& world) {
    world.findClub(own)->tour.toLeague = 3;  // a new club waits for its league
    world.skip(3 * world.roundLength());
  });
  EXPECT_EQ(match().postMatch->ratings.home, before.postMatch->ratings.home);
}
