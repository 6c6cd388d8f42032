/*
 * Declares a panel whose rewards are claimed row by row. Its owner may replace the server call and
 * what follows the last claim.
 */
#pragma once

#include "competitions/tour/prizes/SeasonReward.h"
#include "platform/Callback.h"
#include "platform/items/Picture.h"
#include "ui/widgets/controls/MainButton.h"

/// What the club's place in one of the rankings has brought.
class SeasonRewardRow : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SeasonRewardRowBehaviour)
  WIDGET(Label, ranking)
  WIDGET(Picture, image)
  WIDGET(Label, amount)
  WIDGET(MainButton, claimBtn)

 public:
  explicit SeasonRewardRow(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void Show(const SeasonReward& reward);
  void ShowClaimed();
};

/// The rewards of the last season, each with its own button.
class SeasonRewards : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SeasonRewardsBehaviour)
  WIDGET(SceneItem, rows)
  WIDGET(MainButton, closeButton)

 public:
  explicit SeasonRewards(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void Show(const std::vector<SeasonReward>& rewards);
  // Goes by the rows themselves, so it is false until Show has placed one.
  bool isFilled() const { return !rows->childItems().isEmpty(); }
  static void OpenRanking();

  // Read anew at each claim, so another call must be set before the click.
  QString claimCall = "world-tour/claim-season-reward";
  Callback<> OnLastClaimed = OpenRanking;

 private:
  void ClaimReward(const QString& ranking, SeasonRewardRow& row);

  // Claims still open: of 3 rewards, 2 once the first is granted.
  int numberOfRewards_ = 0;
};
