/*
 * Turns a player of the line-up into what his box shows: name, face, skill circle, status icon and
 * star. SetPlayerBox sets most of it anew for each player, while the mark and the star are kept
 * apart and set by the owner of the box.
 */
#include "tactics/pitch/TacticsPlayerBox.h"

#include "platform/motion/ItemTween.h"

namespace {

constexpr double subbedOutAlpha = 0.6;

int circleOf(Line line) {
  switch (line) {
    case Line::Goal:
      return CircleSkill::GOAKEEPER;
    case Line::Defence:
      return CircleSkill::DEFENSE;
    case Line::Midfield:
      return CircleSkill::MIDFIELD;
    case Line::Attack:
      return CircleSkill::ATTACK;
  }
  return CircleSkill::NONE;
}

}  // namespace

// One icon at most, the gravest first: an injured player with a yellow card shows the injury.
// Empty when there is nothing to show.
QString TacticsPlayerBox::IconOf(const Zarvo::Player::Status& status) {
  if (status.injury > 0) return "icons/matchInjury";
  if (status.red > 0) return "icons/matchRed";
  return status.yellow > 0 ? "icons/matchYellow" : "";
}

void TacticsPlayerBox::SetPlayerBox(const LineUp::Player& player, bool liveMatch) {
  text_Name->setPlainText(player.name.lastName);
  playerPicture->WearVest(LineUp::isBench(player.fieldPositionEnum));
  playerPicture->SetTexture(player);
  const Line line = lineOf(player.fieldPositionEnum);
  skillCircle->SetupSkillCircle(circleOf(line), qualityIn(line, player), false, CircleSkill::Scale::PLAYER);
  statusIcon->setSprite(liveMatch ? QString() : IconOf(player.status));
  // Without an icon the item is hidden, as it always is in a live match.
  statusIcon->setActive(!statusIcon->sprite().isEmpty());
  setOpacity(player.subbedOut ? subbedOutAlpha : 1);
  isOut_ = !liveMatch && !player.status.canPlay();
  Q_EMIT changed();
}

void TacticsPlayerBox::Mark(const QColor& suits, bool isPicked) {
  suits_ = suits;
  isPicked_ = isPicked;
  Q_EMIT changed();
}

void TacticsPlayerBox::ActivateStar(bool isBest) {
  starPlayerStar->setActive(true);
  isBest_ = isBest;
  Q_EMIT changed();
}

// Call it after SetPlayerBox, which would set the status icon and isOut_ again.
void TacticsPlayerBox::ShowFaceOnly() {
  skillCircle->setActive(false);
  statusIcon->setActive(false);
  isOut_ = false;
  Q_EMIT changed();
}

void TacticsPlayerBox::PreMatchSpawnEffect() {
  constexpr double delay = 0.1;
  tween::turnTo(*flashSpawnEffect, {0, 0, 300}, 3).delay(delay);
  tween::scaleTo(*flashSpawnEffect, 1.1, 0.3).delay(delay).ease(ease::outBack);
  tween::fadeTo(*flashSpawnEffect, 1, 0.1).delay(delay).ease(ease::inCubic);
  // The flash is fully visible from 0.2 seconds and gone by 0.7; the turn runs on unseen until
  // 3.1.
  tween::fadeTo(*flashSpawnEffect, 0, 0.2).delay(0.5).ease(ease::outCubic);
}
