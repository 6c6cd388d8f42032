#pragma once

#include "practice_server/world/World.h"

/// What a manager is told between the matches. Clubs without a user get no mail.
namespace Inbox {

/// The staff's texts that the client knows by number, and who says them.
enum class News {
  Welcome = 1,
  NewSeason = 2,
  Promotion = 3,
  Relegation = 4,
  SponsorGone = 7,
  Signed = 10,
  Retired = 11,
  Injured = 12,
  CashRunsOut = 15,
  Present = 16,
  WagesTooHigh = 27,
  HatPassedAround = 42,
  SteppedIn = 45,
  SponsorOver = 46,  // and the club can live without one
  OwnWages = 47      // which the board paid until now
};

/// About a player when there is one: the text names him, and a button opens his card.
void fromStaff(World& world, Club& club, News news, qint64 player = 0, qint64 amount = 0);
/// With something to claim: a reward row.
void present(World& world, Club& club, News news, const Json& gift);
void fromManager(World& world, Club& club, const Club& from, const std::string& text);
/// News of the game itself.
void fromGame(World& world, Club& club, const std::string& subject, const std::string& text);

}  // namespace Inbox
