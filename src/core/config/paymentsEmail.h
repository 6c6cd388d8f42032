#pragma once

#include "core/config/Config.h"

/// The address for questions about purchases. Without one the sentences that name it are left out.
inline QString paymentsEmail() { return Config::Setting("PAYMENTS_EMAIL"); }
