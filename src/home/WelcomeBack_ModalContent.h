/*
 * Declares the welcome modal and the call that claims its reward.
 */
#pragma once

#include "core/net/APICallManager.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/StaffPortrait.h"
#include "ui/widgets/clubs/TeamFigures.h"
#include "ui/widgets/controls/MainButton.h"

/// Somebody returns after a long time: everybody is happy, and three chests stand ready.
struct WelcomeBackModal {
  static constexpr auto modal = "WelcomeBack_ModalContent";
};

class WelcomeBack_ModalContent : public SceneItem, public ModalContent<WelcomeBackModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(WelcomeBack_ModalContentBehaviour)
  WIDGET(TeamFigures, team)
  WIDGET(Picture, secretary)
  WIDGET(SceneItem, confettiHolder)
  WIDGET(MainButton, claimButton)

 public:
  // Public because Surprises has to name the same order: it makes UntoldOrders forget this call
  // when the login says that the reward is still waiting. Another type here would also change what
  // is forgotten there.
  static inline const APICallManager::Call claim{"club/claim-gifts", {{"type", "welcome_back"}}};

  void Set(const WelcomeBackModal&) override;

 private:
  void Claim();
};
