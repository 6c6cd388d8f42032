#pragma once

#include "stadium/facilities/BoostCounter.h"
#include "ui/widgets/controls/MainButton.h"

/// What the own club calls its stadium, and what all of it brings.
class StadiumBanner : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(StadiumBannerBehaviour)
  WIDGET(Label, stadiumName)
  WIDGET(Label, cityName)
  WIDGET(MainButton, buttonEdit)
  WIDGET(QQuickItem, boosts)  // a BoostCounter for each

 public:
  explicit StadiumBanner(QQuickItem* parent = nullptr);

  void show(const Boosts& now);
  /// The figures that are known to have changed run up.
  void celebrate(const Boosts& before, const Boosts& now);

 private:
  void showNames();
};
