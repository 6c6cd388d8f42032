#include "competitions/tour/WorldTourNew_Slide.h"

#include "account/DataManager.h"
#include "account/OfUser.h"
#include "account/OwnClub.h"
#include "account/PlayerPrefsHelper.h"
#include "account/Stored.h"
#include "competitions/ladder/LadderRanks_Slide.h"
#include "competitions/tour/WorldTourTierUpgrade_ModalContent.h"
#include "competitions/tour/prizes/SeasonRewards_ModalContent.h"
#include "competitions/tour/tickets/WorldTourTickets_ModalContent.h"
#include "core/config/PageState.h"
#include "core/util/Numbers.h"
#include "core/util/Replies.h"
#include "core/util/SpriteHelper.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "ui/chrome/Alerts.h"
#include "ui/chrome/Reminders.h"
#include "ui/lessons/sayOnce.h"
#include "ui/modals/ShopModals.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"
#include "ui/orders/ArrangedMatch.h"
#include "ui/orders/Order.h"
#include "ui/widgets/refreshWhenDue.h"

using enum PlayerPrefsEvent;

namespace {

OfUser<bool> isBonusShown;  // once for each completed tour

void openRanking() {
  PageManager::Instance().ShowPage(PageState::Page_Ladder_Ranks, LadderRanksPage{.isOfWorldTour = true});
}

APICallManager::Call question(bool startsTour) {
  return {"world-tour/get-world-tour", {{"start", startsTour ? "1" : ""}}};
}

/// A new ticket comes, or more points end.
DueIn whenDue(const WorldTourReply& reply) {
  return soonest(
      {reply.tickets < reply.ticketsMax ? reply.nextTicketIn : 0, reply.campaign ? reply.campaign->expiresIn : 0});
}

const TourCalls& calls() {
  static const TourCalls calls{"world-tour/create-match", question(false), [](const Json& data) {
                                 return recordFrom<WorldTourReply>({{"data", data}}).tour.value_or(WorldTour());
                               }};
  return calls;
}
const ProofFor matches{calls().arrange, matchWaits,
                       [](const Order& order) { return calls().hasMatch(order.shownFigure); }};

/// What has become of the prize for so many points.
OrderProof proofOfPrize(qint64 points, bool (*check)(bool isClaimed)) {
  const auto holds = [points, check](const LifetimeRewardsReply& now) {
    const auto same = std::ranges::find(now.rewards, points, &LifetimeReward::points);
    return same != now.rewards.end() && check(same->isClaimed);
  };
  return proofFrom<LifetimeRewardsReply>({"world-tour/get-lifetime-rewards", {{"points", QString::number(points - 1)}}},
                                         holds);
}

/// A sum needs its coin; chests and players have names.
QString nameOf(const LifetimeReward& reward) {
  const bool isCash = reward.image.contains("cash"), isCredits = reward.image.contains("credits");
  return reward.text() + (isCash ? SpriteHelper::CASH_COIN : isCredits ? SpriteHelper::CREDIT_COIN : QString());
}

/// The call doesn't name the prize: if it were sent twice, it would open the next one, too.
const ProofFor lifetimeRewards{"world-tour/claim-lifetime-reward", isInClub, [](const Order& order) {
                                 return proofOfPrize(order.shownFigure, [](bool isClaimed) { return isClaimed; });
                               }};

}  // namespace

void WorldTourNew_Slide::OnShow() {
  if (PlayerPrefsHelper::IsFirstTime(AFTER_TUT_FIRST_REALVISIT_WORLD_TOUR)) Alerts::RemoveNextMatchNotif();
  for (SceneItem* part : {startPanel, worldtourHolder}) part->setActive(false);
  head->ticketsBtn->ButtonClick = openTicketShop;
  head->seasonScoreBtn->ButtonClick = [this] {
    hand_.hide();
    reply_.seasonRewards.empty() ? openRanking() : ShowSeasonRewards();
  };
  expandRewardsBtn->ButtonClick = [this] {
    hand_.hide();
    allRewards->Show(reply_.pointsTotal);
  };
  rival->calls = &calls();
  travel->OnStartTour = [this] { StartNextTour(); };
  track->OnClaim = [this](const LifetimeReward& reward, MainButton& button) { ClaimLifetimeReward(reward, button); };

  const auto told = PageManager::Instance().GetPageOptions().Get<WorldTourPage>();
  told.isFirst ? SetupStartWorldTour() : Load(told.startsNext);
}

void WorldTourNew_Slide::onDisable() {
  hand_.hide();
  Slide::onDisable();
}

void WorldTourNew_Slide::SetupStartWorldTour() {
  waiting->ShowContent();
  startPanel->setActive(true);
  travellers->showOwn(ownKit());
  startWorldTourBtn->ButtonClick = [this] { Load(true); };
}

void WorldTourNew_Slide::Load(bool startsTour) {
  PageManager::Instance().GetPageOptions().Get<WorldTourPage>() = {};  // counts once, however often the page is loaded
  const auto refresh = wholeTo<WorldTourReply>([this](const WorldTourReply& reply) {
    if (reply.tour && !travel->isActive()) Show(reply);
    return whenDue(reply);
  });
  const auto show = [this, startsTour, refresh](const WorldTourReply& reply) {
    if (reply.isRefused) return waiting->ShowFailed();
    refreshWhenDue(*waiting, question(false), refresh, whenDue(reply));
    if (startsTour) Reminders::worldTourPoints = reply.pointsTotal;  // points of the last tour are not shown as a gain
    Show(reply);
  };
  waiting->LoadWholeOnce(question(startsTour), wholeTo<WorldTourReply>(show));
}

void WorldTourNew_Slide::Show(const WorldTourReply& reply) {
  StoredInt& seen = Reminders::worldTourPoints;
  const int pointsSeen = seen == Reminders::unknown ? reply.pointsTotal : std::min<int>(seen, reply.pointsTotal);
  seen = reply.pointsTotal;
  OnData(reply_ = reply);
  ShowNews(pointsSeen);
}

// --- The country ---

void WorldTourNew_Slide::OnData(const WorldTourReply& reply) {
  const bool isStarted = bool(reply.tour);
  startPanel->setActive(!isStarted);
  worldtourHolder->setActive(isStarted);
  if (!isStarted) return SetupStartWorldTour();
  head->show(reply);
  ShowTrack();
  ShowRank();
  ShowIntroduction();
  ShowTour(*reply.tour);
  Q_EMIT changed();
}

void WorldTourNew_Slide::ShowTour(const WorldTour& tour) {
  const TourMatch* next = tour.next();
  rival->setActive(next);
  journey->isWhole = !next;  // without a next rival the stops take the middle, too
  journey->show(tour);
  if (!next) return;
  rival->show(*next, reply_.isLive(*next));
  // A user without credits can't buy a ticket, so the button stays usable: the server may have a free one by now.
  const bool lacksTicket = reply_.tickets == 0 && next->id == 0 && DataManager::Instance().ZARVO != 0;
  rival->buttonKickOff->SetInteractable(!lacksTicket && !claims());
  *isBonusShown = false;
  if (tour.number == 1 && tour.lastOutcome() == "loss") TellOfFirstLoss();
}

void WorldTourNew_Slide::TellOfFirstLoss() {
  sayOnce(FIRST_LOSS_WORLD_TOUR_STAFF_SHOWN, StaffMembers::ASSISTANT_MANAGER,
          text("Tournaments/worldtour_buyplayerblock"));
}

/// The way to the first league.
void WorldTourNew_Slide::ShowIntroduction() {
  introduction->setActive(reply_.isIntroduction());
  expandRewardsBtn->setActive(!reply_.isIntroduction() && !claims());
  if (!reply_.isIntroduction()) return;
  const int amount = std::max(1, reply_.matchesToLeague), played = std::min(amount, int(reply_.tour->played()));
  introductionShare_ = double(played) / amount;
  introductionCount_ = QStringLiteral("%1 / %2").arg(played).arg(amount);
  introductionLabel->setText(translations().counted("Matches/NextMatch/Nullleaguetext1", "[amount]", amount));
}

void WorldTourNew_Slide::ShowTrack() {
  const std::vector<LifetimeReward>& rewards = reply_.lifetimeRewards;
  track->show(rewards, reply_.pointsTotal, nextPrize(rewards, reply_.pointsTotal));
}

void WorldTourNew_Slide::ShowRank() {
  const WorldTourTier tier = GetUserTier(reply_.pointsTotal);
  rankPicture->setSprite(badgeOf(tier));
  rankLabel->setText(nameOf(tier));
  rankBadge->ButtonClick = [tier] {
    const bool isHighest = tier == WorldTourTier::MASTER;
    ModalConfig::PopStaffModal(StaffMembers::ASSISTANT_MANAGER,
                               text(isHighest ? "Staff/Staff_modals/wt_level5" : "Staff/Staff_modals/wt_level1to4"),
                               text(isHighest ? "Misc/Buttons/Awesome" : "Misc/Buttons/Got It"));
  };
}

// --- What is new ---

void WorldTourNew_Slide::ShowNews(int pointsSeen) {
  if (!reply_.tour) return;
  if (IsOver()) EndTour();  // before the points have flown, so that the user may leave
  const int gained = reply_.pointsTotal - pointsSeen;
  const int bonusSeen = *isBonusShown ? reply_.tour->bonusPoints : 0;
  pointsLabel->setText(UtilityFunctions::FormatNumber(pointsSeen + bonusSeen));
  head->showSeasonScore(std::max(0, reply_.pointsSeason - gained));  // some of them belong to the season before
  const bool hasBonus = reply_.tour->isComplete && !*isBonusShown;
  if (gained == 0 && !hasBonus) return AfterGain();
  if (hasBonus) *isBonusShown = true;
  GainGoodwill(gained);
}

void WorldTourNew_Slide::GainGoodwill(int gained) {
  gain->play(*reply_.tour, gained, *pointsLabel, [this, gained] { CountPoints(gained); });
}

void WorldTourNew_Slide::CountPoints(int gained) {
  const int bonus = reply_.tour->bonusPoints, total = reply_.pointsTotal + bonus, season = reply_.pointsSeason;
  tween::value(*this, 1, 0, PointsGain::countTime, [this, gained, bonus, total, season](double left) {
    pointsLabel->setText(UtilityFunctions::FormatNumber(std::floor(total - (gained + bonus) * left)));
    head->showSeasonScore(std::max(0, season - int(gained * left)));
  }).onEnd([this] { AfterGain(); });
}

void WorldTourNew_Slide::AfterGain() {
  CelebrateTier();
  if (reply_.tour->startIn > 0 || IsOver()) return SetupTravelScreen();
  PointAtSeasonRewards();
}

void WorldTourNew_Slide::CelebrateTier() const {
  StoredInt& told = Reminders::worldTourTier;
  const int before = told, now = int(GetUserTier(reply_.pointsTotal));
  if (now == before) return;
  told = now;
  if (before != Reminders::unknown && now > before) openModal(WorldTourTierUpgradeModal{WorldTourTier(now)});
}

// --- Prizes ---

/// Shown once, as it is not obvious that the score leads to prizes.
void WorldTourNew_Slide::PointAtSeasonRewards() {
  if (reply_.seasonRewards.empty() || !head->seasonScoreBtn->isActive()) return;
  if (!PlayerPrefsHelper::IsFirstTime(WORLD_TOUR_SEASON_REWARDS_ARROW_SHOWN)) return;
  hand_.pointAt(*head->seasonScoreBtn, {0, -head->seasonScoreBtn->height()});  // from below: its words can be read
}

/// Shows the rewards of the last season; when all are claimed, the ranking opens, which shows those of the running one.
void WorldTourNew_Slide::ShowSeasonRewards() {
  const auto forget = [this](const QString& ranking) {
    std::erase_if(reply_.seasonRewards, [&](const SeasonReward& reward) { return reward.ranking == ranking; });
    head->seasonAlert->setActive(!reply_.seasonRewards.empty());
  };
  const auto goOn = [this] {
    if (reply_.seasonRewards.empty()) openRanking();
  };
  openModal(SeasonRewardsModal{.titleTerm = "Tournaments/Season Score",
                               .claimCall = "world-tour/claim-season-reward",
                               .rewards = reply_.seasonRewards,
                               .onClaimed = {*this, forget}},
            {*this, goOn});
}

/// For after the reward.
static void keepAdviceOn(int points) {
  if (points == 2) News::keep(StaffNews{staffNews(StaffMembers::SECRETARY, text("Staff/Staff_modals/wt_firstclaim"))});
  if (points != 75 || isDone(TutorialEvent::TRAINING_REPORT_EVENT_THREE)) return;
  News::keep(
      StaffNews{staffNews(StaffMembers::ASSISTANT_MANAGER, text("Staff/Staff_modals/wt_75p"), "Misc/Buttons/Got It")});
}

void WorldTourNew_Slide::ClaimLifetimeReward(const LifetimeReward& reward, MainButton& button) {
  const auto reveal = [reward](const Json& reply) {
    static constexpr std::array playersForTheLineUp{25, 60, 110, 130};
    openModal(RewardsModal{.data = reply,
                           .chestAmount = reward.isChest() ? 3 : 0,
                           .rarity = reward.isChest() ? reward.rarity : 1,
                           .isForTactics = std::ranges::count(playersForTheLineUp, reward.points) > 0,
                           .leadsOn = false},
              PostClaim);
    keepAdviceOn(reward.points);
  };
  // Another device may have claimed it, and this one would open the next.
  placeOrder({.call = {"world-tour/claim-lifetime-reward"},
              .ifLost = lifetimeRewards,
              .onlyIf = proofOfPrize(reward.points, [](bool isClaimed) { return !isClaimed; }),
              .shownFigure = reward.points,
              .reward = nameOf(reward),
              .button = &button,
              .brings = reveal});
}

void WorldTourNew_Slide::PostClaim() {
  PageManager& pages = PageManager::Instance();
  if (pages.CurrentPageState == PageState::Page_New_World_Tour) pages.ReloadPage();
  News::openNext();
}

// --- The flight ---

void WorldTourNew_Slide::SetupTravelScreen() {
  if (travel->isActive()) return;  // the page may be filled again before the points are counted
  const WorldTour& tour = *reply_.tour;
  if (tour.startIn > 0) {
    travel->depart({});
    return travel->flyTo(tour.country, tour.startIn);
  }
  travel->depart(tour.country);
  if (const auto goOn = std::exchange(onceDeparted_, {})) goOn();
}

bool WorldTourNew_Slide::IsOver() const { return reply_.tour->startIn <= 0 && reply_.tour->isComplete && !claims(); }

/// The answer may come while the points still fly.
void WorldTourNew_Slide::OnceDeparted(std::function<void()> goOn) {
  travel->isActive() ? goOn() : void(onceDeparted_ = std::move(goOn));
}

void WorldTourNew_Slide::FlyTo(const QString& country, qint64 seconds) {
  OnceDeparted([this, country, landsAt = gameClock().unixTime() + seconds] {
    travel->flyTo(country, std::max<qint64>(1, landsAt - gameClock().unixTime()));
  });
}

/// When the call fails, the travel screen has a button to try again.
void WorldTourNew_Slide::EndTour() {
  if (std::exchange(isEnding_, true)) return;
  const auto askAgain = [this] { OnceDeparted([this] { travel->askAgain(); }); };
  const auto onReply = [this, askAgain](const Json& reply) {
    const auto next = recordFrom<NextCountry>(dataOf(reply));
    if (!next.code.isEmpty()) return FlyTo(next.code, next.availableIn + 1);
    const WorldTour tour = calls().tourIn(dataOf(reply));  // after a lost answer
    tour.number > 0 ? FlyTo(tour.country, tour.startIn) : askAgain();
  };
  const auto isOver = [number = reply_.tour->number](const Json& now) { return calls().tourIn(now).number != number; };
  placeOrder({.call = {"world-tour/end-tour"},
              .ifLost = proofFrom<Json>(question(false), isOver),
              .onGranted = {*this, onReply},
              .onRefused = {*this, [askAgain](const Order::Refusal&) { askAgain(); }}});
}

void WorldTourNew_Slide::StartNextTour() {
  constexpr bool addsHistory = false;  // it is the same page
  PageManager::Instance().ShowPage(PageState::Page_New_World_Tour, WorldTourPage{.startsNext = true}, addsHistory);
}
