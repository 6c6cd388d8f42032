#pragma once

#include "stadium/facilities/BoostCounter.h"
#include "ui/widgets/controls/MainButton.h"

/// The name of the stadium, and what all of it brings.
class StadiumBanner : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(StadiumBannerBehaviour)
  WIDGET(Label, stadiumName)
  WIDGET(Label, cityName)
  WIDGET(MainButton, buttonEdit)
  WIDGET(QQuickItem, boosts)  // a BoostCounter for each

 public:
  explicit StadiumBanner(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  /// The names are those of the own club.
  void Show(const Boosts& now);
  /// The figures that have changed run up.
  void Celebrate(const Boosts& before, const Boosts& now);
};
