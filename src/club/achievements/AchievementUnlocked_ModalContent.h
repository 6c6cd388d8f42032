/*
 * Describes a reached level as a record that can be turned into JSON and back, and declares the
 * window that celebrates it. The record is what openModal() is given; its constants name the
 * window and the kind of news.
 */
#pragma once

#include "club/achievements/AchievementMedal.h"
#include "platform/items/Label.h"
#include "presentation3d/items/PlayerModel.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"

struct AchievementUnlockedModal {
  static constexpr auto modal = "AchievementUnlocked_ModalContent";
  static constexpr auto news = "achievement";
  QString type;
  int reachedLevel;
  int maxLevel = 3;
};

// The keys here and in read() have to stay the same, or a stored record loses its values. Note
// that "levels" is the highest level, and "level" the reached one.
inline Json toJson(const AchievementUnlockedModal& reached) {
  return {{"type", reached.type.toStdString()}, {"level", reached.reachedLevel}, {"levels", reached.maxLevel}};
}

inline void read(const Json& json, AchievementUnlockedModal& reached) {
  const Members member(json);
  member("type", reached.type);
  member("level", reached.reachedLevel);
  member("levels", reached.maxLevel);
}

/// A level of an achievement has been reached: its medal lights up, the team cheers, and then one may go on.
class AchievementUnlocked_ModalContent : public SceneItem, public ModalContent<AchievementUnlockedModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(AchievementUnlocked_ModalContentBehaviour)
  WIDGET(AchievementMedal, medal)
  WIDGET(Label, header)
  WIDGET(SceneItem, banner)
  WIDGET(Label, achName)
  WIDGET(PlayerModel, leftPlayer)
  WIDGET(PlayerModel, rightPlayer)
  WIDGET(SceneItem, glowObj)
  WIDGET(SceneItem, confettiHolder)
  WIDGET(MainButton, closeModal)

 public:
  void Set(const AchievementUnlockedModal& achievement) override;

 private:
  // Runs twice in StartAnimation(), shortly before and after the medal lights up.
  void Burst();
  void StartAnimation();
};
