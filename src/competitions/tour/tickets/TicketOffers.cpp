/*
 * Works out from the server's numbers whether tickets can be bought, and how many at once.
 */
#include "competitions/tour/tickets/TicketOffers.h"

#include <algorithm>

// One open limit is enough: with the credits of the day used up, cash may still do.
bool TicketOffers::canBuy() const {
  return !isFull() && (creditsToday < creditsMaxPerDay || cashToday < cashMaxPerDay);
}

// Looks at credits, not cash: 2 of 10 tickets with 10 left to buy gives 8, cut to 5. It is 1 even
// when nothing can be bought, so canBuy has to be asked as well.
int TicketOffers::missing() const {
  return std::clamp(std::min(ticketsMax - tickets, creditsMaxPerDay - creditsToday), 1, mostAtOnce);
}

void read(const Json& json, TicketOffers& offers) {
  const Members member(json);
  member("tickets", offers.tickets);
  member("tickets_max", offers.ticketsMax);
  member("ticket_cost_credits", offers.creditsEach);
  member("ticket_cost_cash", offers.cashEach);
  member("globetrotter_cost", offers.globetrotterCredits);
  member("globetrotter_expires_in", offers.globetrotterExpiresIn);
  member("next_ticket_in", offers.nextTicketIn);
  member("tickets_buy_credits_max_per_day", offers.creditsMaxPerDay);
  member("tickets_buy_credits_today", offers.creditsToday);
  member("tickets_buy_cash_max_per_day", offers.cashMaxPerDay);
  member("tickets_buy_cash_today", offers.cashToday);
  member("video_ticket_available", offers.isVideoAllowed);
}
