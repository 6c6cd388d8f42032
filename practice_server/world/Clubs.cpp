#include "practice_server/world/Clubs.h"

#include "practice_server/world/Kits.h"
#include "practice_server/world/Names.h"
#include "practice_server/world/Squads.h"

namespace {

std::string cityOf(const Club& club) { return club.card["city"]; }

/// Each level of the manager gives one, to make a member of the staff better.
int boostersLeft(const Club& club, int level) {
  int spent = 0;
  for (const int member : club.staff) spent += std::max(0, member - 1);
  return level - 1 - spent;
}

}  // namespace

std::string shortNameFor(const World& world, const std::string& name, const Club* own) {
  const QString letters = QString::fromStdString(name).remove(' ');
  const auto isTaken = [&](const std::string& wish) {
    return std::ranges::any_of(world.clubs(),
                               [&](const Club& club) { return &club != own && club.card["name_short"] == wish; });
  };
  for (int second = 1; second < letters.size(); ++second) {  // "Harwick" is Har, Haw, Hai ...
    for (int third = second + 1; third < letters.size(); ++third) {
      const std::string wish = (QString(letters[0]) + letters[second] + letters[third]).toStdString();
      if (!isTaken(wish)) return wish;
    }
  }
  return letters.left(3).toStdString();
}

std::string freeCity(World& world) {
  std::string city;
  do city = Names::city(world.dice());
  while (std::ranges::find(world.clubs(), city, cityOf) != world.clubs().end());
  return city;
}

Json makeFranchise(Dice& dice, int number) {
  const std::string city = Names::city(dice);
  return {{"id", 1000 + number},
          {"name", Names::club(dice, city)},
          {"name_short", city.substr(0, 3)},
          {"name_medium", city},
          {"nickname", city},
          {"country", Names::countries[std::size_t(number) % Names::countries.size()]},
          {"active", true},
          {"kit", makeKit(dice, number)}};
}

Club makeClub(World& world, int number) {
  Dice& dice = world.dice();
  const std::string city = freeCity(world);
  const std::string name = Names::club(dice, city);
  const std::string country = Names::countries[std::size_t(number) % Names::countries.size()];
  Club club;
  club.league = number / Rules::clubsInLeague;
  club.cash = Rules::startCash(club.league);
  const Json& franchise = world.franchises()[std::size_t(number) % world.franchises().size()];
  club.card = {{"id", firstClubId + number},
               {"user_id", managerIdOf(number)},
               {"name", name},
               {"name_short", shortNameFor(world, city)},
               {"name_medium", city},
               {"manager_name", Names::manager(dice, managerIdOf(number))},
               {"manager_country", country},
               {"country", country},
               {"city", city},
               {"stadium", city + " Park"},
               {"fans", Rules::usualFans(club.league) + dice.pick(-2000, 2000)},
               {"group", 1},
               {"franchise_id", franchise["id"]},
               {"manager_reputation_level", dice.pick(1, 3) + club.league},
               {"created", world.now() - (3 + number * 37 % 90) * 86400},
               {"kit", makeKit(dice, number)}};
  club.ladder = Rules::ladderStart + 45 * (club.league - Rules::firstLeague) + number * 37 % 121 - 60;
  makeSquad(world, club);
  return club;
}

Json teamInfo(const Club& club) {
  Json info;
  for (const char* key :
       {"id", "user_id", "name", "name_short", "name_medium", "manager_name", "country", "stadium", "kit"}) {
    info[key] = club.card[key];
  }
  return info;
}

Json managerLevel(const Club& club) {
  int level = 1, experience = club.experience;
  for (; experience >= Rules::experienceFor(level); ++level) experience -= Rules::experienceFor(level);
  const int next = Rules::experienceFor(level);
  return {{"xp", experience},
          {"current", {{"level", level}, {"xp", 0}}},
          {"next", {{"level", level + 1}, {"xp", next}}},
          {"percent", 100 * experience / next},
          {"spent_levels", 0},
          {"available_boosters", boostersLeft(club, level)}};
}

Json clubCard(const World& world, const Club& club) {
  Json card = club.card;
  const Rules::League& league = Rules::leagues[club.league];
  card["division"] = card["league_division"] = club.isInLeague() ? league.division : 0;
  card["league_type"] = league.type;
  card["cash"] = club.cash;
  card["club_form"] = club.form;
  card["manager_level"] = managerLevel(club);
  card["team_strength"] = lineStrengths(club);
  return card;
}
