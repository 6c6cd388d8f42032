/*
 * Checks canBuy and missing against a table of stocks and daily limits, among them a full stock
 * and used-up limits.
 */
#include "competitions/tour/tickets/TicketOffers.h"

#include <gtest/gtest.h>

TEST(TicketOffers, NobodyIsSoldMoreThanHeLacksOrMayBuy) {
  const struct {
    int tickets, max, creditsLeft, cashLeft, missing;
    bool canBuy;
  } cases[]{{2, 10, 10, 0, 5, true}, {7, 10, 10, 0, 3, true}, {3, 10, 2, 0, 2, true},
            {5, 5, 10, 3, 1, false}, {0, 5, 0, 3, 1, true},   {0, 5, 0, 0, 1, false}};
  for (const auto& [tickets, max, creditsLeft, cashLeft, missing, canBuy] : cases) {
    // What was bought today stays 0, so the daily maximum is just what is left.
    const TicketOffers offers{
        .tickets = tickets, .ticketsMax = max, .creditsMaxPerDay = creditsLeft, .cashMaxPerDay = cashLeft};
    EXPECT_EQ(offers.missing(), missing) << tickets << " of " << max;
    EXPECT_EQ(offers.canBuy(), canBuy) << tickets << " of " << max;
  }
}
