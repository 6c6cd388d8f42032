#pragma once

#include "core/config/ConfigManager.h"
#include "fans/section/FanSectionReply.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/clubs/TeamFigures.h"
#include "ui/widgets/controls/MainButton.h"

/// Both crowds sing against each other, and a bar shows who leads. After a win a chest stands between them.
class FanDuelView : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(FanDuelViewBehaviour)
  WIDGET(TeamFigures, homeFans)
  WIDGET(TeamFigures, awayFans)
  WIDGET(ShirtPicture, homeTeamTshirt)
  WIDGET(ShirtPicture, awayTeamTshirt)
  WIDGET(Label, questHomeTeamName)
  WIDGET(Label, questAwayTeamName)
  WIDGET(Label, questHomeTeamPoints)
  WIDGET(Label, questAwayTeamPoints)
  WIDGET(Label, questDescription)
  WIDGET(Picture, questGiftImg)
  WIDGET(Countdown, questTimer)
  WIDGET(MainButton, buttonClaimReward)
  Q_PROPERTY(QColor homeColour MEMBER homeColour_ NOTIFY shown)
  Q_PROPERTY(QColor awayColour MEMBER awayColour_ NOTIFY shown)
  Q_PROPERTY(double homeShare MEMBER homeShare_ NOTIFY shown)
  Q_PROPERTY(bool isWon MEMBER isWon_ NOTIFY shown)

 public:
  void Show(const FanDuel& duel);

 Q_SIGNALS:
  void shown();

 private:
  void ClaimReward(int chestRarity);

  QColor homeColour_, awayColour_;
  double homeShare_ = 0.5;
  bool isWon_ = false;
};
