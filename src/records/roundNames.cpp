#include "records/roundNames.h"

#include <array>

#include "platform/Translations.h"

QString cupRoundName(int code) {
  constexpr std::array names{"Final", "SemiFinal", "QuarterFinal", "Roundof16", "Roundof32"};
  constexpr int firstRound = 9;
  if (code < 1 || code > firstRound) return {};
  if (code > int(names.size()))
    return text("Tournaments/RoundNames/Round") + " " + QString::number(firstRound + 1 - code);
  return text(QStringLiteral("Tournaments/RoundNames/") + names[std::size_t(code - 1)]);
}

QString matchDayName(int day) {
  const QString number = QString::number(day);
  return text("Matches/NextMatch/MatchdayXofY").replace("[match_number]", number).replace("[total_rounds]", "13");
}
