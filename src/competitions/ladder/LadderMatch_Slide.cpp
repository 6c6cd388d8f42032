#include "competitions/ladder/LadderMatch_Slide.h"

#include "core/config/PageState.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/goTo.h"
#include "ui/orders/ArrangedMatch.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

const ProofFor challenges{
    "tournament/create-ladder-match", matchWaits, [](const Order& order) {
      const auto isArranged = [rival = order.field("opponent_id").toLongLong()](
                                  const LadderReply& now, const Purse& purse, const LadderReply& before) {
        // Another device may have challenged somebody else.
        return now.live ? std::optional(now.live->club.id == rival) : passingProof(now.rating != before.rating, purse);
      };
      return proofFrom<LadderReply>(isArranged);
    }};

}  // namespace

void LadderMatch_Slide::OnShow() {
  ladderGains->setActive(false);
  showMoreButton->ButtonClick = [] { PageManager::Instance().ShowPage(PageState::Page_Ladder_Ranks); };
  waiting->Load<LadderReply>([this](const LadderReply& reply) {
    OnData(reply);
    return soonest({reply.endsIn.value_or(0), reply.live || reply.isUpdating ? underWay : 0});
  });
}

void LadderMatch_Slide::OnData(const LadderReply& reply) {
  if (reply.isUpdating) return waiting->ShowEmpty(text("Tournaments/season_update"));
  ShowPlace(reply);
  claimHolder->setActive(!reply.rewards.empty());
  reply.rewards.empty() ? ShowRivals(reply) : HideRivals();
  const auto openRewards = [this, rewards = reply.rewards] {
    openModal(SeasonRewardsModal{.titleTerm = "Tournaments/TourneyNames/Ladder Match",
                                 .claimCall = "tournament/claim-ladder-reward",
                                 .rewards = rewards},
              {*this, [this] { waiting->Reload(); }});  // what is left, or the rivals
  };
  claimRewardsBtn->ButtonClick = openRewards;
  const bool areNew = reply.rewards.size() > std::exchange(rewardsTold_, reply.rewards.size());
  if (areNew) openRewards();
}

void LadderMatch_Slide::ShowPlace(const LadderReply& reply) {
  ladderHeader->setText(UtilityFunctions::FormatNumber(reply.rating));
  const auto told = std::exchange(PageManager::Instance().GetPageOptions().Get<LadderPage>(), {});
  if (told.pointsGained) AnimateLadderGainPoints(reply.rating, *told.pointsGained);
  worldRankValue->setText(LadderReply::rankText(reply.globalRank));
  countryRankValue->setText(LadderReply::rankText(reply.countryRank));
  franchiseRankValue->setText(LadderReply::rankText(reply.franchiseRank));
  leagueLevelRankValue->setText(LadderReply::rankText(reply.divisionRank));
  timerText->setActive(reply.endsIn.has_value());
  if (!reply.endsIn) return;
  timerText->splitterDays = "d ";
  timerText->SetTextAround(text("Tournaments/Tournament ends in")).ResetSeconds(double(*reply.endsIn)).Play();
}

void LadderMatch_Slide::AnimateLadderGainPoints(int rating, int gain) {
  hasLost_ = gain < 1;
  Q_EMIT gained();
  ladderHeader->setText(UtilityFunctions::FormatNumber(rating - gain));
  ladderGainsLabel->setText((gain < 1 ? "" : "+") + QString::number(gain));
  ladderGains->setActive(true);
  ladderGains->setOpacity(1);
  ladderGains->setLocalScale(0);
  tween::scaleTo(*ladderGains, 1, 0.4).ease(ease::outElastic);
  tween::fadeTo(*ladderGains, 0, 0.6).delay(2.5);
  tween::value(*this, rating - gain, rating, 0.5, [this](double shown) {
    ladderHeader->setText(UtilityFunctions::FormatNumber(qRound(shown)));
  }).delay(0.4);
}

void LadderMatch_Slide::ShowRivals(const LadderReply& reply) {
  const std::vector<LadderRival> rivals = reply.shownRivals();
  const std::array cards{firstRival, secondRival, thirdRival};
  const auto best = std::ranges::max_element(rivals, {}, &LadderRival::win);
  const bool isOver = !reply.live && !reply.dailyLimit.isEmpty();
  challengeBlockHolder->setActive(false);
  if (rivals.empty()) ShowBlock(text("Game/Error/NoDataAvailable"));
  for (std::size_t i = 0; i < cards.size(); ++i) {
    LadderRivalCard& card = *cards[i];
    card.setActive(i < rivals.size() && !isOver);
    if (!card.isActive()) continue;
    card.show(rivals[i], rivals.begin() + std::ptrdiff_t(i) == best);
    card.challengeButton->ButtonClick = [this, rival = rivals[i]] {
      rival.match ? goToMatch(rival.match) : ChallengeOpponent(rival);
    };
  }
  if (isOver) ShowDailyLimit(reply.dailyLimit);
}

void LadderMatch_Slide::ShowDailyLimit(const QString& limit) {
  ShowBlock(text("Tournaments/ladder_dailymax").replace("[amount]", limit));
}

void LadderMatch_Slide::HideRivals() {
  for (LadderRivalCard* card : {firstRival, secondRival, thirdRival}) card->setActive(false);
  challengeBlockHolder->setActive(false);
}

void LadderMatch_Slide::ShowBlock(const QString& why) {
  HideRivals();
  challengeBlockHolder->setActive(true);
  challengeBlockLabel->setText(why);
}

/// Each challenge counts towards the day's limit.
void LadderMatch_Slide::ChallengeOpponent(const LadderRival& rival) {
  // A rival who is no longer offered can't be compared: the server decides.
  const auto isWorthIt = [rival](const LadderReply& now) {
    const auto same =
        std::ranges::find(now.opponents, rival.club.id, [](const LadderRival& one) { return one.club.id; });
    return same == now.opponents.end() || (same->win >= rival.win && same->loss >= rival.loss);
  };
  const auto open = [this](const ArrangedMatch& match) { match.id != 0 ? goToMatch(match.id) : waiting->Reload(); };
  placeOrder({.call = {"tournament/create-ladder-match", {{"opponent_id", QString::number(rival.club.id)}}},
              .ifLost = challenges,
              .onlyIf = proofFrom<LadderReply>(isWorthIt),
              .blocksTaps = true,
              .onGranted = {*this, open},
              .onRefused = {*this, [this](const Order::Refusal& refusal) { RefuseChallenge(refusal); }}});
}

void LadderMatch_Slide::RefuseChallenge(const Order::Refusal& refusal) {
  if (refusal.says("ladder_max_reached")) return ShowDailyLimit(refusal.limit);
  refusal.tell();
  waiting->Reload();
}
