#pragma once

#include "competitions/tour/WorldTourTier.h"
#include "competitions/tour/prizes/RewardTrack.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/lists/CustomSwipe.h"

struct LifetimeRewardsReply {
  std::vector<LifetimeReward> rewards;
};
void read(const Json& json, LifetimeRewardsReply& reply);

/// A level in the row above the prizes.
class TierBadge : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TierBadgeBehaviour)
  WIDGET(Picture, badge)
  WIDGET(Label, name)
  WIDGET(Label, points)
  Q_PROPERTY(bool isChosen MEMBER isChosen_ NOTIFY changed)

 public:
  void show(WorldTourTier tier, bool isChosen);

 Q_SIGNALS:
  void changed();

 private:
  bool isChosen_ = false;
};

/// All prizes of a level, four at a time. A swipe or an arrow turns the page; after the last one the next level comes.
/// The highest level has as many lists of prizes as the server knows.
class AllRewards : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(AllRewardsBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(SceneItem, tiers)
  WIDGET(RewardTrack, track)
  WIDGET(Label, pointsLabel)
  WIDGET(MainButton, previousBtn)
  WIDGET(MainButton, nextBtn)
  WIDGET(MainButton, closeBtn)
  WIDGET(CustomSwipe, swipe)
  Q_PROPERTY(int page MEMBER page_ NOTIFY changed)
  Q_PROPERTY(int pages READ pages NOTIFY changed)

 public:
  static constexpr int rewardsOnPage = 4;

  /// Opens at the page that the user plays for.
  void Show(int points);
  void PreviousPage();
  void NextPage();
  int pages() const { return (int(rewards_.size()) + rewardsOnPage - 1) / rewardsOnPage; }

 Q_SIGNALS:
  void changed();

 protected:
  void componentComplete() override;

 private:
  enum class OpenAt { First, Last, User };
  /// The level that somebody with so many points plays for.
  void Load(int points, OpenAt openAt);
  void ShowPage(int page);
  void ShowTiers();
  int PageOfUser() const;
  int PointsBefore() const;

  std::vector<LifetimeReward> rewards_;
  WorldTourTier tier_ = WorldTourTier::ROOKIE;
  bool isLastList_ = false;
  int points_ = 0;
  int next_ = 0;  // where the prize stands that the user plays for
  int page_ = 0;
};
