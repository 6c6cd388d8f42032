/*
 * Confirms the skipping of a quest and has the server delete it. While the modal is open,
 * refreshed hub replies close it once the quest has become claimable, and the same test guards the
 * order itself.
 */
#include "home/CancelQuestModal_ModalContent.h"

#include "core/util/Replies.h"
#include "platform/motion/Tween.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/Order.h"
#include "ui/widgets/refreshWhenDue.h"

/// A quest that was fulfilled meanwhile is not thrown away. One that is gone may be: the server says so.
static bool isUnfulfilled(qint64 id, const HubReply& hub) {
  const auto quest = std::ranges::find(hub.quests, id, &HubReply::Quest::id);
  return quest == hub.quests.end() || !quest->claimable;
}

void CancelQuestModal_ModalContent::Set(const CancelQuestModal& quest) {
  dailyQuest_ = &quest.card;
  confirmButton->ButtonClick = [this] { DeleteQuest(); };
  cancelButton->ButtonClick = [this] { Close(); };
  const auto refresh = [this, id = quest.card.QuestID()](const HubReply& now) -> DueIn {
    if (!isUnfulfilled(id, now)) Close();
    return {};
  };
  refreshWhenDue(*this, {HubReply::call}, dataTo<HubReply>(refresh));
}

void CancelQuestModal_ModalContent::DeleteQuest() {
  // The QPointer turns null when the card is destroyed, as a rebuild of the box does while the
  // question is open.
  if (!dailyQuest_) return Close();
  // Bound to PageManager below, so the card leaves even if the modal has gone meanwhile; the wait
  // lets the modal fade first.
  const auto takeAway = [close = Callback<>{*this, [this] { Close(); }}, card = dailyQuest_] {
    close();
    if (card) tween::after(*card, Modal::fadeTime, [card] { card->HideThisObject(); });
  };
  const qint64 id = dailyQuest_->QuestID();
  const auto maySkip = [id](const HubReply& now) { return isUnfulfilled(id, now); };
  placeOrder({.call = {"club/delete-quest", {{"quest_id", QString::number(id)}}},
              .ifLost = Order::deleteAgain,
              .onlyIf = proofFrom<HubReply>(maySkip),
              .button = confirmButton,
              .onGranted = {PageManager::Instance(), takeAway}});
}
