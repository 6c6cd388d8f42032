/*
 * Asks for the club's three worst players, offers each on a card with a sell button, and counts
 * down the sales still needed as they happen.
 */
#include "squad/TooManyPlayers_ModalContent.h"

#include "platform/Translations.h"
#include "squad/SquadReply.h"

void TooManyPlayers_ModalContent::Set(const TooManyPlayersModal& squad) {
  numberOfPlayersToSell_ = squad.numberOfPlayersToSell;
  buttonClose->ButtonClick = [this] { Close(); };
  PlayerDeals::Instance().OnPlayerSold.add(*this, [this](qint64) {
    --numberOfPlayersToSell_;
    ShowCount();
  });
  waiting->LoadOnce<SquadReply>({"club/get-worst-players", {{"amount", "3"}}},
                                [this](const SquadReply& reply) { ShowPlayers(reply.players); });
}

void TooManyPlayers_ModalContent::ShowPlayers(const std::vector<Zarvo::Player>& worst) {
  ShowCount();
  std::size_t next = 0;
  for (QQuickItem* item : cards->childItems()) {
    auto* card = qobject_cast<PlayerCardController2D*>(item);
    // Other children are skipped without using up a player. Cards left over are switched off, so
    // two players leave the third card inactive.
    if (!card) continue;
    card->setActive(next < worst.size());
    if (next >= worst.size()) continue;
    card->GenerateCardInfo(worst[next++]);
    card->SetSellButton();
  }
}

void TooManyPlayers_ModalContent::ShowCount() {
  // More sales than needed take the count below zero, which also means enough.
  if (numberOfPlayersToSell_ <= 0) {
    buttonClose->setKind("go");
    return amountOfPlayersToSellText->setTerm("Players/TooLarge_squad/Enough Sold");
  }
  amountOfPlayersToSellText->setText(
      text("Players/TooLarge_squad/WemustsellXplayers").replace("[amount]", QString::number(numberOfPlayersToSell_)));
}
