#pragma once

#include "Standings.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/lists/Table.h"

class Standings_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(Standings_PageBehaviour)

 public:
  explicit Standings_Page(QQuickItem* parent = nullptr) : OrvanePage(parent) {}
  QString GetPageName() const override;
};

/// The table of the league. The user can leave out all clubs but the best, and tap one to see more of it.
class Standings_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Standings_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(TableHead, head)
  WIDGET(Scroller, scroller)
  WIDGET(MainButton, buttonFilter)

 public:
  explicit Standings_Slide(QQuickItem* parent = nullptr) : Slide(parent) {}

 protected:
  void OnShow() override;

 private:
  void showClubs();

  std::vector<Standing> clubs_;
  bool onlyBest_ = false;
};
