#pragma once

#include "core/config/Config.h"
#include "core/net/APICallManager.h"
#include "practice_server/PracticeServer.h"
#include "testing/Play.h"

/// The client against a practice server of its own.
class Online : public Play {
 protected:
  Online() { Config::SetDomain(server.address()); }

  PracticeServer server{{}};
  Owner owner;
};
