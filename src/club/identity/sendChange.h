#pragma once

#include "ui/orders/Order.h"

/// Sends a change of the club or of its manager, from the form that is open. Then the form closes and what was changed
/// is taken over, even when the user has left it by then. Else the form says why not; a price that has changed closes
/// it, and the page shows the new one.
void sendChange(MainButton& confirm, Label& mistake, APICallManager::Call change,
                std::function<void(const Json& data)> onChanged, IfLost ifLost = Order::setAgain,
                OrderProof onlyIf = {});
