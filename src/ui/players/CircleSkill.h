#pragma once

#include "core/config/ConfigManager.h"
#include "platform/items/Label.h"

/// One quality sum of a player, a club or a team. A ring fills towards the best there is, the number bounces in, and a
/// flash marks the end of the fill. The strongest quality is a full disc, the others are dark.
class CircleSkill : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(CircleSkillBehaviour)
  Q_PROPERTY(int quality READ quality NOTIFY changed)
  Q_PROPERTY(double fill READ fill NOTIFY changed)
  Q_PROPERTY(bool isDominant READ isDominant NOTIFY changed)
  Q_PROPERTY(bool enableFlash MEMBER enableFlash)
  Q_PROPERTY(int public_skill_circle_max_value MEMBER public_skill_circle_max_value)
  WIDGET(Label, scoreLabel)
  WIDGET(SceneItem, flashObject)

 public:
  enum SkillCircleType { NONE, ATTACK, MIDFIELD, DEFENSE, GOAKEEPER };
  using Scale = SkillCircleConfig::SkillCircleType;

  void SetupSkillCircle(int quality, int sum, bool animate, Scale scale, double delay = 0);
  void SetColors(bool dominant);

  int quality() const { return quality_; }
  double fill() const { return fill_; }
  bool isDominant() const { return isDominant_; }

  bool enableFlash = true;
  int public_skill_circle_max_value = 0;  // a fixed maximum, where the template sets one

 Q_SIGNALS:
  void changed();

 private:
  double FillTo() const;
  void SetFill(double share);
  void CancelTweens();
  void PrepareAnimations(double delay);
  void ScoreBounce();
  void FlashEffect();

  int quality_ = NONE;
  int value_ = 0;
  int most_ = 200;
  double fill_ = 0;
  bool isDominant_ = true;
};
