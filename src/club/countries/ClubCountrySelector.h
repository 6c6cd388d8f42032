/*
 * Declares a list of countries of which one is chosen. The selector owns the codes and the choice;
 * each row gets only a copy of its code and whether it is the chosen one, and changes when the
 * selector sets new rows.
 */
#pragma once

#include "platform/items/Label.h"
#include "ui/widgets/lists/Scroller.h"

struct SelectedCountry : ScrollerData {
  SelectedCountry(const QString& code, bool isChosen) : countryCode(code), isChosen(isChosen) {}

  QString countryCode;
  bool isChosen;
};

/// A country with its flag and its name.
class ClubCountryButtonRow : public CellView, public ScrollerCellView<SelectedCountry> {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubCountryButtonRowBehaviour)
  WIDGET(Label, country)
  Q_PROPERTY(bool isChosen MEMBER isChosen_ NOTIFY changed)

 public:
  void SetData(const SelectedCountry& row) override;

 Q_SIGNALS:
  void changed();

 private:
  bool isChosen_ = false;
};

/// Countries below each other. A tap chooses one.
class ClubCountrySelector : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubCountrySelectorBehaviour)
  WIDGET(Scroller, list)

 public:
  void RenderCountries(const QStringList& countryCodes);
  // Doesn't check that the code is in the list: an unlisted one is kept, but no row is marked.
  void SetCountry(const QString& countryCode);

  const QString& ChosenCountry() const { return chosenCountry_; }

 private:
  QStringList countries_;
  QString chosenCountry_;
};
