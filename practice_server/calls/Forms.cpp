/*
 * Finds the clubs, players, names and kits that requests ask for, and builds the Json that replies
 * carry. Input that doesn't hold up is refused by throwing an Error with a code, so a handler can
 * use what comes back without checking it again. Checks belong before charge and reward, which
 * change the user's credits or his club at once and take nothing back. Cards grow in steps:
 * clubCard or the short playerCard gives the base, and further keys are added, replaced or erased
 * on that copy.
 */
#include "practice_server/calls/Forms.h"

#include <QFile>
#include <QRegularExpression>

#include "practice_server/world/Kits.h"
#include "practice_server/world/Market.h"
#include "practice_server/world/Names.h"
#include "practice_server/world/Squads.h"

// A missing "club_id" and one that is no number both become 0 in toLongLong, and so mean the
// user's own club. Any other id has to be found.
Club& clubFrom(World& world, User& user, const Request& request) {
  const qint64 id = request["club_id"].toLongLong();
  if (id == 0) return world.clubOf(user);
  if (Club* club = world.findClub(id)) return *club;
  throw Error{"club_does_not_exist"};
}

// Searches this one squad, so the id of a player elsewhere is refused like an unknown one. The
// reference points into the vector and doesn't outlast a change to the squad's size.
Player& playerOf(Club& club, const Request& request) {
  const auto player = std::ranges::find(club.squad, request["player_id"].toLongLong(), &Player::id);
  if (player == club.squad.end()) throw Error{"player_not_found"};
  return *player;
}

std::string nameIn(const Request& request, const char* field) {
  constexpr int longest = 40;
  const QString name = request[field].trimmed();
  if (name.isEmpty() || name.size() > longest) throw Error{"invalid_name"};
  return name.toStdString();
}

std::string countryIn(const Request& request) {
  const std::string country = request["country"].toLower().toStdString();
  if (std::ranges::find(Names::countries, country) == Names::countries.end()) throw Error{"country_does_not_exist"};
  return country;
}

// Works on its own copy, so a kit that is refused halfway leaves the caller's as it was.
Json kitFrom(const QString& text, Json kit) {
  const Json wanted = parseForeign(text.toStdString());
  if (!wanted.is_object()) throw Error{"invalid_request"};
  // Goes through the keys of the old kit, not those of the request: a key that the kit doesn't
  // have can't get in, and a value of another type is passed over.
  for (auto& [key, value] : kit.items()) {
    const auto found = wanted.find(key);
    if (found == wanted.end() || found->type() != value.type()) continue;
    value = *found;
    // Colours are kept without the sign: "#FF0000" becomes "FF0000". This has to come before the
    // pattern, which allows hexadecimal digits and nothing else.
    if (std::string text = value.is_string() ? value : ""; text.starts_with("#")) value = text.substr(1);
    static const QRegularExpression colour("^[0-9A-Fa-f]{6,8}$");
    const bool isColour = key.find("_color") != std::string::npos;
    if (isColour && !colour.match(QString::fromStdString(value)).hasMatch()) throw Error{"invalid_request"};
  }
  followShirt(kit);
  return kit;
}

QLocale localeOf(const User& user) {
  // The client's "gr-GR" becomes "el_GR", because "el" is the code by which QLocale knows Greek.
  return QLocale(QString::fromStdString(user.profile.language).replace("gr-", "el-").replace('-', '_'));
}

Json accept(World&, User&, const Request&) { return {{"success", true}}; }

void expectSameOffer(const World& world, const Request& request, int rounds) {
  const QString seenAt = request["offer_seen_at"];
  if (seenAt.isEmpty()) return;
  const int seenIn = world.roundAt(seenAt.toLongLong() - 1);  // what was seen in the last second may have been old
  // Whole division numbers the periods. With 4 rounds to a period, an offer seen in round 7
  // belongs to period 1 and is over in round 8, which begins period 2; one seen in round 8 still
  // holds in round 11.
  if (seenIn / rounds < world.round() / rounds) throw Error{"offer_over"};
}

void expectSamePrice(const World& world, User& user, const Request& request, const std::string& product) {
  const QString seenAt = request["offer_seen_at"];
  // A product that was not bought before gets its entry here.
  qint64& bought = user.lastBought[product];
  // Within the same second nobody knows which came first. A time to come is of a clock that was ahead.
  const bool isSeenBefore = world.timeAt(seenAt.toLongLong()) <= bought && bought <= world.now();
  // With a purchase at 1000, a price seen at 990 or at 1000 is refused, and one seen at 1001
  // passes. An order without a time passes too, and is noted below like the others.
  if (!seenAt.isEmpty() && isSeenBefore) throw Error{"offer_over"};
  bought = world.now();
}

// Throws before it takes anything; whoever has exactly enough ends at 0. The amount must not be
// negative, or it would add credits.
void charge(User& user, qint64 credits) {
  if (user.credits < credits) throw Error{"not_enough_credits"};
  user.credits -= credits;
}

// The row needs a "type" and the "amount" or "level" that goes with it, since a const Json can't
// be asked for a key that it lacks. Other types bring nothing here.
void reward(World& world, User& user, const Json& row) {
  if (row["type"] == "credits") user.credits += row["amount"].get<qint64>();
  if (row["type"] == "cash") pay(world.clubOf(user), CashInjections, row["amount"].get<qint64>());
  if (row["type"] == "training") winCamp(world, user, row["level"]);
}

void rewardFromShop(World& world, User& user, const Json& row) {
  reward(world, user, row);
  if (row["type"] != "cash") return;
  constexpr qint64 day = 86'400;
  // If stillNew reports 1,000,000 and 2,500,000 are bought, 3,500,000 are noted, and the day
  // starts afresh for the whole sum.
  user.shop.cash = {user.shop.cash.stillNew(world.now()) + row["amount"].get<qint64>(), world.now() + day};
}

// The contract ends with the start of a round, not at a time of its own. With rounds of 300
// seconds, 100 of them gone and the end two rounds ahead, 500 are left. A contract that is over
// gives 0.
qint64 secondsWithSponsor(const World& world, const Club& club) {
  return std::max<qint64>(0, world.startOf(club.sponsor.until) - world.now());
}

Json ownClubCard(const World& world, const User& user) {
  const Club& club = world.clubOf(user);
  Json card = clubCard(world, club);
  card["kits"] = kitsOf(club);
  card["ranks"] = ranksOf(world, club);
  for (const Json& franchise : world.franchises()) {
    if (franchise["id"] == card["franchise_id"]) card["franchise"] = franchise;
  }
  return card;
}

Json rivalCard(const World& world, const Club& club) {
  Json card = clubCard(world, club);
  card.erase("cash");
  return card;
}

Json tourCampaign(const World& world) {
  const int multiplier = Rules::tourMultiplier(world.roundOfSeason());
  if (multiplier == 1) return Json::object();
  return {{"expires_in", world.endOfDay() - world.now()}, {"multiplier", multiplier}};
}

Json hiredStaff(const Club& club) {
  Json roles = Json::array();
  // The number of a role is also its place in club.staff, so the roles from President to Secretary
  // have to stay in one unbroken row.
  for (int role = President; role <= Secretary; ++role) {
    if (club.staff[std::size_t(role)] > 0) roles.push_back(role);
  }
  return roles;
}

double qualityOf(const Club& club) {
  // League 3 adds 0.03 and league 1 adds 0.01, so between these two the league decides only where
  // the strengths differ by less than 0.02.
  return lineStrengths(club).all() + club.league / 100.0;  // between equals the higher league counts
}

// A rank is one more than the number of clubs that are strictly better, so equals share it:
// qualities of 70, 65, 65 and 60 give 1, 2, 2 and 4. The club itself needs no exception, as it
// isn't better than itself. Without a franchise, which is id 0, the rank among its clubs is 0.
Json ranksOf(const World& world, const Club& club) {
  const double own = qualityOf(club);
  int all = 1, country = 1, franchise = 1;
  for (const Club& other : world.clubs()) {
    if (qualityOf(other) <= own) continue;
    ++all;
    country += other.card["country"] == club.card["country"];
    franchise += other.card["franchise_id"] == club.card["franchise_id"];
  }
  return {{"world", all}, {"country", country}, {"club", club.card["franchise_id"] == 0 ? 0 : franchise}};
}

// The key is the id as Json writes it, so 42 is looked up as "42". Whatever fills the list has to
// write it in the same way.
bool isBlocked(const User& user, const Club& club) { return user.blocked.contains(club.card["user_id"].dump()); }

Json playerCards(const World& world, const Club& club) {
  Json cards = Json::array();
  for (const Player& player : club.squad) cards.push_back(playerCard(world, club, player));
  return cards;
}

Json offerFor(const World& world, const Player& player, const Club& buyer) {
  Json offer = wagesTold(buyer, player);
  offer["transfer"] = Market::listing(world, player, buyer);
  return offer;
}

// Looks in the squads first, then among the retired who are still kept, and last rebuilds one
// whose id was given out at some time. An id that was never given out is refused.
Json playerCard(World& world, qint64 id, const Club* buyer) {
  const auto tell = [&](const Club& club, const Player& player, bool isActive) {
    Json card = playerCard(world, club, player);
    card["club"] = teamInfo(club);
    if (!isActive) card.update({{"club_id", 0}, {"contract_status", "retired"}});  // nobody trains or sells him now
    if (isActive && buyer && Market::isForSale(world, club, player)) card.update(offerFor(world, player, *buyer));
    card["history"] = player.career;
    if (isActive) {
      // Kept in a variable because insert needs both ends of the same array. The seasons at this
      // club go to the front, before the career and what careerBefore adds.
      const Json now = seasonsOf(world, club, player);
      card["history"].insert(card["history"].begin(), now.begin(), now.end());
    }
    for (Json& season : careerBefore(world, player)) card["history"].push_back(std::move(season));
    return card;
  };
  for (const Club& club : world.clubs()) {
    const auto player = std::ranges::find(club.squad, id, &Player::id);
    if (player != club.squad.end()) return tell(club, *player, true);
  }
  for (const Retired& one : world.retired()) {
    if (one.player.id == id) return tell(*world.findClub(one.club), one.player, false);
  }
  if (!world.hasGivenOut(id)) throw Error{"player_not_found"};
  // tell needs some club, so the first of the world is passed; "club_id" becomes 0 all the same.
  return tell(world.clubs().front(), longRetired(world, id), false);
}

Json franchiseList(const World& world) {
  Json byCountry = Json::object(), popular = Json::array();
  for (const Json& franchise : world.franchises()) {
    Json& all = byCountry[franchise["country"].get<std::string>()];
    // Has to be asked before push_back, which turns null into an array. So the first franchise of
    // each country becomes the popular one: ids 1 and 2 of "en" and 3 of "de" give 1 and 3.
    if (all.is_null()) popular.push_back(franchise["id"]);
    all.push_back(franchise);
  }
  return {{"franchises", byCountry}, {"franchises_popular", popular}, {"country_sort", {"en"}}};
}

Json languagesOnOffer() {
  QFile file(":/texts/languages.json");
  // The table is built into the program as a Qt resource. If it can't be opened, the request isn't
  // to blame, hence no Error with a code.
  if (!file.open(QIODevice::ReadOnly)) throw std::runtime_error("the table of languages is missing");
  return Json::parse(file.readAll().toStdString());
}

bool isPlaying(const World& world, const User& user) {
  // Matches name clubs by their place in the world's list, so this has to be that number and not
  // the club's id.
  const int club = user.club();
  return std::ranges::any_of(world.matches(), [&](const Match& match) { return match.isLive && match.has(club); });
}
