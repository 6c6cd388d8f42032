/*
 * Carries achievements into the list as rows of one or two. AchievementPairView fills the two
 * cells, and the row classes below only bind it to one data type each, so that pairs to claim get
 * a cell of their own.
 */
#pragma once

#include "club/achievements/AchievementCell.h"
#include "ui/widgets/lists/Scroller.h"

/// Two achievements beside each other, or one.
struct AchievementPair : ScrollerData {
  // Never empty: show() takes front() without asking.
  std::vector<Achievement> both;
  Zarvo::Club club;
};
/// What can be claimed takes more room.
struct ClaimablePair : AchievementPair {};

class AchievementPairView : public CellView {
  Q_OBJECT
  QML_ANONYMOUS
  WIDGET(AchievementCell, first)
  WIDGET(AchievementCell, second)

 protected:
  void show(const AchievementPair& row) {
    // Set both ways, so that a view which showed a lone achievement can show two afterwards.
    second->setActive(row.both.size() > 1);
    first->SetData(row.both.front(), row.club);
    if (row.both.size() > 1) second->SetData(row.both.back(), row.club);
  }
};

class AchievementRow : public AchievementPairView, public ScrollerCellView<AchievementPair> {
  Q_OBJECT
  QML_NAMED_ELEMENT(AchievementRowBehaviour)

 public:
  void SetData(const AchievementPair& row) override { show(row); }
};

class ClaimRow : public AchievementPairView, public ScrollerCellView<ClaimablePair> {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClaimRowBehaviour)

 public:
  void SetData(const ClaimablePair& row) override { show(row); }
};
