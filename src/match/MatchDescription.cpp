#include "match/MatchDescription.h"

#include "core/util/LocalizeHelper.h"
#include "core/util/ZarvoHelper.h"
#include "platform/Translations.h"

QString describeMatch(const MatchType& type, const Json& tournament) {
  if (!tournament.is_object() || tournament.empty()) return type.name();
  const Members member(tournament);
  QString details, told;
  int knockoutRound = 0;
  if (member("country", told)) details += LocalizeHelper::CountryName(told);
  if (member("match_day", told)) details += text("Tournaments/Matchday") + " " + told;
  member("cup_round", knockoutRound);
  if (member("int_cup", told)) details += ZarvoHelper::SetChampionsLeagueHeader(told, knockoutRound);
  if (member("round_name", told) && !type.isGroupStage) details += ZarvoHelper::SetCupRoundHeader(told);
  if (member("legged_result", told))
    details += " - " + text("Matches/first_leg_result").replace("[match_result]", told);
  return type.name() + " - " + details;
}

QString describeTutorialMatch() {
  return MatchType{MatchType::PreSeason}.name() + " - " + text("Tournaments/RoundNames/Final");
}
