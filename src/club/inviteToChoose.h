#pragma once

#include "account/OwnClub.h"
#include "platform/Translations.h"
#include "ui/modals/ClubModals.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/Waiting.h"

/// For a user who supports no great club, or one whose fans have gone: an invitation to choose one. Or he may begin
/// anew with another club of his own.
inline void inviteToChoose(Waiting& waiting, const char* term = "Staff/Staff_modals/nofranchise_chosen_txt") {
  waiting.ShowEmpty(text(term).replace("[franchise_medium]", ownFranchise().nameMed),
                    text("Clubs/FanSection/Choose a club"), [] { openModal(FranchiseFanModal{}); });
  waiting.OfferOtherWay(text("Users/Your own club"), [] { openModal(ChangeClubModal{}); });
}
