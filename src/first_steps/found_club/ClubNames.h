#pragma once

#include <QString>

/// The names of a club that is being founded.
namespace ClubNames {

/// What stands for the club where room is short: as many of its words as fit into 14 letters. Of a longer word the
/// beginning, and never half a letter.
QString medium(const QString& name);

}  // namespace ClubNames
