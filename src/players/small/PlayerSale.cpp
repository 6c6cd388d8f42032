#include "players/small/PlayerSale.h"

#include "core/sound/SoundConfig.h"
#include "platform/Translations.h"
#include "players/PlayerDeals.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/navigation/PageManager.h"

void PlayerSale::Offer(const Zarvo::Player& player) {
  player_ = player;
  isDone_ = false;
  soldStamp->setActive(false);
  buttonSellPlayer->setActive(true);
  buttonSellPlayer->SetLabel(text(player_.is_retired() ? "Players/Fire" : "Players/Transfer/Sell"));
  buttonSellPlayer->useConfirm = player_.rarity > 1;
  buttonSellPlayer->ButtonClick = [this] { SellPlayer(); };
  auto& sold = PlayerDeals::Instance().OnPlayerSold;
  sold.remove(*this);
  sold.add(*this, [this](qint64 id) {
    if (id == player_.id) ShowSold();
  });
}

void PlayerSale::SellPlayer() {
  PageManager::Instance().topAppBar->delayCurrencyCount = false;
  buttonSellPlayer->SetBusy(true);
  const auto onAnswer = [this](const PlayerDeals::Answer& answer) {
    buttonSellPlayer->SetBusy(false);
    if (answer.isDone || !answer.player) return;
    player_ = *answer.player;  // he is worth less now: the next tap agrees to it
    OnPriced(player_.sellPrice);
  };
  PlayerDeals::Instance().SellPlayer(player_, {*this, onAnswer});
}

void PlayerSale::ShowSold() {
  isDone_ = true;
  sounds().youthCardsSell.Play();
  sounds().playerCardPlayerSold.Play();
  ParticleSpawner::StaticSpawner(*buttonSellPlayer, PageManager::Instance().topAppBar->buttonCash, ParticleType::Cash,
                                 10, 0.3);
  buttonSellPlayer->setActive(false);
  soldStamp->Land("Players/Stamps/Sold");
}
