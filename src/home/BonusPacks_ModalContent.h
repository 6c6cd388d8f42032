#pragma once

#include "core/util/Json.h"
#include "platform/items/Label.h"
#include "platform/items/Picture.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"

/// What has been won.
struct BonusPacksModal {
  struct Pack {
    QString kind;  // "credits", or cash
    qint64 amount = 0;
  };

  static constexpr auto modal = "BonusPacks_ModalContent";
  std::vector<Pack> packs;
  QPointF from = {};  // the place on the canvas that the coins fly from
};

void read(const Json& json, BonusPacksModal::Pack& pack);

class BonusPacks_ModalContent : public SceneItem, public ModalContent<BonusPacksModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(BonusPacks_ModalContentBehaviour)
  WIDGET(Picture, picture)
  WIDGET(Label, rewards)
  WIDGET(MainButton, closeButton)

 public:
  explicit BonusPacks_ModalContent(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  void Set(const BonusPacksModal& won) override;

 private:
  void FlyToCounter(ParticleType type, QPointF from);
  /// The amounts, as far as they have been counted: 0 to 1.
  void Write(double share);

  std::vector<BonusPacksModal::Pack> packs_;
};
