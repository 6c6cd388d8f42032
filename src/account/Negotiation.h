#pragma once

#include "account/Stored.h"

/// What the handshake won, kept on the device until a contract is signed with it.
namespace Negotiation {

/// A negotiation has ended, and its deal waits to be signed.
bool IsWaitingToBeSigned();
/// The bonus on every offer, in per cent: 0 to 20.
int Bonus();
bool WasSkipped();
/// What the user agreed to pay for skipping the handshake, in credits. It is paid when the contract is signed.
int AgreedSkipCost();
/// Whether the bonus has yet to be shown. True for the first call only.
bool TakeNews();

/// What it costs to skip the handshake, in credits. The reply for the club's page has it.
inline StoredInt skipCost{"NegotiationGameSkipCost"};

void Keep(int bonus, bool wasSkipped);
/// The user puts his name to it. A contract that runs after that is his own, though its answer may have been lost.
void Sign();
bool IsSigned();
void Forget();

/// A sum with the bonus on it.
inline qint64 WithBonus(qint64 sum, int bonus) { return sum + sum * bonus / 100; }

}  // namespace Negotiation
