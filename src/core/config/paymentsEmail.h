#pragma once

#include "core/config/Config.h"

/// Who answers questions about purchases. Sentences that name him are left out when nobody is set.
inline QString paymentsEmail() { return Config::setting("PAYMENTS_EMAIL"); }
