/*
 * Feeds short JSON texts to the readers of clubs, kits and users and compares the fields that
 * result. The club and kit cases pin down leniency: what is missing or unreadable leaves defaults
 * behind, and the rest survives. The user case pins down the opposite, as there a senseless value
 * has to throw. Two cases also cover how a division is shown and the order in which a kit is sent.
 */
#include "records/Club.h"

#include <gtest/gtest.h>

#include "records/User.h"

using namespace Zarvo;

namespace {
Json json(const char* text) { return Json::parse(text); }
}  // namespace

TEST(ClubRecord, ReadsWhatIsThereAndLeavesTheRest) {
  const Club club = Club::ClubFromToken(json(R"({
    "id": 9007199254740993, "name": "Harbour Rovers", "country": "GB", "cash": "1500000", "league_type": "sl",
    "league_division": 3, "club_form": [3, null, 0], "kit": {"shirt_color_1": "AA0000"},
    "team_strength": {"a": 61, "d": 70}, "ranks": {"global": 12}, "reputation_next_level": [40, 100]})"));

  // The id is 2^53 + 1, which a double cannot hold, so this fails if the number ever passes
  // through floating point.
  EXPECT_EQ(club.id, 9007199254740993);
  EXPECT_EQ(club.country, "gb");
  EXPECT_EQ(club.cash, 1500000);
  // The division counts too: "sl" with division 3 is silver, while "sl" with 4 is bronze further
  // down.
  EXPECT_EQ(club.league_type, Club::LeaguelLevelType::silver);
  EXPECT_EQ(club.club_form[0], Club::outcome::win);
  EXPECT_EQ(club.club_form[1], Club::outcome::na);
  EXPECT_EQ(club.club_form[2], Club::outcome::loss);
  EXPECT_EQ(club.kit->shirt_color_1, "AA0000");
  EXPECT_EQ(club.kit->shorts_color_1, ClubKit::white);
  EXPECT_EQ(club.strenght->attacking, 61);
  EXPECT_EQ(club.ranks->world, 12);
  EXPECT_EQ(club.reputationNextLevel->nextLevelExperience, 100);
  EXPECT_TRUE(club.stadium.isNull());
  EXPECT_FALSE(club.manager_level);
}

TEST(ClubRecord, WhoHasNoNextLevelKeepsHisKit) {
  const Club club =
      Club::ClubFromToken(json(R"({"reputation_next_level": [900, null], "kit": {"shirt_color_1": "AA0000"}})"));
  // The null in second place must neither discard the 900 nor keep the kit from being read.
  EXPECT_EQ(club.reputationNextLevel->currentExperience, 900);
  EXPECT_EQ(club.kit->shirt_color_1, "AA0000");
}

TEST(ClubRecord, ABrokenClubKeepsWhatCameBefore) {
  const Club club = Club::ClubFromToken(
      json(R"({"id": 7, "name": "Rovers", "division": "first", "league_division": 4, "reputation_next_level": [1]})"));
  EXPECT_EQ(club.name, "Rovers");
  // "first" is no number, so reading ends at the division and the 4 never arrives.
  EXPECT_EQ(club.league_division, 0);
  EXPECT_EQ(Club::ClubFromToken(json("[]")).id, 0);
  // Of the five elements null, 5 and {} are dropped, which leaves the ids 1 and 2.
  EXPECT_EQ(Club::ClubsFromToken(json(R"([{"id": 1}, null, 5, {}, {"id": 2}])")).size(), 2u);
}

TEST(ClubRecord, ShowsItsDivisionByLevel) {
  using Type = Club::LeaguelLevelType;
  EXPECT_EQ(Club::ClubLeagueTypeFromToken("sl", 4), Type::bronze);
  EXPECT_EQ(Club::ClubLeagueTypeFromToken("cup", 1), Type::normal);
  EXPECT_EQ(Club::GetLeagueDivisionText(Type::normal, 7), "7");
  EXPECT_EQ(Club::GetLeagueDivisionText(Type::none, 7), "7");
  EXPECT_EQ(Club::GetLeagueDivisionText(Type::normal, 0), "") << "it has not earned its place yet";
}

TEST(KitRecord, TakesAColourAndLeavesTheRestWhite) {
  const ClubKit kit = ClubKit::FromJToken(json(R"({"shirt_color_1": "00FF00", "polo_collar": "", "keeper": true})"));
  EXPECT_EQ(kit.shirt_color_1, "00FF00");
  EXPECT_EQ(kit.shirt_pattern, ClubKit::plainPattern);
  EXPECT_FALSE(kit.polo_collar);
  // The sent "keeper": true is ignored on purpose of the reader: only the place within a full kit
  // sets the flag.
  EXPECT_FALSE(kit.keeper);
  const Json sent = kit.ToJson();
  EXPECT_EQ(sent.begin().key(), "shirt_color_1");
  EXPECT_EQ(std::prev(sent.end()).key(), "keeper");
  // Four steps from the start is the fifth member, the collar, and the only one there that is no
  // text.
  EXPECT_TRUE(std::next(sent.begin(), 4)->is_boolean());
}

TEST(UserRecord, AValueThatMakesNoSenseIsAnError) {
  EXPECT_EQ(recordFrom<User>(json(R"({"id": "12", "tutorial_done": 1})")).id, 12);
  // In turn: a word, a number far beyond 64 bits, 2^64 - 1, which is too large for a signed 64-bit
  // integer, and an array.
  for (const char* credits : {R"("many")", "1e300", "18446744073709551615", "[5]"}) {
    EXPECT_THROW(recordFrom<User>({{"credits", Json::parse(credits)}}), std::exception) << credits;
  }
}
