/*
 * Holds the wishes for a new player and translates them, into fields for the server and into a
 * form that outlasts the visit. A search usually starts with beat, which takes over the skills of
 * the player to be replaced; setSkill turns that into a least value. The flag isToBeat tells the
 * two apart when request writes the number. Changes of position also decide whether the chosen
 * player types still fit.
 */
#include "market/search/TransferSearch.h"

#include <algorithm>

namespace {

// In the order of Position, which serves as the index.
constexpr std::array skillFields{"att_skill", "mid_skill", "def_skill", "gk_skill"};
// Sent and saved in place of 0, which in the saved form means that no goalkeeper is wanted.
constexpr int anyKeeper = 1;

bool areKeepers(const std::vector<int>& types) {
  // The first type speaks for the list, which therefore must not mix the two kinds. An empty list
  // counts as one of outfield players.
  return !types.empty() && types.front() <= int(Zarvo::Player::PlayerType::committed_goalkeeper);
}

/// Of equal ones the first; none when all three are alike.
std::optional<TransferSearch::Position> strongest(const std::array<int, 4>& values) {
  // Goalkeeper is the last position, so the range ends before it and compares the other three.
  const auto outfield = values.begin() + TransferSearch::Goalkeeper;
  const auto [least, most] = std::minmax_element(values.begin(), outfield);
  if (*least == *most) return {};
  // Searched anew because minmax_element yields the last of equal maxima: for 80, 80, 60 it would
  // give midfield, this gives attack.
  return TransferSearch::Position(std::max_element(values.begin(), outfield) - values.begin());
}

}  // namespace

void TransferSearch::beat(const Zarvo::Player& player) {
  values = player.isGoalkeeper ? std::array{0, 0, 0, player.skillSum.goalkeeper} : player.skillSum.SkillSumArray();
  choosePosition(player.isGoalkeeper ? Goalkeeper : strongest(values));
  // Set last, because choosePosition may clear it through resetTypes.
  isToBeat = true;
}

void TransferSearch::resetTypes() {
  types.reset();
  isToBeat = false;
}

void TransferSearch::choosePosition(std::optional<Position> chosen) {
  const bool isOtherKind = chosen && position && (chosen == Goalkeeper) != isForGoalkeepers();
  if (isOtherKind) resetTypes();
  // Catches the way over no position at all, which isn't a change of kind above: the types of
  // goalkeepers go as soon as the position is dropped, those of outfield players stay.
  if (types && areKeepers(*types) != (chosen == Goalkeeper)) types.reset();
  position = chosen;
}

void TransferSearch::setSkill(Position chosen, int least) {
  if (chosen != Goalkeeper || !isForGoalkeepers()) resetTypes();
  isToBeat = false;
  position = chosen;
  values[chosen] = least;
}

Http::Fields TransferSearch::request() const {
  Http::Fields fields;
  const auto add = [&](const char* field, qint64 value) { fields.emplace_back(field, QString::number(value)); };
  // The server finds those who are better than that.
  if (position) {
    // A player to beat with 112 is sent as 112, a least skill of 70 as 69. A least skill of 0
    // stays 0.
    const int value = values[*position];
    if (isForGoalkeepers() && value == 0)
      add(skillFields[Goalkeeper], anyKeeper);
    else
      add(skillFields[*position], isToBeat ? value : std::max(0, value - 1));
  } else if (minAge == 0 && maxAge == 0 && !maxPrice) {
    add(skillFields[Midfield], 1);
  }
  if (minAge > 0) add("min_age", minAge);
  if (maxAge > 0) add("max_age", maxAge);
  if (minRarity) add("min_rarity", *minRarity);
  if (types) {
    QStringList numbers;
    for (const int type : *types) numbers << QString::number(type);
    fields.emplace_back("player_types", numbers.join(','));
  }
  if (maxPrice == affordable) add("affordable", 1);
  // The marker for affordable is the number 1 and must not go out as a price, so 0 is sent beside
  // the flag.
  if (maxPrice) add("max_price", maxPrice == affordable ? 0 : *maxPrice);
  return fields;
}

Http::Fields TransferSearch::continued(const Http::Fields& request, int offset) {
  Http::Fields fields = request;
  // Fields that are there keep their values, the offset too. So pass the first request each time,
  // not one that was already continued.
  const auto addMissing = [&](const char* field, qint64 value) {
    const bool isThere = std::ranges::any_of(fields, [=](const auto& known) { return known.first == field; });
    if (!isThere) fields.emplace_back(field, QString::number(value));
  };
  for (const char* field : skillFields) addMissing(field, 0);
  for (const char* field : {"min_age", "max_age", "min_rarity", "affordable"}) addMissing(field, 0);
  addMissing("max_price", anyPrice);
  addMissing("offset", offset);
  return fields;
}

TransferSearchParameters TransferSearch::parameters() const {
  // Of the four values only that of the chosen position is saved, which is how restore recognizes
  // it.
  const auto valueOf = [this](Position which) { return position == which ? values[which] : 0; };
  return {.minAge = minAge,
          .maxAge = maxAge,
          .maxPrice = maxPrice == affordable ? 0 : maxPrice.value_or(anyPrice),
          .isAffordable = maxPrice == affordable,
          .attackValue = valueOf(Attack),
          .midfieldValue = valueOf(Midfield),
          .defenseValue = valueOf(Defense),
          .goalkeeperValue = isForGoalkeepers() ? std::max(anyKeeper, values[Goalkeeper]) : 0,
          .rarityValue = minRarity.value_or(0),
          .typesValues = types};
}

void TransferSearch::restore(const TransferSearchParameters& saved) {
  *this = {};
  values = {saved.attackValue, saved.midfieldValue, saved.defenseValue,
            saved.goalkeeperValue == anyKeeper ? 0 : saved.goalkeeperValue};
  // One outfield value at most was saved above 0, so the strongest is the position chosen then.
  // With three zeros there is none.
  position = saved.goalkeeperValue > 0 ? Goalkeeper : strongest(values);
  // The saved form doesn't say whether the value was a least one, so it is sent as it stands from
  // now on.
  isToBeat = true;
  minAge = saved.minAge;
  maxAge = saved.maxAge;
  // A saved 0 without the flag means that no price was set. An unset price was saved as anyPrice,
  // however, and comes back as a set one.
  if (saved.isAffordable || saved.maxPrice != 0) maxPrice = saved.isAffordable ? affordable : saved.maxPrice;
  if (saved.rarityValue != 0) minRarity = saved.rarityValue;
  types = saved.typesValues;
}
