#pragma once

#include "ui/modals/ClubModals.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/CountrySelector.h"
#include "ui/widgets/lists/Scroller.h"

/// One country out of many. While a club is founded a tap is enough; a club that moves confirms, for it may have to
/// pay.
class ClubCountrySelect_ModalContent : public SceneItem,
                                       public ModalContent<ClubCountryModal>,
                                       public ModalContent<SetCountryModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubCountrySelect_ModalContentBehaviour)
  WIDGET(Scroller, scroller)
  WIDGET(Label, errorText)
  WIDGET(MainButton, confirm)
  WIDGET(MainButton, confirmZarvo)
  WIDGET(MainButton, cancel)

 public:
  void Set(const ClubCountryModal& choice) override;
  void Set(const SetCountryModal& move) override;

 private:
  void SetCountry(const QString& country);
  void Submit(MainButton& button);

  SetCountryModal move_{};
  QString chosenCountry_;
};
