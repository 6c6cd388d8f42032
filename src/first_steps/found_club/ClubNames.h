#pragma once

#include <QString>

/// The names of a club that is being founded.
namespace ClubNames {

/// What stands for the club where room is short: the first 14 letters, and never half of one.
QString medium(const QString& name);

}  // namespace ClubNames
