/*
 * Reads what a season has brought from JSON and turns it into a ranking's name, a picture and a
 * text. The outer object holds the ranking, and its reward member holds the prize, which readPrize
 * can also read alone.
 */
#include "competitions/tour/prizes/SeasonReward.h"

#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "records/PlayerKind.h"

void readPrize(const Json& prize, SeasonReward& reward) {
  const Members member(prize);
  member("type", reward.kind);
  member("amount", reward.amount);
  member("rarity", reward.amount);
  Json values;
  if (!member("values", values)) return;
  // The values are an object or a bare number: {"rarity": 3} and 3 both give 3. Read last, they
  // win over the two members above.
  values.is_object() ? void(Members(values)("rarity", reward.amount)) : read(values, reward.amount);
}

void read(const Json& json, SeasonReward& reward) {
  const Members member(json);
  member("type", reward.ranking);
  Json prize;
  if (member.filled("reward", prize)) readPrize(prize, reward);
}

QString SeasonReward::rankingName() const {
  if (ranking.endsWith("country")) return text("Clubs/Country");
  if (ranking.endsWith("franchise")) return text("Clubs/Fans");
  // Whatever has none of the three endings is the world, such as "world_tour_global" or an empty
  // ranking.
  return text(ranking.endsWith("division") ? "Tournaments/TourneyNames/League" : "Clubs/World");
}

QString SeasonReward::sprite() const {
  // Clamped to the pictures named here: a rarity of 9 shows player6, and below, a camp of 0 shows
  // camp1.
  if (kind == Reward::Kind::Player) return QStringLiteral("tour/player%1").arg(std::clamp<qint64>(amount, 0, 6));
  if (kind == Reward::Kind::TrainingCamp)
    return QStringLiteral("training/camp%1").arg(std::clamp<qint64>(amount, 1, 3));
  if (kind == Reward::Kind::Credits) return "effects/credits";
  return kind == Reward::Kind::Cash ? "effects/cash" : "icons/staff";
}

QString SeasonReward::shownAmount() const {
  if (kind == Reward::Kind::Player) return ZarvoHelper::GetPlayerRarityName(int(amount));
  if (kind == Reward::Kind::TrainingCamp) return text("Players/Training/TrainingCamp");
  return isMoney() ? UtilityFunctions::CashToString(double(amount), true) : QString();
}
