#pragma once

#include "platform/Callback.h"

/// Links the signed-in account with the user's account of the social network. When that is linked with another club
/// already, the game moves to it, or asks which of the two he keeps.
namespace FacebookConnectionSystem {

/// The state of the link may have changed; the screen that shows it listens.
Callback<>& OnFacebookDone();

void FacebookConnect();
/// On this device only: the server keeps the link.
void FacebookDisconnect();

/// After each login, since the social network may still be logged in with another account.
void CheckLinkedAccount();

}  // namespace FacebookConnectionSystem
