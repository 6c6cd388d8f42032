/*
 * Checks that a match comes out the same however it is followed, and that the ball does not change
 * clubs unexplained between two clips. play() simulates a match from a seed and keeps it both as a
 * full report and as live minutes; replay() and follow() feed these to a MatchController, and
 * outcomeOf() turns its final state into text to compare. Scene works out who has the ball at
 * either end of a clip. The last test follows a match on a running server through two cut
 * connections.
 */
#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "core/net/APICallManager.h"
#include "match/MatchController.h"
#include "match/MatchSequence.h"
#include "match/clips/Verbs.h"
#include "platform/device/Preferences.h"
#include "practice_server/world/MatchCards.h"
#include "testing/Life.h"
#include "testing/Play.h"

namespace {

/// What one sees of a match that is over, as text.
QString outcomeOf(const MatchController& controller) {
  QString text;
  QDebug out(&text);
  // Without these, QDebug would put its own spaces and quotes between the values.
  out.nospace().noquote();
  for (const auto& [club, stats] : controller.matchStats) {
    // The first test searches for this opening, up to the comma after the goals. The comma keeps
    // "goals 1," from matching a club with 12.
    out << "club " << club << ": goals " << stats.goals << ", shots " << stats.shots << "/" << stats.shotsOnTarget
        << ", set pieces " << stats.setPieces << ", penalties " << stats.penalty << ", cards " << stats.yellowCards
        << "/" << stats.redCards;
    for (const auto& [minute, shot] : stats.scoredPlayers) out << ", " << minute.number << "' " << shot.player;
    for (const auto& [minute, name] : stats.redCardPlayers) out << ", " << minute.number << "' off " << name;
    out << "\n";
  }
  for (const auto& [minute, rows] : controller.matchEvents) {
    for (const auto& row : rows) {
      // The line of text counts by its length, so one that is still empty shows as (0).
      out << minute.phase << "/" << minute.number << "' " << row.score << " " << int(row.eventIcon1) << row.playerName1
          << " " << int(row.eventIcon2) << row.playerName2 << " (" << row.text.size() << ")\n";
    }
  }
  for (const Zarvo::MatchClub* club : {&controller.match.clubs.home, &controller.match.clubs.away}) {
    const auto& tactics = club->matchData;
    out << "tactics " << tactics.mentality << tactics.attackingStyle << tactics.focus << "\n";
    for (const Zarvo::MatchPlayer& player : club->players) {
      // The position at the end of the match is written, so a substitution or move that was missed
      // or made twice shows up here.
      out << player.id << " at " << int(player.matchPositionEnum) << (player.subbedOut ? " off" : "");
      for (const auto icon : *player.matchEvents) out << " " << int(icon);
      out << "\n";
    }
  }
  out << "substitutions left " << controller.subs;
  return text;
}

/// A clip as it was shown, and who had the ball.
class Scene {
 public:
  // first() and last() walk through the deeds in order of time, so they are sorted here. The
  // stable sort leaves deeds of the same moment in the order the story has them.
  explicit Scene(const ClipAction& clip) : clip_(clip), story_(clip.story()) {
    std::ranges::stable_sort(story_.deeds, {}, &Story::Deed::at);
  }

  /// The club whose player or keeper has the ball in the beginning; 0 when it's free.
  qint64 first() const {
    // A result of 0 also means that nothing can be said, and the caller then leaves the cut
    // unchecked.
    if (!story_.hasBall || clip_.staging.isKicked || clip_.clipName == "kickoff") return 0;
    if (story_.ballStart == Story::BallStart::WithPlayer) return clubOf(story_.ballOwner);
    if (story_.ballStart == Story::BallStart::InTheAir && !story_.isBallRolling) return 0;
    // With nobody named as owner, the earliest deed that touches the ball decides.
    const auto touch =
        std::ranges::find_if(story_.deeds, [](const Story::Deed& deed) { return verb(deed.verb).touchesBall(); });
    return touch == story_.deeds.end() ? 0 : clubOf(touch->who);
  }

  /// The same in the end, when somebody who was fouled has it.
  qint64 last() const {
    if (!story_.hasBall) return 0;
    if (clip_.clipName.contains("foul") || clip_.clipName.startsWith("injurystart")) return clubOf("att1");
    // Deeds are timed in the story's time, the clip's length in the time shown. So the start is
    // turned into shown time, the length added and the sum turned back; deeds from that moment on
    // were not seen.
    const double end = story_.storyTime(story_.shownTime(story_.start) + clip_.clipLenght);
    qint64 club = story_.ballStart == Story::BallStart::WithPlayer ? clubOf(story_.ballOwner) : 0;
    for (const Story::Deed& deed : story_.deeds) {
      // Later touches overwrite earlier ones. If club 5 passes and club 8 then merely deflects the
      // ball, the result goes from 5 to 0, as the ball is loose.
      if (deed.at < end && verb(deed.verb).touchesBall()) club = keeps(deed) ? clubOf(deed.who) : 0;
    }
    // A ball that has stopped before the end belongs to nobody, whoever touched it.
    const bool isOut = std::ranges::any_of(story_.ballStops, [&](const auto& stop) { return stop.at < end; });
    return isOut ? 0 : club;
  }

  QString name() const { return clip_.clipName; }

 private:
  // A pass or a throw counts as keeping the ball, because it is meant for the player's own team.
  static bool keeps(const Story::Deed& deed) {
    const Verb& does = verb(deed.verb);
    return does.takesBall() || does.after == AfterTouch::InHands || does.isPass || does.isThrow();
  }
  // Gives 0 for a role that is not in the cast, the same value as for a free ball.
  qint64 clubOf(const QString& role) const {
    const auto part = std::ranges::find(clip_.cast, role, &ClipPart::role);
    return part == clip_.cast.end() ? 0 : part->club;
  }

  // A copy, because a scene is kept for comparison after the viewer has gone on to the next clip.
  ClipAction clip_;
  Story story_;
};

}  // namespace

/// Generated matches, followed in every way.
class MatchTruthTest : public Play {
 protected:
  struct Played {
    Json clubs, report;
    std::vector<Json> minutes;  // as the live server tells them
    // The home club's goals come first, then the away club's.
    int goals[2];
  };

  void SetUp() override {
    // replay() stores a speed in the preferences, which must not reach the next test.
    preferences().removeAll();
    DataManager::Instance().Club.id = home["id"];
  }
  void TearDown() override { DataManager::ResetDataManagerInstance(); }

  /// The manager at home gives orders, the other one lets the match run.
  Played play(unsigned seed) {
    MatchSimulation match(home, away, seed % 2 == 0, seed);
    // The orders come from the same seed as the match, so a seed named in a failure brings back
    // both.
    std::mt19937 random(seed);
    match.setManaged(home["id"]);
    // Picks blindly from the line-up, so an order may name one player twice or somebody who can't
    // be used. The match has to cope with that as well.
    const auto player = [&] { return home["lineup"][random() % home["lineup"].size()]["id"].get<qint64>(); };

    Played played{{{"home", home}, {"away", away}}, {}, {}, {}};
    while (!match.isOver()) {
      // Orders are given before the minute is played. Over 90 minutes these odds make four or five
      // substitutions and as many moves, and about three changes of mentality, which lies between
      // 1 and 7.
      if (random() % 20 == 0) match.substitute(home["id"], player(), player());
      if (random() % 20 == 0) match.move(home["id"], player(), player(), "");
      if (random() % 30 == 0) match.instruct(home["id"], "mentality", int(1 + random() % 7));
      if (random() % 30 == 0) match.boost(home["id"], "att");
      const MatchSimulation::Minute minute = match.playMinute();
      played.minutes.push_back({{"half", minute.half},
                                {"min", minute.number},
                                {"min_total", minute.total},
                                {"min_length_ms", 2000},
                                {"data", minute.events}});
    }
    // Taken after the last minute, so that the report and the live minutes tell of the same match.
    played.report = match.report();
    played.goals[0] = match.goals(true);
    played.goals[1] = match.goals(false);
    return played;
  }

  /// What the server sends to somebody who comes after so many minutes.
  static Json catchUp(const Played& match, std::size_t minutes) {
    Json report = Json::object();
    for (std::size_t i = 0; i < minutes; ++i) {
      const Json& minute = match.minutes[i];
      // Filed by half and then by the minute's number as text: minute 12 of a half lies under "12"
      // in that half's object.
      report[minute["half"].get<std::string>()][std::to_string(minute["min"].get<int>())] = minute["data"];
    }
    return {{"catchup", report}, {"min_total", minutes}};
  }

  /// Somebody in front of the screens.
  std::unique_ptr<MatchController> watch() {
    // The handlers do at once what the screens would do after a while. Ending a sequence as soon
    // as it is announced keeps clips from holding up the match. They capture the bare pointer, as
    // the controller owns them itself.
    auto controller = std::make_unique<MatchController>();
    controller->OnMatchAvailable.add(*controller, [it = controller.get()] { it->SetMatchData(); });
    controller->OnMatchStart.add(*controller, [it = controller.get()] { it->Play(); });
    controller->OnMatchSequenceMin.add(*controller, [it = controller.get()](const auto&) { it->EndSequence(); });
    // Counts over all controllers made here, so that the first test can compare the total with the
    // number of matches it followed.
    controller->OnEndMatch.add(*controller, [this] { ++ends; });
    return controller;
  }

  std::unique_ptr<MatchController> open(const Played& match, bool isLive) {
    auto controller = watch();
    show(match, isLive, *controller);
    return controller;
  }

  void show(const Played& match, bool isLive, MatchController& controller) const {
    // The live address leads to this machine; follow() and the clip test hand the messages over
    // themselves through LiveConnectionOnMessage().
    const Json settings{
        {"live_url", "ws://127.0.0.1:1"}, {"timeout", 2000}, {"priority_level", 2}, {"live_clips_on", showsClips}};
    Json whole{{"settings", settings}, {"clubs", match.clubs}};
    // A live match goes without its report, or the client would know the end before the minutes
    // arrive.
    if (!isLive) whole["report"] = match.report;
    controller.SetMatch({{"data", {{"match", whole}, {"is_live", isLive}}}}, 7);
  }

  QString replay(const Played& match, int speed, int endAtMinute = 1000) {
    // Stored before the controller is made, so that it finds this speed from the start.
    preferences().setInt(MatchController::PREF_ACTION_SPEED, speed);
    const auto controller = open(match, false);
    // The limit turns a match that doesn't end into a failure below instead of an endless loop.
    for (int i = 0; i < 2'000'000 && !controller->_matchEnded; ++i) {
      // An endAtMinute of 0 ends the match before the first step; the default of 1000 lies beyond
      // the length of a match.
      if (controller->currentMinute >= endAtMinute) controller->EndMatch();
      frameLoop().step(0.5);
    }
    EXPECT_EQ(controller->matchState, MatchState::ENDGAME);
    return outcomeOf(*controller);
  }

  /// Comes after some minutes, loses the connection after some more, is back later, and hears the last minute before he
  /// is told of the others, and after it once more.
  QString follow(const Played& match, std::size_t from, std::size_t lost, std::size_t back) {
    const auto controller = open(match, true);
    const auto tell = [&](const Json& message) {
      controller->LiveConnectionOnMessage(message);
      frame();
    };
    // Runs one past the last minute, so that somebody who joins after the whole match still gets
    // his catch-up. With lost at the length and back one above it, there is no break at all.
    for (std::size_t i = 0; i <= match.minutes.size(); ++i) {
      // Joining at 0 needs no catch-up, and there would be no minute before it to repeat.
      if ((i == from && from > 0) || i == back) {
        tell(match.minutes[i - 1]);
        tell(catchUp(match, i));
        tell({{"online", {{"home", true}}}});
        tell(match.minutes[i - 1]);
      }
      // With from 0, lost 6 and back 12, the minutes at 0 to 5 are told and those at 6 to 11 are
      // missed. At 12 the one at 11 comes, then the catch-up with twelve minutes, the one at 11
      // again, and the match goes on with the one at 12.
      const bool isAway = i < from || (i >= lost && i < back);
      if (!isAway && i < match.minutes.size()) tell(match.minutes[i]);
    }
    tell({{"match_end", true}});
    for (int i = 0; i < 30 && !controller->_matchEnded; ++i) frame(1);  // the last lines are read
    EXPECT_TRUE(controller->_matchEnded);
    return outcomeOf(*controller);
  }

  World world{{}};
  // Built from world, and home and away from this, so the order of these members matters.
  const Json clubs = Matches::clubsOf(world, {.home = 0, .away = 1});
  const Json home = clubs["home"], away = clubs["away"];
  // show() reads this when it opens a match, so a test has to set it beforehand.
  bool showsClips = false;
  int ends = 0;
};

TEST_F(MatchTruthTest, HoweverOneFollowsAMatchItEndsTheSame) {
  int followed = 0;
  // Stops after the first seed that fails, as the others would mostly repeat the same long texts.
  for (unsigned seed = 0; seed < 40 && !HasFailure(); ++seed) {
    SCOPED_TRACE(seed);
    const Played match = play(seed);
    const std::size_t length = match.minutes.size();
    const QString truth = replay(match, 3);
    // The other ways are compared with this replay alone, so the replay itself is first held
    // against the simulation's goals.
    EXPECT_TRUE(truth.contains(QStringLiteral("club %1: goals %2,").arg(home["id"].get<qint64>()).arg(match.goals[0])));
    EXPECT_TRUE(truth.contains(QStringLiteral("club %1: goals %2,").arg(away["id"].get<qint64>()).arg(match.goals[1])));

    EXPECT_EQ(replay(match, 4), truth) << "as clips";
    EXPECT_EQ(replay(match, 3, int(seed * 2)), truth) << "ended early";
    showsClips = seed % 3 == 0;
    EXPECT_EQ(follow(match, 0, length, length + 1), truth) << "live from the start";
    // The first minute shifts with the seed: seed 0 joins after 1, 12, 23 and so on, seed 10 after
    // 11, 22, 33. Together the seeds reach every minute without each of them trying all.
    for (std::size_t minute = 1 + seed % 11; minute <= length; minute += 11) {
      EXPECT_EQ(follow(match, minute, length, length + 1), truth) << "joined after " << minute;
      EXPECT_EQ(follow(match, 0, minute / 2, minute), truth) << "lost until " << minute;
      followed += 2;
    }
    Played shuffled = match;
    // The last seed, 39, swaps the minutes at 78 and 79, so a match needs at least 80 of them.
    std::swap(shuffled.minutes[seed * 2], shuffled.minutes[seed * 2 + 1]);
    EXPECT_EQ(follow(shuffled, 0, length, length + 1), truth) << "two minutes the wrong way round";
    // Three replays, the live match from the start and the shuffled one; the loop above has added
    // its own two per round.
    followed += 5;
  }
  EXPECT_EQ(ends, followed) << "each ends once";
}

TEST_F(MatchTruthTest, TheBallChangesTeamsBeforeOnesEyes) {
  showsClips = true;
  int cuts = 0, won = 0;
  for (unsigned seed = 0; seed < 8; ++seed) {
    const Played match = play(seed);
    // Not made by watch(), whose handler would end each sequence before a clip could be seen.
    MatchController controller;
    MatchSequence sequence(controller);
    ClipViewer& viewer = sequence.clipViewer;
    controller.OnMatchAvailable.add(controller, [&] { controller.SetMatchData(); });
    controller.OnMatchStart.add(controller, [&] { controller.Play(); });
    QStringList shown;
    std::optional<Scene> before;
    const auto see = [&](const ClipAction& clip) {
      const Scene scene(clip);
      shown << StoryBook::Instance().sceneOf(clip.clipName);
      // Compares only when both sides of the cut have a known club; a loose ball may go to either.
      if (before && before->last() && scene.first()) {
        ++cuts;
        won += clip.staging.startsWithDuel;
        EXPECT_EQ(scene.first(), before->last())
            << "seed " << seed << ", " << controller.currentMinute << "': " << before->name().toStdString() << ", "
            << scene.name().toStdString();
      }
      before.emplace(scene);
    };
    viewer.OnClipStarted.add(controller, [&](const QString&) { see(*viewer.CurrentClip()); });
    show(match, true, controller);
    // A copy, because its length is changed below.
    for (Json minute : match.minutes) {
      if (minute["half"] == "penalties") break;
      constexpr int longest = 30;  // seconds
      minute["min_length_ms"] = 1000 * longest;
      controller.LiveConnectionOnMessage(minute);
      // Makes 121 frames of a quarter second, 30.25 seconds in all. That is just over the length
      // given to the minute, so no clip may be left afterwards.
      for (int i = 0; i <= 4 * longest; ++i) frame(0.25);
      EXPECT_FALSE(viewer.CurrentClip());
      for (int seen = 0; seen < 2;) {
        const ClipAction play = viewer.QuietPlay(shown);
        // Such a play is noted as shown but not passed to see(). It neither counts towards the two
        // nor becomes the scene that the next one is compared with.
        const bool isLostAgain = StoryBook::Instance().isLost(play.clipName) && !play.follows;  // the screen tells how
        if (isLostAgain)
          shown << StoryBook::Instance().sceneOf(play.clipName);
        else
          see(play), ++seen;
      }
    }
  }
  // Guards against a test that passes because Scene recognised nobody. More than 500 cuts in eight
  // matches are over 62 in each.
  EXPECT_GT(cuts, 500);
  EXPECT_GT(won, 30);
}

TEST_F(MatchTruthTest, AMatchOfTheServerIsTheSameThroughACutConnection) {
  Life life({.matchSpeed = 100});
  APICallManager::Instance().ApiToken = "watcher";
  // Makes a plain call out of a request: time passes until the reply has filled data. A reply with
  // null as its data counts as none.
  const auto ask = [&](const char* path) {
    const Owner owner;
    Json data;
    APICallManager::Instance().Ask({path}, {owner, [&](const Json& reply) { data = reply["data"]; }});
    EXPECT_TRUE(passUntil([&] { return !data.is_null(); }));
    return data;
  };
  DataManager::Instance().Club.id = ask("public/connect")["club"]["id"];
  const qint64 match = ask("match/get-next-match")["match"]["l"]["match_id"];

  bool isLost = false;
  const auto watchTheLine = [&] {
    // Still true from the cut before, which would satisfy the next wait at once.
    isLost = false;
    auto watching = watch();
    watching->OnConnectionLost.add(*watching, [&](bool lost) { isLost = lost; });
    watching->SetMatch(match);
    return watching;
  };
  auto controller = watchTheLine();
  ASSERT_TRUE(passUntil([&] { return controller->IsSubscribed(); }));
  ASSERT_FALSE(controller->matchActive) << "three seconds to kick-off";
  life.server.cutLive();
  ASSERT_TRUE(passUntil([&] { return isLost; }));

  controller = watchTheLine();
  // The second cut comes well into the match, so whoever joins next has minutes to catch up on.
  ASSERT_TRUE(passUntil([&] { return controller->currentMinute > 20; }));
  EXPECT_EQ(controller->matchRunningType, MatchRunningType::LIVEMATCH);
  EXPECT_TRUE(controller->IsSubscribed());
  life.server.cutLive();
  ASSERT_TRUE(passUntil([&] { return isLost; }));
  EXPECT_TRUE(controller->tacticsLocked);

  // This one joins after both cuts and stays to the end; its outcome is the measure for the replay
  // below.
  controller = watch();
  controller->SetMatch(match);
  ASSERT_TRUE(passUntil([&] { return controller->_matchEnded; }));
  EXPECT_TRUE(controller->postMatchData);
  const QString live = outcomeOf(*controller);

  controller = watch();
  controller->SetMatch(match);
  // The match is over by now, so the same id brings a replay. EndMatch() jumps to its end, which
  // must equal what was seen live.
  ASSERT_TRUE(passUntil([&] { return controller->matchRunningType == MatchRunningType::RELIVE; }));
  controller->EndMatch();
  EXPECT_EQ(outcomeOf(*controller), live);
}
