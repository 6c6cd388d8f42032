#pragma once

#include <QString>

/// Help for users, and the way to who answers them.
namespace Orvane_Helpshift {

/// So that whoever answers knows whose club it is about.
void Login(qint64 userId, const QString& clubName);
void ShowHelp();

}  // namespace Orvane_Helpshift
