#pragma once

#include "platform/device/Http.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"

struct SupportModal {
  static constexpr auto modal = "Helpshift_ModalContent";
  QString site;
  Http::Fields asker = {};
};

/// What the user is looking for; each answer opens a page of the support site.
class Helpshift_ModalContent : public SceneItem, public ModalContent<SupportModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(Helpshift_ModalContentBehaviour)
  WIDGET(MainButton, guilde)
  WIDGET(MainButton, question)
  WIDGET(MainButton, bug)
  WIDGET(MainButton, payment)

 public:
  void Set(const SupportModal& opened) override;
};
