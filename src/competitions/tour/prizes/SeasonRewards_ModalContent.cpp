/*
 * Fills a modal with rewards and closes it once the last has been claimed and seen. Set makes the
 * rows and counts them in left_, and a click places an order through ClaimReward. The reply serves
 * two ends: reveal opens the packs, and onGranted tells the opener and marks the row. Both look at
 * left_ to decide about closing.
 */
#include "competitions/tour/prizes/SeasonRewards_ModalContent.h"

#include "platform/Translations.h"
#include "platform/scene/Templates.h"
#include "platform/scene/TransformExtension.h"
#include "rewards/bonus/BonusPacks_ModalContent.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/Order.h"

void SeasonRewardRow::show(const SeasonReward& reward) {
  ranking->setText(reward.rankingName());
  image->setSprite(reward.sprite());
  amount->setText(reward.shownAmount());
}

void SeasonRewardRow::showClaimed() {
  claimBtn->SetInteractable(false);
  claimBtn->SetLabel(text("Misc/Claimed"));
}

void SeasonRewards_ModalContent::Set(const SeasonRewardsModal& opened) {
  titleTerm_ = opened.titleTerm;
  Q_EMIT titleChanged();
  left_ = opened.rewards.size();
  for (double y = 0; const SeasonReward& reward : opened.rewards) {
    auto* row = copyTemplate<SeasonRewardRow>("Tour/SeasonRewardRow", rows);
    if (!row) return;
    row->setY(y);
    row->setWidth(rows->width());
    row->show(reward);
    // Each click holds its own copy of opened, as the reference need not outlive Set.
    row->claimBtn->ButtonClick = [this, opened, ranking = reward.ranking, row] { ClaimReward(opened, ranking, *row); };
    y += row->height() + 8;
  }
}

void SeasonRewards_ModalContent::ClaimReward(const SeasonRewardsModal& from, const QString& ranking,
                                             SeasonRewardRow& row) {
  const Callback<> onSeen{*this, [this] {
                            // While other claims are open, the list stays for the next one.
                            if (left_ == 0) Close();
                          }};
  const auto reveal = [onSeen](const Json& reply) { openModal(BonusPacksModal{reply}, onSeen); };
  const Callback<const Json&> mark{*this, [this, &row](const Json& reply) {
                                     row.showClaimed();
                                     // False when the answer with the reward was lost.
                                     const bool isRevealed = !rewardsIn(reply).empty();
                                     // The count stands first so that it goes down in either case.
                                     // At 0, a reply with rewards leaves the closing to onSeen;
                                     // one without has nothing to be seen, so the modal closes
                                     // here.
                                     if (--left_ == 0 && !isRevealed) Close();
                                   }};
  // Tied to the page manager and with its own copies of ranking and onClaimed, while mark is tied
  // to this content.
  const auto onGranted = [mark, ranking, onClaimed = from.onClaimed](const Json& reply) {
    onClaimed(ranking);
    mark(reply);
  };
  placeOrder({.call = {from.claimCall, {{"type", ranking}}},
              .ifLost = Order::claimAgain(isInClub),
              .button = row.claimBtn,
              .brings = reveal,
              .onGranted = {PageManager::Instance(), onGranted}});
}
