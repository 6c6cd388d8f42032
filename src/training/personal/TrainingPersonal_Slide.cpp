/*
 * Lets a manager train one player at a time for credits. OnShow wires the controls, then loads the
 * staff and the squad separately; the squad's reply fills players_ and offer_, from which both the
 * list and the panel of the chosen player are drawn. The choice is kept as an id, since sorting
 * and reloading move the players about in memory. Whatever alters a player, the offer or the
 * choice has to redraw the list through ShowPlayers and the panel through chosen->show, as neither
 * follows the other.
 */
#include "training/personal/TrainingPersonal_Slide.h"

#include "account/StoredOf.h"
#include "core/util/EnumUtils.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/Tween.h"
#include "players/PlayerDeals.h"
#include "players/binder/PlayerOrder.h"
#include "players/card/CardLessons.h"
#include "records/MatchPlayer.h"
#include "training/TrainingStaff.h"
#include "training/personal/CustomTraining_ModalContent.h"
#include "training/personal/PersonalTrainingCellView.h"
#include "training/report/TrainingReportCellView.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/refreshWhenDue.h"

using Zarvo::Player;

namespace {

struct SquadCosts {
  static constexpr auto call = "training/get-extra-training-squad-cost";

  std::vector<Player> players;
  std::optional<TrainingOffer> offer;
};

// A reply without players leaves the vector empty, which Load shows as an empty page.
void read(const Json& json, SquadCosts& squad) {
  const Members member(json);
  if (Json players; member("players", players)) squad.players = Player::PlayersFromToken(players);
  member.filled("offer", squad.offer);
}

/// Each user of the device has his own.
StoredOfUser<QString> keptOrder{"extraTraining"};

// Sort stores the order by its name, so renaming an enumerator would cut users off from the choice
// they have stored.
TrainingPersonal_Slide::SortingOption storedOrder() {
  using enum TrainingPersonal_Slide::SortingOption;
  return UtilityFunctions::EnumUtils::ParseNotNull(keptOrder.value(), QUALITY);
}

// The qualified SortingOption belongs to the tabs of this page, the plain one is what sortPlayers
// takes.
SortingOption orderOf(TrainingPersonal_Slide::SortingOption order) {
  switch (order) {
    case TrainingPersonal_Slide::POTENTIAL:
      return SortingOption::POTENTIAL;
    case TrainingPersonal_Slide::AGE:
      return SortingOption::AGE;
    default:
      return SortingOption::QUALITY;
  }
}

/// Whoever is trained gains as much. So the team gets most for its money from the cheapest of those who play; of equals
/// it is the best.
const Player& bestDealIn(const std::vector<Player>& players) {
  // Tuples compare from the left and false comes before true: first those who can be trained, then
  // starters, then the lower cost, then the higher quality through its minus sign. A starter for 3
  // credits beats a substitute for 2; of two starters for 3, quality 80 beats 75, as -80 is less
  // than -75.
  const auto order = [](const Player& player) {
    const auto place = Zarvo::MatchPlayer::FieldPositionFromCode(player.fieldPosition);
    const bool isStarter = place >= Zarvo::MatchPlayer::GK && place < Zarvo::MatchPlayer::SUB1;
    const bool isOffered = player.trainingCost >= 0 && !player.trainingBlocked;
    return std::tuple(!isOffered, !isStarter, player.trainingCost, -player.GetBestQualityVal());
  };
  // Needs at least one player, since the end of an empty vector can't be dereferenced; Load checks
  // this first.
  return *std::ranges::min_element(players, {}, order);
}

}  // namespace

void TrainingPersonal_Slide::OnShow() {
  scroller->AddKind<PersonalTrainingCellView>([this](const PersonalTrainingData& row) { Choose(row.player.id); });
  scroller->AddKind<TrainedKeepersCellView>();
  // Tabs count from 0 and the enumerators from 1, so AGE, which is 3, stands on tab 2.
  orders->choose(storedOrder() - QUALITY);
  orders->OnChosen = [this](int tab) { Sort(SortingOption(tab + QUALITY)); };
  chosen->buttonUpgrade->ButtonClick = [this] { Train(false); };
  chosen->upgradeHomeGrown->ButtonClick = [this] { Train(true); };
  chosen->buttonFocus->ButtonClick = [this] { ChooseFocus(); };
  PlayerDeals::Instance().OnPlayerTrained.add(*this, [this](const Player& player) { OnPlayerTrained(player); });
  // Staff and squad may arrive in either order. Before the squad there is nobody chosen and Load
  // draws the panel later; after it, the panel is drawn anew here.
  TrainingStaff::load({*this, [this] {
                         if (const Player* player = ChosenOne()) chosen->show(*player, offer_);
                       }});
  Load();
}

void TrainingPersonal_Slide::Load() {
  waiting->Load<SquadCosts>([this](const SquadCosts& squad) {
    players_ = squad.players;
    offer_ = squad.offer;
    ShowOffer();
    if (players_.empty()) return waiting->ShowEmpty(text("Players/Training/Nobody here"));
    const bool isFirstVisit = isFirstTime(TutorialEvent::PERSONALTRAINING_ARWOW);
    if (isFirstVisit) chosen_ = bestDealIn(players_).id;
    const bool isKnown = ChosenOne();
    // After a reload the chosen player may be gone. Sort then finds nobody chosen and takes the
    // first of the list.
    if (!isKnown) chosen_ = 0;
    Sort(storedOrder());
    if (isKnown) chosen->show(*ChosenOne(), offer_);
    // Has to follow Sort, because the row to scroll to depends on the sorted order.
    if (isFirstVisit) PointAtTraining();
  });
}

void TrainingPersonal_Slide::PointAtTraining() {
  constexpr double isInPlace = 0.6;  // seconds
  const Player& player = *ChosenOne();
  // The heading above the goalkeepers takes a row of its own. With 15 outfield players the second
  // goalkeeper has index 16 but row 17; in a list of goalkeepers alone there is no heading, and
  // index and row agree.
  const bool isBelowHeading = player.isGoalkeeper && !players_.front().isGoalkeeper;
  scroller->SetRowsAround(int(&player - players_.data()) + isBelowHeading, scroller->GetRows());
  tween::after(*this, isInPlace, [this] { hand_.pointBeside(*chosen->buttonUpgrade); });
}

void TrainingPersonal_Slide::ShowOffer() {
  const qint64 left = offer_ ? offer_->endsAt - gameClock().unixTime() : 0;
  offerBackground->setActive(left > 0);
  // Dropping the ended offer makes ShowPlayers and the panel fall back to full prices.
  if (left <= 0) return offer_.reset();
  comesDueIn(left);
  offerText->setText(offer_->bringsMore() ? offer_->gain() : UtilityFunctions::PerCent(-offer_->discount));
  // Running ShowOffer first clears the offer before prices are drawn again. Should the game clock
  // still give a remainder, it counts that down instead.
  countdownLabel->OnCountdownEnd.set(*this, [this](double) {
    ShowOffer();
    ShowPlayers(true);
    if (const Player* player = ChosenOne()) chosen->show(*player, offer_);
  });
  countdownLabel->ResetSeconds(double(left)).Play();
}

void TrainingPersonal_Slide::Sort(SortingOption order) {
  keptOrder = UtilityFunctions::EnumUtils::NameOf(order);
  sortPlayers(players_, orderOf(order));
  // Being stable, this keeps the chosen order within both groups. ShowPlayers relies on the
  // goalkeepers coming last to set a single heading.
  std::ranges::stable_partition(players_, [](const Player& player) { return !player.isGoalkeeper; });
  ShowPlayers(false);
  if (!ChosenOne()) Choose(players_.front().id);
}

void TrainingPersonal_Slide::ShowPlayers(bool keepPosition) {
  Scroller::Rows rows;
  const Player* before = nullptr;
  for (const Player& player : players_) {
    // The check for empty rows also protects the pointer, which is null until the first player has
    // been added.
    const bool isFirstKeeper = player.isGoalkeeper && !rows.empty() && !before->isGoalkeeper;
    if (isFirstKeeper) rows.push_back(std::make_shared<TrainedKeepersData>(false));
    before = &player;
    const qint64 price = offer_ ? offer_->priceOf(player.trainingCost) : player.trainingCost;
    rows.push_back(std::make_shared<PersonalTrainingData>(player, price, player.id == chosen_, rows.size() % 2 == 0));
  }
  scroller->SetRows(std::move(rows), keepPosition);
}

// The pointer leads into players_, so it must not be kept across a sort or a reload. Null means
// that the chosen id isn't in the list.
const Player* TrainingPersonal_Slide::ChosenOne() const {
  const auto player = std::ranges::find(players_, chosen_, &Player::id);
  return player == players_.end() ? nullptr : &*player;
}

void TrainingPersonal_Slide::Choose(qint64 player) {
  chosen_ = player;
  ShowPlayers(true);
  chosen->show(*ChosenOne(), offer_);
}

void TrainingPersonal_Slide::Train(bool isHomegrown) {
  hand_.hide();
  chosen->setBusy(true);
  const auto onAnswer = [this](const PlayerDeals::Answer& answer) {
    chosen->setBusy(false);
    // An answer that is neither done nor final leaves open what happened, so the squad is fetched
    // again. New skills don't come from here but through OnPlayerTrained.
    if (!answer.isDone && !answer.isFinal) return Load();  // look what holds
    if (answer.player) CardLessons::praiseFirstTraining(*answer.player);
  };
  PlayerDeals::Instance().TrainPlayer(*ChosenOne(), offer_, {*this, onAnswer}, isHomegrown);
}

void TrainingPersonal_Slide::OnPlayerTrained(const Player& trained) {
  const auto known = std::ranges::find(players_, trained.id, &Player::id);
  if (known == players_.end()) return;
  // The answer may leave out what a training doesn't change.
  const Player before = std::exchange(*known, trained);
  // What was known is merged back in: homegrown stays true once set, and a potential of 80
  // survives an answer that gives 0.
  known->homegrown |= before.homegrown;
  known->potential = std::max(known->potential, before.potential);
  ShowPlayers(true);
  // The user may have chosen somebody else meanwhile; then the row is renewed but the panel stays
  // as it is.
  if (trained.id != chosen_) return;
  chosen->show(*known, offer_);
  chosen->revealGains(*known);
}

void TrainingPersonal_Slide::ChooseFocus() {
  openModal(CustomTrainingModal{.player = *ChosenOne(),
                                .onChanged = {*this, [this, id = chosen_](const Player::CustomTraining& training) {
                                                // The player is looked up by id because the list may
                                                // have been sorted or reloaded while the modal was
                                                // open.
                                                const auto player = std::ranges::find(players_, id, &Player::id);
                                                if (player == players_.end()) return;
                                                player->customTraining = training;
                                                if (id == chosen_) chosen->show(*player, offer_);
                                              }}});
}
