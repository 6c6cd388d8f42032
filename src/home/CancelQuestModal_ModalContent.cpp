#include "home/CancelQuestModal_ModalContent.h"

#include "platform/motion/Tween.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/Order.h"

void CancelQuestModal_ModalContent::Set(const CancelQuestModal& quest) {
  dailyQuest_ = &quest.card;
  confirmButton->ButtonClick = [this] { DeleteQuest(); };
  cancelButton->ButtonClick = [this] { Close(); };
}

void CancelQuestModal_ModalContent::DeleteQuest() {
  if (!dailyQuest_) return Close();
  const auto takeAway = [close = Callback<>{*this, [this] { Close(); }}, card = dailyQuest_](const Json&) {
    close();
    if (card) tween::after(*card, Modal::fadeTime, [card] { card->HideThisObject(); });
  };
  placeOrder({.call = {"club/delete-quest", {{"quest_id", QString::number(dailyQuest_->questID())}}},
              .ifLost = Order::claimAgain,
              .button = confirmButton,
              .onGranted = {PageManager::Instance(), takeAway}});
}
