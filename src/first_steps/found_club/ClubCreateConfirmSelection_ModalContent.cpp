#include "first_steps/found_club/ClubCreateConfirmSelection_ModalContent.h"

#include "account/OwnClub.h"
#include "app/LoginManager.h"
#include "core/util/LocalizeHelper.h"
#include "platform/Translations.h"
#include "services/reports/Orvane_DeltaDNA.h"

void ClubCreateConfirmSelection_ModalContent::Set(const ClubCreateConfirmSelectionModal& founded) {
  founded_ = founded;
  const Zarvo::Club& club = founded_.club;
  confirm->Info({.clubName = club.name,
                 .country = club.country,
                 .place = club.city.isEmpty() ? LocalizeHelper::CountryName(club.country) : club.city,
                 .kit = club.kit});
  confirm->OnConfirm = [this](const QString& managerName) { CreateClub(managerName); };
  confirm->OnCancel = [this] { Close(); };
}

void ClubCreateConfirmSelection_ModalContent::Close() {
  if (!confirm->isBusy()) ModalContent::Close();
}

void ClubCreateConfirmSelection_ModalContent::CreateClub(const QString& managerName) {
  Orvane_DeltaDNA::SendTutorialEvent(1, 6, 10);
  // A user may have one club only.
  if (ownClub().id != 0) return confirm->Refuse(text("Users/has_a_club"));
  founded_.club.managerName = managerName;
  const auto onCreated = [this](bool isMade, const QString& why) {
    isMade ? confirm->HideTShirt(founded_.onBurst) : confirm->Refuse(why);
  };
  LoginManager::Instance().CreateClub(founded_.club, {*this, onCreated});
}
