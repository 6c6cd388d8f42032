#pragma once

#include <functional>

#include "platform/Owner.h"

/// Keeps the account's login in the device's games service, so that the user finds his club on other devices. When a
/// login is kept there that leads to another club, he is asked which of the two he wants.
namespace GoogleLink {

/// Whether the device has such a service at all.
bool isPossible();
bool isMade();

/// Tells when it is over, however it went.
void make(const Owner& owner, std::function<void()> onDone);

}  // namespace GoogleLink
