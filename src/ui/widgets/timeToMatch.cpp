/*
 * Chooses the words and the time between two clubs by the seconds left.
 */
#include "ui/widgets/timeToMatch.h"

#include "core/util/DateAndTimeHelper.h"
#include "platform/Translations.h"

TimeToMatch timeToMatch(const QString& words, std::optional<qint64> seconds) {
  // Has to come first: the next line would take -121 as well.
  if (seconds && isLongOver(*seconds)) return {.words = {}, .time = "VS"};
  if (seconds && *seconds <= 0) return {.words = text("Matches/NextMatch/KickOffSoon"), .time = {}};
  return {.words = QString(words).remove("[countdown]").remove(':').simplified(),
          .time = seconds ? DateAndTimeHelper::SecondsToHours(*seconds) : QString()};
}
