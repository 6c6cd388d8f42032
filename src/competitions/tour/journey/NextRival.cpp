/*
 * Shows the next rival and leads to the match, arranging it first if it has no id yet. TourCalls
 * supplies what differs between tours and the proofs that guard the order: isNext before it is
 * sent, hasMatch when its answer is lost. calls must be set before the button is pressed for a
 * match without an id.
 */
#include "competitions/tour/journey/NextRival.h"

#include "account/Stored.h"
#include "competitions/tour/tickets/WorldTourTickets_ModalContent.h"
#include "platform/Translations.h"
#include "records/clubColour.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/goTo.h"

OrderProof TourCalls::isNext(qint64 rival) const {
  return proofFrom<Json>(question, [tour = tourIn, rival](const Json& now) { return tour(now).isNext(rival); });
}

/// Each match costs a ticket, so that it isn't ordered twice.
OrderProof TourCalls::hasMatch(qint64 rival) const {
  return proofFrom<Json>(question, [tourIn = tourIn, rival](const Json& now) -> std::optional<bool> {
    const WorldTour tour = tourIn(now);
    const TourMatch* match = tour.against(rival);
    // There are three answers: arranged, not arranged, or nothing known when the rival isn't in
    // the tour.
    return match ? std::optional(match->id != 0) : std::nullopt;
  });
}

void NextRival::show(const TourMatch& match, bool isLive) {
  matchId_ = match.id;
  club_ = match.club.id;
  team->showRivals(match.club.kit, match.club.name);
  shirt->setKit(match.club.kit);
  colour_ = colourOf(match.club);
  Q_EMIT colourChanged();
  clubName->setPlainText(match.club.name);
  managerName->setPlainText(match.club.managerName);
  buttonKickOff->SetLabel(text(isLive ? "Matches/NextMatch/Watch" : "Matches/NextMatch/GoToMatch"));
  // The id is looked at on each press, so once createMatch has filled it in, a further press opens
  // the match.
  buttonKickOff->ButtonClick = [this] { matchId_ != 0 ? openMatch() : createMatch(); };
}

void NextRival::openMatch() const {
  // Told before leaving, so that the slide can store the match whose points it shows on return.
  if (OnGoToMatch) OnGoToMatch(matchId_);
  goToMatch(matchId_);
}

/// Arranges the match at the server and opens it. When it was arranged before, matchId_ is known and this isn't called.
void NextRival::createMatch() {
  const auto open = [this](const Json& reply) {
    if (!Members(reply)("data", "match_id", matchId_)) {  // the answer was lost: this one tells of the whole tour
      const WorldTour tour = calls->tourIn(dataOf(reply));
      const TourMatch* match = tour.against(club_);
      if (match) matchId_ = match->id;
    }
    if (matchId_ == 0) return;
    if (StoredOnce("Proceed_to_worldtour_match").isFirst()) Orvane_DeltaDNA::SendTutorialEvent(3, 8, 10);
    openMatch();
  };
  placeOrder({.call = {calls->arrange},
              .ifLost = calls->hasMatch(club_),
              .onlyIf = calls->isNext(club_),
              .shownFigure = club_,
              .button = buttonKickOff,
              .onGranted = {*this, open},
              .onRefused = {*this, refuse}});
}

void NextRival::refuse(const Order::Refusal& refusal) {
  // A lack of tickets leads to where they are sold; other refusals are told to the user.
  refusal.says("no_tickets") ? openTicketShop() : refusal.tell();
}
