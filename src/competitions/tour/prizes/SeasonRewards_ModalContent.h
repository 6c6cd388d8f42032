#pragma once

#include "competitions/tour/prizes/SeasonReward.h"
#include "platform/items/Picture.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"

struct SeasonRewardsModal {
  static constexpr auto modal = "SeasonRewards_ModalContent";
  const char* titleTerm;
  const char* claimCall;
  std::vector<SeasonReward> rewards;
  Callback<QString> onClaimed = {};  // hears the ranking
};

/// What the club's place in one of the rankings has brought.
class SeasonRewardRow : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SeasonRewardRowBehaviour)
  WIDGET(Label, ranking)
  WIDGET(Picture, image)
  WIDGET(Label, amount)
  WIDGET(MainButton, claimBtn)

 public:
  void show(const SeasonReward& reward);
  void showClaimed();
};

/// The rewards of the last season, each with its own button. It closes when all have been claimed and seen.
class SeasonRewards_ModalContent : public SceneItem, public ModalContent<SeasonRewardsModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(SeasonRewards_ModalContentBehaviour)
  WIDGET(SceneItem, rows)
  Q_PROPERTY(QString titleTerm MEMBER titleTerm_ NOTIFY titleChanged)

 public:
  void Set(const SeasonRewardsModal& opened) override;

 Q_SIGNALS:
  void titleChanged();

 private:
  void ClaimReward(const SeasonRewardsModal& from, const QString& ranking, SeasonRewardRow& row);

  QString titleTerm_;
  std::size_t left_ = 0;
};
