/*
 * Checks which moves a line-up accepts and refuses, how it counts them in a running match, how
 * BestTeam fills it, and how formations are read, written and named. The LineUp tests start from
 * squadOf, whose numbering lets an expected id tell where a player began, and expectSound compares
 * records with places after a change. The BestTeam tests share a fixture whose squad is built anew
 * for each test, so one may spoil it without harm to the next. Random tests run from fixed seeds,
 * so that a failure can be repeated.
 */
#include "tactics/lineup/LineUp.h"

#include <random>

#include "core/util/EnumUtils.h"
#include "records/PlayerPositionChart.h"
#include "tactics/lineup/BestTeam.h"
#include "testing/Play.h"

using Player = LineUp::Player;

namespace {

/// Number 1 keeps the goal, and so on through the 4-4-2; 12 to 16 sit on the bench, the rest stands beside the pitch.
std::vector<Player> squadOf(int size) {
  // The order of this formation fixes the numbers used below: 1 is GK, 2 to 5 run from DL to DR, 6
  // to 9 from ML to MR, 10 is FCL and 11 is FCR. Another first formation would upset most expected
  // ids.
  Formation places = Formations::fixed()[0];
  for (int bench = Player::SUB1; bench <= Player::SUB5; ++bench) places.push_back(LineUp::Position(bench));
  std::vector<Player> squad(size);
  for (int i = 0; i < size; ++i) {
    squad[i].id = i + 1;
    // The skills rise with the index, so a sum betrays who was counted and with which quality.
    // Player 10 has index 9 and thus attack 19, midfield 39 and defence 59.
    squad[i].skillSum = {.attack = 10 + i, .midfield = 30 + i, .defense = 50 + i, .goalkeeper = i == 0 ? 90 : 0};
    // Eleven places and five of the bench make 16, so a squad of 15 leaves SUB5 empty and player
    // 17 is the first one outside.
    squad[i].fieldPositionEnum = i < int(places.size()) ? places[i] : Player::NONE;
  }
  return squad;
}

/// Whatever happened: no place is taken twice, eleven start at most, and every record says where its player stands.
void expectSound(const LineUp& lineUp) {
  std::set<int> taken;
  for (const Player& player : lineUp.squad()) {
    // onField is true on the bench as well; it is false just for somebody without any place.
    EXPECT_EQ(player.onField, player.fieldPositionEnum != Player::NONE);
    const QString name = UtilityFunctions::EnumUtils::NameOf(player.fieldPositionEnum).toLower();
    EXPECT_EQ(player.fieldPosition, player.onField ? name : QString());
    if (!player.onField) continue;
    // The set refuses a second entry of the same place, which shows as false in the result of
    // insert.
    EXPECT_TRUE(taken.insert(player.fieldPositionEnum).second) << name.toStdString() << " is taken twice";
    // Compares addresses, not contents: at() has to lead to the very record in squad(), not to a
    // copy of it.
    EXPECT_EQ(lineUp.at(player.fieldPositionEnum), &player);
  }
  EXPECT_LE(lineUp.starters().size(), std::size_t(LineUp::mostStarters));
}

}  // namespace

TEST(LineUpTest, APlayerGoesWhereHeMay) {
  struct Case {
    const char* what;
    qint64 player;
    LineUp::Position to;
    bool isDone;
    // 0 stands for nobody, and displacedTo is then not looked at.
    qint64 displaced;
    LineUp::Position displacedTo;
  };
  // Eleven already start, so the free place FC is open to starter 10 but closed to 12 and 17, who
  // would be the twelfth. A player who takes a place sends its holder to where he himself came
  // from: to FCL, to SUB1 or out of the line-up.
  const Case cases[]{
      {"a starter moves to a free place", 10, Player::FC, true, 0, Player::NONE},
      {"two starters swap", 10, Player::GK, true, 1, Player::FCL},
      {"a substitute comes for a starter", 12, Player::GK, true, 1, Player::SUB1},
      {"somebody from outside comes for a starter", 17, Player::GK, true, 1, Player::NONE},
      {"somebody from outside comes for a substitute", 17, Player::SUB3, true, 14, Player::NONE},
      {"a twelfth starter from outside", 17, Player::FC, false, 0, Player::NONE},
      {"a twelfth starter from the bench", 12, Player::FC, false, 0, Player::NONE},
      {"where he is already", 10, Player::FCL, false, 0, Player::NONE},
      {"a place that no pitch has", 10, Player::DMC, false, 0, Player::NONE},
      {"somebody else's player", 99, Player::FC, false, 0, Player::NONE},
  };
  for (const Case& expected : cases) {
    SCOPED_TRACE(expected.what);
    // A new line-up for each case, so the cases don't depend on their order.
    LineUp lineUp(squadOf(20));
    const auto before = lineUp.ids();
    const LineUp::Change change = lineUp.place(expected.player, expected.to);
    EXPECT_EQ(change.isDone, expected.isDone);
    EXPECT_EQ(change.displaced, expected.displaced);
    if (change.isDone)
      EXPECT_EQ(lineUp.at(expected.to)->id, expected.player);
    else
      EXPECT_EQ(lineUp.ids(), before);
    if (expected.displaced) EXPECT_EQ(lineUp.find(expected.displaced)->fieldPositionEnum, expected.displacedTo);
    expectSound(lineUp);
  }
}

TEST(LineUpTest, InARunningMatchNobodyComesBackAndOnlySoMuchIsChanged) {
  struct Case {
    const char* what;
    qint64 player;
    LineUp::Position to;
    bool isDone;
    int moves, substitutions;  // left after it
  };
  // One line-up goes through the whole table, so each case builds on those before it and their
  // order matters. A swap of starters costs one move, a substitution costs a move and a
  // substitution, and a refusal costs nothing. So 12 for 1 turns 4 and 2 into 3 and 1.
  LineUp lineUp(squadOf(17), LineUp::Changes{.moves = 5, .substitutions = 2});
  for (const Case& move :
       {Case{"two starters swap", 10, Player::FCR, true, 4, 2},
        Case{"a substitute goes to a free place", 12, Player::FC, false, 4, 2},
        Case{"two substitutes swap", 12, Player::SUB2, false, 4, 2},
        Case{"somebody who is not there", 17, Player::GK, false, 4, 2},
        Case{"a substitute comes for a starter", 12, Player::GK, true, 3, 1},
        Case{"who has left comes back", 1, Player::DL, false, 3, 1},
        Case{"he is fetched back", 2, Player::SUB1, false, 3, 1},
        Case{"a starter goes to the bench", 2, Player::SUB2, true, 2, 0},
        Case{"one substitution too many", 14, Player::DR, false, 2, 0},
        Case{"a free place on the pitch", 3, Player::DC, true, 1, 0}, Case{"the last move", 3, Player::DCL, true, 0, 0},
        Case{"one too many", 3, Player::DC, false, 0, 0}}) {
    SCOPED_TRACE(move.what);
    EXPECT_EQ(lineUp.place(move.player, move.to).isDone, move.isDone);
    EXPECT_EQ(lineUp.changesLeft()->moves, move.moves);
    EXPECT_EQ(lineUp.changesLeft()->substitutions, move.substitutions);
    expectSound(lineUp);
  }
}

TEST(LineUpTest, SomebodyMayStillComeForWhoHasGoneToAnEmptyPlaceOfTheBench) {
  // Fifteen players leave SUB5 empty, so a starter can go to the bench without anybody coming on
  // in the same move.
  LineUp lineUp(squadOf(15), LineUp::Changes{.moves = 5, .substitutions = 1});
  // Leaves DL empty and ten men on the pitch. That vacancy belongs to a substitute: 12 may not
  // start at FC instead, and 3 may not move over.
  ASSERT_TRUE(lineUp.place(2, Player::SUB5).isDone);
  EXPECT_FALSE(lineUp.place(12, Player::FC).isDone) << "nobody has left from there";
  EXPECT_FALSE(lineUp.place(3, Player::DL).isDone) << "the place is kept for a substitute";
  const LineUp::Change change = lineUp.place(13, Player::DL);
  EXPECT_TRUE(change.isDone);
  // Player 2 counts as displaced although DL was empty by then, because 13 comes on for him.
  EXPECT_EQ(change.displaced, 2);
  EXPECT_FALSE(lineUp.place(14, Player::DL).isDone) << "that was the last substitution";
  // Going off and coming on cost one move together: 5 becomes 4, not 3.
  EXPECT_EQ(lineUp.changesLeft()->moves, 4);
  expectSound(lineUp);
}

TEST(LineUpTest, AnySequenceOfMovesLeavesOneLineUp) {
  std::mt19937 dice(19);
  const auto pick = [&](int from, int to) { return std::uniform_int_distribution(from, to)(dice); };
  LineUp lineUp(squadOf(22));
  // Stops at the first failure, since later moves would merely repeat it thousands of times.
  for (int move = 0; move < 5000 && !HasFailure(); ++move) {
    // About one step in five takes somebody off. The ids go up to 23 in a squad of 22, so unknown
    // players are tried too, and the range of places includes NONE.
    if (pick(0, 4) == 0)
      lineUp.remove(pick(1, 23));
    else
      lineUp.place(pick(1, 23), LineUp::Position(pick(0, Player::NONE)));
    expectSound(lineUp);
  }
}

TEST(LineUpTest, WhatTheServerTellsIsMadeSound) {
  std::vector<Player> squad = squadOf(20);
  squad[16].fieldPositionEnum = Player::FC;      // a twelfth starter
  squad[17].fieldPositionEnum = Player::SUBOUT;  // no place of a line-up
  squad[18].fieldPositionEnum = Player::SUB1;    // already taken
  squad[19].fieldPositionEnum = LineUp::Position(0);
  const LineUp lineUp(squad);
  expectSound(lineUp);
  // ids() lists those who have a place. The four spoilt records, 17 to 20, must end without one
  // and must not push out anybody who stood there rightly.
  EXPECT_EQ(lineUp.ids(), LineUp(squadOf(16)).ids());
}

TEST(LineUpTest, StrengthCountsEachPlayerWithTheQualityOfHisPlace) {
  LineUp lineUp(squadOf(20));
  const int before = lineUp.strength();
  // The eleven alone count, each with the skill of his line: 90 + 210 + 146 + 39 = 485. The bench
  // adds nothing, though its players have higher skills.
  EXPECT_EQ(before, 90 + (51 + 52 + 53 + 54) + (35 + 36 + 37 + 38) + (19 + 20));
  lineUp.place(10, Player::DC);  // a forward with attack 19 and defence 59
  // 485 - 19 + 59 = 525. Taking him off afterwards leaves 466, as his old place stays empty.
  EXPECT_EQ(lineUp.strength(), before - 19 + 59);
  lineUp.remove(10);
  EXPECT_EQ(lineUp.strength(), before - 19);
}

TEST(LineUpTest, StarsStartAndCanPlay) {
  std::vector<Player> squad = squadOf(20);
  EXPECT_TRUE(LineUp(squad).isReady());
  EXPECT_FALSE(LineUp(squadOf(10)).isReady());
  // Players 10 and 11 start but cannot play, so they are no stars and the team isn't ready.
  squad[9].status.injury = 60;
  squad[10].status.red = 1;
  // Among the starters who can play, 9 and 8 follow the keeper with a defence of 58 and 57,
  // although they stand in midfield. The substitutes have higher numbers but don't start.
  EXPECT_EQ(LineUp(squad).stars(), (std::vector<qint64>{1, 9, 8}));
  EXPECT_FALSE(LineUp(squad).isReady());
}

TEST(FormationTest, IsKeptAsTextAndNamedByItsLines) {
  // The keeper isn't counted in a name, and a line without players is left out. Reading accepts
  // small and capital letters and a comma at the end, and passes over empty and unknown entries:
  // of "gk,,moon,dc" one defender remains.
  const std::pair<const char*, const char*> names[]{
      {"gk,dl,dcl,dcr,dr,ml,mcl,mcr,mr,fcl,fcr", "4-4-2"},
      {"GK,DL,DCL,DCR,DR,DMCL,MCL,MCR,OML,OMR,FC,", "4-1-2-2-1"},
      {"gk,dl,dcl,dcr,dr,ml,mcl,mc,mcr,mr,omcl", "4-5-1"},
      {"gk,,moon,dc", "1"},
      {"", ""},
  };
  for (const auto& [text, name] : names) {
    const Formation formation = Formations::read(text);
    // The name carries the invisible left-to-right mark U+200E, which has to go before the
    // comparison.
    EXPECT_EQ(Formations::nameOf(formation).remove(QChar(0x200E)), name);
    EXPECT_EQ(Formations::read(Formations::write(formation)), formation);
  }
  EXPECT_EQ(Formations::write({Player::GK, Player::FC}), "GK,FC,");
}

/// A squad of specialists, the better ones last.
class BestTeamTest : public testing::Test {
 protected:
  BestTeamTest() {
    using enum Player::PlayerType;
    // The ids follow from the order of these loops: 1 to 3 are keepers, 4 to 9 defenders, 10 to 16
    // midfielders and 17 to 20 forwards. The numbers in braces are attack, midfield, defence and
    // goalkeeping.
    for (int i = 0; i < 3; ++i) add(technical_goalkeeper, {0, 0, 0, 50 + i});
    for (int i = 0; i < 6; ++i) add(technical_defender, {10, 20, 60 + i, 0});
    for (int i = 0; i < 7; ++i) add(technical_midfield, {20, 70 + i, 30, 0});
    for (int i = 0; i < 4; ++i) add(technical_forward, {80 + i, 30, 10, 0});
  }

  void add(Player::PlayerType type, Player::SkillSum skill) {
    Player& player = squad.emplace_back();
    // The size already includes the new player, so the ids begin with 1 and 0 stays free for
    // nobody.
    player.id = qint64(squad.size());
    player.type_int = type;
    player.skillSum = skill;
  }

  std::vector<Player> squad;
  const Formation fourFourTwo = Formations::fixed()[0];
};

TEST_F(BestTeamTest, TheBestOfEachLinePlayAndTheNextSitOnTheBench) {
  LineUp lineUp(squad);
  BestTeam::set(lineUp, fourFourTwo);
  // The starters come first, then the bench: the second keeper, one defender, two midfielders and
  // one forward.
  EXPECT_EQ(lineUp.ids(), (std::vector<qint64>{3, 9, 8, 7, 6, 16, 15, 14, 13, 20, 19, 2, 5, 12, 11, 18}));
  expectSound(lineUp);
}

TEST_F(BestTeamTest, WhoCannotPlayIsLeftOutUnlessHeIsNamed) {
  squad[2].status.isFit = false;  // the best keeper
  squad[19].status.red = 2;       // the best forward
  LineUp lineUp(squad);
  BestTeam::set(lineUp, fourFourTwo);
  EXPECT_EQ(lineUp.at(Player::GK)->id, 2);
  EXPECT_FALSE(lineUp.find(20)->onField);

  // Naming 3 puts him in goal although he isn't fit. 0 and 777 belong to nobody here and must not
  // cost a place.
  BestTeam::set(lineUp, fourFourTwo, {3, 0, 777});
  EXPECT_EQ(lineUp.at(Player::GK)->id, 3);
  EXPECT_EQ(lineUp.starters().size(), 11u);
}

TEST_F(BestTeamTest, OthersFillTheLinesThatLackPlayers) {
  // Three keepers, five defenders and seven midfielders remain, fifteen in all and no forward, so
  // two places in attack must go to others.
  std::erase_if(squad, [](const Player& player) { return player.id == 4 || player.skillSum.attack >= 80; });
  squad.back().skillSum.attack = 40;  // a midfielder who can score
  LineUp lineUp(squad);
  BestTeam::set(lineUp, fourFourTwo);
  EXPECT_EQ(lineUp.starters().size(), 11u);
  expectSound(lineUp);

  // Three keepers, five defenders and one midfielder: too few for an eleven, yet all nine get a
  // place.
  squad.resize(9);
  LineUp few(squad);
  BestTeam::set(few, fourFourTwo);
  EXPECT_EQ(few.ids().size(), 9u);
}

TEST_F(BestTeamTest, NobodySitsOnTheBenchWhileTheElevenLacksAMan) {
  std::mt19937 dice(3);
  for (int round = 0; round < 200; ++round) {
    std::ranges::shuffle(squad, dice);
    // Fifteen out of twenty by chance may lack a keeper or a whole line. Even then eleven must
    // start and just four sit on the bench.
    const std::vector<Player> fifteen(squad.begin(), squad.begin() + 15);
    for (const Formation& formation : Formations::fixed()) {
      LineUp lineUp(fifteen);
      BestTeam::set(lineUp, formation);
      ASSERT_EQ(lineUp.starters().size(), 11u);
      ASSERT_EQ(lineUp.bench().size(), 4u);
    }
  }
}

TEST_F(BestTeamTest, NoExchangeMakesItStronger) {
  std::mt19937 dice(5);
  std::uniform_int_distribution skill(40, 90);
  for (int round = 0; round < 5; ++round) {
    // Random skills undo the specialists, so that a player may be of use in several lines and the
    // best choice is no longer plain.
    for (Player& player : squad) player.skillSum = {skill(dice), skill(dice), skill(dice), skill(dice)};
    LineUp best(squad);
    BestTeam::set(best, fourFourTwo);
    for (const Player* starter : best.starters()) {
      for (const Player& other : squad) {
        // Works on a copy, because starter points into best and the comparison needs best
        // unchanged.
        LineUp changed = best;
        // Where other is the starter himself the move is refused, and the comparison holds with
        // equal strengths.
        changed.place(other.id, starter->fieldPositionEnum);
        ASSERT_LE(changed.strength(), best.strength());
        for (const Player& third : squad) {  // who goes where the other one has come from
          const Player* before = best.find(other.id);
          // Somebody from outside has left no place behind that a third player could take.
          if (!before->onField) break;
          LineUp rotated = changed;
          rotated.place(third.id, before->fieldPositionEnum);
          ASSERT_LE(rotated.strength(), best.strength());
        }
      }
    }
  }
}

TEST(PlayerPositionChartTest, EverybodyHasAPlaceThatSuitsHim) {
  using namespace PlayerPositionChart;
  using enum Player::PlayerType;
  EXPECT_EQ(HowWell(powerful_goalkeeper, Player::GK), Suits::Well);
  EXPECT_EQ(HowWell(committed_fullback, Player::DR), Suits::Well);
  EXPECT_EQ(HowWell(technical_forward, Player::FCR), Suits::Well);
  EXPECT_EQ(HowWell(technical_forward, Player::GK), Suits::Not);
  EXPECT_EQ(HowWell(technical_forward, Player::SUB1), Suits::Hardly);
  for (int type = 0; type <= int(committed_forward); ++type) {
    // Each type from 0 to committed_forward must suit at least one place, so a new type inside
    // this range needs an entry in the chart.
    const auto fits = [&](LineUp::Position place) { return PlayerFitsMatch(Player::PlayerType(type), place); };
    EXPECT_GT(std::ranges::count_if(LineUp::places(), fits), 0) << type;
  }
}
