/*
 * Polls instead of listening: the action runs at once if nothing covers the page, otherwise the
 * same check repeats every half second.
 */
#include "ui/navigation/whenUncovered.h"

#include "platform/motion/Tween.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/PageManager.h"

void whenUncovered(const Owner& place, std::function<void()> act) {
  constexpr double pause = 0.5;  // seconds
  const PageManager& pages = PageManager::Instance();
  if (!pages.IsCovered() && pages.modal->IsFree()) return act();
  tween::after(place, pause, [&place, act = std::move(act)] { whenUncovered(place, act); });
}
