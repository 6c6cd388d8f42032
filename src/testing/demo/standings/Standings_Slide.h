#pragma once

#include "Standings.h"
#include "platform/items/Label.h"
#include "ui/modals/ModalContent.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/controls/MainButton.h"
#include "ui/widgets/lists/Table.h"

/// Place, name and points of a club.
class StandingCellView : public CellView, public ScrollerCellView<Standing> {
  Q_OBJECT
  QML_NAMED_ELEMENT(StandingCellViewBehaviour)
  WIDGET(Label, place)
  WIDGET(Label, club)
  WIDGET(Label, points)

 public:
  void SetData(const Standing& row) override {
    place->setText(QString::number(row.place));
    club->setPlainText(row.club);
    points->setText(QString::number(row.points));
    setOwn(row.isOwn);
  }
};

struct ClubCardModal {
  static constexpr auto modal = "ClubCard_ModalContent";
  Standing club;
};

/// A club of the table, and what it has reached.
class ClubCard_ModalContent : public SceneItem, public ModalContent<ClubCardModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubCard_ModalContentBehaviour)
  WIDGET(Label, name)

 public:
  void Set(const ClubCardModal& opened) override { name->setPlainText(opened.club.club); }
};

/// The table of the league. The user can leave out all clubs but the best, and tap one to see more of it.
class Standings_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Standings_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(TableCells, head)
  WIDGET(Scroller, scroller)
  WIDGET(MainButton, buttonFilter)

 protected:
  void OnShow() override;

 private:
  void ShowClubs();

  std::vector<Standing> clubs_;
  bool onlyBest_ = false;
};
