// How a manager changes his club, and what is known of him.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Kits.h"
#include "practice_server/world/Names.h"

namespace {

// Shows a manager the settings of his club and stores what he changes. Changes to the club land in
// club.card, and several calls answer with a card built after the change, so that he sees the new
// state. Where a change has a price, the wish is read first, then charged, and only then written.
// The table at the end ties each handler to its path.
Json getSettings(World& world, User& user, const Request&) {
  Json card = clubCard(world, world.clubOf(user));
  card["kits"] = kitsOf(world.clubOf(user));
  return {{"club", card},
          {"countries", Names::countries},
          {"set_country_price", Rules::countryChangePrice},
          {"franchise_change_price", Rules::clubChangePrice},
          {"email", user.profile.email.value_or("")},
          {"languages", languagesOnOffer()}};
}

/// Answers a call that writes texts of the request into the own club.
Endpoint renaming(std::map<const char*, const char*> keys) {
  return [keys](World& world, User& user, const Request& request) -> Json {
    Club& club = world.clubOf(user);
    // The map is keyed by pointers, so the walk follows addresses and not the alphabet. No step in
    // this loop may count on another field having been written before it.
    for (const auto& [field, key] : keys) {
      if (!request[field].isEmpty()) club.card[key] = nameIn(request, field);
    }
    // This has to come after the loop, because the short name is made from the new name in the
    // card.
    if (!request["name"].isEmpty()) club.card["name_short"] = shortNameFor(world, club.card["name"], &club);
    return {{"club", clubCard(world, club)}};
  };
}

Json setCountry(World& world, User& user, const Request& request) {
  Json& country = world.clubOf(user).card["country"];
  const std::string wanted = countryIn(request);
  // Asking for the country he already has costs nothing. The charge stands before the assignment,
  // which would otherwise make both sides equal.
  if (country != wanted) charge(user, Rules::countryChangePrice);
  country = wanted;
  return {{"club", clubCard(world, world.clubOf(user))}};
}

/// Managers come from everywhere, also from where no club is.
Json setManagerCountry(World& world, User& user, const Request& request) {
  constexpr int longestCode = 6;
  const QString country = request["country"].toLower();
  if (country.size() < 2 || country.size() > longestCode) throw Error{"country_does_not_exist"};
  world.clubOf(user).card["manager_country"] = country.toStdString();
  return {{"success", true}};
}

Json setKit(World& world, User& user, const Request& request) {
  Club& club = world.clubOf(user);
  const std::string type = request["type"] == "keeperary" ? "keeper" : request["type"].toStdString();
  Json kits = kitsOf(club);
  // Checked before kits[type] is used below, since that would add an unknown type as a new kit.
  if (!kits.contains(type)) throw Error{"invalid_request"};
  kits[type] = kitFrom(request["kit"], kits[type]);
  // Only the first shirt colour is compared, and on a copy, so a refused kit leaves the club as it
  // was.
  if (kits["primary"]["shirt_color_1"] == kits["secondary"]["shirt_color_1"]) throw Error{"kits_too_similar"};
  club.card["kits"] = kits;
  // The card holds the primary kit twice, and both places have to change together.
  club.card["kit"] = kits["primary"];
  return {{"club", clubCard(world, club)}};
}

Json setFranchise(World& world, User& user, const Request& request) {
  const auto isChosen = [&](const Json& one) { return one["id"] == request["franchise_id"].toLongLong(); };
  if (std::ranges::none_of(world.franchises(), isChosen)) throw Error{"franchise_not_found"};
  Json& supported = world.clubOf(user).card["franchise_id"];
  const qint64 wanted = request["franchise_id"].toLongLong();
  // The first choice is free, and so is choosing the same again: from 0 to 7 and from 7 to 7 cost
  // nothing, from 7 to 9 is charged.
  if (supported != 0 && supported != wanted) charge(user, Rules::franchiseChangePrice);
  supported = wanted;
  return {{"club", ownClubCard(world, user)}};
}

Json setEmail(World&, User& user, const Request& request) {
  user.profile.email = request["email"].toStdString();
  return {{"success", true}};
}

}  // namespace

Endpoints settingsEndpoints() {
  return {{"user/get-settings", getSettings},
          {"club/set-name", renaming({{"name", "name"}, {"name_medium", "name_medium"}})},
          {"club/set-city", renaming({{"city", "city"}})},
          {"club/set-stadium-name", renaming({{"stadium", "stadium"}, {"city", "city"}})},
          {"club/set-country", setCountry},
          {"user/set-user-country", setManagerCountry},
          {"club/set-kit", setKit},
          {"club/set-franchise", setFranchise},
          {"user/set-user-email", setEmail},
          {"user/save-rating", accept}};
}
