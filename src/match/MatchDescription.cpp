#include "match/MatchDescription.h"

#include "core/util/LocalizeHelper.h"
#include "core/util/ZarvoHelper.h"

using LocalizeHelper::Get;

QString describeMatch(const MatchType& type, const Json& tournament) {
  if (!tournament.is_object() || tournament.empty()) return type.name();
  const Members member(tournament);
  QString details, text;
  int knockoutRound = 0;
  if (member("country", text)) details += LocalizeHelper::CountryName(text);
  if (member("match_day", text)) details += Get("Tournaments/Matchday") + " " + text;
  member("cup_round", knockoutRound);
  if (member("int_cup", text)) details += ZarvoHelper::SetChampionsLeagueHeader(text, knockoutRound);
  if (member("round_name", text) && !type.isGroupStage) details += ZarvoHelper::SetCupRoundHeader(text);
  if (member("legged_result", text)) details += " - " + Get("Matches/first_leg_result").replace("[match_result]", text);
  return type.name() + " - " + details;
}

QString describeTutorialMatch() {
  return MatchType{MatchType::PreSeason}.name() + " - " + Get("Tournaments/RoundNames/Final");
}
