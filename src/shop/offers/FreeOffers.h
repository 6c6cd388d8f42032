#pragma once

#include "ui/widgets/controls/MainButton.h"

/// Free offers at one glance, for any page: a film or some tasks. They come in from the left.
class FreeOffers : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(FreeOffersBehaviour)
  WIDGET(SceneItem, objectHolder)
  WIDGET(MainButton, watchVideo)
  WIDGET(MainButton, completeTasks)

 protected:
  void onEnable() override;
};
