#include "account/Negotiation.h"

#include "platform/device/Preferences.h"

namespace Negotiation {
namespace {

constexpr auto played = "NegotiationGamePlayed";
constexpr auto score = "NegotiationScore";  // 100 and the bonus
constexpr auto skipped = "NegotiationSkipped";
constexpr auto isSigned = "NegotiationSigned";
constexpr auto agreedCost = "NegotiationAgreedSkipCost";
constexpr auto shown = "NegotiationAnimted";
constexpr int highest = 20;

}  // namespace

bool IsWaitingToBeSigned() { return preferences().getInt(played) == 1; }
int Bonus() { return qBound(0, preferences().getInt(score) - 100, highest); }
bool WasSkipped() { return preferences().getInt(skipped) == 1; }
int AgreedSkipCost() { return preferences().getInt(agreedCost); }

bool TakeNews() {
  const bool isNews = IsWaitingToBeSigned() && preferences().getInt(shown) == 0;
  if (isNews) preferences().setInt(shown, 1);
  return isNews;
}

void Keep(int bonus, bool wasSkipped) {
  preferences().setInt(score, 100 + bonus);
  preferences().setInt(skipped, wasSkipped);
  preferences().setInt(agreedCost, skipCost);
  preferences().setInt(shown, 0);
  preferences().setInt(isSigned, 0);
  preferences().setInt(played, 1);
}

void Sign() { preferences().setInt(isSigned, 1); }
bool IsSigned() { return preferences().getInt(isSigned) == 1; }

void Forget() {
  for (const char* key : {played, score, skipped, isSigned}) preferences().setInt(key, 0);
}

}  // namespace Negotiation
