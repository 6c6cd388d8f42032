#pragma once

#include "club/sponsors/SponsorsReply.h"
#include "ui/widgets/controls/MainButton.h"

/// One of the contracts to choose from: how long, and how much. The chosen one is white.
class SponsorOfferButton : public MainButton {
  Q_OBJECT
  QML_NAMED_ELEMENT(SponsorOfferButtonBehaviour)
  WIDGET(Label, daysLabel)
  WIDGET(Label, cashLabel)
  WIDGET(Label, creditsLabel)

 public:
  void show(const SponsorOffer& offer, int bonus);
};
