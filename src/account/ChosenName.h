#pragma once

#include <QString>

/// The name that a new manager chooses with his club. The game may end before the server has heard of it, so the device
/// keeps it until then, and the next login tells it.
namespace ChosenName {

void keep(const QString& name);
/// The server has it, or another one that is newer.
void forget();
/// Of the signed-in user, who goes by it from now on.
void tellIfUntold();

}  // namespace ChosenName
