#pragma once

#include <QString>

#include "practice_server/world/World.h"

// What the world holds of the user, to compare it with what the screens say.

QString booksOf(World& world, const User& user);
QString squadOf(World& world, const User& user);
QString matchesOf(World& world, const User& user);
