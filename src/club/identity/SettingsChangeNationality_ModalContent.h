#pragma once

#include "platform/Callback.h"
#include "ui/modals/ClubModals.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"
#include "ui/widgets/lists/Scroller.h"

/// Where the manager comes from: a tap on a flag says it. The flags stand by continent, in the order of the countries'
/// names.
class SettingsChangeNationality_ModalContent : public SceneItem, public ModalContent<ChangeNationalityModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(SettingsChangeNationality_ModalContentBehaviour)
  WIDGET(Scroller, scroller)
  WIDGET(Label, errorText)

 public:
  void Set(const ChangeNationalityModal& change) override;

 private:
  void SetNationality(const QString& country, MainButton& flag);

  Callback<> OnNationalityChange_;
  QPointer<MainButton> chosen_;
};
