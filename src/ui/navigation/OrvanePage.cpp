/*
 * Gives a page its title, its slides and the tabs that lead to them. Whatever adds or takes away a
 * slide here ends by having the row lay out its pages again. CheckOnShow starts the page once and
 * binds the tabs before OnShow runs.
 */
#include "ui/navigation/OrvanePage.h"

#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/Slide.h"

QString OrvanePage::GetPageName() const {
  const PageUIDefinition* page = PageConfig::GetPageUIDefinition(pageState);
  return page ? PageConfig::TitleOf(*page) : QString();
}

// Case and outer spaces don't count: " Cup" finds "cup". Null if no slide has the name.
Slide* OrvanePage::GetSlide(const QString& name) const {
  for (Slide* slide : row->Slides()) {
    if (slide->objectName().compare(name.trimmed(), Qt::CaseInsensitive) == 0) return slide;
  }
  return nullptr;
}

void OrvanePage::ShowLoadingOverlay() { PageManager::ShowLoadingOverlay(true); }
void OrvanePage::HideLoadingOverlay() { PageManager::HideLoadingOverlay(); }

// Null entries are skipped, and the row is laid out once, after the last removal.
void OrvanePage::RemoveSlides(const std::vector<Slide*>& slides) {
  for (Slide* slide : slides) {
    if (!slide) continue;
    slide->setActive(false);
    slide->setParentItem(nullptr);  // out of the row at once, not only when the frame ends
    slide->destroy();
  }
  row->ReplacePages();
}

void OrvanePage::HideSlide(Slide& slide) {
  slide.setActive(false);
  row->ReplacePages();
}

void OrvanePage::ShowSlide(Slide& slide) {
  slide.setActive(true);
  row->ReplacePages();
}

void OrvanePage::CheckOnShow() {
  // The flag is set before OnShow runs, so a call from within it does nothing.
  if (std::exchange(onShowCalledAlready_, true)) return;
  if (tabs) BindTabs();
  OnShow();
}

void OrvanePage::BindTabs() {
  // The row decides which tab is marked, not the tap, so a refused change puts the mark back.
  const auto showCurrent = [this] { tabs->choose(row->GetSlideIndex()); };
  PageManager::Instance().PageDataUpdated.add(*this, showCurrent);
  tabs->OnChosen = [showCurrent](int slide) {
    PageManager::Instance().GoToSlide(slide, true);
    showCurrent();  // it may be held
  };
}
