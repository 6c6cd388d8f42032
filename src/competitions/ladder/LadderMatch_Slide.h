#pragma once

#include "competitions/ladder/LadderRivalCard.h"
#include "competitions/tour/prizes/SeasonRewards_ModalContent.h"
#include "ui/navigation/Slide.h"
#include "ui/orders/Order.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/Waiting.h"

/// The club's place on the ladder, and three rivals to challenge. After such a match the points it has brought are
/// counted in here.
class LadderMatch_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(LadderMatch_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Label, ladderHeader)
  WIDGET(SceneItem, ladderGains)
  WIDGET(Label, ladderGainsLabel)
  WIDGET(Countdown, timerText)
  WIDGET(Label, worldRankValue)
  WIDGET(Label, countryRankValue)
  WIDGET(Label, franchiseRankValue)
  WIDGET(Label, leagueLevelRankValue)
  WIDGET(MainButton, showMoreButton)
  WIDGET(LadderRivalCard, firstRival)
  WIDGET(LadderRivalCard, secondRival)
  WIDGET(LadderRivalCard, thirdRival)
  WIDGET(SceneItem, claimHolder)
  WIDGET(MainButton, claimRewardsBtn)
  WIDGET(SceneItem, challengeBlockHolder)
  WIDGET(Label, challengeBlockLabel)
  Q_PROPERTY(bool hasLost MEMBER hasLost_ NOTIFY gained)  // points, in the last match

 Q_SIGNALS:
  void gained();

 protected:
  void OnShow() override;

 private:
  void OnData(const LadderReply& reply);
  void ShowPlace(const LadderReply& reply);
  void ShowRivals(const LadderReply& reply);
  void HideRivals();
  void AnimateLadderGainPoints(int rating, int gain);
  void ShowDailyLimit(const QString& limit);
  void ShowBlock(const QString& why);  // in place of the rivals
  void ChallengeOpponent(const LadderRival& rival);
  void RefuseChallenge(const Order::Refusal& refusal);

  bool hasLost_ = false;
  std::size_t rewardsTold_ = 0;
};
