/*
 * Shows one attacking style as words and a picture. Its two buttons step round the ring, and each
 * step redraws, plays a sound and passes the new style on as an order.
 */
#include "tactics/style/TacticsStyle.h"

#include "core/sound/SoundConfig.h"
#include "core/util/LocalizeHelper.h"
#include "tactics/lineup/LineUpSaver.h"

constexpr int styles = 6;

void TacticsStyle::InitStyle(int style) {
  style_ = style;
  text_Style->setText(LocalizeHelper::AttackingStyle(style));
  image_Attack->setSprite("tactics/style" + QString::number(std::clamp(style, 1, styles)));
  button_Left->ButtonClick = [this] { ChangeStyle(-1); };
  button_Right->ButtonClick = [this] { ChangeStyle(1); };
  Q_EMIT styleChanged();
}

void TacticsStyle::ChangeStyle(int increment) {
  const int next = style_ + increment;
  // One step on from 6 gives 7 and wraps to 1; one step back from 1 gives 0 and wraps to 6.
  InitStyle(next < 1 ? styles : next > styles ? 1 : next);
  sounds().tacticsChangeToAttackStyle.Play();
  LineUpSaver::Instance().SetOrder("tactics/set-attacking-style", "attacking_style", style_);
}
