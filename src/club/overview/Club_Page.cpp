/*
 * Decides which slides of a club remain: the single one that the page options name, or all that
 * suit the club.
 */
#include "club/overview/Club_Page.h"

#include "club/ShownClub.h"
#include "platform/Translations.h"

QString Club_Page::GetPageName() const {
  if (slideToOpen_ == "History") return text("Clubs/History");
  if (slideToOpen_ == "Staff") return text("Staff/Staff");
  if (slideToOpen_ == "Fixtures") return text("Clubs/Club") + " - " + text("Tournaments/Fixtures");
  if (slideToOpen_ == "Overview" || !tabs->isActive()) return main->GetSlideName();
  return {};  // the slides tell more
}

void Club_Page::OnShow() {
  const QString name = PageManager::Instance().GetPageOptions().Get<ClubPage>().onlySlide;
  const Slide* kept = GetSlide(name == "Overview" ? "Main" : name);
  // The players never stand alone, nor does a rival's staff; such a request opens the page with
  // its tabs.
  if (kept && kept != players && (kept != staff || ShownClub::isOwn())) {
    slideToOpen_ = name;
    return KeepOnly(kept);
  }
  if (!ShownClub::isOwn()) {
    RemoveSlide(staff);
    // Counted after the removal, so that the tabs match the slides left.
    tabs->showFirst(int(row->Slides().size()));
  }
  // The other slides would have no club to show.
  main->OnClubMissing = [this] { KeepOnly(main); };
}

void Club_Page::KeepOnly(const Slide* kept) {
  tabs->setActive(false);
  std::vector<Slide*> others = row->Slides();
  std::erase(others, kept);
  RemoveSlides(others);
}
