#pragma once

#include "platform/Label.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/modals/ModalConfig.h"
#include "ui/widgets/MainButton.h"

/// What has been won.
class BonusPacks_ModalContent : public ModalContent {
  Q_OBJECT
  QML_NAMED_ELEMENT(BonusPacks_ModalContentBehaviour)
  WIDGET(Label, rewards)
  WIDGET(MainButton, closeButton)

 public:
  explicit BonusPacks_ModalContent(QQuickItem* parent = nullptr) : ModalContent(parent) {}

  void Set(const PageOptions& arguments) override;

 private:
  void FlyToCounter(ParticleType type);
};
