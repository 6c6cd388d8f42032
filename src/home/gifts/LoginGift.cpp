/*
 * Works out a gift's stage, waiting time and news from the server's record. The wait becomes a
 * fixed moment at construction, so copies of a gift agree on the time left.
 */
#include "home/gifts/LoginGift.h"

#include "core/util/DateAndTimeHelper.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "ui/lessons/TutorialProgress.h"

using Stage = LoginGift::Stage;

namespace {

// The order must follow Stage, as stage and next convert between index and value.
constexpr std::array types{"", "DAY_1", "DAY_2", "DAY_3", "DAY_4", "DAY_11"};  // by stage

}  // namespace

LoginGift::LoginGift(const Zarvo::Gift& gift) : gift_(gift), readyAt_(gameClock().unixTime() + gift.timeLeft) {}

Stage LoginGift::stage() const {
  const auto known = std::ranges::find(types, gift_.type);
  return known == types.end() ? Stage::Unknown : Stage(known - types.begin());
}

bool LoginGift::isPlayer() const {
  return stage() == Stage::FirstDay || stage() == Stage::FourthDay || stage() == Stage::Campaign;
}

// Never below zero, so an overdue gift counts as ready.
qint64 LoginGift::secondsLeft() const { return std::max<qint64>(0, readyAt_ - gameClock().unixTime()); }

QString LoginGift::waitingTime() const {
  if (hasTime()) return DateAndTimeHelper::SecondsToHours(secondsLeft());
  // On day 3 of the campaign 7 - 3 = 4 days are left; from day 7 on there is no text.
  const int days = campaignDays - gift_.day;
  if (!gift_.hasDays || days < 1) return {};
  return translations().counted("Misc/Time/Amount of days", "[days]", days);
}

// Asking changes the tutorial's progress: a second call gives false unless the gift is ready.
bool LoginGift::takeNews() const {
  using enum TutorialEvent;
  std::vector<TutorialEvent> firsts;
  switch (stage()) {
    case Stage::Unknown:
      return false;
    case Stage::FirstDay:
      firsts = {NEXTMATCH_REWARD_CHECK};
      break;
    case Stage::Campaign:
      firsts = {NEXTMATCH_REWARD_DAY5_CHECK};
      if (gift_.day >= 1 && gift_.day <= campaignDays) {
        // Relies on consecutive event values: day 3 is three after the campaign's own event.
        firsts.push_back(TutorialEvent(int(NEXTMATCH_REWARD_DAY5_CHECK) + gift_.day));
      }
      break;
    default:
      firsts = {NEXTMATCH_REWARD_DAY2_CHECK};
  }
  bool isNews = isReady();
  for (const TutorialEvent first : firsts) {
    isNews |= !isDone(first);
    markDone(first);
  }
  return isNews && (hasTime() || stage() != Stage::FirstDay);
}

LoginGift LoginGift::next(qint64 seconds) const {
  if (stage() == Stage::Unknown || stage() >= Stage::FourthDay) return {};
  return LoginGift({.type = types[std::size_t(stage()) + 1], .hasCountdown = true, .timeLeft = seconds});
}
