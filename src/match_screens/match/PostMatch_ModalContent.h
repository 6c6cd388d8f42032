#pragma once

#include "presentation3d/items/PlayerModel.h"
#include "records/MatchClub.h"
#include "records/PostMatch.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/controls/MainButton.h"

/// What a match has brought the user's club.
struct PostMatchModal {
  static constexpr auto modal = "PostMatch_ModalContent";
  Zarvo::PostMatch earned;
  Zarvo::MatchClubs clubs;
  bool isLadder = false;  // brings ladder points instead of experience
};

/// The whistle has gone: one word for the result, a player who feels the same, and the earnings, which count up.
class PostMatch_ModalContent : public SceneItem, public ModalContent<PostMatchModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(PostMatch_ModalContentBehaviour)
  WIDGET(Label, header)
  WIDGET(Label, score)
  WIDGET(ShirtPicture, homeShirt)
  WIDGET(ShirtPicture, awayShirt)
  WIDGET(PlayerModel, playerModel)
  WIDGET(SceneItem, confettiHolder)
  WIDGET(Label, matchRevenueAmount)
  WIDGET(Label, victoryBonusAmount)
  WIDGET(Label, xpAdded)
  WIDGET(Label, xpTexts)
  WIDGET(Label, staffText)
  WIDGET(Picture, staffImage)
  WIDGET(Label, routineEarned)
  WIDGET(SceneItem, regPanel)
  WIDGET(Label, challengePoints)
  WIDGET(MainButton, buttonClose)

 public:
  enum class result { win, loose, draw };

  explicit PostMatch_ModalContent(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void Set(const PostMatchModal& match) override;

 private:
  /// None for a score that cannot be read.
  static std::optional<result> resultOf(const QString& score, bool isHome);
  void showResult(std::optional<result> result);
  void showExperience(const Zarvo::PostMatch::TeamXP& xp);
  void countCash(Label& label, qint64 amount);
};
