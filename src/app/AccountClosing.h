#pragma once

/// Closing the account, or starting it anew. The user is asked twice; after that nothing of him is left on the device,
/// and the program ends.
namespace AccountClosing {

enum class ConfirmType { CLOSE, RESTART };

void Ask(ConfirmType type);

/// Preferences, everything held in memory, and the logins of the services outside.
void ClearTokensAndData();

}  // namespace AccountClosing
