#pragma once

#include "ui/modals/ModalContent.h"
#include "ui/modals/ShopModals.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/clubs/TeamFigures.h"
#include "ui/widgets/controls/MainButton.h"

/// Something costs less, or gives more, for a while: what, how long, and the way there. It goes when the time is over.
class SalesOffers_ModalContent : public SceneItem, public ModalContent<SalesOffersModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(SalesOffers_ModalContentBehaviour)
  WIDGET(TeamFigures, team)
  WIDGET(Picture, mainPicture)
  WIDGET(Label, secondaryHeader)
  WIDGET(Countdown, countDownOffer)
  WIDGET(MainButton, thanksButton)

 public:
  void Set(const SalesOffersModal& opened) override;
  /// An offer that this client doesn't know is not shown: nobody could tell what it is.
  bool HasSomethingToShow() const override { return isKnown_; }

 private:
  bool isKnown_ = false;
};
