#include "match_screens/full_time/MatchOutcome.h"

#include "account/PlayerPrefsHelper.h"
#include "core/config/PageState.h"
#include "core/util/Numbers.h"
#include "match_screens/leagueOf.h"
#include "match_screens/newsOf.h"
#include "records/clubColour.h"
#include "ui/navigation/leaveFor.h"

namespace {

PageOptions optionsFor(const MatchController& controller) {
  const MatchType::Competition competition = controller.matchType.competition;
  if (competition == MatchType::League) return leagueOf(controller.match.clubs);
  const Zarvo::PostMatch* earned = competition == MatchType::Ladder ? newsOf(controller) : nullptr;
  return earned ? LadderPage{earned->challengePoints} : PageOptions();
}

}  // namespace

void MatchOutcome::show(const MatchController& controller) {
  setActive(true);
  showBestPlayer(controller);

  leadsHome_ = controller.matchRunningType == MatchRunningType::TUTORIALMATCH;
  Q_EMIT wayChanged();
  const PageState page = leadsHome_ ? PageState::Page_ManagerHub : controller.matchType.page();
  const bool leadsOn = page != PageState::Page_Empty;
  fulltimeButton->setActive(leadsOn);
  fulltimeButton->ButtonClick = [page, options = optionsFor(controller)] { leaveFor(page, options); };
  // After the first match, which leads home, and after the first one of a competition, a hand points there.
  constexpr auto arrow = PlayerPrefsEvent::AFTER_TUT_POSTMATCH_ARROW_ON_TOURNAMENTS_BUTTON;
  tutorialArrow->setActive(leadsOn && !PlayerPrefsHelper::IsComplete(arrow));
  if (tutorialArrow->isActive() && !leadsHome_) PlayerPrefsHelper::MarkAsComplete(arrow);
}

void MatchOutcome::showBestPlayer(const MatchController& controller) {
  const Zarvo::PostMatch* verdict = controller.Verdict();
  const Zarvo::MatchClubs& clubs = controller.match.clubs;
  const Zarvo::MatchPlayer* best = verdict ? clubs.FindPlayer(verdict->mom) : nullptr;
  plate->setActive(best);
  playerModel->setActive(best);
  if (!best) return;
  colour_ = colourOf(clubs.FindPlayerClubId(best->id) == clubs.home.id ? clubs.home : clubs.away);
  Q_EMIT colourChanged();
  playerModel->SetPlayer(*best, "FP_Pose_10");
  playerName->setPlainText(best->name.lastName);
  const std::optional<float> mark = verdict->ratingOf(best->id);
  rating->setText(mark ? UtilityFunctions::FormatNumber(*mark, 1) : QString());
}
