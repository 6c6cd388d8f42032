#include "players/small/PlayerCardController2D.h"

#include "core/config/ConfigManager.h"
#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "core/util/Numbers.h"
#include "core/util/SpriteHelper.h"
#include "platform/scene/Templates.h"
#include "players/PlayerCard.h"
#include "ui/effects/Shaking.h"
#include "ui/navigation/PageManager.h"

void PlayerCardController2D::componentComplete() {
  CardFace::componentComplete();
  for (SceneItem* item : {newPlayerIcon, priceLabel}) item->setActive(false);
  clickBehaviour->OnButtonClick = [this] { OpenPlayerCard3D(); };
}

void PlayerCardController2D::GenerateCardInfo(const Zarvo::Player& player) {
  player_ = player;
  ShowPlayer(player);
  playerModelTextureRequester->SetTexture(player);
  CheckForNewPlayerAndMark();
}

void PlayerCardController2D::CheckForNewPlayerAndMark() {
  const PageState page = PageManager::Instance().CurrentPageState;
  const bool isTraining = page == PageState::Page_Training || page == PageState::Page_Training_Camp;
  newPlayerIcon->setActive(player_.is_new && !isTraining && !sale);
}

void PlayerCardController2D::SetPriceLabel(qint64 price) {
  priceLabel->setActive(true);
  priceLabelText->setText(SpriteHelper::CASH_NOTES + UtilityFunctions::CashToString(double(price), true));
}

void PlayerCardController2D::PriceReduction(qint64 amount) {
  if (!player_.transfer) return;
  ZarvoHelper::ShakeIt(amount, player_.transfer->price, *priceLabelText);
  player_.transfer->price -= amount;
  player_.hasBeenReduced = true;
}

void PlayerCardController2D::ActivateConfetti() {
  constexpr int leastRarity = 2;
  if (rarity() < leastRarity) return;
  confetti->setStartColor(ConfigManager::Instance().playerCardConfig.playerCardRarityTier(rarity()).tierNameColor);
  confetti->play();
}

void PlayerCardController2D::OpenPlayerCard3D(bool withRecord) {
  if (HasBeenSold()) return;
  sounds().playerCardSmallIsClicked.Play();
  withRecord ? PlayerCard::GeneratePlayerCard3D(player_) : PlayerCard::GeneratePlayerCard3D(player_.id);
}

void PlayerCardController2D::SetSellButton() {
  if (!sale) {
    sale = copyTemplate<PlayerSale>("Cards/PlayerSale", this);
    sale->setProperty("isBelow", property("sellsBelow"));
  }
  sale->Offer(player_);
  sale->OnChanged = [this](const Zarvo::Player& now) { GenerateCardInfo(now); };
  CheckForNewPlayerAndMark();
}
