#include "match/MatchDescription.h"

#include "core/util/LocalizeHelper.h"
#include "core/util/ZarvoHelper.h"

using LocalizeHelper::Get;

static QString competition(const QString& matchType) {
  static const std::map<QString, const char*> names{{"l", "League"},
                                                    {"c", "Cup"},
                                                    {"cl", "Champions League"},
                                                    {"clf", "Champions League"},
                                                    {"clknl", "Champions League"},
                                                    {"wt", "World Tour"},
                                                    {"wt2", "World Tour"},
                                                    {"ld", "Ladder Match"},
                                                    {"fl", "Fan League"}};
  const auto found = names.find(matchType);
  return Get(QString("Tournaments/TourneyNames/") + (found == names.end() ? "Friendly" : found->second));
}

QString describeMatch(const QString& matchType, const Json& tournament) {
  if (!tournament.is_object() || tournament.empty()) return competition(matchType);
  const Members member(tournament);
  QString details, text;
  int knockoutRound = 0;
  if (member("country", text)) details += LocalizeHelper::CountryName(text);
  if (member("match_day", text)) details += Get("Tournaments/Matchday") + " " + text;
  member("cup_round", knockoutRound);
  if (member("int_cup", text)) details += ZarvoHelper::SetChampionsLeagueHeader(text, knockoutRound);
  if (member("round_name", text) && matchType != "cl") details += ZarvoHelper::SetCupRoundHeader(text);
  if (member("legged_result", text)) details += " - " + Get("Matches/first_leg_result").replace("[match_result]", text);
  return competition(matchType) + " - " + details;
}

QString describeTutorialMatch() {
  return Get("Tournaments/TourneyNames/Pre-Season Tournament") + " - " + Get("Tournaments/RoundNames/Final");
}
