#pragma once

#include "first_steps/browser/ClubCellView.h"
#include "first_steps/browser/CountryCellView.h"

/// Countries, and the clubs of the chosen one. Before a country is chosen there are the clubs that most people support.
class TeamSelectScrollerController : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TeamSelectScrollerControllerBehaviour)
  WIDGET(Scroller, countries)
  WIDGET(Scroller, clubs)
  WIDGET(Label, clubsTitle)
  WIDGET(Picture, chosenFlag)
  WIDGET(SceneItem, theGlow)  // behind it
  WIDGET(SceneItem, countryPanel)
  WIDGET(SceneItem, clubPanel)

 public:
  using Franchises = std::vector<Zarvo::Franchise>;

  std::function<void(const Zarvo::Franchise&)> SelectClub;

  /// The server says which countries come first; the others follow by name.
  void FillScrollerCountries(std::map<QString, Franchises> franchisesByCountry, const std::vector<QString>& first);
  /// In the given order.
  void FillPopularClubs(const std::vector<qint64>& ids);
  void SwitchCountry(const QString& countryId);
  /// Both lists slide in, one after the other.
  void StartTweens();

 private:
  void FillScrollerClub(const Franchises& franchises);

  std::map<QString, Franchises> clubsByCountry_;
};
