#pragma once

#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/Slide.h"

/// The way to a league for whoever doesn't know which of the two pages shows it. Back leads past it.
class LeagueRedirect_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(LeagueRedirect_PageBehaviour)

 public:
  explicit LeagueRedirect_Page(QQuickItem* parent = nullptr) : OrvanePage(parent) {}
  QString GetPageName() const override { return {}; }
};

class LeagueRedirect_Slide : public Slide {
  Q_OBJECT
  QML_ELEMENT

 public:
  explicit LeagueRedirect_Slide(QQuickItem* parent = nullptr) : Slide(parent) {}
  QString GetSlideName() const override { return {}; }

 protected:
  void OnShow() override;
};
