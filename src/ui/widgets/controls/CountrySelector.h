#pragma once

#include "platform/Callback.h"
#include "ui/widgets/controls/FlagButton.h"

/// The whole list of countries to choose from.
struct ClubCountryModal {
  static constexpr auto modal = "ClubCountrySelect_ModalContent";
  QStringList countries;
  QString current;
  Callback<const QString&> onCountry;
};

/// Chooses one country of a list: step by step with the arrows, or from the whole list behind the flag.
class CountrySelector : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(CountrySelectorBehaviour)
  WIDGET(MainButton, goLeft)
  WIDGET(MainButton, goRight)
  WIDGET(FlagButton, countryPopup)

 public:
  /// The callback hears of every change that the user makes.
  void SetCountry(const QStringList& countries, const QString& start, std::function<void(const QString&)> callback);
  void SetFromModal(const QString& country);
  void MoveRight() { Move(1); }
  void MoveLeft() { Move(-1); }

  const QString& ChosenCountry() const { return chosenCountry_; }

 private:
  void Move(int steps);
  void Show(const QString& country);

  QStringList countries_;
  int index_ = 0;
  QString chosenCountry_;
  std::function<void(const QString&)> callback_;
};

/// One country in a list of them, or the whole world.
class CountrySelecterButton : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(CountrySelecterButtonBehaviour)
  WIDGET(FlagButton, mainButton)

 public:
  void Set(const QString& country);
  void SetSelected(bool isSelected) { mainButton->SetSelected(isSelected); }
  const QString& CountryCode() const { return countryCode_; }

 private:
  QString countryCode_;
};
