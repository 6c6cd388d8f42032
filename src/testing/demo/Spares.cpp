/*
 * Fills a scene of otherwise separate widgets with fixed sample values once it starts, and wires
 * those that react to a click or to time. onStart does it in one pass and leaves the ladder and
 * the player cards to helpers. One kit, built first, is shared by the colour panel, the ladder
 * rival and the celebration.
 */
#include "Spares.h"

#include "first_steps/welcome/Celebration.h"
#include "platform/motion/Tween.h"
#include "platform/scene/childrenOf.h"
#include "players/rows/PlayerCardCellView.h"
#include "presentation3d/model/ScriptForDefaultZarvoSelectionModel.h"
#include "services/support/AppRating.h"

void Spares::onStart() {
  Zarvo::ClubKit kit = Zarvo::ClubKit::CreateDefault();
  kit.shirt_color_1 = kit.shorts_color_1 = "2F6BD8";
  dots->SetCarousel(4);
  sections->SetupScrollSnap(3);
  sections->GoToSectionNeighbour(SnapScroll::SwipeDirection::RIGHT);
  clock->Reset().Play();
  play->ButtonClick = [this] { swoosh->ActivatePlaySwoosh(); };
  for (const int better : {0, 3, 8}) skills->Activate(better);
  countries->SetCountry("dk");
  countries->RenderCountries({"it", "dk", "br", "jp", "ng"});
  colours->SetData({}, 1, KIT_PANEL_TYPE::SHORTS, kit);
  int next = 0;
  // next counts the tiles and picks both kind and state: tiles 0, 2, 3 and 5 get true, tiles 1 and
  // 4 get false.
  for (AchievementTile* tile : childrenOf<AchievementTile>(*achievements)) {
    tile->SetupInfo(AchievementTile::Kinds().value(next), next % 3 != 1);
    ++next;
  }
  // Both products get the same texts; what sets soldOut apart is the Disable() after the loop.
  for (Shop_ModalProduct* one : {product, soldOut}) {
    one->creditAmountText->setText("200");
    one->priceText->setText("1.99 €");
  }
  soldOut->Disable();
  oneCountry->SetCountry({"it", "dk", "br", "jp", "ng"}, "dk", {});
  OrvaneGames::AppRating::Create(rating)->ForceRun("ZYK", "en-GB");
  logins->letmeplayButton->ButtonClick = [this] { logins->DoTransition(); };
  // The target is set before the tween that calls explode(), so no burst goes out without it.
  emitter->Target = magnet;
  tween::every(*this, 1, 1.2, [this] { explode(); });
  showLadder(kit);
  showCards();
  Celebration::StartIn(*celebration, {.club = "Kelgate Borough", .kit = kit, .words = "Yours!", .onEnd = [] {}});
}

void Spares::explode() {
  // Off before on, so that each call gives the explosion a change of state even if the last one
  // left it active.
  explosion->setActive(false);
  explosion->setActive(true);
  emitter->emit(20);
}

void Spares::showLadder(const Zarvo::ClubKit& kit) {
  LadderRival club{.win = 12, .draw = 3, .loss = -8};
  club.club.nameMed = "Kelgate";
  club.club.managerName = "Ada Pell";
  club.club.country = "dk";
  club.club.kit = kit;
  club.club.league_division = 3;
  club.club.strenght = {.goalkeeping = 74, .defending = 80, .midfeilding = 97, .attacking = 62};
  rival->SetClubData(club);
  ranks->SetRanksData({.globalRank = 1204, .countryRank = 96, .divisionRank = 7});
}

void Spares::showCards() {
  std::vector<Zarvo::Player> players;
  // The price also makes the id, the name and the rarity: 9 gives "Number 9", rarity 9 % 7 = 2 and
  // a transfer at 9,000,000. Price 0 still gets a transfer, one that costs nothing.
  for (const int price : {0, 5, 3, 9, 1, 2, 8}) {
    Zarvo::Player player = ScriptForDefaultZarvoSelectionModel::Player();
    player.id = price;
    player.name.lastName = "Number " + QString::number(price);
    player.rarity = price % 7;
    player.skillSum = {.attack = 62, .midfield = 97, .defense = 168};
    player.transfer = Zarvo::Player::Transfer{.price = price * 1'000'000};
    players.push_back(player);
  }
  PlayerCardCellView::FillPlayerCardData(*cards, players);
}
