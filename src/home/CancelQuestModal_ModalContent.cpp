#include "home/CancelQuestModal_ModalContent.h"

#include "core/net/APICallManager.h"
#include "platform/motion/Tween.h"

void CancelQuestModal_ModalContent::Set(const CancelQuestModal& quest) {
  dailyQuest_ = &quest.card;
  confirmButton->ButtonClick = [this] { DeleteQuest(); };
  cancelButton->ButtonClick = closeButton->ButtonClick = [] { Modal::Instance().Hide(); };
}

void CancelQuestModal_ModalContent::DeleteQuest() {
  if (!dailyQuest_) return Modal::Instance().Hide();
  confirmButton->SetInteractable(false);  // until the answer: an impatient finger asks only once
  APICallManager::Instance().PostNoRepost({{"quest_id", QString::number(dailyQuest_->questID())}}, "club/delete-quest",
                                          {*this, [this](const Json& reply) { OnDataSuccess(reply); }},
                                          {*this, [this](const QString& told) {
                                             confirmButton->SetInteractable(true);
                                             if (told.isEmpty()) ModalConfig::PopFailure();
                                           }});
}

void CancelQuestModal_ModalContent::OnDataSuccess(const Json& reply) {
  if (JsonUtilityFunctions::CheckIfJTokenExists(reply, "error")) return ModalConfig::PopFailure();
  Modal::Instance().Hide();
  if (!dailyQuest_) return;
  tween::after(*dailyQuest_, Modal::fadeTime, [quest = dailyQuest_.data()] { quest->HideThisObject(); });
}
