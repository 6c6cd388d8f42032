#pragma once

#include "presentation3d/things/PrizeModel.h"
#include "ui/effects/ParticleSystem.h"

/// A pack with a player in it. It pops up, swells, trembles and tears. Then it bursts in a flash: its halves and bits
/// of foil fly out of the picture. Each pack opens once.
class BoosterPackController : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(BoosterPackControllerBehaviour)
  WIDGET(SceneItem, cardPackItems)
  WIDGET(PrizeModel, upperHalf)
  WIDGET(PrizeModel, lowerHalf)
  WIDGET(SceneItem, flashEffect_01)
  WIDGET(SceneItem, sparkles)
  WIDGET(SceneItem, glow)
  WIDGET(SceneItem, effectsObj)
  WIDGET(ParticleSystem, foil)
  WIDGET(ParticleSystem, gold)
  Q_PROPERTY(int intensity MEMBER intensity NOTIFY intensityChanged)  // how many rings of light lie behind it

 public:
  static constexpr double fromBulgeToBurst = 1.1;  // seconds

  /// Shows the pack, which then waits.
  void ShowBooster(int rarity);
  /// Opens without a tap; a higher tier shows more light. Calls back when the pack has burst.
  void OpenByItself(int tier, std::function<void()> onBurst);

  /// Swells and tears until Burst() is called.
  void CardBulge01();
  /// The pack bursts: its halves fly off.
  void Burst();

  int intensity = 1;

 Q_SIGNALS:
  void intensityChanged();

 private:
  void Swell(std::array<float, 3> sizes);
  void CardBulge02();
  void CardShake();
  void IntenseStartEffects();
  void StartEffects();
  void TearEnabler();
  void ShowPose();
  void Throw(SceneItem& half, QPointF way, float turn);

  PackPose pose_;
};
