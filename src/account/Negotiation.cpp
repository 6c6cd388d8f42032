/*
 * Keeps the outcome of one negotiation per club in the preferences. Keep writes it, TakeNews
 * reports it once, Sign notes the signature, and Forget ends the wait.
 */
#include "account/Negotiation.h"

#include "account/StoredOf.h"

namespace Negotiation {
namespace {

StoredOfClub<int> played{"NegotiationGamePlayed"};
StoredOfClub<int> score{"NegotiationScore"};  // 100 and the bonus
StoredOfClub<int> skipped{"NegotiationSkipped"};
StoredOfClub<int> wasSigned{"NegotiationSigned"};
StoredOfClub<int> agreedCost{"NegotiationAgreedSkipCost"};
StoredOfClub<int> shown{"NegotiationAnimted"};
constexpr int highest = 20;

}  // namespace

bool IsWaitingToBeSigned() { return played == 1; }
// A score of 115 gives 15, and 130 is cut to 20; a score of 0, as Forget leaves it, gives 0 rather
// than -100.
int Bonus() { return qBound(0, score - 100, highest); }
bool WasSkipped() { return skipped == 1; }
int AgreedSkipCost() { return agreedCost; }

bool TakeNews() {
  const bool isNews = IsWaitingToBeSigned() && shown == 0;
  if (isNews) shown = 1;
  return isNews;
}

void Keep(int bonus, bool wasSkipped) {
  score = 100 + bonus;
  skipped = wasSkipped;
  // Copies the price of this moment, so a later change of skipCost leaves the agreed sum alone.
  agreedCost = int(skipCost);
  shown = 0;
  wasSigned = 0;
  played = 1;
}

void Sign() { wasSigned = 1; }
bool IsSigned() { return wasSigned == 1; }

void Forget() {
  for (auto* note : {&played, &score, &skipped, &wasSigned}) *note = 0;
}

}  // namespace Negotiation
