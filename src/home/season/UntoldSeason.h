#pragma once

#include "core/util/Json.h"

/// How the club's last season went, until the manager has seen it. The server tells it only once, so the device keeps
/// it for him: he may leave the game while it is open.
namespace UntoldSeason {

void keep(const Json& evaluation);
/// When the server's words are lost, the money shows what was paid.
void keepRewards(const Json& rewards);
bool isWaiting();
void tell();
/// To be called when he has seen it.
void end();

}  // namespace UntoldSeason
