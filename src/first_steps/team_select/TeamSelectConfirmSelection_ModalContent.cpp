/*
 * Asks the user to confirm the chosen club, then runs two requests in order: the club is created
 * first, and the manager's name is saved once it exists. Answers return to the ConfirmClub widget,
 * which shows a mistake or plays the burst. ownClub().id, zero until a club exists, decides
 * whether a confirmation creates the club or only saves the name.
 */
#include "first_steps/team_select/TeamSelectConfirmSelection_ModalContent.h"

#include "account/ChosenName.h"
#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "app/LoginManager.h"
#include "core/util/LocalizeHelper.h"
#include "platform/Translations.h"
#include "services/reports/Orvane_DeltaDNA.h"

void TeamSelectConfirmSelection_ModalContent::Set(const TeamSelectConfirmSelectionModal& chosen) {
  chosen_ = chosen;
  Orvane_DeltaDNA::SendTutorialEvent(1, 1, 20);
  // Set before Info, which asks for a random name at once when the user has none yet.
  confirm->OnNameAsked = [] { Orvane_DeltaDNA::SendTutorialEvent(1, 1, 30); };
  const Zarvo::Franchise& club = chosen_.franchise;
  confirm->Info({.clubName = club.name,
                 .country = club.country,
                 .place = LocalizeHelper::CountryName(club.country),
                 .kit = club.kit});
  confirm->OnConfirm = [this](const QString& managerName) { CreateClub(managerName); };
  confirm->OnCancel = [this] { Close(); };
}

/// The club may be taken already, with only the manager's name missing: then the game goes on with it.
void TeamSelectConfirmSelection_ModalContent::Close() {
  // Busy covers both the running request and the burst, so neither is cut short by closing here.
  if (confirm->IsBusy()) return;
  ownClub().id == 0 ? ModalContent::Close() : confirm->HideTShirt(chosen_.onBurst);
}

void TeamSelectConfirmSelection_ModalContent::CreateClub(const QString& managerName) {
  Orvane_DeltaDNA::SendTutorialEvent(1, 1, 40);
  ChosenName::keep(managerName);
  // After a refused name the club already exists, so a second confirmation skips creation.
  if (ownClub().id != 0) return SaveManagerName(managerName);
  const auto onCreated = [=, this](bool isMade, const QString& why) {
    if (!isMade) return confirm->Refuse(why);
    Orvane_DeltaDNA::SendTutEvent("tut_teamPick");
    SaveManagerName(managerName);
  };
  LoginManager::Instance().CreateClub(chosen_.franchise.id, {*this, onCreated});
}

void TeamSelectConfirmSelection_ModalContent::SaveManagerName(const QString& managerName) {
  const auto onReply = [this, managerName](const Json& reply) {
    // Forgotten on acceptance and on refusal alike; a request that fails keeps the name.
    ChosenName::forget();
    if (reply.contains("error")) return confirm->RefuseName(text("Users/manager_name_refused"));
    DataManager& state = DataManager::Instance();
    state.Club.managerName = state.User.managerName = managerName;
    confirm->HideTShirt(chosen_.onBurst);
  };
  APICallManager::Instance().Ask({"user/set-manager-name", {{"manager_name", managerName}}}, {*this, onReply},
                                 {*this, [this](const QString&) { confirm->RefuseName(text("Users/club_not_made")); }});
}
