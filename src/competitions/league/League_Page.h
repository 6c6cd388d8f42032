#pragma once

#include "ui/navigation/OrvanePage.h"

/// A league: its table and its fixtures. It opens for the user's own league, or for the one that its options name.
class League_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(League_PageBehaviour)

 public:
  enum class Slides { firstSlide = 1, secondSlide, thirdSlide, fourthslide };  // as links call them
  Q_ENUM(Slides)

  explicit League_Page(QQuickItem* parent = nullptr) : OrvanePage(parent) {}
  Slide* GetSlide(const QString& name) const override;
};
