#include "players/small/PlayerSale.h"

#include "core/sound/SoundConfig.h"
#include "platform/Translations.h"
#include "players/PlayerDeals.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/lessons/TutorialProgress.h"

void PlayerSale::Offer(const Zarvo::Player& player) {
  player_ = player;
  isDone_ = false;
  soldStamp->setActive(false);
  buttonSellPlayer->setActive(true);
  TellPrice();
  buttonSellPlayer->ButtonClick = [this] { SellPlayer(); };
  PlayerDeals& deals = PlayerDeals::Instance();
  deals.OnPlayerSold.remove(*this);
  deals.OnPlayerSold.add(*this, [this](qint64 id) {
    if (id == player_.id) ShowSold();
  });
  deals.OnPlayerPriced.remove(*this);
  deals.OnPlayerPriced.add(*this, [this](const Zarvo::Player& now) {
    if (now.id == player_.id && !isDone_) TakeOver(now);
  });
}

void PlayerSale::TellPrice() {
  buttonSellPlayer->CancelConfirmAnimation(true);  // he was asked about another one
  buttonSellPlayer->SetLabel(text(player_.IsRetired() ? "Players/Fire" : "Players/Transfer/Sell"));
  buttonSellPlayer->SetLabelCash(player_.sellPrice);
  buttonSellPlayer->useConfirm = player_.rarity > 1;
}

void PlayerSale::TakeOver(const Zarvo::Player& now) {
  player_ = now;
  TellPrice();
  OnChanged(now);
}

void PlayerSale::SellPlayer() {
  topBar().delayCurrencyCount = false;
  buttonSellPlayer->SetBusy(true);
  const auto onAnswer = [this](const PlayerDeals::Answer& answer) {
    buttonSellPlayer->SetBusy(false);
    if (answer.isDone) markDone(TutorialEvent::SQUAD_CHECK_SELLPLAYER_EVENT);  // the user knows how to sell
    // The player's value has fallen: the card shows the new one, which the next tap accepts.
    if (!answer.isDone && answer.player) TakeOver(*answer.player);
  };
  PlayerDeals::Instance().SellPlayer(player_, {*this, onAnswer});
}

void PlayerSale::ShowSold() {
  isDone_ = true;
  sounds().youthCardsSell.Play();
  sounds().playerCardPlayerSold.Play();
  sounds().playerCardBoughtSoldStamp.Play();
  ParticleSpawner::StaticSpawner(*buttonSellPlayer, topBar().buttonCash, ParticleType::Cash, 10, 0.3);
  buttonSellPlayer->setActive(false);
  soldStamp->land("Players/Stamps/Sold");
}
