/*
 * Shows a cup as columns on one wide board, which is shifted so that column anchor_ stands at the
 * left edge. SetupScroller stores the rounds, adds the columns they need and calls LayOut, which
 * fills, places and spaces all of them. Move then shifts the board by one column and changes the
 * gaps on the way. Follow keeps the columns in sight at the same share of their length; isMoving_
 * and isFollowing_ stop it from answering to scrolling that the code itself causes.
 */
#include "competitions/brackets/KnockOutScroller.h"

#include "account/OwnClub.h"
#include "competitions/brackets/KnockOutGroupView.h"
#include "competitions/brackets/KnockOutTieView.h"
#include "core/sound/SoundConfig.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"

namespace {

/// Empty places between two ties, in the first, second and third column in sight: so each tie stands halfway between
/// the two whose winners meet in it.
constexpr std::array spacings{0, 1, 3};

bool isOwnTie(const std::shared_ptr<ScrollerData>& row) {
  const auto isOwnClub = [](const Zarvo::Club& club) { return club.id == ownClub().id; };
  // A row is a tie or a group, and only its real type tells which; a row of another type is never
  // the user's.
  if (const auto* tie = dynamic_cast<const KnockOutTie*>(row.get())) return tie->has(ownClub().id);
  const auto* group = dynamic_cast<const KnockOutGroup*>(row.get());
  return group && std::ranges::any_of(group->group.table, isOwnClub);
}

}  // namespace

void KnockOutScroller::componentComplete() {
  SceneItem::componentComplete();
  swipe->OnSwipeLeft = buttonBack->ButtonClick = [this] { Move(-1); };
  swipe->OnSwipeRight = buttonForward->ButtonClick = [this] { Move(1); };
}

void KnockOutScroller::geometryChange(const QRectF& now, const QRectF& before) {
  SceneItem::geometryChange(now, before);
  // Before the first SetupScroller there is no column, and LayOut would fail when it asks for the
  // one at anchor_.
  if (now.size() != before.size() && !rounds_.empty()) LayOut();
}

void KnockOutScroller::SetupScroller(std::vector<KnockOutRound> rounds, int currentRoundClub, int comesFrom) {
  const bool isOpenAlready = !rounds_.empty() && comesFrom == 0;
  rounds_ = std::move(rounds);
  // Columns are only added. Those left over from a longer cup stay, and ShowColumns hides them.
  while (columns_.size() < rounds_.size()) {
    auto* column = copyTemplate<KnockOutColumn>("KnockOutColumn", scheduleBoard);
    column->list->OnScrolled.add(*this, [this, column](double) { Follow(*column); });
    column->list->OnCellVisibilityChanged.add(*this,
                                              [this, column](CellView* cell, bool) { PlaceLine(*column, *cell); });
    columns_.push_back(column);
  }
  ShowNextTie();
  // Puts the wanted column in the middle. Of seven rounds the last anchor is 4: column 5 gives 4
  // and stands in the middle, column 6 is held at 4 and stands at the right, column 0 is held at 0
  // and stands at the left.
  anchor_ = std::clamp(currentRoundClub - 1, 0, LastAnchor());
  LayOut();
  // Must follow LayOut, which gives the lists the rows that are searched here. If the cup was open
  // already, the list moves only when the own tie has changed its place.
  const int before = std::exchange(ownTie_, PlaceOfOwnTie());
  if (!isOpenAlready)
    ShowOwnTie();
  else if (ownTie_ != before)  // in the next frame: the lists first go back to where the user had scrolled them
    tween::after(*this, 0, [this] { ShowOwnTie(); });
  if (comesFrom == 0) return;
  const double place = scheduleBoard->x();
  // Starts after LayOut, which cancels the tweens of this item and sets the place where the board
  // has to end. With comesFrom 1 it starts one column further right.
  tween::value(*this, place + comesFrom * matchCellSize.width(), place, dragAnimationTime, [this](double x) {
    scheduleBoard->setX(x);
  }).ease(ease::outQuad);
  scheduleBoard->setOpacity(0);
  tween::fadeTo(*scheduleBoard, 1, dragAnimationTime);
}

int KnockOutScroller::PlaceOfOwnTie() {
  const auto& rows = Column(anchor_).list->GetRows();
  const auto own = std::ranges::find_if(rows, isOwnTie);
  return own == rows.end() ? -1 : int(own - rows.begin());
}

/// Scrolls to the tie of the user's club. The one above it stays in sight, since its winner may be the next opponent.
void KnockOutScroller::ShowOwnTie() {
  if (ownTie_ >= 0) Column(anchor_).list->JumpToDataIndex(std::max(0, ownTie_ - 1));
}

void KnockOutScroller::LayOut() {
  tweens().cancel(*this);
  // The board goes straight to its place, so a move that was under way is over. Left set, this
  // flag would make Move and Follow ignore the user.
  isMoving_ = false;
  // Read before the lists are filled and spaced, and set again at the end, because both change
  // their length.
  const double scrolled = Column(anchor_).list->normalizedPosition();
  scheduleBoard->setX(-anchor_ * matchCellSize.width());
  for (std::size_t i = 0; i < rounds_.size(); ++i) {
    columns_[i]->setPosition({double(i) * matchCellSize.width(), 0});
    columns_[i]->setSize({matchCellSize.width(), height()});
    Fill(*columns_[i], rounds_[i]);
    // Columns out of sight get the gap of the nearest edge: with anchor 1, column 0 gets 0 and
    // column 5 gets 3. So a column that comes into sight already has a fitting gap to start from.
    SpaceOut(*columns_[i], spacings[std::size_t(std::clamp(int(i) - anchor_, 0, VISIBLE_DIVISIONS - 1))]);
  }
  ShowColumns(anchor_, anchor_ + VISIBLE_DIVISIONS - 1);
  Column(anchor_).list->setNormalizedPosition(scrolled);
  ShowWaysOn();
}

void KnockOutScroller::Fill(KnockOutColumn& column, const KnockOutRound& round) {
  column.header->setText(round.name);
  column.setCurrent(round.isCurrent);
  column.list->AddKind<KnockOutTieView>(matchCellSize.height());
  column.list->AddKind<KnockOutGroupView>(2 * matchCellSize.height());
  column.list->SetRows(round.rows);
}

void KnockOutScroller::SpaceOut(KnockOutColumn& column, double spacing) {
  column.spacing = spacing;
  // With half a gap before the first tie, the columns meet: at gap 1 its middle is one height
  // down, halfway between the middles at 0.5 and 1.5 of the column before.
  column.list->Spread(spacing * matchCellSize.height(), spacing * matchCellSize.height() / 2);
  for (int i = column.list->FirstVisibleIndex(); i <= column.list->LastVisibleIndex(); ++i) {
    if (CellView* cell = column.list->CellViewAt(i)) PlaceLine(column, *cell);
  }
}

void KnockOutScroller::PlaceLine(const KnockOutColumn& column, CellView& cell) const {
  auto* tie = qobject_cast<KnockOutTieView*>(&cell);
  // Half the distance between the middles of two neighbours: half a height at gap 0, two heights
  // at gap 3. The upper tie of a pair has an even index and its line goes down, the lower one's
  // goes up. Groups have no line.
  const double reach = (1 + column.spacing) * matchCellSize.height() / 2;
  if (tie) tie->SetReach(cell.dataIndex() % 2 == 0 ? reach : -reach);
}

void KnockOutScroller::ShowColumns(int first, int last) {
  for (int i = 0; i < int(columns_.size()); ++i) {
    columns_[std::size_t(i)]->setActive(i >= first && i <= last && i < int(rounds_.size()));
  }
}

void KnockOutScroller::ShowWaysOn() {
  buttonBack->setActive(anchor_ > 0 || ScrollBeyondLeftSide);
  buttonForward->setActive(anchor_ < LastAnchor() || ScrollBeyondRightSide);
}

void KnockOutScroller::ShowNextTie() {
  nextTie->setActive(false);
  for (const KnockOutRound& round : rounds_) {
    for (const auto& row : round.rows) {
      const auto* tie = dynamic_cast<const KnockOutTie*>(row.get());
      if (!tie || !tie->isOpen() || !tie->has(ownClub().id)) continue;
      nextTie->setActive(true);
      // An open tie has its next match: with both teams known, the constructor leaves winner at -1
      // only after it has stored a leg to be played. A tie found in a later round replaces an
      // earlier one.
      nextTie->show(round.name, *tie->next);
    }
  }
}

void KnockOutScroller::Follow(const KnockOutColumn& leader) {
  if (isFollowing_ || isMoving_ || !leader.isActive()) return;
  // Setting the other lists makes them report scrolling too, which would lead back here without
  // end.
  isFollowing_ = true;
  for (KnockOutColumn* column : columns_) {
    if (column == &leader || !column->isActive()) continue;
    column->list->stop();
    column->list->setNormalizedPosition(leader.list->normalizedPosition());
  }
  isFollowing_ = false;
}

void KnockOutScroller::Move(int direction) {
  if (isMoving_ || rounds_.empty()) return;
  const int next = anchor_ + direction;
  if (next < 0 || next > LastAnchor()) {
    const auto& beyond = direction < 0 ? ScrollBeyondLeftSide : ScrollBeyondRightSide;
    if (beyond) beyond();
    return;
  }
  sounds().cupSwipe.Play();
  const double scrolled = Column(anchor_).list->normalizedPosition(), from = scheduleBoard->x();
  // Four columns are in sight during the move, the one that leaves and the one that comes
  // included: from 1 to 2 these are 1 to 4.
  ShowColumns(std::min(anchor_, next), std::max(anchor_, next) + VISIBLE_DIVISIONS - 1);
  anchor_ = next;
  isMoving_ = true;
  ShowWaysOn();
  std::array<double, VISIBLE_DIVISIONS> before{};
  for (std::size_t i = 0; i < before.size(); ++i) before[i] = columns_[std::size_t(next) + i]->spacing;
  // Runs after Move has returned, so it holds copies of the starting values. It reads anchor_
  // itself, which is the new one by now and stays so, since Move does nothing while isMoving_ is
  // set.
  const auto step = [=, this](double share) {
    scheduleBoard->setX(std::lerp(from, -anchor_ * matchCellSize.width(), share));
    for (std::size_t i = 0; i < before.size(); ++i) {
      KnockOutColumn& column = *columns_[std::size_t(anchor_) + i];
      SpaceOut(column, std::lerp(before[i], spacings[i], share));
      // The new gaps have changed the length of the list, so its share has to be set again at each
      // step.
      column.list->setNormalizedPosition(scrolled);
    }
  };
  tween::value(*this, 0, 1, dragAnimationTime, step).ease(ease::outQuad).onEnd([this] {
    isMoving_ = false;
    ShowColumns(anchor_, anchor_ + VISIBLE_DIVISIONS - 1);
  });
}
