/*
 * Asks what another club would cost and leads the user on to founding it. Set hides the buttons
 * and loads the offer, ShowOffer brings up the one confirm button that fits the price, and Confirm
 * passes the offer on to the page where the club is created. Nothing is paid here.
 */
#include "club/identity/SettingsChangeClub_ModalContent.h"

#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"

void SettingsChangeClub_ModalContent::Set(const ChangeClubModal&) {
  // Confirm reads the price from offer_, so no button may be there before the offer is.
  for (MainButton* button : {buttonCancel, buttonConfirmFree, buttonConfirmZarvo}) button->setActive(false);
  for (MainButton* button : {buttonConfirmFree, buttonConfirmZarvo}) button->ButtonClick = [this] { Confirm(); };
  buttonCancel->ButtonClick = [this] { Close(); };
  waiting->Load<ClubChange>([this](const ClubChange& offer) {
    // An offer made for a club that is no longer the user's own is not shown.
    if (offer.club != ownClub().id) return ownClubReplaced().raise();
    offer_ = offer;
    ShowOffer();
  });
}

void SettingsChangeClub_ModalContent::ShowOffer() {
  buttonCancel->setActive(true);
  buttonConfirmFree->setActive(offer_.price == 0);
  buttonConfirmZarvo->setActive(offer_.price > 0);
  if (offer_.price > 0) buttonConfirmZarvo->SetLabelZarvo(offer_.price);
}

/// If he can't pay he hears it now, and not when he has founded the club.
void SettingsChangeClub_ModalContent::Confirm() {
  if (DataManager::Instance().ZARVO < offer_.price) return ModalConfig::PopMissingCredits();
  PageManager& pages = PageManager::Instance();
  if (pages.CurrentPageState == PageState::Page_ClubCreate) {  // a message has led him there: he goes on
    pages.GetPageOptions().Get<CreateClubPage>().change = offer_;
    return Close();
  }
  Close();
  // Put together before ShowPage, while pages still describes the page he is leaving.
  const CreateClubPage page{.change = offer_, .cameFrom = pages.CurrentPageState, .told = pages.GetPageOptions()};
  pages.ShowPage(PageState::Page_ClubCreate, page, false);
}
