/*
 * Runs a login gift's modal from opening to closing. Set takes the gift and the panel where it
 * waits, wires the buttons that the template has and starts the countdown; QML reads the rest
 * through the properties. Claim places the order, shows the rewards and gives the home panel the
 * following gift. Closing without a claim goes through FlyHome, whose timing is shared with
 * GiftPanel::await.
 */
#include "home/gifts/GiftContent.h"

#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "core/util/DateAndTimeHelper.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "rewards/bonus/BonusPacks_ModalContent.h"
#include "services/messages/LocalNotificationHelper.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/FirstDay.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/Order.h"

using JsonUtilityFunctions::CheckIfJTokenExists;
using Stage = LoginGift::Stage;

namespace {

constexpr qint64 secondsInDay = 86'400;

struct NextGift {
  std::optional<qint64> isIn;  // seconds; unknown after a lost answer
};

void read(const Json& json, NextGift& next) { Members{json}("gifts", "countdown", next.isIn); }

/// The next one is announced outside of the game, too.
void remind(const LoginGift& claimed, qint64 seconds) {
  using Reminder = LocalNotificationHelper::NotificationType;
  // Keyed by the gift just claimed, so the first day's claim announces the second gift. The fourth
  // day and the campaign have no entry and schedule nothing.
  static const std::map<Stage, Reminder> reminders{{Stage::FirstDay, Reminder::DAY_2_GIFT_READY},
                                                   {Stage::SecondDay, Reminder::DAY_3_GIFT_READY},
                                                   {Stage::ThirdDay, Reminder::DAY_4_GIFT_READY}};
  const auto reminder = reminders.find(claimed.stage());
  if (reminder != reminders.end()) LocalNotificationHelper::Schedule(reminder->second, seconds);
}

void report(const LoginGift& claimed) {
  switch (claimed.stage()) {
    case Stage::FirstDay:
      return Orvane_DeltaDNA::SendTutorialEvent(3, 12, 20);
    case Stage::SecondDay:
      return Orvane_DeltaDNA::SendTutorialEvent(3, 12, 30);
    case Stage::Campaign:
      // Only the seventh day of the campaign is reported; claims on the days before it send
      // nothing.
      if (claimed.campaignDay() == LoginGift::campaignDays) Orvane_DeltaDNA::SendTutorialEvent(1, 12, 60);
      return;
    default:
      return Orvane_DeltaDNA::SendTutorialEvent(3, 12, 40);
  }
}

}  // namespace

// Only the first gift has a template of its own for the time before it is ready. An unknown stage
// falls to the template of days two to four.
const char* GiftModal::of(const LoginGift& gift) {
  switch (gift.stage()) {
    case Stage::FirstDay:
      return gift.isReady() ? "LoginReward_ModalContent" : "RetentionReward_ModalContent";
    case Stage::Campaign:
      return "LoginReward5t11_ModalContent";
    default:
      return "LoginReward2t4_ModalContent";
  }
}

// The first four stages have the values 1 to 4, so the stage itself is the day. Reordering the
// enum would change the number shown.
int GiftContent::day() const { return gift_.stage() == Stage::Campaign ? gift_.campaignDay() : int(gift_.stage()); }

bool GiftContent::isTomorrow() const {
  const qint64 left = gift_.secondsLeft(), today = DateAndTimeHelper::TimeUntilEndOfTodayInSeconds();
  // Tomorrow begins where today's seconds end and lasts one day. At 20:00 today has 14,400 seconds
  // left, so a wait of 50,000 is tomorrow (up to 100,800), while one of 14,000 still ends today.
  return left > today && left <= today + secondsInDay;
}

QString GiftContent::promise() const {
  return text("Game/Campaigns/Log in X days").replace("[days]", QString::number(LoginGift::campaignDays));
}

QString GiftContent::NameOfDay(int day) const { return text("Misc/Day X").replace("[day]", QString::number(day)); }

/// A day passes between one gift and the next.
QString GiftContent::TimeBetween(int today, int day) const {
  // The wait for the present gift is rounded to whole days and added to the distance. From day 2
  // to day 4 with 50,000 seconds left: 2 + round(0.58) = 3 days; with 30,000 left it is 2.
  const int days = day - today + qRound(double(gift_.secondsLeft()) / secondsInDay);
  return days == 1 ? text("Game/Tomorrow") : translations().counted("Game/in x days", "[days]", days);
}

void GiftContent::PlayPadlockOpens() const { sounds().clubStaffBoosterAdded.Play(); }

void GiftContent::Set(const GiftModal& opened) {
  gift_ = opened.gift;
  home_ = opened.home;
  if (claimButton) claimButton->ButtonClick = [this] { Claim(); };
  if (closeButton) closeButton->ButtonClick = [this] { FlyHome(); };
  // With a claim button the modal stays open and only refreshes its properties when the time has
  // come. Without one it flies home, which needs a close button in that template.
  if (countdown) countdown->run(gift_, [this] { claimButton ? changed() : FlyHome(); });
  if (secretary) secretary->show(StaffMembers::SECRETARY);
  if (team) team->showCheering(ownKit());
  // Comes last, so that QML reads the new gift and not the one before it.
  Q_EMIT changed();
}

void GiftContent::Claim() {
  const auto reveal = [](const Json& reply) {
    Json claimed;
    Members{reply.at("data")}("claimed", claimed);
    // No rewards modal follows an empty claim, so the currencies in the top bar are resumed here.
    if (rewardsIn(claimed).empty()) return topBar().ResumeCurrencies();
    FirstDay::begin();
    openModal(BonusPacksModal{claimed});
  };
  // Works on a copy of the gift and is tied to the page manager, as this modal may be gone when
  // the answer comes.
  const auto takeOver = [gift = gift_, close = Callback<>{*this, [this] { Close(); }}](const NextGift& next) {
    // After an expired login it isn't the one that the user has left.
    auto* home = PageManager::Instance().panelScreen->findChild<GiftPanel*>();
    sounds().clubStaffBoosterAdded.Play();
    report(gift);
    close();
    if (!next.isIn) return home ? PageManager::Instance().ReloadPage() : void();  // the home screen is told the time
    remind(gift, *next.isIn);
    // After the fourth day or in the campaign, next gives an empty gift: what follows there is for
    // the server to tell.
    if (home) home->show(gift.next(*next.isIn));
  };
  const auto sayWhy = [this](const Order::Refusal& refusal) {
    Close();  // the gift stays on the home screen
    refusal.tell();
  };
  const PageState seenOn = gift_.isPlayer() ? PageState::Page_Squad : PageState::Page_Empty;
  placeOrder({.call = gift_.claimCall(),
              .ifLost = Order::claimAgain({.words = isInClub.words, .page = seenOn}),
              .reward = NameOfDay(day()),
              .button = claimButton,
              .brings = reveal,
              .onGranted = {PageManager::Instance(), takeOver},
              .onRefused = {*this, sayWhy}});
}

void GiftContent::FlyHome() {
  // The button doubles as the flag for a flight under way, so a countdown that ends during the
  // flight doesn't start a second one.
  if (!closeButton->IsInteractable()) return;  // it is on its way
  constexpr double flight = 0.45;              // seconds
  sounds().generalClose.Play();
  // The panel may have been destroyed with its page; then there is no place to fly to.
  if (!home_) return Close();
  closeButton->SetInteractable(false);
  tween::fadeTo(*scene, 0, 0.2).ease(ease::outCubic);
  const auto fly = [](SceneItem& item, SceneItem& place, double delay) {
    // A later start makes a shorter flight: the countdown leaves after 0.15 seconds and takes
    // 0.30, so it lands with the prize at 0.45. The delay must stay below the flight.
    const double seconds = flight - delay;
    tween::scaleTo(item, place.height() / item.height(), seconds).delay(delay).ease(ease::outExpo);
    tween::moveToItem(item, place, seconds).delay(delay).ease(ease::outExpo);
  };
  fly(*prize, *home_->prize, 0);
  if (countdown) fly(*countdown, *home_->countdown, 0.15);
  // Hides the panel's own prize and countdown until these two have landed, and the modal closes at
  // that same moment.
  home_->await(flight);
  tween::after(*this, flight, [this] { Close(); });
}
