#pragma once

#include "competitions/brackets/KnockOutColumn.h"
#include "competitions/brackets/NextTie.h"
#include "ui/widgets/controls/MainButton.h"
#include "ui/widgets/lists/CustomSwipe.h"

struct KnockOutRound {
  QString name;
  Scroller::Rows rows;  // KnockOutTie, or KnockOutGroup at the beginning
  bool isCurrent = false;
};

/// A knock-out cup as a board: a column for each round, of which three are in sight. A swipe moves it by one. The first
/// column in sight stands close together, and each tie between the two that feed it; scrolling one column moves the
/// others along. What the user's club plays next stands at the lower right, where the board has room.
class KnockOutScroller : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(KnockOutScrollerBehaviour)
  WIDGET(SceneItem, scheduleBoard)
  WIDGET(CustomSwipe, swipe)
  WIDGET(MainButton, buttonBack)
  WIDGET(MainButton, buttonForward)
  WIDGET(NextTie, nextTie)
  Q_PROPERTY(QSizeF matchCellSize MEMBER matchCellSize NOTIFY matchCellSizeChanged)

 public:
  static constexpr int VISIBLE_DIVISIONS = 3;
  static constexpr double dragAnimationTime = 0.26;  // seconds

  /// Opens with that column in the middle where it can be. From another bracket the board comes in from the side to
  /// which the swipe went: 1 for the right one.
  void SetupScroller(std::vector<KnockOutRound> rounds, int currentRoundClub, int comesFrom = 0);
  /// One round on, or back.
  void Move(int direction);

  int FirstInSight() const { return anchor_; }  // number of a column
  const KnockOutColumn& Column(int number) const { return *columns_.at(std::size_t(number)); }

  /// Run by a scroll beyond the last column, or before the first; may be empty.
  std::function<void()> ScrollBeyondRightSide, ScrollBeyondLeftSide;

  QSizeF matchCellSize;  // of a tie; a column is as wide

 Q_SIGNALS:
  void matchCellSizeChanged();

 protected:
  void componentComplete() override;
  void geometryChange(const QRectF& now, const QRectF& before) override;

 private:
  void LayOut();
  int PlaceOfOwnTie();
  void ShowOwnTie();
  void Fill(KnockOutColumn& column, const KnockOutRound& round);
  void SpaceOut(KnockOutColumn& column, double spacing);
  void ShowColumns(int first, int last);
  void ShowWaysOn();
  void ShowNextTie();
  void Follow(const KnockOutColumn& leader);
  void PlaceLine(const KnockOutColumn& column, CellView& cell) const;
  int LastAnchor() const { return int(rounds_.size()) - VISIBLE_DIVISIONS; }

  std::vector<KnockOutRound> rounds_;
  std::vector<KnockOutColumn*> columns_;
  int anchor_ = 0;
  int ownTie_ = -1;  // its place in the first column in sight
  bool isMoving_ = false;
  bool isFollowing_ = false;
};
