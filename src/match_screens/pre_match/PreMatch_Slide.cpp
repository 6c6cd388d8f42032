/*
 * Loads a match for the page before the kick-off and keeps it current until it begins.
 * PreMatch_Page takes the match info from the page options or asks the server, gives it to
 * PreMatch_Slide::OnData(), and lets later answers either update the slide or lead on to the match
 * centre. The slide keeps the latest info in match_, from which StateOfKickoff() decides what the
 * user may do. KickOff() waits for the line-up to be saved before Begin() has the match prepared,
 * if need be, and OpenMatch() changes the page.
 */
#include "match_screens/pre_match/PreMatch_Slide.h"

#include "account/OwnClub.h"
#include "account/Stored.h"
#include "app/UntoldMatch.h"
#include "core/config/PageState.h"
#include "core/net/APICallManager.h"
#include "core/net/Refusals.h"
#include "core/sound/SoundConfig.h"
#include "core/sound/SoundManager.h"
#include "core/util/InlineFlags.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/Numbers.h"
#include "core/util/Replies.h"
#include "core/util/StaffMembers.h"
#include "match_screens/leagueOf.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "platform/motion/ItemTween.h"
#include "players/PlayerCard.h"
#include "records/clubColour.h"
#include "records/roundNames.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "tactics/lineup/LineUpSaver.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/goTo.h"
#include "ui/orders/Order.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

/// When the kick-off is possible, or the other match ends that one of the clubs is playing.
DueIn whenDue(const MatchInfo& match) {
  // Every error counts as a busy club here, not only the word for another live match that
  // StateOfKickoff() looks for.
  const bool isBusy = !match.error.isEmpty() || match.isOwnClubBusy;
  return soonest({match.playIn, isBusy ? underWay : 0});
}

void showLevel(const Zarvo::Club& club, Label& level, Picture& icon) {
  icon.setActive(club.hasLeagueType);
  if (club.hasLeagueType) icon.setSprite(Zarvo::Club::ClubLeagueTypeIconFromToken(club.league_type));
  level.setText(Zarvo::Club::GetLeagueDivisionText(club.league_type, club.league_division));
}

}  // namespace

void PreMatch_Page::OnShow() {
  auto& told = PageManager::Instance().GetPageOptions().Get<MatchPage>();
  _matchId = told.match;
  const APICallManager::Call question{"match/get-match-info", {{"match_id", QString::number(_matchId)}}};
  const auto refresh = wholeTo<MatchInfo>([this](const MatchInfo& match) {
    Refresh(match);
    return whenDue(match);
  });
  // The first answer fills the page and sets up the refreshing. Later answers go to refresh
  // instead, which returns when the next one is due.
  const auto show = wholeTo<MatchInfo>([this, question, refresh](const MatchInfo& match) {
    refreshWhenDue(*prematchSlide, question, refresh, whenDue(match));
    OnMatchInfo(match);
  });
  // The info that came with the page is taken out of the options, so it serves one showing only;
  // without it the server is asked.
  const std::optional<Json> known = std::exchange(told.known, {});
  if (!known) return prematchSlide->waiting->LoadWholeOnce(question, show);
  tween::after(*this, 0, [this, show, known] {
    prematchSlide->waiting->ShowContent();
    show(*known);
  });
}

// A match that is still ahead only updates the slide, without a new entrance. One that has begun,
// or is no longer to be had, goes through OnMatchInfo(), which leaves the page or shows it empty.
void PreMatch_Page::Refresh(const MatchInfo& match) {
  if (match.isAhead && !match.isBegun) return prematchSlide->Refresh(match);
  // It has begun before the user's eyes: he has yet to see how it ends.
  if (match.isBegun && prematchSlide->IsOwnMatch()) UntoldMatch::begin(_matchId);
  OnMatchInfo(match);
}

// A match can be ahead and begun at once: then the slide is filled first and the match centre
// opens over it.
void PreMatch_Page::OnMatchInfo(const MatchInfo& match) {
  if (match.isAhead) {
    prematchSlide->OnData(match, _matchId);
  } else if (!match.isBegun) {
    prematchSlide->waiting->ShowEmpty(text("Game/Error/Match could not be found"));
  }
  if (match.isBegun) {
    PageManager::Instance().ShowPage(PageState::Page_MatchCenter, MatchPage{.match = _matchId}, false);
  }
}

// The order of the checks decides: another live match of the opponent outweighs playNow, and
// whoever owns neither club gets NotYourMatch whatever else holds.
PreMatch_Slide::Kickoff PreMatch_Slide::StateOfKickoff() const {
  const auto& [home, away] = match_.preMatch.clubs;
  if (!IsOwn(home) && !IsOwn(away)) return Kickoff::NotYourMatch;
  if (match_.error == RefusalWord("another_match_live")) return Kickoff::OpponentBusy;
  // isPrepared counts by whether it has a value, so a known false is Ready as well. Begin() looks
  // at the value itself and has the match prepared first.
  if (match_.playNow || match_.isPrepared) return Kickoff::Ready;
  return match_.isOwnClubBusy ? Kickoff::OwnClubBusy : Kickoff::Waiting;
}

bool PreMatch_Slide::IsOwn(const Zarvo::Club& club) const { return club.id == ownClub().id; }

void PreMatch_Slide::OnShow() {
  // A tap on the club that is already in view does nothing. The swipes below borrow these
  // handlers, so they have to be set before.
  homeButton->ButtonClick = [this] {
    if (showingAway) SlideOver();
  };
  awayButton->ButtonClick = [this] {
    if (!showingAway) SlideOver();
  };
  swipe->OnSwipeLeft = homeButton->ButtonClick;
  swipe->OnSwipeRight = awayButton->ButtonClick;
  otherSide->ButtonClick = [this] { SlideOver(); };
  tournamentButton->ButtonClick = [this] { GoToTournament(); };
  gotoTactics->ButtonClick = [] { PageManager::Instance().ShowPage(PageState::Page_Tactics); };
  gotoClub->ButtonClick = [this] { goToClub(ShownClub().id); };
  proceedToMatch->ButtonClick = [this] { KickOff(); };
  // The hand makes way for an open player's card and gets another chance once the card is gone.
  PlayerCard::OnPlayerCard3DSpawn.add(*this, [this] { hand_.hide(); });
  PlayerCard::OnPlayerCard3DDestroy.add(*this, [this] { SpawnHandSoon(); });
}

void PreMatch_Slide::onDisable() {
  Slide::onDisable();
  hand_.hide();
  constexpr double quiet = 0.08;
  // OpenMatch() sets the flag before it changes the page, so on the way into the match the music
  // is left alone here.
  if (!goToMatchButtonPressed) SoundManager::Instance().AlterMusicLoudness(1, quiet);
}

void PreMatch_Slide::OnData(const MatchInfo& match, qint64 matchId) {
  match_ = match;
  matchIdToSend = matchId;

  sounds().preMatchBlueBoxEntryAndRollOutAnimation.Play();
  // The user's own club comes into view first. In a match of two other clubs that is the home
  // side.
  showingAway = IsOwn(match_.preMatch.clubs.away);
  swiped_ = showingAway ? 1 : 0;
  Q_EMIT sideChanged();
  // This has to come before the counting and the side buttons: it fills the fields, which hold the
  // strengths and the tactics alert.
  ShowClubs();
  ShowCompetition();
  ShowPlans();
  // The numbers stand at 0 until the players have taken their places, 2.2 seconds later.
  CountStrengths(0, 0, MatchField::entrance);
  ShowAssistantsWord(StateOfKickoff() != Kickoff::NotYourMatch);
  ShowKickoff(StateOfKickoff());
  ShowSideButtons();
  (showingAway ? awayField : homeField)->MoveObjectsIn(!showingAway);
  (showingAway ? homeField : awayField)->ShowInTheDark();
  SpawnHandSoon();
  EntryAnimation();
}

void PreMatch_Slide::Refresh(const MatchInfo& match) {
  match_ = match;
  // InitField() overwrites the strengths, so the old ones are kept first. The labels then count on
  // from them, say from 800 to 812, and not from 0 again.
  const int ofHome = homeField->teamStrength, ofAway = awayField->teamStrength;
  homeField->InitField(match_.preMatch.clubs.home);
  awayField->InitField(match_.preMatch.clubs.away);
  const bool isStrengthNews = ofHome != homeField->teamStrength || ofAway != awayField->teamStrength;
  if (isStrengthNews) CountStrengths(ofHome, ofAway);
  ShowPlans();
  ShowSideButtons();
  ShowAssistantsWord(StateOfKickoff() != Kickoff::NotYourMatch);
  const bool isOpen = proceedToMatch->isActive();
  // An open kick-off that stays open is left as it is, since ShowKickoff() would start the music
  // once more.
  if (StateOfKickoff() != Kickoff::Ready || !isOpen) ShowKickoff(StateOfKickoff());
}

void PreMatch_Slide::ShowClubs() {
  const auto& [home, away] = match_.preMatch.clubs;
  const auto show = [this](const Zarvo::MatchClub& club, MainButton& button, Label& manager) {
    // The medium name is preferred, and the full one steps in where it is empty.
    const QString name = club.nameMed.isEmpty() ? club.name : club.nameMed;
    button.SetLabel(RichText::plain(name) + InlineFlags::getFlag(club.country));
    manager.setText((IsOwn(club) ? "<sprite=10 tint=2> " : "<sprite=10> ") + RichText::plain(club.managerName));
  };
  show(home, *homeButton, *homeButtonManager);
  show(away, *awayButton, *awayButtonManager);
  showLevel(home, *hometeamLevel, *leagueLevelHome);
  showLevel(away, *awayteamlevel, *leagueLevelAway);
  for (const auto& [shirt, club] : {std::pair(homeShirt, &home), std::pair(awayShirt, &away)}) {
    shirt->SetTexture(club->kit);
  }
  homeField->InitField(home);
  awayField->InitField(away);
  homeColour_ = colourOf(home);
  awayColour_ = colourOf(away);
  Q_EMIT clubsChanged();
}

void PreMatch_Slide::ShowCompetition() {
  const MatchType& type = match_.preMatch.matchType;
  tournamentButton->setActive(type.hasRounds());
  if (!type.hasRounds()) return;
  tournamentButton->SetLabel(type.name());
  constexpr int groupStage = 5;
  // The number means a match day in a league and a round in a cup. In the Champions League 5 is
  // the group stage, lower numbers are named like cup rounds, and from 6 on the label stays empty.
  const int stage = match_.preMatch.matchStatus;
  const bool isChampionsLeague = type.is(MatchType::ChampionsLeague);
  stageLabel->setText(type.is(MatchType::League)                 ? matchDayName(stage)
                      : isChampionsLeague && stage == groupStage ? text("Tournaments/RoundNames/Group Stage")
                      : isChampionsLeague && stage > groupStage  ? QString()
                                                                 : cupRoundName(stage));
}

void PreMatch_Slide::CountStrengths(int fromHome, int fromAway, double delay) {
  const int ofHome = homeField->teamStrength, ofAway = awayField->teamStrength;
  const auto count = [delay](Label& label, int from, int to, bool isBetter) {
    const auto show = [&label](double now) { label.setText(UtilityFunctions::FormatNumber(int(now))); };
    // A count that is still running would go on writing into the same label, so it ends before the
    // new one starts.
    tweens().cancel(label);
    label.setColor(isBetter ? Look::go() : Look::white());
    // Shown at once, because the label would otherwise keep its old text during the delay.
    show(from);
    tween::value(label, from, to, 0.6, show).delay(delay);
  };
  // Only the stronger side turns to the go colour; with equal strengths both stay white.
  count(*homeStrength, fromHome, ofHome, ofHome > ofAway);
  count(*awayStrength, fromAway, ofAway, ofAway > ofHome);
}

void PreMatch_Slide::ShowPlans() {
  const auto& [home, away] = match_.preMatch.clubs;
  homeStyle->setText(LocalizeHelper::AttackingStyle(home.matchData.attackingStyle));
  awayStyle->setText(LocalizeHelper::AttackingStyle(away.matchData.attackingStyle));
  homeMentality->setText(LocalizeHelper::Mentality(home.matchData.mentality));
  awayMentality->setText(LocalizeHelper::Mentality(away.matchData.mentality));
}

void PreMatch_Slide::ShowAssistantsWord(bool isOwnMatch) {
  using StaffMembers::ASSISTANT_MANAGER;
  // The word of the assistant is only shown when the lookup returns that very role; without him
  // the user reads that he has none.
  const bool isHired = UtilityFunctions::CheckAvailablePersonnel(ASSISTANT_MANAGER) == ASSISTANT_MANAGER;
  personnelImage->setSprite(UtilityFunctions::CheckAvailablePersonnelSprite(ASSISTANT_MANAGER, true));
  personnelWord->setActive(isOwnMatch);
  personnelText->setText(isHired ? match_.preMatch.personnelMessage : text("Matches/Prematch/noassman_text"));
}

void PreMatch_Slide::ShowKickoff(Kickoff kickoff) {
  proceedToMatch->setActive(kickoff == Kickoff::Ready);
  cantProceed->setActive(kickoff != Kickoff::Ready);
  const auto& [home, away] = match_.preMatch.clubs;
  // Finds the busy club without asking for each side. Own club at home and OwnClubBusy: true ==
  // true, the home club. Own club at home and OpponentBusy: true == false, the away club. Own club
  // away and OpponentBusy: false == false, the home club.
  const bool isHomeBusy = IsOwn(home) == (kickoff == Kickoff::OwnClubBusy);
  // A countdown from an earlier state has to stop, or it could write over the text that is set
  // next.
  cantProceedText->Pause();
  switch (kickoff) {
    case Kickoff::Ready:
      return sounds().preMatchMusic.Play();
    case Kickoff::OpponentBusy:
    case Kickoff::OwnClubBusy:
      return cantProceedText->setText(
          text("Matches/awayteam_inlive").replace("[club]", RichText::plain((isHomeBusy ? home : away).nameMed)));
    case Kickoff::Waiting:
      return ShowWait();
    case Kickoff::NotYourMatch:
      return cantProceedText->setTerm("Matches/Prematch/NotYourMatch");
  }
}

/// A cup match can't begin before its time: a countdown. Otherwise the opponent has to kick off.
void PreMatch_Slide::ShowWait() {
  // With no time left to count, a plain text says that the user has to wait.
  if (match_.playIn <= 0) return cantProceedText->setTerm("Matches/Prematch/Waiting");
  cantProceedText->SetPreText(text("Matches/NextMatch/Kicks off in") + " ").ResetSeconds(double(match_.playIn)).Play();
}

/// The own half leads to the tactics, the other one to its club.
void PreMatch_Slide::ShowSideButtons() {
  const bool isOwnHalf = IsOwn(ShownClub());
  gotoTactics->setActive(isOwnHalf);
  gotoClub->setActive(!isOwnHalf);
  // MatchField raises this alert for the user's own club only, so the button stays plain while the
  // opponent is in view.
  gotoTactics->setKind((showingAway ? awayField : homeField)->turnOnTacticsAlert ? "reward" : "plain");
}

void PreMatch_Slide::SlideOver() {
  showingAway = !showingAway;
  Q_EMIT sideChanged();
  tweens().cancel(*swipe);
  // The way starts at swiped_, not at an end: a change of mind at 0.4 turns round there without a
  // jump.
  tween::value(*swipe, swiped_, showingAway ? 1 : 0, 0.4, [this](double now) {
    swiped_ = now;
    Q_EMIT sideChanged();
  }).ease(ease::outExpo);
  tween::after(*this, 0.25, [] { sounds().preMatchSwipeToSeeOtherTeamsField.Play(); });
  (showingAway ? awayField : homeField)->MoveObjectsIn(!showingAway);
  ShowSideButtons();
  // The first swipe is what the hand was teaching. Now it goes, or moves on to the kick-off if
  // that is open.
  if (!isFirstTime(TutorialEvent::PREMATCH_SWIPE)) return;
  hand_.hide();
  if (proceedToMatch->isActive()) hand_.pointBeside(*proceedToMatch);
}

/// The comparison opens, the shirts slide into it, and what stands around it comes one by one.
void PreMatch_Slide::EntryAnimation() {
  constexpr double opens = 0.2, shirtsCome = 0.6, othersCome = 0.9;  // seconds
  constexpr double shirtsWay = 163;
  // The frame appears at 0.2 s as a small piece, grows to its full width by 0.4 s while staying
  // low, and then to its full height by 0.8 s.
  frame->setLocalScale(0);
  tween::after(*frame, opens, [this] { frame->setLocalScale(0.2); });
  tween::scaleTo(*frame, {1, 0.2}, 0.2).delay(opens).ease(ease::inCirc);
  tween::scaleTo(*frame, 1, 0.4).delay(opens + 0.2).ease(ease::inCirc);
  shirts->setOpacity(0);
  tween::fadeTo(*shirts, 1, 0.3).delay(shirtsCome).ease(ease::inCirc);
  // Set before the delayed motion begins, so that the shirts already stand apart when they fade
  // in.
  shirtsAside_ = shirtsWay;
  tween::value(*shirts, shirtsWay, 0, 0.5,
               [this](double aside) {
                 shirtsAside_ = aside;
                 Q_EMIT shirtsMoved();
               })
      .delay(shirtsCome)
      .ease(ease::outCubic);

  const std::initializer_list<std::pair<SceneItem*, double>> others{
      {versusIcon, 0.3},  {homeButton, 0.3}, {awayButton, 0.3},  {tournamentButton, 0.35}, {personnelWord, 0.47},
      {gotoTactics, 0.5}, {gotoClub, 0.5},   {cantProceed, 0.6}, {proceedToMatch, 0.6}};
  // Each delay counts from 0.9 s, so the kick-off starts to show at 1.5 s. It and cantProceed both
  // fade in though only one is active, as Refresh() may swap them later.
  for (const auto& [part, delay] : others) {
    part->setOpacity(0);
    tween::fadeTo(*part, 1, 0.4).delay(othersCome + delay);
  }
}

void PreMatch_Slide::SpawnHandSoon() {
  tween::after(*this, 0.5, [this] { SpawnHand(); });
}

void PreMatch_Slide::SpawnHand() {
  // Checked after the wait and not before it: several calls can be pending, and the user may have
  // swiped meanwhile.
  if (hand_.isShown() || isDone(TutorialEvent::PREMATCH_SWIPE)) return;
  using enum TutorialHandController::TutorialHandState;
  // The finger brings the other half in: from the right when the own one stands at the left.
  showingAway ? hand_.swipeAbove(*otherSide, SWIPE_RIGHT, -60) : hand_.swipeAbove(*otherSide, SWIPE_LEFT, 40);
}

/// The team plays as the user has set it up, even if the server has yet to hear of it.
void PreMatch_Slide::KickOff() {
  proceedToMatch->SetBusy(true);
  // The match begins in the callback, since code after this call could run before the line-up is
  // saved.
  LineUpSaver::Instance().WhenSaved({*this, [this] {
                                       proceedToMatch->SetBusy(false);
                                       Begin();
                                     }});
}

void PreMatch_Slide::Begin() {
  UntoldMatch::begin(matchIdToSend);  // whatever becomes of the answer: he may leave before it comes
  if (StoredOnce("Proceed_to_first_real_match").isFirst()) Orvane_DeltaDNA::SendTutorialEvent(3, 7, 10);
  // No value or true opens the match with the reply at hand. Only a known false sends the order
  // first, and then the reply is left out, because it dates from before the preparation.
  if (match_.isPrepared.value_or(true)) return OpenMatch(true);
  placeOrder({.call = {"match/set-match-prepped", {{"match_id", QString::number(matchIdToSend)}}},
              .ifLost = Order::sendAgain,
              .blocksTaps = true,
              .onGranted = {*this, [this] { OpenMatch(false); }}});
}

void PreMatch_Slide::OpenMatch(bool withReply) {
  goToMatchButtonPressed = true;
  MatchPage match{.match = matchIdToSend};
  if (withReply) match.known = match_.reply;
  PageManager::Instance().ShowPage(PageState::Page_MatchCenter, match, false);
}

void PreMatch_Slide::GoToTournament() {
  const MatchType& type = match_.preMatch.matchType;
  const bool isLeague = type.is(MatchType::League);
  // Only a league page needs to be told which league to show, and both clubs serve to find it.
  PageManager::Instance().ShowPage(type.page(), isLeague ? leagueOf(match_.preMatch.clubs) : PageOptions());
}
