/*
 * Turns the server's reply about the next matches into what the screen shows for one chosen
 * competition. OnShow wires the buttons and loads; OnData stores the reply with the time it came,
 * fills the tabs and hands over to LeagueSelection, which a tap on a tab also enters, without a
 * load. There the reply becomes a MatchPanel, from which the clubs, the texts and the main button
 * are set. A tick each second renews the countdown from the stored times, and whenDue tells the
 * loader when the reply grows stale. The first match takes a way of its own, past tabs and ticks.
 */
#include "match_screens/next_match/NextMatch_Slide.h"

#include <QRandomGenerator>

#include "account/OwnClub.h"
#include "account/PlayerPrefsHelper.h"
#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "core/util/DateAndTimeHelper.h"
#include "core/util/InlineFlags.h"
#include "core/util/StaffMembers.h"
#include "match_screens/first_match/FirstMatch.h"
#include "match_screens/namesakes.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "platform/motion/FrameLoop.h"
#include "services/offers/DeltaDNA_Engage.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/lessons/sayOnce.h"
#include "ui/modals/ClubModals.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/goTo.h"
#include "ui/widgets/clubs/TeamFigures.h"
#include "ui/widgets/refreshWhenDue.h"
#include "ui/widgets/timeToMatch.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

namespace {

// The medium name wins where there is one. Only the name passes through RichText::plain; the flag
// is appended after it as it comes.
QString nameOf(const Zarvo::Club& club) {
  return RichText::plain(club.nameMed.isEmpty() ? club.name : club.nameMed) + InlineFlags::getFlag(club.country);
}

// ShowOwnClub asks for these only where the club stands alone, so the default serves the remaining
// states without an opponent.
BestPlayers::Poses posesFor(NextMatchState state) {
  switch (state) {
    case NextMatchState::Winner:
      return {"FP_Pose_11", "FP_Pose_28", "lifts_cup"};
    case NextMatchState::RunnerUp:
      return {"FP_Pose_21", "claps_shut", "claps_open"};
    case NextMatchState::KnockedOut:
      return {"hand_on_face", "head_hangs", "hands_on_head"};
    default:
      return {"FP_Pose_21", "FP_Pose_11", "FP_Pose_10"};
  }
}

/// Three by chance of those who play in the field.
std::vector<Zarvo::Player> someOf(const Zarvo::MatchClub& club) {
  // Goalkeepers are taken out before the draw, so that they can't use up one of the three places.
  // With fewer than three fielders sample returns those there are, and with none the result is
  // empty.
  std::vector<Zarvo::Player> fielders;
  std::ranges::copy_if(club.players, std::back_inserter(fielders), [](const auto& one) {
    return one.TypeSimplified() != Zarvo::Player::PlayerTypeSimplified::goalkeeper;
  });
  std::vector<Zarvo::Player> some;
  std::ranges::sample(fielders, std::back_inserter(some), 3, *QRandomGenerator::global());
  return some;
}

/// When the first of the competitions changes: its kick-off begins or is missed, or its live match or season break
/// ends.
DueIn whenDue(const NextMatchReply& reply) {
  // The result is built up competition by competition. A missing countdown and a missing earlier
  // result are both handed over as 0, while a live match or a season break counts as underWay even
  // without a countdown.
  DueIn first;
  for (const Competition one :
       {Competition::League, Competition::Cup, Competition::ChampionsLeague, Competition::WorldTour}) {
    const MatchPanel panel = panelOf(reply, one, ownClub().id);
    const bool isUnderWay = panel.state == NextMatchState::Live || panel.state == NextMatchState::SeasonUpdate;
    first = soonest({first.value_or(0), panel.seconds.value_or(0), isUnderWay ? underWay : 0});
  }
  // Without any match the times of the panels don't matter, and the reply is treated like
  // something under way.
  return reply.hasMatch ? first : underWay;
}

// The icons stand in the order of the enum, whose value is the index. A new competition needs its
// icon at the same place here.
const char* iconOf(Competition competition) {
  static constexpr std::array icons{"icons/nextMatch", "icons/tournaments", "trophies/champions", "icons/worldTour"};
  return icons[std::size_t(competition)];
}

}  // namespace

void NextMatch_Slide::OnShow() {
  // The first match leaves before any handler or the tick is set up, so nothing below may be
  // relied on in that case.
  if (FirstMatch::isAhead()) return LoadFirstMatch();
  buttonRelegated->ButtonClick = [] { openModal(ChangeClubModal{}); };
  openTournament->ButtonClick = [this] { OpenTournament(); };
  openMatch->ButtonClick = [this] { Go(MatchPanel::Way::Match); };
  leagueButtons->OnChosen = [this](int tab) { LeagueSelection(Competition(tab)); };
  // The tick only redraws. What is left is worked out from the clock each time, so a late or
  // skipped tick doesn't make the countdown wrong.
  tween::every(*this, 1, 1, [this] { TrainingTimer(); });
  LoadData();
}

void NextMatch_Slide::LoadData() {
  markDone(TutorialEvent::NEXTMATCH_ARROW);
  // The value returned is the time after which the reply is out of date. OnData runs first,
  // because it brings the own club up to date, and whenDue reads that club's id.
  waiting->Load<NextMatchReply>([this](const NextMatchReply& reply) {
    OnData(reply);
    return whenDue(reply);
  });
}

void NextMatch_Slide::LoadFirstMatch() {
  // Unlike in LoadData, the callback returns no due time: this match has no kick-off to wait for.
  waiting->LoadOnce<Json>({"tutorial/get-fake-match"}, [this](const Json& data) { OnDataTutorial(data); });
}

void NextMatch_Slide::OnDataTutorial(const Json& data) {
  Json told = Json::object();
  Members{data}("match", told);
  const auto match = Zarvo::Match::MatchFromToken(told);
  // Everything below reads both clubs and their players, so an incomplete match has to end here.
  if (!match.IsComplete()) return waiting->ShowEmpty(text("Game/Error/Match could not be found"));
  const auto& [home, away] = match.clubs;
  // These parts work on the chosen competition, and this way doesn't choose one: Go, for instance,
  // would read an empty shown_.
  for (SceneItem* part : std::initializer_list<SceneItem*>{leagueButtons, tutArrow, campaignWTLabel, buttonRelegated,
                                                           openTournament, openMatch}) {
    part->setActive(false);
  }
  // This data names no best players, so three fielders of each club are drawn. The other members
  // keep their defaults, as ShowClubs doesn't read them.
  ShowClubs({.home = home, .away = away, .bestOfHome = someOf(home), .bestOfAway = someOf(away)});
  stageLabel->setText("<uppercase>" + MatchType{MatchType::PreSeason}.name());
  stateLabel->setTerm("Tournaments/RoundNames/Final");
  timeLeftText->setText({});
  cl2ndLegLabel->setText({});
  const bool isUnderWay = FirstMatch::isUnderWay();
  // The click comes long after this call has returned, so the handler holds data by value.
  ShowWay(isUnderWay ? "Matches/NextMatch/Watch" : "Matches/Kick-off", "icons/whistle", [data] {
    FirstMatch::play({{"data", data}});
  });
  if (!isUnderWay) tween::after(*this, 1, [this] { hand_.pointBeside(*mainActionButton); });
}

void NextMatch_Slide::OnData(const NextMatchReply& reply) {
  reply_ = reply;
  for (const auto& match : reply.matches) {
    // The own club may be on either side, so both are handed over, in each competition that has a
    // match.
    if (match && match->home) updateOwnClub(*match->home);
    if (match && match->away) updateOwnClub(*match->away);
  }
  // The times in the reply count from its arrival. This moment turns them into points in time, so
  // it must be set before LeagueSelection works out endsAt_.
  timeOfData_ = gameClock().unixTime();
  // On a reload the user stays on his tab, and lessons and offers don't open again.
  const bool isVisit = !std::exchange(isVisited_, true);
  // In both empty cases the tabs and shown_ stay as they were, so a later reply with matches still
  // finds the user's tab.
  if (!reply.hasMatch) {
    waiting->ShowEmpty(text("Matches/NextMatch/No More Matches This Season"));
  } else if (reply.isSeasonUpdate()) {
    waiting->ShowEmpty(text("Tournaments/season_update"));
  } else {
    UpdateLeagueStatus();
    // The server's first tab counts only until a tab has been chosen once.
    LeagueSelection(shown_.value_or(reply.firstTab));
  }
  if (isVisit) FirstRunCheck();
}

// The tabs are listed in the order of Competition, since the index is cast to it. Tickets and the
// mark of a campaign belong to the world tour alone; the others get 0 and false.
void NextMatch_Slide::UpdateLeagueStatus() {
  const std::array tabs{buttonSelectionLeague, buttonSelectionCup, buttonSelectionCL, buttonSelectionFanLeague};
  for (std::size_t i = 0; i < tabs.size(); ++i) {
    const auto competition = Competition(i);
    const bool isTour = competition == Competition::WorldTour;
    tabs[i]->show(tabTextOf(reply_, competition), isTour ? reply_.tickets : 0, isTour && reply_.campaign);
    tabs[i]->SetInteractable(!isLocked(reply_, competition));
  }
}

void NextMatch_Slide::LeagueSelection(Competition competition) {
  // Must be compared before shown_ is overwritten. On the first load shown_ is still empty, so
  // that counts as a change and the sound is played.
  const bool isReload = shown_ == competition;
  shown_ = competition;
  leagueButtons->choose(int(competition));
  tutArrow->setActive(competition != Competition::WorldTour &&
                      PlayerPrefsHelper::IsNotComplete(PlayerPrefsEvent::AFTER_TUT_FIRST_REALVISIT_WORLD_TOUR));
  const MatchPanel panel = panelOf(reply_, competition, ownClub().id);
  const auto& match = reply_.match(competition);
  // ShowClubs reads both clubs without a check, so a match that lacks one is shown like a missing
  // opponent.
  if (panel.hasMatch() && match && match->home && match->away)
    ShowClubs(*match);
  else
    ShowOwnClub(panel);
  UpdateMatchInfo(panel);
  if (!isReload) sounds().nextMatchChangingTabsTeamsSlideIn.Play();
  // This is reached on each reload too; that the lesson isn't repeated is left to sayOnce.
  if (competition == Competition::WorldTour) FirstVisitOfWorldTour();
}

// Needs shown_ to be set, which LeagueSelection does before it calls this.
void NextMatch_Slide::UpdateMatchInfo(const MatchPanel& panel) {
  const CompetitionTabText tab = tabTextOf(reply_, *shown_);
  // The status, such as a match day, is shown only with a match; otherwise the name of the
  // competition stands here.
  stageLabel->setText("<uppercase>" + (panel.hasMatch() && !tab.status.isEmpty() ? tab.status : text(tab.name)));
  // These texts are the final ones where there is no countdown. With one, TrainingTimer replaces
  // them a few lines below.
  stateLabel->setText(timeToMatch(panel.words, {}).words);
  cl2ndLegLabel->setText(panel.note);
  timeLeftText->setText(panel.figure);
  words_ = panel.words;
  // If the data came at 1000 and the panel says 90 seconds, the end is 1090, and a tick at 1030
  // shows 60.
  endsAt_ = panel.seconds ? timeOfData_ + *panel.seconds : 0;
  // Called at once, or the old texts would stand until the next tick. It reads words_ and endsAt_,
  // so both must be set by now.
  TrainingTimer();

  const bool isNewcomer = reply_.tourMatches < reply_.tourMatchesRequired;  // his first league is still ahead
  buttonRelegated->setActive(panel.state == NextMatchState::NoLeague && shown_ == Competition::League && !isNewcomer);
  openMatch->setActive(panel.way == MatchPanel::Way::Tactics);
  // The world tour is left out because OpenTournament has no page for it: it would end at the
  // Champions League.
  openTournament->setActive(panel.hasMatch() && shown_ != Competition::WorldTour);
  mainActionButton->setActive(panel.way != MatchPanel::Way::None);
  // The last icon also falls to Way::None, where it isn't seen, since the button has just been
  // hidden.
  const char* icon = panel.way == MatchPanel::Way::Match         ? "icons/spinner"
                     : panel.way == MatchPanel::Way::Tactics     ? "icons/tactics"
                     : panel.way == MatchPanel::Way::Competition ? iconOf(*shown_)
                                                                 : iconOf(Competition::WorldTour);
  // The way is copied, as the panel may be gone at the click. Go takes the match from reply_ only
  // then, so it opens the one of the latest reply.
  ShowWay(panel.button, icon, [this, way = panel.way] { Go(way); });
}

void NextMatch_Slide::ShowWay(const char* term, const char* icon, std::function<void()> go) {
  mainActionButton->labelText->setTerm(term);
  mainActionButton->ButtonClick = std::move(go);
  // The icon reaches QML as a property whose change is told by clubsChanged, so the signal is
  // needed even if the clubs stay the same.
  wayIcon_ = icon;
  Q_EMIT clubsChanged();
}

void NextMatch_Slide::TrainingTimer() {
  const qint64 now = gameClock().unixTime();
  const auto& campaign = reply_.campaign;
  // A campaign with 600 seconds in data from 1000 has 300 left at 1300. Without a campaign this is
  // 0, which hides the label and so keeps the text below from reading an empty campaign.
  const qint64 campaignLeft = campaign ? timeOfData_ + campaign->expiresIn - now : 0;
  campaignWTLabel->setActive(shown_ == Competition::WorldTour && campaignLeft > 0);
  if (campaignWTLabel->isActive()) {
    campaignWTLabel->setText(text("Tournaments/worldtour_pointscampaigntxt")
                                 .replace("[amount]", QString::number(campaign->multiplier))
                                 .replace("[countdown]", DateAndTimeHelper::SecondsToHours(campaignLeft)));
  }
  // Without a countdown the texts of UpdateMatchInfo stay.
  if (endsAt_ == 0) return;
  const TimeToMatch told = timeToMatch(words_, endsAt_ - now);
  stateLabel->setText(told.words);
  timeLeftText->setText(told.time);
}

void NextMatch_Slide::ShowClubs(const ComingMatch& match) {
  // Both clubs must be present: LeagueSelection checks it, and OnDataTutorial sets them itself.
  const Zarvo::Club &home = *match.home, &away = *match.away;
  players->show(match.bestOfHome, match.bestOfAway);
  // The prize and the away shirt are set back here, because ShowOwnClub may have left them the
  // other way round.
  prize->setActive(false);
  homeShirt->setKit(home.kit);
  awayShirt->setKit(away.kit);
  awayShirt->setActive(true);
  homeTeamName->setText(nameOf(home));
  awayTeamName->setText(nameOf(away));
  homeTeamManagerName->setText(managerOf(home, away));
  awayTeamManagerName->setText(managerOf(away, home));
  homeForm->ShowForm(home.club_form);
  awayForm->ShowForm(away.club_form);
  homeColour_ = colourOf(home);
  awayColour_ = colourOf(away);
  Q_EMIT clubsChanged();
  homeTeamName->setColor(nameColourOf(home, away));
  awayTeamName->setColor(nameColourOf(away, home));
}

/// Without an opponent: the user's three best players, who are told with the matches of other competitions.
void NextMatch_Slide::ShowOwnClub(const MatchPanel& panel) {
  BestPlayers::Players own;
  // The first list that isn't empty wins, in the order of the competitions. Where the own club
  // isn't at home, the away side is taken for it.
  for (const auto& match : reply_.matches) {
    if (match && own.empty()) own = match->isHome(ownClub().id) ? match->bestOfHome : match->bestOfAway;
  }
  // If no match tells any players, the figures are made from the club's kit.
  if (own.empty()) own = TeamFigures::own(ownKit());
  if (panel.isAlone())
    players->showAlone(own, posesFor(panel.state));
  else
    players->show(own, {});
  prize->setActive(panel.isAlone());
  prize->setSprite(*shown_ == Competition::League ? "icons/premierLeague" : iconOf(*shown_));
  // Half faded, the prize shows that the club can't win it any more this time.
  const bool isOutOfReach = panel.state == NextMatchState::KnockedOut || panel.state == NextMatchState::NotQualified;
  prize->setOpacity(isOutOfReach ? 0.5 : 1);
  homeShirt->setKit(ownKit());
  homeTeamName->setText(nameOf(ownClub()));
  homeTeamManagerName->setPlainText(ownClub().managerName);
  awayShirt->setActive(false);
  awayTeamName->setTerm(panel.isAlone() ? tabTextOf(reply_, *shown_).name : "Matches/NextMatch/UnknownOpponent");
  awayTeamManagerName->setText({});
  // An empty form clears what an earlier match left on this tab or another.
  for (TeamForm* form : {homeForm, awayForm}) form->ShowForm(QString());
  homeColour_ = Look::club();
  awayColour_ = Look::raised();
  Q_EMIT clubsChanged();
  homeTeamName->setColor(Look::inkOn(homeColour_));
  awayTeamName->setColor(Look::inkOn(awayColour_));
}

void NextMatch_Slide::Go(MatchPanel::Way way) {
  if (way == MatchPanel::Way::Competition) return OpenTournament();
  if (way == MatchPanel::Way::WorldTour) return OpenWorldTour();
  if (way == MatchPanel::Way::Tactics) return PageManager::Instance().ShowPage(PageState::Page_Tactics);
  // What remains is Way::Match, or None, whose button is hidden. An id of 0 is the default and
  // means that there is no match to open.
  const auto& match = reply_.match(*shown_);
  if (!match || match->id == 0) return;
  goToMatch(match->id);
}

void NextMatch_Slide::OpenTournament() {
  if (shown_ == Competition::League) return PageManager::Instance().ShowPage(PageState::Page_League_Redirect);
  PageManager::Instance().ShowPage(shown_ == Competition::Cup ? PageState::Page_Tournaments_Cup
                                                              : PageState::Page_Tournaments_ChampionsLeagueHub);
}

void NextMatch_Slide::OpenWorldTour() {
  using enum NextMatchReply::WorldTourStatus;
  // Both flags come from the one value of worldTour, so at most one of them is true.
  const bool isFirst = reply_.worldTour == NOT_STARTED;
  PageManager::Instance().ShowPage(PageState::Page_New_World_Tour,
                                   WorldTourPage{.isFirst = isFirst, .startsNext = reply_.worldTour == NO_OPPONENT},
                                   !isFirst);
}

void NextMatch_Slide::FirstRunCheck() {
  using enum PlayerPrefsEvent;
  using namespace Zarvo::DeltaDNA_Engage;
  // isVisited_ is already set at this point, so a visit that ends here isn't made up for on a
  // reload.
  if (Modal::Instance().IsVisible()) return;
  markDone(TutorialEvent::NEXTMACH_ARROW2);

  const bool hadOffer = PlayerPrefsHelper::IsComplete(FIRST_OFFER_HAS_POPPED);
  // The lesson ends the visit, so that no offer follows it straight away. Whoever has had the
  // first offer doesn't get the lesson any more.
  if (!hadOffer && PlayerPrefsHelper::IsNotComplete(AFTER_TUT_FIRST_VISIT_NEXT_MATCH)) {
    PageManager::Instance().burgerMenu->ShowNotifications();
    return sayOnce(AFTER_TUT_FIRST_VISIT_NEXT_MATCH, StaffMembers::ASSISTANT_MANAGER,
                   text("Staff/Staff_modals/firstnextmatchtxt"), "Misc/Buttons/Got It");
  }
  constexpr qint64 lastMinutes = 120;  // seconds before a kick-off: the match comes first
  // With 90 seconds left no offer comes, with 120 it may. Where nothing is due, value_or gives
  // 120, which lets the offer through.
  if (!isReadyForEngage() || whenDue(reply_).value_or(lastMinutes) < lastMinutes) return;
  const bool mayHaveFirstOffer = !hadOffer &&
                                 PlayerPrefsHelper::IsComplete(SHOP_FIRST_BIWEEKLY_GIFT_FIRST_SHOP_REDIRECT) &&
                                 PlayerPrefsHelper::IsComplete(AFTER_TUT_FIRST_REALVISIT_WORLD_TOUR);
  if (!mayHaveFirstOffer) return Engage(DecisionPoints::NEXT_MATCH);
  // The mark is set by the callback and not here. Until that has run, the first offer remains open
  // for a later visit.
  Engage(DecisionPoints::FIRST_OFFER, [] { PlayerPrefsHelper::MarkAsComplete(FIRST_OFFER_HAS_POPPED); });
}

// The lesson has its own event. The arrow and the first offer wait for
// AFTER_TUT_FIRST_REALVISIT_WORLD_TOUR, which this doesn't set.
void NextMatch_Slide::FirstVisitOfWorldTour() {
  sayOnce(PlayerPrefsEvent::AFTER_TUT_FIRST_VISIT_WORLD_TOUR, StaffMembers::ASSISTANT_MANAGER,
          text("Staff/Staff_modals/firstworldtourtabvisit"));
}
