#pragma once

#include "ui/widgets/controls/MainButton.h"

/// Tabs at the top of a page or a panel. Each is as wide as the others, and one is chosen:
///
///     Tabs { id: tabs; TabButton { term: "Tournaments/League" } TabButton { term: "Tournaments/Cup" } }
///
///     tabs->OnChosen = [this](int tab) { ShowTable(tab); };
class Tabs : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TabsBehaviour)
  WIDGET(SceneItem, row)
  Q_PROPERTY(int current READ current NOTIFY changed)
  Q_PROPERTY(int count READ count NOTIFY changed)

 public:
  /// When the user chooses another one.
  std::function<void(int)> OnChosen;

  int current() const { return current_; }
  int count() const { return count_; }
  /// Without telling anybody.
  void choose(int tab);
  /// Hides the others, whose time has yet to come.
  void showFirst(int count);

 Q_SIGNALS:
  void changed();

 protected:
  void componentComplete() override;

 private:
  void layOut();

  std::vector<MainButton*> tabs_;
  int count_ = 0;  // shown
  int current_ = 0;
};
