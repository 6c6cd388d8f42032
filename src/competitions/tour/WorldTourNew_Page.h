#pragma once

#include "ui/navigation/OrvanePage.h"

/// The world tour: from country to country, for points and prizes.
class WorldTourNew_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(WorldTourNew_PageBehaviour)

 public:
  static constexpr auto OPTS_FIRST_WORLD_TOUR = "first_world_tour";     // the user has not started it yet
  static constexpr auto OPTS_NEW_WORLD_TOUR = "world_tour_is_started";  // begins the tour of the next country

  explicit WorldTourNew_Page(QQuickItem* parent = nullptr) : OrvanePage(parent) {}
  QString GetPageName() const override;
};
