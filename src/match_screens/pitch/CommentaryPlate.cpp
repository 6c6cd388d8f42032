#include "match_screens/pitch/CommentaryPlate.h"

#include "platform/motion/Tween.h"
#include "platform/scene/Mirror.h"
#include "presentation3d/model/PlayerPoses.h"
#include "records/clubColour.h"

void CommentaryPlate::ShowLine(const MatchCommentary::Line& line) {
  tweens().cancel(*this);
  ground_ = line.ground.isValid() ? line.ground : Look::night();
  ink_ = line.ink;
  matchText->setText(line.text);
  speaker->setActive(line.about);
  speaker->SetAnimationFreezePose(line.isSad ? PlayerPoses::sadPortrait : QString(), -1);
  if (line.about) speaker->SetTexture(*line.about, Qt::transparent);
  Q_EMIT changed();
  if (!line.blinksTo) return;
  const auto blink = [this, from = ground_, to = *line.blinksTo, ink = ink_](double share) {
    ground_ = share < 0.5 ? from : to;
    ink_ = share < 0.5 ? ink : from;
    Q_EMIT changed();
  };
  tween::value(*this, 0, 1, 0.6, blink).repeat();
}

void CommentaryPlate::DoEffects(const QString& zone, const Zarvo::MatchClubs& clubs) {
  const auto ball = BallZone::toldBy(zone);
  if (!ball) return;
  litZone_ = ball->depthFor(!Mirror::isOn()) - 1;  // as in the film, which isn't mirrored
  attackers_ = colourOf(ball->isHome ? clubs.home : clubs.away);
  Q_EMIT changed();
}
