#include "match/MatchDescription.h"

#include <QHash>

#include "core/util/LocalizeHelper.h"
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

QString ZarvoHelper::SetCupRoundHeader(const QString& round) {
  static const QHash<QString, QString> names{
      {"final", "Final"}, {"1/2", "SemiFinals"}, {"1/4", "QuarterFinals"}, {"1/8", "Roundof16"}, {"1/16", "Roundof32"},
  };
  static const QStringList numbers{"1", "2", "3", "4"};
  const QString code = round.startsWith('q') ? round.mid(1) : round;
  if (numbers.contains(code)) return text("Tournaments/RoundNames/Round") + " " + code;
  return names.contains(code) ? text("Tournaments/RoundNames/" + names[code]) : QString();
}

QString ZarvoHelper::SetChampionsLeagueHeader(const QString& stage, int knockoutRound) {
  if (stage == "final") return text("Tournaments/RoundNames/Final");
  if (stage == "group") return text("Tournaments/RoundNames/Group Stage");
  if (stage != "knockout") return {};
  static const QHash<int, QString> names{{2, "SemiFinal"}, {3, "QuarterFinal"}, {4, "Roundof16"}, {5, "Roundof32"}};
  if (!names.contains(knockoutRound)) return text("Tournaments/Knockout Phase");
  return text("Tournaments/RoundNames/" + names[knockoutRound]);
}
