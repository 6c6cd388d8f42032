/*
 * Hands a drag to ScrollView unless the page around a vertical list is scrolling sideways, or
 * canScroll is set and everything fits.
 */
#include "ui/widgets/lists/ZarvoScrollRect.h"

#include "ui/navigation/PageManager.h"
#include "ui/navigation/UI_Page.h"

void ZarvoScrollRect::drag(const PointerEvent& event) {
  const UI_Page* page = PageManager::IsInstantiated() ? PageManager::Instance().CurrentUI_Page.data() : nullptr;
  const bool isSwiped = !isHorizontal && page && page->IsScrollingHorizontally() && page->isAncestorOf(this);
  if (!isSwiped && (!canScroll || longestWay() > 0)) ScrollView::drag(event);
}
