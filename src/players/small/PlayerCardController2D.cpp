#include "players/small/PlayerCardController2D.h"

#include "core/config/ConfigManager.h"
#include "core/sound/SoundConfig.h"
#include "core/util/SpriteHelper.h"
#include "core/util/UtilityFunctions.h"
#include "platform/Translations.h"
#include "players/PlayerCard.h"
#include "players/PlayerDeals.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/ZarvoMotions.h"

void PlayerCardController2D::componentComplete() {
  CardFace::componentComplete();
  for (SceneItem* item : {newPlayerIcon, priceLabel}) item->setActive(false);
  buttonSellPlayer->setActive(false);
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
  newPlayerIcon->setActive(player_.is_new && !isTraining);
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
  confetti->SetStartColor(ConfigManager::Instance().playerCardConfig.playerCardRarityTier(rarity()).tierNameColor);
  confetti->Play();
}

void PlayerCardController2D::OpenPlayerCard3D(bool withRecord) {
  if (hasBeenSold) return;
  sounds().playerCardSmallIsClicked.Play();
  withRecord ? PlayerCard::GeneratePlayerCard3D(player_) : PlayerCard::GeneratePlayerCard3D(player_.id);
}

void PlayerCardController2D::SetSellButton() {
  buttonSellPlayer->setActive(true);
  buttonSellPlayer->SetLabel(text(player_.is_retired() ? "Players/Fire" : "Players/Transfer/Sell"));
  buttonSellPlayer->useConfirm = player_.rarity > 1;
  buttonSellPlayer->ButtonClick = [this] { SellPlayer(); };
  SetPriceLabel(player_.sellPrice);
  newPlayerIcon->setActive(false);
  auto& sold = PlayerDeals::Instance().OnPlayerSold;
  sold.remove(*this);
  sold.add(*this, [this](qint64 id) {
    if (id == player_.id) ShowSold();
  });
}

void PlayerCardController2D::SellPlayer() {
  PageManager::Instance().topAppBar->delayCurrencyCount = false;
  buttonSellPlayer->SetBusy(true);
  const auto onAnswer = [this](const PlayerDeals::Answer&) { buttonSellPlayer->SetBusy(false); };
  PlayerDeals::Instance().SellPlayer(player_, {*this, onAnswer});
}

void PlayerCardController2D::ShowSold() {
  hasBeenSold = true;
  sounds().youthCardsSell.Play();
  sounds().playerCardPlayerSold.Play();
  ParticleSpawner::StaticSpawner(*buttonSellPlayer, PageManager::Instance().topAppBar->buttonCash, ParticleType::Cash,
                                 10, 0.3);
  buttonSellPlayer->setActive(false);
  soldStamp->Land("Players/Stamps/Sold");
}
