/*
 * Shows the user's club with its team, shirt and names, and opens the president's message over it.
 * Meanwhile the counters in the top bar are blocked. Closing the message marks the user as
 * welcomed and points to the way on, and leaving the page frees the counters.
 */
#include "first_steps/landing/LandingPage_Slide.h"

#include "account/OwnClub.h"
#include "app/LoginManager.h"
#include "core/util/StaffMembers.h"
#include "first_steps/old_club/OldClub.h"
#include "platform/Translations.h"
#include "services/reports/Orvane_Analytics.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"

namespace {

void blockCounters(bool isBlocked) {
  topBar().buttonCash->SetInteractable(!isBlocked);
  topBar().buttonZarvo->SetInteractable(!isBlocked);
}

}  // namespace

void LandingPage_Slide::onStart() {
  team->showOwn(ownKit());
  shirt->setKit(ownKit());
  club->setPlainText(ownClub().name);
  manager->setPlainText(ownClub().managerName);
  blockCounters(true);
  Orvane_Analytics::LogFirebaseTutorialBeginEvent();
  // wasFound resets its flag when asked, so it may be asked just once here. A second call would
  // answer false.
  const char* greeting = OldClub::wasFound() ? "Game/Welcome back" : "Staff/Staff_modals/Welcome to the club";
  openModal(StaffModal{.personnelType = StaffMembers::PRESIDENT,
                       .mainText = text(greeting),
                       .buttonText = text("Misc/Buttons/Thanks"),
                       .onAnswer = [] { Orvane_DeltaDNA::SendTutorialEvent(2, 1, 10); }},
            {*this, [] {
               LoginManager::MarkWelcomed();
               topBar().ActivateTutorialArrow();
             }});
}

void LandingPage_Slide::onDisable() {
  Slide::onDisable();
  // The slide may also be disabled when the page manager is gone. The top bar is left alone then.
  if (PageManager::IsInstantiated()) blockCounters(false);
}
