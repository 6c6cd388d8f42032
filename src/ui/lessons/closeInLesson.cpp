/*
 * Buttons of the main kind handle their own dimming; any other item gets 0.5 when closed and 1
 * when opened, whatever its opacity was before.
 */
#include "ui/lessons/closeInLesson.h"

#include "ui/widgets/controls/MainButton.h"

void closeInLesson(QQuickItem& part, bool isClosed) {
  constexpr double closedOpacity = 0.5;
  if (auto* button = qobject_cast<MainButton*>(&part)) return button->SetInteractable(!isClosed);  // its look follows
  part.setEnabled(!isClosed);
  part.setOpacity(isClosed ? closedOpacity : 1);
}
