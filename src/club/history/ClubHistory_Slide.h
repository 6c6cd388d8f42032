#pragma once

#include "club/achievements/AchievementMedal.h"
#include "club/history/ClubHistoryReply.h"
#include "club/history/MatchShares.h"
#include "club/history/TrophyCount.h"
#include "presentation3d/items/PhotoShootRequester.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/controls/ButtonClickBehaviour.h"
#include "ui/widgets/controls/MainButton.h"

/// A club's past at a glance: its trophies, how its matches went, its biggest win and its latest sale. Each leads on to
/// a page of its own. Of another club the best achievement is shown, too.
class ClubHistory_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubHistory_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Label, statsFoundedLabel)
  WIDGET(Label, statsLastLoginLabel)
  WIDGET(TrophyCount, league)
  WIDGET(TrophyCount, cup)
  WIDGET(TrophyCount, championsLeague)
  WIDGET(Label, statsMatchesLabel)
  WIDGET(MatchShares, shares)
  WIDGET(Label, statsGDLabel)
  WIDGET(Label, statsGoalDiffLabel)
  WIDGET(Label, statsPointsLabel)
  WIDGET(MainButton, buttonStats)
  WIDGET(Label, recordsScoreLabel)
  WIDGET(Label, recordsOpponentLabel)
  WIDGET(Label, recordsDateLabel)
  WIDGET(MainButton, buttonRecords)
  WIDGET(SceneItem, transfersObj)  // the latest sale
  WIDGET(PhotoShootRequester, playerPicture)
  WIDGET(ButtonClickBehaviour, playerCard)
  WIDGET(Label, playerName)
  WIDGET(Label, transferPrice)
  WIDGET(Label, transferDate)
  WIDGET(Label, noTransfersLabel)
  WIDGET(MainButton, buttonTransfers)
  WIDGET(MainButton, buttonAchievements)
  WIDGET(SceneItem, achObj)  // the best achievement of another club
  WIDGET(AchievementMedal, achIcon)
  WIDGET(Label, achievementName)
  WIDGET(Label, achProgress)
  Q_PROPERTY(int rarity MEMBER rarity_ NOTIFY changed)  // of the player who was sold

 public:
  QString GetSlideName() const override;

 Q_SIGNALS:
  void changed();

 protected:
  void OnShow() override;

 private:
  void ShowHistory(const ClubHistoryReply& reply);
  void ShowPerformance(const ClubHistoryReply::Performance& sum);
  void ShowBiggestWin(const ClubHistoryReply::Win& win);
  void ShowLatestSale(const std::vector<Sale>& sales);
  void ShowAchievement(const std::optional<ClubHistoryReply::Achievement>& achievement);

  int rarity_ = 0;
};
