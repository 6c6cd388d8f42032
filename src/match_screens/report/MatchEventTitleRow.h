/*
 * Declares the two kinds of row in the match report: one for an event, one for a line of
 * commentary below it. Both take their data through SetData(), which overrides the list's own
 * hook, and offer the scene a few properties for its layout.
 */
#pragma once

#include "match_screens/report/MatchReport.h"
#include "platform/items/Label.h"
#include "platform/items/Picture.h"
#include "presentation3d/items/PhotoShootRequester.h"

/// An event in one line, on its club's side of the minutes.
class MatchEventTitleRow : public CellView, public ScrollerCellView<ReportEvent> {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchEventTitleRowBehaviour)
  WIDGET(Label, text_Min)
  WIDGET(SceneItem, penalties)
  WIDGET(Picture, icon1)
  WIDGET(Picture, icon2)
  WIDGET(Label, text_Name1)
  WIDGET(Label, text_Name2)
  WIDGET(Label, score)
  WIDGET(PhotoShootRequester, photo)
  Q_PROPERTY(bool isHome MEMBER isHome_ NOTIFY changed)
  Q_PROPERTY(bool isGoal MEMBER isGoal_ NOTIFY changed)
  Q_PROPERTY(bool isOpen MEMBER isOpen_ NOTIFY changed)
  Q_PROPERTY(QColor colour MEMBER colour_ NOTIFY changed)

 public:
  // Sets every property and widget anew, so nothing of an earlier event remains when a row is
  // filled again.
  void SetData(const ReportEvent& event) override;

 Q_SIGNALS:
  // Shared by all four properties, so it is emitted once, after the last of them is set.
  void changed();

 private:
  bool isHome_ = false, isGoal_ = false, isOpen_ = false;
  QColor colour_;
};

/// A line of the commentary below its event.
class MatchEventTextRow : public CellView, public ScrollerCellView<ReportWords> {
  Q_OBJECT
  QML_NAMED_ELEMENT(MatchEventTextRowBehaviour)
  WIDGET(Label, words)
  Q_PROPERTY(bool isHome MEMBER isHome_ NOTIFY changed)
  Q_PROPERTY(bool isLast MEMBER isLast_ NOTIFY changed)

 public:
  void SetData(const ReportWords& line) override;

 Q_SIGNALS:
  void changed();

 private:
  // Both stay false until SetData() fills the row.
  bool isHome_ = false, isLast_ = false;
};
