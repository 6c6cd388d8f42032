/*
 * Lists rewards as rows and claims each with an order of its own. Show builds the rows and sets
 * the count of open claims; a click leads to ClaimReward, which marks the row and lowers the count
 * once the order is granted. The packs of the last claim are opened with OnLastClaimed as their
 * callback.
 */
#include "competitions/tour/prizes/SeasonRewards.h"

#include "core/util/TransformExtension.h"
#include "platform/Translations.h"
#include "platform/scene/Templates.h"
#include "rewards/bonus/BonusPacks_ModalContent.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/Order.h"

void SeasonRewardRow::Show(const SeasonReward& reward) {
  ranking->setText(reward.rankingName());
  image->setSprite(reward.sprite());
  amount->setText(reward.shownAmount());
}

void SeasonRewardRow::ShowClaimed() {
  claimBtn->SetInteractable(false);
  claimBtn->SetLabel(translations().text("Misc/Claimed"));
}

void SeasonRewards::OpenRanking() {
  PageManager::Instance().ShowPage(PageState::Page_Ladder_Ranks, PageOptions::GetInstance("show_as_world_tour", true));
}

void SeasonRewards::Show(const std::vector<SeasonReward>& rewards) {
  setActive(true);
  closeButton->ButtonClick = [this] { setActive(false); };
  TransformExtension::Clear(rows);
  numberOfRewards_ = int(rewards.size());
  for (double y = 0; const SeasonReward& reward : rewards) {
    auto* row = copyTemplate<SeasonRewardRow>("Tour/SeasonRewardRow", rows);
    if (!row) return;
    row->setY(y);
    row->setWidth(rows->width());
    row->Show(reward);
    // The ranking is copied, since reward belongs to the caller's list, which may be gone at the
    // click.
    row->claimBtn->ButtonClick = [this, ranking = reward.ranking, row] { ClaimReward(ranking, *row); };
    // Rows 60 high stand at 0, 68 and 136.
    y += row->height() + 8;
  }
}

void SeasonRewards::ClaimReward(const QString& ranking, SeasonRewardRow& row) {
  // Chosen before the order goes out, while this claim still counts, so the last one is at 1 and
  // not at 0.
  const Callback<> onSeen = numberOfRewards_ == 1 ? OnLastClaimed : Callback<>();
  const auto markAsClaimed = [this, &row](const Json&) {
    row.ShowClaimed();
    --numberOfRewards_;
  };
  placeOrder({.call = {claimCall, {{"type", ranking}}},
              .ifLost = Order::claimAgain,
              .button = row.claimBtn,
              .brings = [onSeen](const Json& reply) { openModal(BonusPacksModal{rewardsIn(reply)}, onSeen); },
              .onGranted = {*this, markAsClaimed}});
}
