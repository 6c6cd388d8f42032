/*
 * Fills one button for each name, hides the rest, and reports a tap by its value.
 */
#include "match_screens/live_tactics/LiveTacticsChangeList.h"

bool LiveTacticsChangeList::Toggle(const std::vector<QString>& names, int present) {
  const bool isAnother = std::exchange(names_, names) != names;
  setActive(!isActive() || isAnother);
  int value = 0;
  for (MainButton* row : rows->findChildren<MainButton*>()) {
    row->setActive(value < int(names.size()));
    if (!row->isActive()) continue;
    row->SetLabel(names[std::size_t(value)]);
    // Raised after the label, which needs the index from 0, and before the capture, which needs
    // the value from 1.
    row->setKind(++value == present ? "plain" : "quiet");
    row->ButtonClick = [this, value] {
      setActive(false);
      OnChange(value);
    };
  }
  return isActive();
}
