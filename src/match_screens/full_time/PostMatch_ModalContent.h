#pragma once

#include "presentation3d/items/PlayerModel.h"
#include "ui/modals/MatchModals.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/controls/MainButton.h"

/// The whistle has gone: one word for the result, players who feel the same, and the earnings, which count up and fly
/// to the top bar once the account has them.
class PostMatch_ModalContent : public SceneItem, public ModalContent<PostMatchModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(PostMatch_ModalContentBehaviour)
  Q_PROPERTY(QStringList breakdown MEMBER breakdown_ NOTIFY changed)
  Q_PROPERTY(bool isWon READ isWon NOTIFY changed)
  Q_PROPERTY(bool hasRevenue MEMBER hasRevenue_ NOTIFY changed)
  Q_PROPERTY(bool hasBonus MEMBER hasBonus_ NOTIFY changed)
  Q_PROPERTY(QColor colour READ colour NOTIFY changed)
  Q_PROPERTY(QString trophy MEMBER trophy_ NOTIFY changed)
  WIDGET(SceneItem, banner)
  WIDGET(Label, header)
  WIDGET(Label, score)
  WIDGET(ShirtPicture, homeShirt)
  WIDGET(ShirtPicture, awayShirt)
  WIDGET(PlayerModel, hero)
  WIDGET(PlayerModel, leftMate)
  WIDGET(PlayerModel, rightMate)
  WIDGET(Label, homeClub)
  WIDGET(Label, awayClub)
  WIDGET(SceneItem, confettiHolder)
  WIDGET(Label, matchRevenueAmount)
  WIDGET(Label, victoryBonusAmount)
  WIDGET(Label, xpAdded)
  WIDGET(Label, staffText)
  WIDGET(Picture, staffImage)
  WIDGET(Label, routineEarned)
  WIDGET(SceneItem, regPanel)
  WIDGET(SceneItem, challengePanel)
  WIDGET(Label, challengePoints)
  WIDGET(SceneItem, tutPanel)  // in place of the earnings
  WIDGET(MainButton, buttonClose)

 public:
  enum class result { win, loose, draw, unknown };

  void Set(const PostMatchModal& match) override;
  void Close() override;
  bool IsNews() const override { return true; }
  bool IsLit() const override { return true; }
  /// A new login leads back to the match that has just ended.
  bool Tells(const PostMatchModal& match) const override { return match.untold > 0 && match.untold == untold_; }
  bool isWon() const { return outcome_ == result::win; }
  QColor colour() const;  // of the result
  /// When the account has what was earned.
  void FlyBabyFly();

 Q_SIGNALS:
  void changed();

 protected:
  void onEnable() override;
  void onDisable() override;

 private:
  static result ResultOf(const PostMatchModal& match, bool isHome);
  void ShowResult(bool isSecondLeg);
  void ShowEarnings(const PostMatchModal& match, bool isHome);
  void ShowTeam(std::vector<Zarvo::MatchPlayer> players, qint64 cheered);
  void ShowExperience(const Zarvo::PostMatch::TeamXP& xp);
  void CountCash(Label& label, qint64 amount);

  result outcome_ = result::unknown;
  QString trophy_;  // which the team has just won
  bool hasRevenue_ = true, hasBonus_ = true;
  QStringList breakdown_;  // what the experience was for
  bool hasCash_ = false;
  int totalXP_ = 0;
  bool isNewInLeague_ = false;
  qint64 untold_ = 0;  // the match
};
