/*
 * Makes players and works out what is told about them: skill, price, wage, fitness, career and the
 * card for the client. roleAt turns a place into a role, and that role selects the main skills on
 * which skillSumOf rests; price, wage, rarity and training cost follow from its best value. Traits
 * such as character and bloom come from the id and aren't stored. playerCard brings all of this
 * together. Tables are indexed by role, so the order of Role, roles, mainSkills and the columns of
 * skillsForStyle must stay the same.
 */
#include "practice_server/world/Players.h"

#include <cmath>

#include "practice_server/world/Clubs.h"
#include "practice_server/world/Kits.h"
#include "practice_server/world/Looks.h"
#include "practice_server/world/Names.h"
#include "records/PlayerPositionChart.h"

namespace {

// Chosen by id % 3, the same remainder that typeOf adds, so this order belongs to the numbers of
// the types.
constexpr std::array characters{"technical", "powerful", "committed"};
constexpr std::array roles{"goalkeeper", "defender", "fullback", "midfield", "winger", "forward"};
enum Role { Goalkeeper, Defender, Fullback, Midfield, Winger, Forward };

// The last letter tells the side and a "c" the centre: "dl" is a fullback, "dcl" a defender, "dml"
// a winger. The place must not be empty, since its last letter is read first.
Role roleAt(const std::string& place) {
  const bool isWide = place.back() == 'l' || place.back() == 'r';
  const bool isCentral = place.find('c') != std::string::npos;
  if (place == goalPlace) return Goalkeeper;
  if (isForward(place)) return Forward;
  if (isDefender(place)) return isWide && !isCentral ? Fullback : Defender;
  return isWide && !isCentral ? Winger : Midfield;
}

/// Which of the ten skills matter in which position.
constexpr std::array<std::array<int, 4>, 6> mainSkills{
    {{3, 4, 5, 6}, {0, 3, 4, 5}, {1, 2, 3, 5}, {1, 5, 7, 8}, {2, 6, 7, 8}, {2, 4, 8, 9}}};

/// Which of them an attacking style asks for most, from wing play on to short passing.
constexpr int anySkill = -1;
// One row for each style from 2 on, one column for each role. The goalkeeper's column asks for
// nothing, so no style changes what he is worth.
constexpr std::array<std::array<int, 6>, 5> skillsForStyle{{{anySkill, anySkill, 2, anySkill, 2, 4},
                                                            {anySkill, anySkill, anySkill, 7, 7, 2},
                                                            {anySkill, 0, 1, 1, anySkill, anySkill},
                                                            {anySkill, anySkill, anySkill, anySkill, anySkill, 4},
                                                            {anySkill, anySkill, anySkill, 8, 8, 8}}};

/// What each choice of the three focuses of a plan stands for.
const std::array<std::array<std::vector<int>, 3>, 3> focuses{
    {{{{6, 7, 8, 9}, {4, 5, 7}, {0, 1, 2}}}, {{{6, 8, 9}, {}, {3, 4, 5}}}, {{{2, 6}, {4, 7, 8}, {}}}}};

Json statistics(const World& world, const Club& club, const Player::Season& season) {
  // Ratings are kept as a sum: 20.0 over 3 matches gives 6.7 here and a whole rating of 7. Without
  // matches the division is left out.
  const double average = season.matches == 0 ? 0 : std::round(season.ratings / season.matches * 10) / 10;
  return {{"season", world.seasonNumber()},
          {"goals", season.goals},
          {"assists", season.assists},
          {"cards", season.cards},
          {"mom", season.mom},
          {"rating", int(std::lround(average))},
          {"avg_rating", average},
          {"display_avg_rating", season.matches > 0},
          {"matches", season.matches},
          {"type", Rules::leagues[club.league].type},
          {"division", Rules::leagues[club.league].division},
          {"group", 1}};
}

bool isNew(const World& world, const Player& player) {
  // He stays new for one day's rounds after the one he came in; a player without "came" never is.
  return player.more.contains("came") && world.round() < player.more["came"].get<int>() + Rules::roundsInDay;
}

/// The same dice make the same player.
Player drawPlayer(Dice& dice, qint64 id, const std::string& place, int quality, int age, int round) {
  Player player{.id = id, .place = place};
  // The extra rounds are fewer than a season, so ageOf gives exactly the age asked for. If a
  // season had 10 rounds, then at round 50, age 20 and 3 extra, born is -153, and 203 / 10 is 20
  // again. Negative rounds lie before the world began.
  player.born = round - age * Rules::roundsInSeason - dice.pick(0, Rules::roundsInSeason - 1);
  player.experience = std::max(0, age - 17) * 20;
  // All ten skills start 10 to 25 below the quality, then the four main ones are replaced by
  // values within 3 of it: for 60, the others get 35 to 50 and these 57 to 63. The order of the
  // draws is part of the result, as longRetired repeats them from a seed.
  for (int& skill : player.skills) skill = std::max(1, quality - dice.pick(10, 25));
  for (const int skill : mainSkills[roleAt(place)]) player.skills[skill] = std::max(1, quality + dice.pick(-3, 3));
  return player;
}

}  // namespace

Player makePlayer(World& world, const std::string& place, int quality, int age) {
  return drawPlayer(world.dice(), world.newId(), place, quality, age, world.round());
}

bool isOnPitch(const std::string& place) { return !place.empty() && place != noPlace && !place.starts_with("sub"); }
// The second letter keeps defensive midfield, "dm", out of the defence.
bool isDefender(const std::string& place) { return place[0] == 'd' && place[1] != 'm'; }
bool isForward(const std::string& place) { return place[0] == 'f'; }

// Three types for each role: a winger, role 4, with id 8 gets 4 * 3 + 2 = 14. isLostAt casts this
// number to PlayerType, so the two orders have to agree.
static int typeOf(qint64 player, const std::string& best) { return roleAt(best) * 3 + int(player % 3); }

// The type comes from his best place, not from the one he is asked about. Only a plain Not counts
// as lost; anything better is good enough.
bool isLostAt(const std::string& place, qint64 player, const std::string& best) {
  const auto type = Zarvo::Player::PlayerType(typeOf(player, best));
  const auto position = Zarvo::MatchPlayer::FieldPositionFromCode(QString::fromStdString(place));
  return PlayerPositionChart::HowWell(type, position) == PlayerPositionChart::Suits::Not;
}

// Compares the one skill that the style wants with his best average: 64 against 60 is worth 20,
// and from 10 points of difference on it stays at 50 or -50. Styles below 2 are worth 0, and one
// above 6 has no row in the table.
int worthInStyle(const Player& player, int style) {
  constexpr int firstStyle = 2, most = 50;  // the one before is for everybody
  const int skill =
      style < firstStyle ? anySkill : skillsForStyle[std::size_t(style - firstStyle)][roleAt(player.place)];
  if (skill == anySkill) return 0;
  return std::clamp(5 * (player.skills[std::size_t(skill)] - skillSumOf(player).best()), -most, most);
}

// Field players are measured by the main skills of forward, midfield and defender whatever their
// own role, so fullbacks and wingers have no average of their own. A keeper gets 1 for these three
// and only his goalkeeping counts.
SkillSum skillSumOf(const Player& player) {
  const auto average = [&](const std::array<int, 4>& which) {
    int sum = 2;  // rounds to the nearest
    for (const int skill : which) sum += player.skills[skill];
    return sum / 4;
  };
  if (player.isKeeper()) return {1, 1, 1, average(mainSkills[Goalkeeper])};
  return {average(mainSkills[Forward]), average(mainSkills[Midfield]), average(mainSkills[Defender]), 0};
}

const std::array<int, 4>& mainSkillsOf(const Player& player) { return mainSkills[roleAt(player.place)]; }

// Ranks the ten skills by points and takes the first four. Main skills and each chosen focus give
// one point, so at most 4 come together and the specialist skill with its 10 is always first. For
// a fullback with specialist skill 2 and only the second choice of the first focus, {4, 5, 7}, the
// result is 2, 5, 1, 3: on a tie the lower number wins.
std::array<int, 4> trainedSkillsOf(const Player& player) {
  const std::array<int, 4>& main = mainSkillsOf(player);
  const Json plan = player.more.value("custom_training", Json());
  if (!plan.is_object()) return main;
  std::array<int, 10> worth{};
  // The remainder keeps a number from the plan inside the array.
  worth[plan["specialist_skill"].get<std::size_t>() % worth.size()] = 10;
  for (const int skill : main) ++worth[std::size_t(skill)];
  for (std::size_t i = 0; i < focuses.size() && !player.isKeeper(); ++i) {
    // Choices count from 1. A 0 wraps round to a huge unsigned number, and the check below skips
    // it like any other that is too high.
    const std::size_t choice = plan["regime"]["focus_" + std::to_string(i + 1)].get<std::size_t>() - 1;
    if (choice >= focuses[i].size()) continue;
    for (const int skill : focuses[i][choice]) ++worth[std::size_t(skill)];
  }
  std::array<int, 10> skills{0, 1, 2, 3, 4, 5, 6, 7, 8, 9};
  std::ranges::stable_sort(skills, std::greater(), [&](int skill) { return worth[std::size_t(skill)]; });
  return {skills[0], skills[1], skills[2], skills[3]};
}

int typeOf(const Player& player) { return typeOf(player.id, player.place); }

int talentOf(const Player& player) { return player.more.value("talent", 0); }

// Talent is a lower limit: a gifted player is rare even while his skill is still poor.
int rarityOf(const Player& player) { return std::max(Rules::rarity(skillSumOf(player).best()), talentOf(player)); }

// Dividing by 3 first makes this independent of the character, which is id % 3: id 7 has character
// 1 and bloom 2. The three values of Bloom must follow each other from Early on.
Rules::Bloom bloomOf(const Player& player) { return Rules::Bloom(Rules::Early + player.id / 3 % 3); }

qint64 wageOf(const Club& club, const Player& player) {
  // Multiplied before it is divided, so whole numbers lose little: a wage of 250 with a boost of
  // 10 becomes 225.
  return Rules::wage(skillSumOf(player).best()) * (100 - club.boost(FinancialDirector)) / 100;
}

int ageOf(const World& world, const Player& player) { return (world.round() - player.born) / Rules::roundsInSeason; }

// The season is given as a round, such as the first one of the next season, and not as a season's
// number. At lastAge itself he still plays.
bool retiresBefore(const Player& player, int season) {
  return (season - player.born) / Rules::roundsInSeason > Rules::lastAge;
}

bool canPlay(const World& world, const Player& player) { return player.ban == 0 && player.fitAgain <= world.round(); }

qint64 priceOf(const World& world, const Player& player) {
  // Each point of talent adds an eighth: with a talent of 2, a price of 800 becomes 1000.
  return Rules::price(skillSumOf(player).best(), ageOf(world, player)) * (8 + talentOf(player)) / 8;
}

bool hasTrainedEnough(const Player& player) { return player.trainings >= Rules::trainingsInRound; }

int trainingCostOf(const World& world, const Club& club, const Player& player) {
  const int quality = skillSumOf(player).best();
  // The further his quality leads the club's league, the more reluctance changes the cost; the
  // same player can therefore cost two clubs different amounts.
  const double reluctance = Rules::reluctance(Rules::leadOver(club.league, quality));
  return int(Rules::trainingCost(priceOf(world, player), quality) * reluctance);
}

int homegrownCostOf(const World& world, const Club& club, const Player& player) {
  return 3 * trainingCostOf(world, club, player);
}

// Two percentages in a row, each rounded down. If salePrice were 50, a player priced at 1000 with
// a renown of 40 would bring 500 and then 200; one who has made his name gets the full 500.
qint64 salePriceOf(const World& world, const Player& player) {
  const int renown = player.hasMadeName ? 100 : Rules::renown(player.experience);
  return priceOf(world, player) * Rules::salePrice / 100 * renown / 100;
}

// Searches the squads first, then the retired, and returns null for an unknown id. The pointer
// leads into the world's own lists, so don't keep it while players move or retire.
Player* findPlayer(World& world, qint64 id) {
  for (Club& club : world.clubs()) {
    const auto found = std::ranges::find(club.squad, id, &Player::id);
    if (found != club.squad.end()) return &*found;
  }
  const auto retired = std::ranges::find(world.retired(), id, [](const Retired& one) { return one.player.id; });
  return retired == world.retired().end() ? nullptr : &retired->player;
}

// Stands in for a player of whom only the id and place are known. Seeding with the id gives the
// same skills each time, and he is always one year past lastAge. He isn't added to the world.
Player longRetired(const World& world, qint64 id, const std::string& place) {
  Dice his{std::uint64_t(id)};
  const int quality = Rules::strengthOf(his.pick(0, int(Rules::leagues.size()) - 1));
  return drawPlayer(his, id, place, quality, Rules::lastAge + 1, world.round());
}

Json seasonOf(const World& world, const Club& club, const Player::Season& season) {
  // Season number and league are those of today; careerBefore replaces them for older seasons.
  Json told = statistics(world, club, season);
  told["club"] = teamInfo(club);
  told["club"]["league_type"] = told["type"];
  told["club"]["league_division"] = told["division"];
  return told;
}

Json seasonsOf(const World& world, const Club& club, const Player& player) {
  // The present club comes first, then the others with the latest left in front, as changeClub
  // puts them there. Each club in the spells must still exist, because the result of findClub is
  // used unchecked.
  Json seasons = Json::array({seasonOf(world, club, player.season)});
  for (const auto& [left, season] : player.spells) seasons.push_back(seasonOf(world, *world.findClub(left), season));
  return seasons;
}

// Keeps one entry for each club in a season. Someone who leaves A after 5 matches, plays 2 for B
// and returns has A's 5 as his current season again and only B among the spells. A stay without
// matches leaves no trace.
void changeClub(Player& player, const Club& from, const Club& to) {
  if (player.season.matches > 0) player.spells.insert(player.spells.begin(), {from.id(), player.season});
  player.season = {};
  const auto earlier = std::ranges::find(player.spells, to.id(), &Player::Spell::club);
  if (earlier == player.spells.end()) return;
  player.season = earlier->season;
  player.spells.erase(earlier);
}

Json careerBefore(const World& world, const Player& player) {
  constexpr int firstAge = 18, seasonsInClub = 3;
  Json career = Json::array();
  // Someone born after the world began gets 0 or less here, so the loop doesn't run and his career
  // is empty.
  const int age = -player.born / Rules::roundsInSeason;  // when the world began
  for (int back = 1; back <= std::min(age - firstAge, Rules::seasonsBefore); ++back) {
    const int season = Rules::seasonsBefore + 1 - back;
    // The club's seed changes only every third season, so he stays with a club for a while,
    // whereas matches and goals are drawn anew for each season.
    Dice club{std::uint64_t(player.id + season / seasonsInClub)}, dice{std::uint64_t(player.id * 100 + season)};
    const int matches = dice.pick(8, Rules::roundsInSeason);
    // Matches needed for one goal, not goals: in 24 matches a forward scores up to 12, a defender
    // up to 2. The keeper's 0 is caught below before anything is divided by it.
    const int goals = isForward(player.place) ? 2 : player.isKeeper() ? 0 : isDefender(player.place) ? 12 : 5;
    // Fields are filled in this order, so the draws repeat exactly. The ratings are a sum again:
    // 20 matches at 6.4 are stored as 128.
    const Player::Season then{.matches = matches,
                              .goals = goals == 0 ? 0 : dice.pick(0, matches / goals),
                              .assists = player.isKeeper() ? 0 : dice.pick(0, matches / 4),
                              .cards = dice.pick(0, 5),
                              .mom = dice.pick(0, 3),
                              .ratings = matches * dice.pick(50, 75) / 10.0};
    const Club& in = club.oneOf(world.clubs());
    Json& played = career.emplace_back(seasonOf(world, in, then));
    played["season"] = season;
    if (in.history.empty()) continue;
    // In the league where the club was when the world began.
    played["type"] = played["club"]["league_type"] = in.history.front()["league_type"];
    played["division"] = played["club"]["league_division"] = in.history.front()["division"];
  }
  return career;
}

Json wagesTold(const Club& club, const Player& player) {
  // wageOf is for one round; the client is told the wage of a day and of a season.
  return {{"wage", wageOf(club, player) * Rules::roundsInDay},
          {"wage_season", wageOf(club, player) * Rules::roundsInSeason}};
}

Json playerCard(const World& world, const Club& club, const Player& player) {
  const SkillSum skill = skillSumOf(player);
  const int best = skill.best(), age = ageOf(world, player), character = int(player.id % 3);
  // Days of his life since the last birthday. The card splits them into months of 31 days, so 100
  // become 3 months and 7 days.
  const int lived = (world.round() - player.born) % Rules::roundsInSeason * Rules::lifeDaysInRound;
  const bool isInLastSeason = retiresBefore(player, (world.season() + 1) * Rules::roundsInSeason);
  const qint64 hurt = std::max<qint64>(0, world.startOf(player.fitAgain) - world.now());
  const Role role = roleAt(player.place);
  const auto [first, last] = Names::player(player.id);
  Json sums = skill;
  // A field player's average in goal is only a filler, so the client doesn't get it.
  if (!player.isKeeper()) sums.erase("g");

  // The shirt number is his place in the squad counted from 1, so it changes when somebody before
  // him leaves. Potential adds up to 12 for youth and 22 for each point of talent: a best of 60 at
  // age 20 with a talent of 1 gives 60 + 8 + 22 = 90.
  Json card{{"id", player.id},
            {"club_id", club.id()},
            {"is_gk", player.isKeeper()},
            {"is_new", isNew(world, player)},
            {"fp", player.place},
            {"field_position", player.position},
            {"country", Names::countryOf(player.id)},
            {"skills", player.skills},
            {"skill_sum", sums},
            {"development", bloomOf(player)},
            {"age", {{"years", age}, {"months", lived / 31}, {"days", lived % 31}}},
            {"contract_status", isInLastSeason ? "retiring" : "playing"},
            {"born", world.startOf(world.round()) - (age * 364 + lived) * 86400ll},
            {"name",
             {{"first_name", first},
              {"last_name", last},
              {"full_name", first + " " + last},
              {"short_name", first.substr(0, 1) + ". " + last}}},
            {"picture", player.id % 20},
            {"sell_price", salePriceOf(world, player)},
            {"shirt_number", 1 + (std::ranges::find(club.squad, player.id, &Player::id) - club.squad.begin())},
            {"potential_current", player.experience * 5},
            {"potential_left", std::max(0, Rules::lastAge - age) * 65},
            {"potential", best + std::clamp(28 - age, 0, 12) + 22 * talentOf(player)},
            {"routine", player.experience / 10.0},
            {"status",
             {{"injury", player.fitAgain > world.round() ? hurt : 0},
              {"injury_end", player.fitAgain > world.round() ? world.now() + hurt : 0},
              {"ban", player.ban},
              {"is_fit", player.fitAgain <= world.round()},
              {"yellow", player.yellows},
              {"red", player.ban}}},
            {"rarity", rarityOf(player)},
            {"type", std::string(characters[character]) + " " + roles[role]},
            {"type_int", typeOf(player)},
            {"training_blocked", best >= Rules::highestQuality},
            {"stats", statistics(world, club, player.season)},
            {"appearance", looksOf(player, age)}};
  card.update(wagesTold(club, player));
  const Player::Season& season = player.season;
  // The same numbers as in "stats", once more at the top level, with the average taken from there
  // so that both agree.
  card.update({{"player_goals", season.goals},
               {"player_assists", season.assists},
               {"player_cards", season.cards},
               {"player_mom", season.mom},
               {"player_matches", season.matches},
               {"player_average_rating", card["stats"]["avg_rating"]},
               {"display_league_avg_rating", season.matches > 0}});
  // Without a kit of its own the client would dress him in the user's.
  card["appearance"]["kit"] = player.isKeeper() ? kitsOf(club)["keeper"] : club.card["kit"];
  // What is kept in more replaces entries of the same name above, so this must come after them.
  // The training costs follow later and therefore always are the current ones.
  card.update(player.more);
  if (hasTrainedEnough(player)) return card;  // until the next match his hours have no price
  card["extra_training_cost"] = trainingCostOf(world, club, player);
  if (player.more.value("training_type", "") == "homegrown") {
    card.update({{"extra_training_cost_homegrown", homegrownCostOf(world, club, player)},
                 {"homegrown_ti", 2 * Rules::trainedSkills}});
  }
  return card;
}
