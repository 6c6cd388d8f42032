/*
 * Runs the squad page: loads the club's players, keeps them in one list, and shows that list as a
 * book or in one of two scrollers. Showing the page connects the card, the deals and the request
 * for players; a reply fills the list, may start a lesson, and leads to the chosen view. Sales and
 * trainings change the same list. The id of the taught player steers the order and the pointing
 * hand, until a card opens, a page turns or an order is chosen.
 */
#include "squad/Squad_Slide.h"

#include "account/OwnClub.h"
#include "account/Stored.h"
#include "players/PlayerCard.h"
#include "players/PlayerDeals.h"
#include "players/rows/SimpleCellView.h"
#include "squad/SquadFilter_ModalContent.h"
#include "squad/SquadLessons.h"
#include "squad/SquadReply.h"
#include "squad/lists/AdvancedCellView.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/navigation/PageManager.h"

namespace {

StoredInt chosenOrder{"SquadSortingOption", 5};
StoredInt chosenView{"SquadDispByOption"};

// A stored number outside QUALITY to POTENTIAL gives DONT_SORT, so the cast cannot yield an order
// beyond that range.
SortingOption storedOrder() {
  const int stored = chosenOrder;
  const bool isOrder = stored >= int(SortingOption::QUALITY) && stored <= int(SortingOption::POTENTIAL);
  return isOrder ? SortingOption(stored) : SortingOption::DONT_SORT;
}

template <class Row>
void openCard(const Row& row) {
  PlayerCard::GeneratePlayerCard3D(row.playerData.id);
}

}  // namespace

// Every stored number but those of BOOK and LIST, 0 and 1, counts as STATS.
int Squad_Slide::displayOption() const {
  const int stored = chosenView;
  return stored == BOOK || stored == LIST ? stored : STATS;
}

void Squad_Slide::OnShow() {
  simpleSquadScroller->AddKind<SimpleCellView>(openCard<SimpleScrollerData>);
  advancedSquadScroller->AddKind<AdvancedCellView>(openCard<AdvancedScrollerData>);
  advancedSquadScroller->AddKind<GoalkeeperHeadCellView>();
  buttonFilter->ButtonClick = [this] { OpenFilter(); };
  binder->OnGoToNextPage = [this] {
    CompleteTutorial();
    SquadLessons::firstPageTurned();
  };
  PlayerCard::OnPlayerCard3DSpawn.add(*this, [this] {
    taughtPlayer_ = 0;
    hand_.hide();
  });
  PlayerDeals& deals = PlayerDeals::Instance();
  deals.OnPlayerSold.add(*this, [this](qint64 player) { RemovePlayerElementFromData(player); });
  deals.OnPlayerTrained.add(*this, [this](const Zarvo::Player& player) { OnPlayerTrained(player); });
  const QString club = QString::number(ownClub().id);
  waiting->Load<SquadReply>({"player/get-players", {{"club_id", club}}}, [this](const SquadReply& squad) {
    // Must be asked before the list is replaced below: only a reply that meets an empty list may
    // start a lesson.
    const bool isFirst = savedPlayerList_.empty();
    // Compares ids alone and ignores their order, so a player with new skills still leaves the
    // squad the same.
    const bool isSame =
        std::ranges::is_permutation(squad.players, savedPlayerList_, {}, &Zarvo::Player::id, &Zarvo::Player::id);
    savedPlayerList_ = squad.players;
    if (isFirst) taughtPlayer_ = SquadLessons::begin(savedPlayerList_);
    if (!isSame || displayOption() != BOOK) return ShowView();
    for (const Zarvo::Player& player : squad.players) binder->RefreshPlayer(player);  // the book stays at its page
  });
}

void Squad_Slide::OpenFilter() {
  hand_.hide();
  openModal(SquadFilterModal{.view = displayOption(),
                             .order = order_,
                             .OnDisplaySelect = {*this,
                                                 [this](int view) {
                                                   if (view == displayOption()) return;
                                                   chosenView = view;
                                                   ShowView();
                                                 }},
                             .OnFilterSelect = {*this, [this](SortingOption order) {
                                                  chosenOrder = int(order);
                                                  order_ = order;
                                                  // A chosen order ends the lesson; otherwise the
                                                  // taught player would still be put before all
                                                  // others.
                                                  taughtPlayer_ = 0;
                                                  Q_EMIT viewChanged();
                                                  ShowPlayers();
                                                }}});
}

void Squad_Slide::ShowView() {
  const int view = displayOption();
  // A lesson sorts by quality without touching the stored order, which returns with the next
  // ShowView after the lesson.
  order_ = taughtPlayer_ ? SortingOption::QUALITY : storedOrder();
  binder->setActive(view == BOOK);
  squadListAdvancedView->setActive(view == LIST);
  squadListView->setActive(view == STATS);
  Q_EMIT viewChanged();
  hand_.hide();
  playerCount->setText(QString::number(savedPlayerList_.size()));
  if (view != BOOK) return ShowPlayers();
  // During a lesson the list comes ready with the taught player in front, so the binder gets
  // DONT_SORT instead of an order that could move him.
  binder->Activate(SortedPlayers(), taughtPlayer_ ? SortingOption::DONT_SORT : order_);
  SetupTutorialHand();
}

std::vector<Zarvo::Player> Squad_Slide::SortedPlayers() const {
  std::vector<Zarvo::Player> players = savedPlayerList_;
  sortPlayers(players, order_);
  // Moves the taught player to the front and leaves the others in order: 7, 4, 9 becomes 9, 7, 4
  // when 9 is taught.
  std::ranges::stable_partition(players, [this](const auto& player) { return player.id == taughtPlayer_; });
  return players;
}

/// Shows how to turn the pages, as soon as nothing lies over the book.
void Squad_Slide::SetupTutorialHand() {
  constexpr auto hint = "hint";
  constexpr double often = 0.5;  // seconds
  // This runs again when the book is shown anew or a page is turned, so the earlier repeating call
  // has to go first, or two would run side by side.
  tweens().cancelCalls(*this, hint);
  if (!taughtPlayer_ && isDone(TutorialEvent::SQUAD_BINDER_SWIPE_TUTORIAL)) return;
  tween::every(
      *this, often, often,
      [this] {
        if (hand_.isShown() || displayOption() != BOOK || PageManager::Instance().IsCovered() ||
            PlayerCard::PlayerCard3DIsActive())
          return;
        using enum TutorialHandController::TutorialHandState;
        // SortedPlayers has put the taught player first, so the front place is his.
        taughtPlayer_ ? hand_.pointAt(*binder->Places().front(), {40, -40})
                      : hand_.swipeAbove(*binder->buttonRight, SWIPE_LEFT);
      },
      hint);
}

/// The first turned page ends the lesson about turning pages.
void Squad_Slide::CompleteTutorial() {
  taughtPlayer_ = 0;
  hand_.hide();
  markDone(TutorialEvent::SQUAD_BINDER_SWIPE_TUTORIAL);
  // With the id cleared and the swipe marked as done, this only cancels the repeating call and
  // starts no new one.
  SetupTutorialHand();
}

void Squad_Slide::onDisable() {
  hand_.hide();
  Slide::onDisable();
}

void Squad_Slide::ShowPlayers(bool keepsPosition) {
  if (displayOption() == BOOK) return binder->SortPlayers(order_);
  const std::vector<Zarvo::Player> sorted = SortedPlayers();
  displayOption() == LIST ? FillSquadAdvancedData(sorted, keepsPosition) : FillSquadSimpleData(sorted, keepsPosition);
}

void Squad_Slide::FillSquadSimpleData(const std::vector<Zarvo::Player>& sorted, bool keepsPosition) {
  Scroller::Rows rows;
  for (const Zarvo::Player& player : sorted) rows.push_back(std::make_shared<SimpleScrollerData>(player, rows.size()));
  simpleSquadScroller->SetRows(rows, keepsPosition);
}

/// Goalkeepers have other skills, so they are listed below a head of their own.
void Squad_Slide::FillSquadAdvancedData(const std::vector<Zarvo::Player>& sorted, bool keepsPosition) {
  Scroller::Rows rows;
  const auto add = [&](bool areGoalkeepers) {
    for (const Zarvo::Player& player : sorted) {
      if (player.isGoalkeeper != areGoalkeepers) continue;
      // The index counts the head too: after two field players at 0 and 1 the head is row 2, and
      // the first goalkeeper gets 3.
      rows.push_back(std::make_shared<AdvancedScrollerData>(player, rows.size()));
    }
  };
  add(false);
  rows.push_back(std::make_shared<GoalkeeperHeadData>());
  add(true);
  advancedSquadScroller->SetRows(rows, keepsPosition);
}

void Squad_Slide::RemovePlayerElementFromData(qint64 playerId) {
  std::erase_if(savedPlayerList_, [=](const Zarvo::Player& player) { return player.id == playerId; });
  playerCount->setText(QString::number(savedPlayerList_.size()));
  if (displayOption() != BOOK) ShowPlayers(true);  // the book removes the player by itself
}

void Squad_Slide::OnPlayerTrained(const Zarvo::Player& player) {
  const auto known = std::ranges::find(savedPlayerList_, player.id, &Zarvo::Player::id);
  if (known == savedPlayerList_.end()) return;
  *known = player;
  // ShowPlayers sorts again, since the training may have changed his rank.
  displayOption() == BOOK ? binder->RefreshPlayer(player) : ShowPlayers(true);
}
