#pragma once

#include "platform/Callback.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"
#include "ui/widgets/lists/Scroller.h"

/// Lets the user choose whether a ranking compares the clubs of the world or of one country.
struct SortByCountryModal {
  static constexpr auto modal = "SortByCountry_ModalContent";
  QStringList countries;  // the first one is empty: the world
  QString selected;
  Callback<const QString&> onSelection;
};

class SortByCountry_ModalContent : public SceneItem, public ModalContent<SortByCountryModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(SortByCountry_ModalContentBehaviour)
  WIDGET(Scroller, scroller)

 public:
  void Set(const SortByCountryModal& choice) override;
};
