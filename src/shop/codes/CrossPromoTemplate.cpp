#include "shop/codes/CrossPromoTemplate.h"

#include "core/config/Config.h"
#include "platform/Translations.h"
#include "platform/device/Links.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/ShopModals.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/Order.h"

namespace {

QString about(const char* term, const QString& game) {
  return text(term).replace("[gametitle]", sisterGame(game).name);
}

/// Where the game is to be had; a setting such as PLAY_ZARVO_URL.
QUrl storePageOf(const QString& game) { return QUrl(Config::Setting("PLAY_" + game.toUpper() + "_URL")); }

}  // namespace

void CrossPromoTemplate::SetData(const PromoGame& game) {
  gameToClaim_ = game.key;
  isClaimed_ = game.isClaimed;
  hint_ = about("Game/Crosspromo/Type in promo code from", game.key);
  background->setSprite(sisterGame(game.key).picture);
  headerLabel->setText(sisterGame(game.key).name);
  reward->setActive(game.reward > 0);
  rewardLabel->setText("+" + QString::number(game.reward));
  SayWrong(false);
  inputField->setText({});
  inputField->onChanged.set(*this, [this](const QString& text) {
    claimBtn->SetInteractable(!text.trimmed().isEmpty());
    SayWrong(false);
  });
  inputField->onSubmit.set(*this, [this] { ClaimPromoCode(); });
  claimBtn->SetInteractable(false);
  claimBtn->ButtonClick = [this] { ClaimPromoCode(); };
  playGameBtn->SetLabel(about("Game/Crosspromo/Play gametitle", game.key));
  playGameBtn->setActive(!storePageOf(game.key).isEmpty());
  playGameBtn->ButtonClick = [key = game.key] { openLink(storePageOf(key)); };
}

void CrossPromoTemplate::SayWrong(bool isWrong) {
  isWrong_ = isWrong;
  objectiveLabel->setText(
      about(isWrong ? "Game/Crosspromo/Invalid code. Please doublecheck" : "Game/Crosspromo/Reach league level 3 in",
            gameToClaim_));
  Q_EMIT changed();
}

void CrossPromoTemplate::ClaimPromoCode() {
  if (!claimBtn->IsInteractable()) return;
  const Callback<> onSeen{*this, [] { PageManager::Instance().ReloadPage(); }};
  const auto sayWhy = [this](const Order::Refusal& refusal) {
    refusal.says("invalid_code") ? SayWrong(true) : refusal.tell();
  };
  placeOrder(
      {.call = {"user/claim-promo", {{"game", gameToClaim_}, {"code", inputField->text().trimmed()}}},
       .ifLost = Order::claimIfOpen(isInClub),
       .button = claimBtn,
       .brings = [onSeen](const Json& reply) { openModal(RewardsModal{.data = reply, .leadsOn = false}, onSeen); },
       .onRefused = {*this, sayWhy}});
}
