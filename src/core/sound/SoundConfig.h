/*
 * Declares one member for each sound and fills it from the configuration while the object is
 * constructed. The macros turn a member's name into the text that is looked up, so declaration and
 * lookup can't drift apart within the code. The kind of macro decides the type and with it how the
 * sound is played: one clip, one of a set, or music on its own source. sounds() hands out the one
 * constant instance, whose construction looks up every name, so a missing entry is logged then and
 * not when its sound is due.
 */
#pragma once

#include "core/sound/AudioContainers.h"

/// The game's sounds, each named after the moment that plays it:
///
///     sounds().generalBack.Play();
///
/// Clips and volumes come from assets/sounds/sounds.json, by the same names.
struct SoundConfig {
// #name is the member's name as text: SOUND(generalBack) becomes AudioContainerSound generalBack =
// sound("generalBack"). Renaming a member therefore means renaming its entry in the JSON too,
// letter by letter; otherwise the lookup fails and only a warning tells.
#define SOUND(name) AudioContainerSound name = sound(#name)
// Keeps all files of the entry, where SOUND and MUSIC keep the first one.
#define SOUND_SET(name) AudioContainerSoundArray name = soundSet(#name)
// Music has no pitch variation, so such a setting in its entry is not read.
#define MUSIC(name) AudioContainerMusic name = music(#name)

  SOUND(generalClickOnButtonDown);
  SOUND(generalClickOnButtonConfirm);
  SOUND(generalMainMenuOpen);
  SOUND(generalMainMenuClose);
  SOUND(generalSwipe);
  SOUND(generalBack);
  SOUND(generalClose);
  SOUND(generalConfirmButtonAppears);
  SOUND(generalChangesMadeSaved);
  SOUND(generalOpenStaffModal);
  MUSIC(generalBackGroundMusic);
  MUSIC(teamSelectMusic);
  SOUND(teamSelectShirtWobble);
  SOUND(teamSelectShritExplode);
  SOUND(teamSelectFistPumpYeah);
  SOUND(nextMatchLandingOnHomeAfterLogin);
  SOUND(nextMatchChangingTabsTeamsSlideIn);
  SOUND(squadBookAppearsAndOpens);
  SOUND_SET(squadCardsAreAddedOnBook);
  SOUND(squadBookIsSwipedToNextPage);
  SOUND(squadBookIsSwipedToPreviousPage);
  SOUND(playerCardSmallIsClicked);
  SOUND(playerCardOpened);
  SOUND(playerCardSwiped);
  SOUND(playerCardPlayerSold);
  SOUND(playerCardPlayerBought);
  SOUND(playerCardBoughtSoldStamp);
  SOUND(playerCardTrainEffectFlexmanAnimation);
  SOUND(preMatchBlueBoxEntryAndRollOutAnimation);
  SOUND(preMatchThreeBestPlayersAppear);
  SOUND(preMatchPlayersGetPlacedOnField);
  SOUND(preMatchSwipeToSeeOtherTeamsField);
  MUSIC(preMatchMusic);
  SOUND(matchTShirtsFlyIn);
  SOUND(matchKickOffWhistle);
  MUSIC(matchBackgroundAtmosphere);
  SOUND_SET(matchNoChanceAtmosphere);
  SOUND(matchGoalCheering);
  SOUND_SET(matchMissedChance);
  SOUND_SET(matchSavedChance);
  SOUND_SET(matchBooing);
  SOUND(matchSubstitutionsClappingForInjuries);
  SOUND_SET(matchStadiumAnnouncer);
  SOUND(matchPenaltyGiven);
  SOUND(matchHalfTimeWhistle);
  SOUND(matchFullTimeWhistle);
  SOUND(matchBooster);
  SOUND_SET(matchSavedChance2);
  SOUND(postMatchWonMatch);
  SOUND(postMatchDrawnMatch);
  SOUND(postMatchLostMatch);
  SOUND(trainingPlayerCardsAppear);
  SOUND(trainingFlexmanAppears);
  SOUND(trainingExplosion);
  SOUND(trainingPointsAllocated);
  SOUND(reportPointsAddedOnField);
  SOUND(reportPointsAddedOnFieldLoud);
  SOUND(reportFeelGoodAfterTraining);
  SOUND(reportTotalTiAppears);
  SOUND_SET(youthSearchBarTicks);
  SOUND(youthPackAppears);
  SOUND(youthPackExplodes);
  SOUND(youthCardsBad);
  SOUND(youthCardsDecent);
  SOUND(youthCardsGood);
  SOUND(youthCardsAwesome);
  SOUND(youthCardsSell);
  SOUND(sponsorDealSigned);
  SOUND(sponsorStamp);
  SOUND(stadiumUpgradeStampAndCountingUp);
  SOUND_SET(tacticsAdjustMentality);
  SOUND(tacticsTabPlayerSelected);
  SOUND(tacticsTabPlayerTabPlayerDeselected);
  SOUND(tacticsPlayerLineupStrengthIncreased);
  SOUND(tacticsPresetTacticsClickedNotBetter);
  SOUND_SET(tacticsChangeToAttackStyle);
  SOUND(shopCreditsBought);
  SOUND(cashInjectionBought);
  SOUND_SET(cupSwipe);
  SOUND(clubStaffBoosterAdded);
  SOUND(inboxClaimCredits);
  SOUND(inboxSendMessage);
  SOUND(miniGameStarted);
  SOUND_SET(miniGamePulseTabs);
  SOUND(miniGameDribblesEasy);
  SOUND(miniGameDibblesCloseSuccess);
  SOUND(miniGameTackled);
  SOUND(miniGameComplete);
  SOUND(miniGameSkipped);

#undef SOUND
#undef SOUND_SET
#undef MUSIC

 private:
  // Static because the members' initializers call them while the object is still being built: they
  // depend on the name and the JSON alone, not on members that may not be set yet.
  static AudioContainerSound sound(const char* name);
  static AudioContainerSoundArray soundSet(const char* name);
  static AudioContainerMusic music(const char* name);
};

// Creates the instance at the first call and returns the same one ever after.
const SoundConfig& sounds();
