#pragma once

#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/Slide.h"

/// A slide that counts how often it is shown.
class DemoSlide : public Slide {
  Q_OBJECT
  QML_ELEMENT

 public:
  QString GetSlideName() const override { return objectName(); }

  int shown = 0;

 protected:
  void OnShow() override { ++shown; }
};

/// A page of three slides: "left", "middle" and "right".
class DemoPage : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(DemoPageBehaviour)

 public:
  QString GetPageName() const override { return "Demo"; }
};
