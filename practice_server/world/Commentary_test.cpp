#include "practice_server/world/Commentary.h"

#include <gmock/gmock.h>

#include <QDir>
#include <QFile>
#include <QRegularExpression>
#include <set>

#include "match/MatchAction.h"
#include "match/clips/StoryBook.h"
#include "match/clips/Verbs.h"
#include "match/clips/staged.h"
#include "practice_server/world/MatchCards.h"

namespace {

Json tableOf(const QString& language) {
  QFile file(":/commentary/" + language + ".json");
  EXPECT_TRUE(file.open(QIODevice::ReadOnly)) << language.toStdString();
  return Json::parse(file.readAll().toStdString());
}

std::multiset<QString> namesIn(const std::string& line) {
  static const QRegularExpression name(R"(\{\w+\}|\[\w+\])");
  std::set<QString> names;
  for (const auto& match : name.globalMatch(QString::fromStdString(line))) names.insert(match.captured());
  return {names.begin(), names.end()};
}

/// The attacker who plays the first pass of a clip, and the one who gets it.
std::pair<QString, QString> passIn(const QString& clip) {
  std::vector<Story::Deed> deeds = staged(clip, {.isAlone = true}).deeds;
  std::erase_if(deeds, [](const Story::Deed& deed) { return !deed.who.startsWith("att"); });
  std::ranges::stable_sort(deeds, {}, &Story::Deed::at);
  const auto pass = std::ranges::find_if(deeds, [](const auto& deed) { return verb(deed.verb).isKick(); });
  if (pass == deeds.end()) return {};
  const auto next = std::find_if(pass, deeds.end(), [&](const Story::Deed& deed) { return deed.who != pass->who; });
  return {pass->who, next == deeds.end() ? QString() : next->who};
}

/// From when a clip brings its line until the next one does.
double secondsBetweenLines(const Json& clip, const std::string& next) {
  const StoryBook& book = StoryBook::Instance();
  const QString name = QString::fromStdString(next);
  return staged(name).length() + book.cues(name).textStart - book.cues(QString::fromStdString(clip)).textStart;
}

/// The figure of a clip that a line is about, such as "att1"; empty when the line is about none.
QString doerIn(const QString& clip) {
  const Story story = staged(clip);
  const auto does = [&](const QStringList& verbs) {
    QString doer;
    for (const Story::Deed& deed : story.deeds) {
      if (verbs.contains(deed.verb)) doer = deed.who;
    }
    return doer;
  };
  if (clip.contains("foul") || clip.startsWith("injurystart")) {
    return does({"slides", "trips", "greets", "jumps"});  // a hand on the shirt
  }
  if (clip == "defwin4") return does({"clears"});
  if (clip == "yellow" || clip.startsWith("red")) {
    for (const Story::Gaze& gaze : story.gazes) {
      if (gaze.who == "referee") return gaze.whom;
    }
  }
  if (clip.contains("celebrate") && !clip.startsWith("prot")) return story.deeds.front().who;
  if (clip.startsWith("injury") || clip == "physio") return does({"sits", "limps", "is_carried"});
  if (clip.startsWith("sub")) return story.ways.front().who;
  const bool isShot = clip.startsWith("goal") || clip.startsWith("Goal") || clip.startsWith("save") ||
                      clip.startsWith("miss") || clip.startsWith("penalty") || clip.startsWith("quiet_denied");
  static const QStringList crossed{"acrobat", "header_won", "keeper_clash",
                                   "cross_claimed"};  // it's about who is there for it
  if (!isShot && !crossed.contains(StoryBook::Instance().sceneOf(clip))) return passIn(clip).first;
  QString shooter;
  for (const Story::Deed& deed : story.deeds) {
    const bool isTry = verb(deed.verb).isKick() || verb(deed.verb).isHeader() || deed.verb == "jumps";
    const bool isOver = !story.ballStops.empty() && deed.at > story.ballStops[0].at;
    if (deed.who.startsWith("att") && isTry && !isOver) shooter = deed.who;
  }
  return shooter;
}

}  // namespace

TEST(Commentary, IsWrittenInEveryLanguage) {
  const Json english = tableOf("en-GB");
  const QStringList languages = QDir(":/commentary").entryList();
  EXPECT_EQ(languages.size(), 16);
  for (const QString& language : languages) {
    if (language == "en-GB.json") continue;
    const Json table = tableOf(language.chopped(5));
    for (const Json& lines : english) {
      for (const Json& line : lines) {
        const std::string text = line["text"];
        if (text.empty()) continue;
        ASSERT_TRUE(table.contains(text)) << language.toStdString() << " has no " << text;
        EXPECT_EQ(namesIn(table[text]), namesIn(text)) << language.toStdString();
        static const QRegularExpression loose(R"( (\.\.\.|[!?:;—]))");  // may begin the second line of the plate
        EXPECT_FALSE(QString::fromStdString(table[text]).contains(loose)) << language.toStdString() << ": " << text;
      }
    }
  }
}

class CommentaryTest : public testing::Test {
 protected:
  Json play(unsigned seed) {
    MatchSimulation match(clubs["home"], clubs["away"], seed % 2 == 0, seed);
    match.playOut();
    return match.report();
  }

  static void visit(const Json& report, const std::function<void(const Json& content)>& visitor) {
    for (const Json& half : report) {
      for (const Json& events : half) {
        for (const Json& event : events) {
          for (const Json& content : event["content"]) visitor(content);
        }
      }
    }
  }

  bool isOfHome(const Json& id) const {
    return std::ranges::any_of(clubs["home"]["lineup"], [&](const Json& player) { return player["id"] == id; });
  }

  World world{{}};
  Json clubs = Matches::clubsOf(world, {.home = 70, .away = 71});
};

TEST_F(CommentaryTest, HardlyEverComesASceneBackSoonThroughAnotherCamera) {
  static const QRegularExpression without("^(quiet|kickoff|penalty|save6|yellow|red|manager|sub)");  // one of each
  constexpr int soon = 6;                                                                            // clips
  int clips = 0, back = 0;
  for (unsigned seed = 0; seed < 50; ++seed) {
    QStringList scenes;
    visit(play(seed), [&](const Json& content) {
      const Json& clip = content["video"][0];
      const QString name = clip.is_null() ? QString() : QString::fromStdString(clip["v"]);
      if (clip.is_null() || name.contains(without)) return;
      const QString scene = StoryBook::Instance().sceneOf(name);
      back += scenes.last(std::min<qsizetype>(scenes.size(), soon)).contains(scene);
      scenes << scene;
      ++clips;
    });
  }
  EXPECT_GT(clips, 2000);
  EXPECT_LT(back, clips / 50);
}

TEST(Commentary, LooksAtTheBenchOnlyOnceForOrdersThatComeTogether) {
  Commentary::Commentator commentator(1);
  const auto isClip = [&] { return !commentator.tell(Commentary::Moment::Tactics, {}, true)["video"][0].is_null(); };
  EXPECT_TRUE(isClip());
  EXPECT_FALSE(isClip());
}

TEST_F(CommentaryTest, WhoDoesItInTheClipIsWhomTheLineNames) {
  std::set<QString> seen;
  for (unsigned seed = 0; seed < 200; ++seed) {
    visit(play(seed), [&](const Json& content) {
      const Json &clip = content["video"][0], &line = content["texts"][0]["line"];
      if (clip.is_null() || line["main"] == 0) return;
      const QString name = QString::fromStdString(clip["v"]);
      ASSERT_TRUE(StoryBook::Instance().has(name)) << name.toStdString();
      const QString doer =
          name.startsWith("penalty_foul") ? "att1" : doerIn(name);  // there the line is about who falls
      if (doer.isEmpty()) return;
      seen.insert(name);
      const auto partOf = [&](const QString& role) { return clip[(role.left(1) + role.right(1)).toStdString()]; };
      ASSERT_EQ(partOf(doer), line["main"]) << name.toStdString() << ": " << line["words"];
      const bool isPass = doer == passIn(name).first && !passIn(name).second.isEmpty();
      if (isPass && line["words"].get<std::string>().find("{other}") != std::string::npos) {
        ASSERT_EQ(partOf(passIn(name).second), line["other"]) << name.toStdString() << ": " << line["words"];
      }
      std::set<qint64> people;
      for (const auto& [role, id] : clip.items()) {
        if (role != "v" && role != "min" && id != 0) EXPECT_TRUE(people.insert(id.get<qint64>()).second) << clip;
      }
    });
  }
  EXPECT_GT(seen.size(), 40u);
}

TEST_F(CommentaryTest, EachSceneFollowsFromTheOneBefore) {
  const StoryBook& book = StoryBook::Instance();
  std::map<QString, int> told;
  for (unsigned seed = 0; seed < 200; ++seed) {
    for (const Json& half : play(seed)) {
      for (const Json& events : half) {
        for (const Json& event : events) {
          if (event["name"] != "goal" && event["name"] != "shot") continue;
          QString before;
          for (const Json& content : event["content"]) {
            const QString clip = QString::fromStdString(content["video"][0]["v"]);
            ++told[clip];
            const bool isJoy = clip.startsWith("player_celebrate") || clip == "quiet_hurry";
            if (before.isEmpty()) {
              EXPECT_FALSE(clip.startsWith("corner") || clip.startsWith("free")) << clip.toStdString();
            } else if (!isJoy) {
              EXPECT_TRUE(book.follows(clip, before)) << before.toStdString() << ", " << clip.toStdString();
            }
            before = clip;
          }
        }
      }
    }
  }
  EXPECT_GT(told["counter"] + told["counter1"], 50);
  EXPECT_GT(told["cornerkick1"], 50);
  EXPECT_GT(told["quiet_corner"], 50);
  EXPECT_GT(told["freeplan"] + told["freeplan1"], 50);
  EXPECT_GT(told["wingstart"], 50);
}

TEST_F(CommentaryTest, OneInThreeAttacksComesToNothingAndNobodyKnowsWhichOne) {
  const StoryBook& book = StoryBook::Instance();
  int attacks = 0, stopped = 0;
  std::map<std::string, std::set<std::string>> endings, beginnings;
  for (unsigned seed = 0; seed < 100; ++seed) {
    MatchSimulation match(clubs["home"], clubs["away"], false, seed);
    match.spreadChances();
    match.playOut();
    for (const Json& half : match.report()) {
      for (const Json& events : half) {
        for (const Json& event : events) {
          const Json& told = event["content"];
          const bool isAttack = event["name"] == "play" || event["name"] == "shot" || event["name"] == "goal";
          if (!isAttack || told.empty()) continue;
          const std::string line = told[0]["texts"][0]["line"]["words"];
          if (!line.ends_with("...")) continue;
          ++attacks;
          beginnings[event["name"]].insert(line);
          if (event["name"] != "play") continue;
          ++stopped;
          ASSERT_GE(told.size(), 2u);
          const std::string before = told[0]["video"][0]["v"], end = told[1]["video"][0]["v"];
          endings[end].insert(before);
          EXPECT_TRUE(book.follows(QString::fromStdString(end), QString::fromStdString(before)))
              << before << ", " << end;
          const bool isPassed =
              book.heirOf(QString::fromStdString(before)) != "att1" && !book.beginsOnWing(QString::fromStdString(end));
          if (isPassed) EXPECT_NE(told[0]["video"][0]["a1"], told[1]["video"][0]["a2"]) << "he can't be ahead already";
          const auto ball = BallZone::toldBy(QString::fromStdString(told.back()["highlight"]));
          EXPECT_EQ(ball->isHomeNext(), event["club"] != clubs["home"]["id"]) << end;
        }
      }
    }
  }
  EXPECT_NEAR(double(stopped) / attacks, 1.0 / 3, 0.05);
  EXPECT_EQ(endings.size(), 7u);
  for (const auto& [end, before] : endings) EXPECT_GE(before.size(), 3u) << end;
  EXPECT_TRUE(std::ranges::includes(beginnings["shot"], beginnings["play"]));
}

TEST_F(CommentaryTest, WhoWinsTheBallHasIt) {
  int won = 0;
  for (unsigned seed = 0; seed < 50; ++seed) {
    visit(play(seed), [&](const Json& content) {
      const Json& clip = content["video"][0];
      if (clip.is_null() || !StoryBook::Instance().isLost(QString::fromStdString(clip["v"]))) return;
      ++won;
      const std::string ball = content["highlight"];
      EXPECT_EQ(ball[0], isOfHome(clip["d1"]) ? 'h' : 'a') << clip;
      EXPECT_TRUE(ball[1] >= '1' && ball[1] <= '4') << ball << ": after a shot it changes hands";
    });
  }
  EXPECT_GT(won, 50);
}

TEST_F(CommentaryTest, TheGoalIsKeptByTheTeamThatDefendsIt) {
  std::set<std::string> seen;
  for (unsigned seed = 0; seed < 50; ++seed) {
    visit(play(seed), [&](const Json& content) {
      const Json& clip = content["video"][0];
      if (clip.is_null() || !clip.contains("d1")) return;
      seen.insert(clip["v"]);
      EXPECT_EQ(isOfHome(clip["gk"]), isOfHome(clip["d1"])) << clip;
    });
  }
  EXPECT_TRUE(seen.contains("defwin4") && seen.contains("foulcall1") && seen.contains("injurystart1"));
}

TEST_F(CommentaryTest, WhoGetsThePassHasTheChance) {
  int passes = 0;
  for (unsigned seed = 0; seed < 100; ++seed) {
    for (const Json& half : play(seed)) {
      for (const Json& events : half) {
        for (const Json& event : events) {
          if (event["name"] != "goal" && event["name"] != "shot") continue;
          const Json& before = event["content"][0]["video"][0];
          const std::string name = before["v"];
          if (name == "defwin4") continue;                                 // cleared for a corner
          const bool isReturned = name == "attack3" || name == "attack5";  // a one-two
          const QString receiver = passIn(QString::fromStdString(name)).second;
          if (receiver.isEmpty() || isReturned) continue;
          ++passes;
          EXPECT_EQ(before[(receiver.left(1) + receiver.right(1)).toStdString()],
                    event["parameters"][0]["shot"]["player"])
              << name;
        }
      }
    }
  }
  EXPECT_GT(passes, 100);
}

TEST_F(CommentaryTest, NoMissLooksLikeAnotherWhileOthersAreLeft) {
  int misses = 0, repeated = 0;
  for (unsigned seed = 0; seed < 100; ++seed) {
    std::set<std::string> seen;
    visit(play(seed), [&](const Json& content) {
      const Json& clip = content["video"][0];
      const std::string name = clip.is_null() ? "" : clip["v"];
      if (!name.starts_with("miss") || name == "miss10" || seen.size() == 8) return;  // that one is for long shots
      ++misses;
      repeated += !seen.insert(name).second;
    });
  }
  EXPECT_GT(misses, 300);
  EXPECT_LT(repeated, misses / 30) << "only some fit after a free kick";
}

TEST_F(CommentaryTest, AttacksHardlyEverEndAlikeLeastOfAllTheLastOneOfAnOpenMatch) {
  static const QRegularExpression end("^([Gg]oal|save|clashkeeper|miss|quiet_(blocked|denied|stopped|offside))");
  constexpr int matches = 120;
  int again = 0, sameMan = 0, last = 0, lastAgain = 0;
  for (unsigned seed = 0; seed < matches; ++seed) {
    SCOPED_TRACE(seed);
    MatchSimulation match(clubs["home"], clubs["away"], false, seed);
    match.spreadChances();
    std::map<QString, std::set<qint64>> seen;
    while (!match.isOver()) {
      const bool isOpen = std::abs(match.goals(true) - match.goals(false)) <= 1;
      const MatchSimulation::Minute minute = match.playMinute();
      for (const Json& event : minute.events) {
        for (const Json& content : event["content"]) {
          const Json& clip = content["video"][0];
          const QString name = clip.is_null() ? QString() : QString::fromStdString(clip["v"]);
          if (event["name"] == "penalty" || !name.contains(end)) continue;
          auto& men = seen[StoryBook::Instance().sceneOf(name)];
          const bool isAgain = !men.empty(), isLast = isOpen && match.isOver();
          again += isAgain;
          last += isLast;
          lastAgain += isLast && isAgain;
          sameMan += !men.insert(content["texts"][0]["line"]["main"].get<qint64>()).second;
        }
      }
    }
  }
  EXPECT_LT(again, matches * 4 / 5);
  EXPECT_LT(sameMan, matches / 40);
  EXPECT_GT(last, matches / 3);
  EXPECT_LT(lastAgain, last / 8) << "not much fits after a free kick";
}

TEST_F(CommentaryTest, OneGoalKickSeldomFollowsAnother) {
  const StoryBook& book = StoryBook::Instance();
  int misses = 0, again = 0;
  Commentary::Memory heard;
  for (unsigned seed = 0; seed < 60; ++seed) {
    MatchSimulation match(clubs["home"], clubs["away"], false, seed);
    match.spreadChances();
    match.setHeard(heard);
    match.playOut();
    heard = match.heard();
    bool wasKick = false;
    for (const Json& half : match.report()) {
      for (const Json& events : half) {
        for (const Json& event : events) {
          if (event["name"] != "shot" && event["name"] != "goal") continue;
          const auto endsInKick = [&](const Json& content) {
            return book.nextOf(book.sceneOf(QString::fromStdString(content["video"][0]["v"]))).contains("quiet_kick1");
          };
          const bool isKick = std::ranges::any_of(event["content"], endsInKick);
          misses += isKick;
          again += isKick && wasKick;
          wasKick = isKick;
        }
      }
    }
  }
  EXPECT_GT(misses, 100);
  EXPECT_LT(again, misses / 7) << "now and then nothing else fits";
}

TEST_F(CommentaryTest, ASpectacleIsSeenOnceAMatch) {
  std::map<QString, int> matches;
  for (unsigned seed = 0; seed < 100; ++seed) {
    std::map<QString, int> times;
    visit(play(seed), [&](const Json& content) {
      const Json& clip = content["video"][0];
      if (!clip.is_null()) ++times[StoryBook::Instance().rarityOf(QString::fromStdString(clip["v"]))];
    });
    times.erase("");
    for (const auto& [spectacle, count] : times) {
      EXPECT_EQ(count, 1) << spectacle.toStdString() << ", seed " << seed;
      ++matches[spectacle];
    }
  }
  for (const char* spectacle : {"acrobatics", "solo", "rebound", "lob", "woodwork", "slip", "open_goal"}) {
    EXPECT_GT(matches[spectacle], 5) << spectacle;
  }
}

TEST_F(CommentaryTest, NoLineComesTwiceWhileOthersAreLeft) {
  const Json english = tableOf("en-GB");
  for (unsigned seed = 0; seed < 20; ++seed) {
    std::map<std::string, int> times;
    visit(play(seed), [&](const Json& content) { ++times[content["texts"][0]["line"]["words"]]; });
    for (const auto& [moment, lines] : english.items()) {
      // Few lead to a header, and one is told only when the ball is won.
      const int again = moment == "BuildUp" || moment == "Quiet" ? 2 : 1;
      const auto timesOf = [&](const Json& line) { return times[line["text"]]; };
      const auto isUsual = [](const Json& line) { return !line.contains("joke"); };
      const auto [least, most] =
          std::ranges::minmax(lines | std::views::filter(isUsual) | std::views::transform(timesOf));
      EXPECT_LE(most, least + again) << lines[0];
    }
  }
}

TEST_F(CommentaryTest, ThereAreEnoughLinesForAMatch) {
  constexpr int matches = 100;
  int toldAgain = 0;
  for (unsigned seed = 0; seed < matches; ++seed) {
    Json report = play(seed);
    report.erase("penalties");
    std::set<std::string> told;
    visit(report, [&](const Json& content) {
      const std::string words = content["texts"][0]["line"]["words"];
      toldAgain += !words.empty() && !told.insert(words).second;
    });
  }
  EXPECT_LT(toldAgain, matches / 4);
}

TEST_F(CommentaryTest, SmallTalkFillsTheSilenceAndIsTrue) {
  const Json english = tableOf("en-GB");
  std::map<std::string, std::string> conditions;
  for (const Json& line : english["SmallTalk"]) conditions[line["text"]] = line.value("when", "");
  for (const Json& line : english["Suspense"]) conditions[line["text"]] = "open";
  std::set<std::string> met;
  for (unsigned seed = 0; seed < 40; ++seed) {
    SCOPED_TRACE(seed);
    int silentMinutes = 0;
    const Json report = play(seed);
    for (const char* half : {"half1", "half2"}) {
      for (const auto& [number, events] : report[half].items()) {
        bool isSilent = true;
        for (const Json& event : events) {
          for (const Json& content : event["content"]) isSilent &= content["texts"][0]["text"] == "";
          if (event["name"] != MatchSimulation::smallTalk) continue;
          const std::string when = conditions.at(event["content"][0]["texts"][0]["text"]), score = event["score"];
          const auto dash = score.find('-');
          const bool isLevel = score.substr(0, dash) == score.substr(dash + 1);
          if (when == "goalless") EXPECT_EQ(score, "0-0");
          if (when == "level") EXPECT_TRUE(isLevel && score != "0-0") << score;
          if (when == "ahead") EXPECT_FALSE(isLevel) << score;
          if (when == "early") EXPECT_LE(std::stoi(number), 15);
          if (when == "late") EXPECT_GT(std::stoi(number), 75);
          if (when == "open") EXPECT_TRUE(std::stoi(number) >= 80 && std::abs(score[0] - score[2]) <= 1) << score;
          met.insert(when);
        }
        silentMinutes = isSilent ? silentMinutes + 1 : 0;
        EXPECT_LE(silentMinutes, 4) << half << " " << number;
      }
    }
  }
  EXPECT_EQ(met.size(), 7u);
}

TEST_F(CommentaryTest, NobodyTalksOfSomethingElseWhileACornerOrAFreeKickComesDown) {
  const StoryBook& book = StoryBook::Instance();
  int setPieces = 0;
  for (unsigned seed = 0; seed < 40; ++seed) {
    MatchSimulation match(clubs["home"], clubs["away"], false, seed);
    int kickedAt = -10;
    while (!match.isOver()) {
      const MatchSimulation::Minute minute = match.playMinute();
      for (const Json& event : minute.events) {
        if (event["name"] == MatchSimulation::smallTalk) EXPECT_GT(minute.total, kickedAt + 2) << "seed " << seed;
      }
      const Json& told = minute.events.back()["content"];
      if (told.empty()) continue;
      kickedAt = -10;  // one has seen something else
      const Json& video = told.back()["video"][0];
      const QString clip = video.is_null() ? QString() : QString::fromStdString(video["v"]);
      if (!book.isCrossed(clip) && !clip.startsWith("quiet_free")) continue;
      kickedAt = minute.total;
      ++setPieces;
    }
  }
  EXPECT_GT(setPieces, 100);
}

TEST_F(CommentaryTest, MoreThanEverySecondCornerEndsWithABallAtTheGoal) {
  const StoryBook& book = StoryBook::Instance();
  const auto isAttempt = [](const Story::Deed& deed) {
    return deed.who.startsWith("att") && (deed.verb == "heads" || deed.verb == "volleys");
  };
  const auto shareOfAttempts = [&](const QString& clip) {
    int attempts = 0;
    for (int view = 0; view < StoryBook::views; ++view) {
      attempts += std::ranges::any_of(staged(clip, {.view = view}).deeds, isAttempt);
    }
    return double(attempts) / StoryBook::views;
  };
  std::map<QString, int> seen;
  double corners = 0, atGoal = 0;
  for (unsigned seed = 0; seed < 50; ++seed) {
    for (const Json& half : play(seed)) {
      for (const Json& events : half) {
        for (const Json& event : events) {
          for (const Json& content : event["content"]) {
            const Json& video = content["video"][0];
            const QString clip = video.is_null() ? QString() : QString::fromStdString(video["v"]);
            if (!book.isCrossed(clip) || !book.follows(clip, "defwin4")) continue;
            ++corners;
            ++seen[clip];
            const bool isChance = &content != &event["content"].back();
            atGoal += isChance ? 1 : shareOfAttempts(clip);
          }
        }
      }
    }
  }
  EXPECT_GT(corners, 100);
  EXPECT_GT(atGoal, 0.6 * corners);
  EXPECT_EQ(seen.size(), 4u);
}

TEST_F(CommentaryTest, AfterAGoalAManagerSeesHisOwnMen) {
  std::map<std::string, int> seen;
  for (unsigned seed = 0; seed < 20; ++seed) {
    MatchSimulation match(clubs["home"], clubs["away"], false, seed);
    match.setManaged(clubs["home"]["id"]);
    match.playOut();
    for (const Json& half : match.report()) {
      for (const Json& events : half) {
        for (const Json& event : events) {
          if (event["name"] != "goal") continue;
          const std::string clip = event["content"].back()["video"][0]["v"];
          const bool isOwn = event["club"] == clubs["home"]["id"];
          const bool isHurry = isOwn && clip == "quiet_hurry";  // for they are still behind
          EXPECT_TRUE(isHurry || clip.starts_with(isOwn ? "player_celebrate" : "quiet_beaten")) << clip;
          ++seen[isOwn ? "own" : "other"];
        }
      }
    }
  }
  EXPECT_GT(std::min(seen["own"], seen["other"]), 5);
}

TEST_F(CommentaryTest, EverybodyFallsOnWhoeverScoresLateToEqualiseOrLeadAndTheCommentatorHasLinesForIt) {
  const Json table = tableOf("en-GB");
  int late = 0;
  for (unsigned seed = 0; seed < 75; ++seed) {
    const Json report = play(seed);
    for (const auto& [minute, events] : report["half2"].items()) {
      for (const Json& event : events) {
        if (event["name"] != "goal") continue;
        const std::string score = event["score"];
        const int ahead = (score[0] - score[2]) * (event["club"] == clubs["home"]["id"] ? 1 : -1);
        const bool isHeap = event["content"].back()["video"][0]["v"] == "player_celebrate7";
        const bool isLate = std::stoi(minute) >= 85 && (ahead == 0 || ahead == 1);
        if (isLate) EXPECT_TRUE(isHeap) << score << " in minute " << minute;
        const Json& told = event["content"];
        const std::string line = told[told.size() - 2]["texts"][0]["line"]["words"];
        const bool isOfLateGoals =
            std::ranges::any_of(table["LateGoal"], [&](const Json& one) { return one["text"] == line; });
        EXPECT_EQ(isOfLateGoals, isLate) << line;
        late += isLate;
      }
    }
  }
  EXPECT_GT(late, 2);
}

TEST_F(CommentaryTest, TheNextMatchesAreToldInOtherWords) {
  constexpr int matches = 40;
  Commentary::Memory heard;
  std::map<std::string, int> toldIn;
  int again = 0;
  for (int number = 3; number < matches + 3; ++number) {
    MatchSimulation match(clubs["home"], clubs["away"], false, unsigned(number));
    match.setHeard(heard);
    match.playOut();
    heard = match.heard();
    visit(match.report(), [&](const Json& content) {
      const std::string words = content["texts"][0]["line"]["words"];
      const int before = words.empty() ? 0 : std::exchange(toldIn[words], number);
      again += before > 0 && before < number && before >= number - 2;
    });
  }
  EXPECT_LT(again, 2 * matches) << "of some ninety lines each";
}

TEST_F(CommentaryTest, NoAttackEndsAsItDidInTheLastMatches) {
  constexpr int matches = 40, soon = 3;
  Commentary::Memory heard;
  std::map<QString, int> seenIn;
  int attacks = 0, again = 0;
  for (int number = soon; number < matches + soon; ++number) {
    MatchSimulation match(clubs["home"], clubs["away"], false, unsigned(number));
    match.setHeard(heard);
    match.playOut();
    heard = match.heard();
    for (const Json& half : match.report()) {
      for (const Json& events : half) {
        for (const Json& event : events) {
          const Json& told = event["content"];
          const auto sceneOf = [&](std::size_t content) {
            return StoryBook::Instance().sceneOf(QString::fromStdString(told[content]["video"][0]["v"]));
          };
          const bool isAttack = event["name"] == "play" || event["name"] == "shot" || event["name"] == "goal";
          if (!isAttack || told.size() < 2) continue;
          const QString beginning = sceneOf(0), end = sceneOf(1);
          const bool isOnlyWay = beginning == "cleared" || beginning == "foul" || end == "miss_far";
          if (isOnlyWay || !QString::fromStdString(told[0]["texts"][0]["text"]).endsWith("...")) continue;
          ++attacks;
          again += std::exchange(seenIn[beginning + end], number) > number - soon;
        }
      }
    }
  }
  EXPECT_GT(attacks, 10 * matches);
  EXPECT_LT(again, matches / 2);
}

TEST_F(CommentaryTest, NothingIsSaidThatTheNextLineWouldWipeAway) {
  int whistles = 0, freeKicks = 0;
  for (unsigned seed = 0; seed < 20; ++seed) {
    for (const Json& half : play(seed)) {
      for (const Json& minute : half) {
        Json before;
        std::string event;
        for (const Json& next : minute) {
          for (const Json& content : next["content"]) {
            const std::string clip = content["video"][0].is_null() ? "" : content["video"][0]["v"];
            const bool isWhistle = clip == "refblow" && event == "play",
                       isFreeKick = !before.is_null() && before["video"][0].value("v", "") == "quiet_foul";
            if (isWhistle) EXPECT_EQ(before["texts"][0]["text"], "") << clip;
            if (isFreeKick) {
              EXPECT_NE(before["texts"][0]["text"], "") << "the most dangerous foul of the match";
              EXPECT_GE(secondsBetweenLines(before["video"][0]["v"], clip), MatchPace::skimmedIn) << clip;
            }
            whistles += isWhistle;
            freeKicks += isFreeKick;
            before = content;
            event = next["name"];
          }
        }
      }
    }
  }
  EXPECT_GT(std::min(whistles, freeKicks), 5);
}

TEST_F(CommentaryTest, TheWhistleComesOutOfPlayWhateverWasOrdered) {
  const StoryBook& book = StoryBook::Instance();
  int plays = 0;
  for (unsigned seed = 0; seed < 20; ++seed) {
    MatchSimulation match(clubs["home"], clubs["away"], seed % 2 == 0, seed);
    while (!match.isOver()) {
      match.instruct(clubs["home"]["id"], "focus", 1 + match.minutesPlayed() % 4);
      const MatchSimulation::Minute minute = match.playMinute();
      QString before;
      for (const Json& event : minute.events) {
        for (const Json& content : event["content"]) {
          const Json& video = content["video"][0];
          const QString clip = video.is_null() ? QString() : QString::fromStdString(video["v"]);
          const bool isBreak = clip == "refblow" && minute.half != "penalties" && minute.number > 45;
          if (isBreak && !before.startsWith("player_celebrate")) {
            EXPECT_TRUE(book.hasBall(before)) << before.toStdString() << ", seed " << seed;
            const Story story = staged(before);
            const auto isOfReferee = [](const auto& shot) { return shot.whom == "referee"; };
            EXPECT_TRUE(std::ranges::none_of(story.shots, isOfReferee)) << before.toStdString();
            ++plays;
          }
          if (!clip.isEmpty()) before = clip;
        }
      }
    }
  }
  EXPECT_GT(plays, 20);
}

TEST_F(CommentaryTest, NobodyElseReactsAloneToWhatSomebodyHasMissed) {
  const StoryBook& book = StoryBook::Instance();
  for (const QString& clip : book.clips().filter(QRegularExpression("^(miss|player_celebrate)"))) {
    for (int view = 0; view < StoryBook::views; ++view) {
      const Story story = staged(clip, {.view = view, .isAlone = true});
      const double line = story.cue - book.cues(clip).sound1Start + book.cues(clip).textStart;
      for (const Story::CameraShot& shot : story.shots) {
        const bool isRead = shot.from >= line && shot.isPortrait();
        if (isRead) EXPECT_EQ(shot.whom, "att1") << clip.toStdString() << ", view " << view;
      }
    }
  }
}

TEST_F(CommentaryTest, EachManagerReadsABoardOfAddedTime) {
  int boards = 0;
  for (unsigned seed = 0; seed < 5; ++seed) {
    const Json report = play(seed);
    for (const char* half : {"half1", "half2"}) {
      for (const Json& minute : report[half]) {
        for (const Json& event : minute) {
          if (event["name"] != "added_time") continue;
          ++boards;
          EXPECT_EQ(isOfHome(event["content"][0]["video"][0]["a1"]), half == std::string("half1"));
        }
      }
    }
  }
  EXPECT_GT(boards, 5);
}

TEST_F(CommentaryTest, TheLastKickOfAShootOutIsAnnouncedAndItsHeroAcclaimed) {
  int shootOuts = 0, savedLast = 0;
  for (unsigned seed = 0; shootOuts < 30; seed += 2) {
    const Json report = play(seed);
    if (!report.contains("penalties")) continue;
    SCOPED_TRACE(seed);
    ++shootOuts;
    const Json& kicks = report["penalties"];
    const auto clipOf = [](const Json& content) { return content["video"][0]; };
    std::set<std::string> lines;
    std::size_t number = 0;
    Json next;
    for (const Json& minute : kicks) {
      ++number;
      const Json& event = *std::ranges::find(minute, "penalty", [](const Json& one) { return one["name"]; });
      const Json& told = event["content"];
      const Json kick = clipOf(told[told.size() - (number == kicks.size() ? 2 : 1)]);
      if (!next.is_null() && number <= 20) EXPECT_EQ(kick["a1"], next) << "who was seen with the ball has taken it";
      next = kick["d1"];
      const bool isAnnounced = clipOf(told[0])["v"] == "penaltywalk", isLast = number == kicks.size();
      if (number < 6) EXPECT_FALSE(isAnnounced) << "kick " << number << " can't decide anything";
      for (const Json& content : told) {
        const std::string line = content["texts"][0]["line"]["words"];
        const bool isNew = line.empty() || lines.insert(line).second;
        if (number <= 14) EXPECT_TRUE(isNew) << line;
      }
      if (!isLast) continue;
      EXPECT_TRUE(isAnnounced);
      ASSERT_EQ(told.size(), 3u);
      const Json& shot = event["parameters"][0]["shot"];
      savedLast += shot["goal"] == false;
      const Json hero = shot["goal"] == true ? shot["player"] : clipOf(told[1])["gk"];
      EXPECT_EQ(clipOf(told[2])["a1"], hero) << "everybody runs to him";
      EXPECT_EQ(clipOf(minute.back()["content"][0])["a1"], hero) << "and he celebrates after the whistle";
    }
  }
  EXPECT_GT(savedLast, 0);
  EXPECT_LT(savedLast, shootOuts);
}

TEST_F(CommentaryTest, NoKeeperSavesAPenaltyThatGoesPastTheGoal) {
  std::map<std::string, std::set<std::string>> clips;
  for (unsigned seed = 0; seed < 60; ++seed) {
    for (const Json& half : play(seed)) {
      for (const Json& minute : half) {
        for (const Json& event : minute) {
          if (event["name"] != "penalty" || event["parameters"][0]["shot"]["goal"] == true) continue;
          for (const Json& content : event["content"]) {
            const std::string clip = content["video"][0]["v"];
            const bool isKick = clip == "save6" || clip.starts_with("quiet_spot");
            if (isKick) clips[event["parameters"][0]["shot"]["target"]].insert(clip);
          }
        }
      }
    }
  }
  EXPECT_THAT(clips["on"], testing::ElementsAre("quiet_spot1", "save6"));
  EXPECT_THAT(clips["off"], testing::ElementsAre("quiet_spot2", "quiet_spot3"));
}

TEST_F(CommentaryTest, EverybodyReadsItInHisLanguage) {
  Json german = play(1), english = german;
  Commentary::translate(german, "de-DE");
  Commentary::translate(english, "en-GB");
  const Json table = tableOf("de-DE");
  std::vector<std::string> words, told;
  visit(play(1), [&](const Json& content) { words.push_back(content["texts"][0]["text"]); });
  visit(english, [&](const Json& content) { told.push_back(content["texts"][0]["text"]); });
  EXPECT_EQ(told, words);
  std::size_t next = 0;
  visit(german, [&](const Json& content) {
    const std::string& line = words[next++];
    EXPECT_EQ(content["texts"][0]["text"] == line, line.empty());
  });
  EXPECT_EQ(german.dump().find("\"line\""), std::string::npos);
  EXPECT_EQ(Commentary::translated("Goal!", "../texts/languages"), "Goal!") << "that is no language";
}
