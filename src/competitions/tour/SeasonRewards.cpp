#include "competitions/tour/SeasonRewards.h"

#include "core/util/TransformExtension.h"
#include "core/util/UtilityFunctions.h"
#include "platform/Translations.h"
#include "platform/scene/Templates.h"
#include "rewards/bonus/BonusPacks_ModalContent.h"
#include "rewards/claimRewards.h"
#include "ui/navigation/PageManager.h"

namespace {

QString text(const char* term) { return translations().text(term); }

QString nameOf(const QString& ranking) {
  if (ranking.endsWith("country")) return text("Clubs/Country");
  if (ranking.endsWith("franchise")) return text("Clubs/Fan Rank");
  return text(ranking.endsWith("division") ? "Tournaments/TourneyNames/League" : "Clubs/World Rank");
}

QString spriteOf(const WorldTourReply::SeasonReward& reward) {
  if (reward.kind == "player") return QStringLiteral("tour/player%1").arg(std::clamp<qint64>(reward.amount, 0, 6));
  if (reward.kind == "camp") return "tour/camp";
  return reward.kind == "credits" ? "effects/credits" : "effects/cash";
}

QString amountOf(const WorldTourReply::SeasonReward& reward) {
  if (reward.kind == "player") return ZarvoHelper::GetPlayerRarityName(int(reward.amount));
  if (reward.kind == "camp") return text("Players/Training/TrainingCamp");
  return UtilityFunctions::CashToString(double(reward.amount), true);
}

}  // namespace

void SeasonRewardRow::Show(const WorldTourReply::SeasonReward& reward) {
  ranking->setText(nameOf(reward.ranking));
  image->setSprite(spriteOf(reward));
  amount->setText(amountOf(reward));
}

void SeasonRewardRow::ShowClaimed() {
  claimBtn->SetInteractable(false);
  claimBtn->SetLabel(text("Misc/Claimed"));
}

void SeasonRewards::OpenRanking() {
  PageManager::Instance().ShowPage(PageState::Page_Ladder_Ranks, PageOptions::GetInstance("show_as_world_tour", true));
}

void SeasonRewards::Show(const std::vector<WorldTourReply::SeasonReward>& rewards) {
  setActive(true);
  closeButton->ButtonClick = [this] { setActive(false); };
  TransformExtension::Clear(rows);
  numberOfRewards_ = int(rewards.size());
  for (double y = 0; const WorldTourReply::SeasonReward& reward : rewards) {
    auto* row = copyTemplate<SeasonRewardRow>("Tour/SeasonRewardRow", rows);
    if (!row) return;
    row->setY(y);
    row->setWidth(rows->width());
    row->Show(reward);
    row->claimBtn->ButtonClick = [this, ranking = reward.ranking, row] { ClaimReward(ranking, *row); };
    y += row->height() + 8;
  }
}

void SeasonRewards::ClaimReward(const QString& ranking, SeasonRewardRow& row) {
  claimRewards(*row.claimBtn, "world-tour/claim-season-reward", {{"type", ranking}}, [this, &row](const Json& reply) {
    row.ShowClaimed();
    if (--numberOfRewards_ == 0) Modal::Instance().OnAfterHide = OpenRanking;
    openModal(BonusPacksModal{rewardsIn(reply)});
  });
}
