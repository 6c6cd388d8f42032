#include "competitions/tour/TourHead.h"

#include "core/util/LocalizeHelper.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"

void TourHead::show(const WorldTourReply& reply) {
  country->setActive(bool(reply.tour));
  if (reply.tour) showCountry(*reply.tour);
  showTickets(reply);
  // A prize that waits comes before everything else.
  const bool isFree = !reply.claimable();
  campaign->setActive(isFree && reply.campaign);
  if (reply.campaign) {
    campaignCountdown->SetTextAround(text("Tournaments/worldtour_pointscampaigntxt")
                                         .replace("[amount]", QString::number(reply.campaign->multiplier)));
    campaignCountdown->ResetSeconds(double(reply.campaign->expiresIn)).Play();
    campaignCountdown->OnCountdownEnd.set(*this, [this](double) { campaign->setActive(false); });
  }
  seasonScoreBtn->setActive(isFree && !reply.isIntroduction());
  seasonAlert->setActive(!reply.seasonRewards.empty());
}

void TourHead::showCountry(const WorldTour& tour) {
  flag->setSprite("flags/" + tour.country.toLower());
  countryLabel->setText("<uppercase>" + LocalizeHelper::CountryName(tour.country));
  matchLabel->setText(
      QStringLiteral("%1 / %2").arg(qMin(tour.played() + 1, tour.matches.size())).arg(tour.matches.size()));
}

void TourHead::showTickets(const WorldTourReply& reply) {
  const bool hasRoom = reply.tickets <= reply.ticketsMax;  // a pack brings more than there is room for
  const QString tickets = QString::number(reply.tickets);
  ticketsLabel->setText(hasRoom ? QStringLiteral("%1 / %2").arg(tickets).arg(reply.ticketsMax) : tickets);
  ticketAlert->setActive(reply.tickets == 0);
  const bool isMissing = reply.nextTicketIn > 0 && reply.tickets < reply.ticketsMax;
  ticketCountdown->setActive(isMissing);
  ticketsBtn->labelText->setActive(!isMissing);
  if (!isMissing) return;
  ticketCountdown->SetTextAround(text("Tournaments/New ticket in"));
  ticketCountdown->ResetSeconds(double(reply.nextTicketIn)).Play();
}

void TourHead::showSeasonScore(int points) { seasonLabel->setText(UtilityFunctions::FormatNumber(points)); }
