#include "match_screens/opening/OpeningLineUp.h"

#include <gtest/gtest.h>

TEST(OpeningLineUp, NamesTheFormationWithoutTheBench) {
  using Place = Zarvo::MatchPlayer;
  std::vector<Zarvo::MatchPlayer> players;
  for (const auto place : {Place::GK, Place::DL, Place::DCL, Place::DCR, Place::DR, Place::DMC, Place::ML, Place::MR,
                           Place::OMC, Place::FCL, Place::FCR, Place::SUB2, Place::SUB5, Place::SUBOUT, Place::NONE}) {
    players.emplace_back().matchPositionEnum = place;
  }
  EXPECT_EQ(OpeningLineUp::GetFormationString(players).mid(1), "4 - 4 - 2");
}
