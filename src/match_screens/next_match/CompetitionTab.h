#pragma once

#include "match_screens/next_match/MatchPanel.h"
#include "ui/widgets/controls/MainButton.h"

/// One competition above the next match: its name, and what happens there now. A closed one is dark, one with something
/// special is lit.
class CompetitionTab : public MainButton {
  Q_OBJECT
  QML_NAMED_ELEMENT(CompetitionTabBehaviour)
  WIDGET(Label, status)
  Q_PROPERTY(bool isOpen MEMBER isOpen_ NOTIFY changed)
  Q_PROPERTY(int news MEMBER news_ NOTIFY changed)
  Q_PROPERTY(bool isSpecial MEMBER isSpecial_ NOTIFY changed)

 public:
  void show(const CompetitionTabText& text, int news, bool isSpecial) {
    labelText->setTerm(text.name);
    status->setText(text.status);
    isOpen_ = text.isOpen;
    news_ = news;
    isSpecial_ = isSpecial;
    Q_EMIT changed();
  }

 Q_SIGNALS:
  void changed();

 private:
  bool isOpen_ = true;
  int news_ = 0;
  bool isSpecial_ = false;
};
