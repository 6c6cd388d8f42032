/*
 * Finds the sentence for a refusal by going through Refusals::all in order, with a general reason
 * as the fallback.
 */
#include "core/net/Refusals.h"

// The reference is to static data, either a row of the table or the general reason, so callers may
// keep it.
const Reason& reasonFor(const QString& word, const QString& call) {
  static constexpr Reason any{nullptr, StaffMembers::SECRETARY, "Game/Refused/any"};
  // A row without a call fits every call; a row with one fits that call only.
  const auto isIt = [&](const Reason& reason) { return reason.word == word && (!reason.call || reason.call == call); };
  const auto reason = std::ranges::find_if(Refusals::all, isIt);
  return reason == std::end(Refusals::all) ? any : *reason;
}
