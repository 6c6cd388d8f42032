#pragma once

#include "core/util/Json.h"

/// How the club's last season went, until the manager has seen it. The server sends it only once, so the device keeps
/// it: the program may end before he has seen it.
namespace UntoldSeason {

void keep(const Json& evaluation);
bool isWaiting();
void tell();
/// To be called when he has seen it.
void end();

}  // namespace UntoldSeason
