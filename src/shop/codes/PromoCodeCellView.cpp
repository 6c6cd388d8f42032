#include "shop/codes/PromoCodeCellView.h"

#include "core/net/APICallManager.h"
#include "platform/Translations.h"

void PromoCodeCellView::SetData(const PromoCode& row) {
  picture->setSprite(sisterGame(row.key).picture);
  labelReward->setText(sisterGame(row.key).name);
  promoText->setText(text("Users/Settings/promotext").replace("[game]", sisterGame(row.key).name));
  code_ = row.code;
  isUsed_ = row.isUsed;
  isOpen_ = row.isOpen;
  rewardCodeButton->setActive(isOpen_ && code_.isEmpty());
  rewardCodeButton->ButtonClick = [this, key = row.key] { GetRewardCode(key); };
  Q_EMIT changed();
}

void PromoCodeCellView::GetRewardCode(const QString& game) {
  rewardCodeButton->SetBusy(true);
  const auto onReply = [this](const Json& reply) {
    rewardCodeButton->SetBusy(false);
    if (JsonUtilityFunctions::CheckIfJTokenExists(reply, "data")) Members{reply["data"]}("promo", "code", code_);
    rewardCodeButton->setActive(code_.isEmpty());
    Q_EMIT changed();
  };
  APICallManager::Instance().Ask({.path = "user/get-promo-code", .fields = {{"game", game}}, .tellsUser = true},
                                 {*this, onReply},
                                 {*this, [this](const QString&) { rewardCodeButton->SetBusy(false); }});
}
