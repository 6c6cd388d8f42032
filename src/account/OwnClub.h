#pragma once

#include "platform/Event.h"
#include "records/Club.h"

/// The club of the signed-in user; without one its id is 0.
const Zarvo::Club& ownClub();
/// What it wears: white until a kit is known.
Zarvo::ClubKit ownKit();
/// The great club that it supports.
Zarvo::Franchise ownFranchise();
Zarvo::ClubKit ownFranchiseKit();

/// Takes over what the server tells of the user's club, at the login and after each change: from then on every screen
/// shows it so. League, manager, kit and supported club stay as they were where they are left out.
void takeOwnClub(const Zarvo::Club& club);
/// From the "club" in a reply's data, where there is one.
void takeOwnClub(const Json& data);
/// The names of the user's club and its league, from whichever list or match tells of it: he may have renamed it on
/// another device, or a season has ended. Other clubs are passed over.
void updateOwnClub(const Zarvo::Club& told);
/// Whatever stays in sight shows it anew.
Event<>& ownClubChanged();
/// The server has told of another one: he has chosen it on another device, and is led there.
Event<>& ownClubReplaced();
