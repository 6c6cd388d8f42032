#pragma once

#include "competitions/tour/WorldTourTier.h"
#include "platform/items/Label.h"
#include "platform/items/Picture.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"

struct WorldTourTierUpgradeModal {
  static constexpr auto modal = "WorldTourTierUpgrade_ModalContent";
  static constexpr auto news = "tour_level";
  WorldTourTier tier;
};

inline Json toJson(const WorldTourTierUpgradeModal& reached) { return int(reached.tier); }
inline void read(const Json& json, WorldTourTierUpgradeModal& reached) { read(json, reached.tier); }

/// A new level of the world tour: the old badge turns into the new one, with all that belongs to a great moment.
class WorldTourTierUpgrade_ModalContent : public SceneItem, public ModalContent<WorldTourTierUpgradeModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(WorldTourTierUpgrade_ModalContentBehaviour)
  WIDGET(SceneItem, rankObj)
  WIDGET(Picture, badge)
  WIDGET(Label, rankLabel)
  WIDGET(Label, header)
  WIDGET(SceneItem, glow)
  WIDGET(SceneItem, confettiHolder)
  WIDGET(MainButton, confirmButton)

 public:
  void Set(const WorldTourTierUpgradeModal& reached) override;

 private:
  void SetupRank(WorldTourTier tier);
  void Celebrate(WorldTourTier tier);
};
