#pragma once

#include "core/util/Json.h"

/// What tickets cost, and how many the user may still buy today.
struct TicketOffers {
  static constexpr int globetrotterTickets = 25, mostAtOnce = 5;

  int tickets = 0, ticketsMax = 0;
  int creditsEach = 0, cashEach = 0, globetrotterCredits = 0;
  int creditsMaxPerDay = 0, creditsToday = 0;
  int cashMaxPerDay = 0, cashToday = 0;
  int globetrotterExpiresIn = 0;  // seconds
  int nextTicketIn = 0;           // seconds; 0 when no free one comes
  bool isVideoAllowed = false;

  bool isFull() const { return tickets >= ticketsMax; }
  bool canBuy() const;
  bool hasGlobetrotter() const { return ticketsMax == globetrotterTickets; }
  bool canBuyForCash() const { return canBuy() && cashToday != cashMaxPerDay; }
  /// How many the credits buy at once.
  int missing() const;
};

void read(const Json& json, TicketOffers& offers);
