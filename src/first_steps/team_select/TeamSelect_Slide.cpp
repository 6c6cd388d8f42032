/*
 * Shows the clubs a new user can choose from and hands the chosen one to the confirmation modal.
 * OnShow fetches the franchises only while none are held, ShowData fills the lists or offers a
 * retry, and a pick in the lists reaches ShowSelectionModal. Once the shirt has burst, the
 * callback passed to that modal starts the celebration on this slide.
 */
#include "first_steps/team_select/TeamSelect_Slide.h"

#include "app/AppManager.h"
#include "app/Franchises.h"
#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "first_steps/old_club/OldClub.h"
#include "first_steps/old_club/TeamSelectAlreadyHaveClub_ModalContent.h"
#include "first_steps/team_select/TeamSelectConfirmSelection_ModalContent.h"
#include "first_steps/welcome/Celebration.h"
#include "platform/Translations.h"
#include "records/clubColour.h"
#include "services/reports/Orvane_DeltaDNA.h"

void TeamSelect_Slide::OnShow() {
  bar->existingClub->ButtonClick = [] { openModal(TeamSelectAlreadyHaveClubModal{}); };
  Orvane_DeltaDNA::SendTutorialEvent(1, 1, 10);
  // Opened by the next login, whichever way the user signs in from here.
  AppManager::Instance().FirstPageAfterLogin = PageState::Page_Landing_Page;
  Look::wear(Look::raised(), Look::rim());  // the colours come with the club
  if (franchises->byCountry.empty()) {
    waiting->LoadOnce<Franchises>({"public/get-franchises"}, [this](const Franchises& told) {
      *franchises = told;
      ShowData();
    });
  } else {
    // The franchises are here from an earlier load, so the content is shown without a request.
    waiting->ShowContent();
    ShowData();
  }
  OldClub::tellIfDeleted();
}

void TeamSelect_Slide::ShowData() {
  // A load can succeed with no clubs in it; the user then gets a retry button instead of empty
  // lists.
  if (franchises->byCountry.empty()) {
    return waiting->ShowEmpty(text("Users/Sorry, no club was found"), text("Game/Retry"),
                              [this] { waiting->Reload(); });
  }
  sounds().teamSelectMusic.Play();
  lists->SelectClub = [this](const Zarvo::Franchise& franchise) { ShowSelectionModal(franchise); };
  lists->FillScrollerCountries(franchises->byCountry, franchises->countries);
  lists->FillPopularClubs(franchises->popular);
  lists->StartTweens();
  ShowPlayers();
}

/// Each in the shirt of another club.
void TeamSelect_Slide::ShowPlayers() {
  static constexpr std::array faces{PlayerModelData{1, 3, 1, 3, 0, true, true, false, 0},
                                    PlayerModelData{3, 6, 0, 6, 4, true, false, false, 0},
                                    PlayerModelData{5, 4, 0, 0, 3, true, false, true, 1}};
  static constexpr std::array poses{"FP_Pose_10", "FP_Pose_00", "FP_Pose_13"};
  const auto& clubs = franchises->all;
  std::size_t number = 0;
  for (PlayerModel* player : childrenOf<PlayerModel>(*players)) {
    // Stops at the shorter of the two lists: with three faces and two clubs, the third model is
    // left as it is.
    if (number == std::min(faces.size(), clubs.size())) return;
    player->RandomizeModel(faces[number]);
    player->SetShirtOnActivePlayer(clubs[number].kit);
    player->PlayerPose(poses[number++]);
  }
}

void TeamSelect_Slide::ShowSelectionModal(const Zarvo::Franchise& franchise) {
  Look::wear(colourOf(franchise.kit), secondColourOf(franchise.kit));
  // ownClub() is read when the shirt bursts, not now, because the club is not the user's yet.
  openModal(TeamSelectConfirmSelectionModal{
      .franchise = franchise, .onBurst = {*this, [this] { Celebration::StartIn(*celebration, ownClub()); }}});
}
