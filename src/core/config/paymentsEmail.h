#pragma once

#include "core/config/Config.h"

/// Who answers questions about purchases.
inline QString paymentsEmail() { return Config::setting("PAYMENTS_EMAIL", "support@orvane.example"); }
