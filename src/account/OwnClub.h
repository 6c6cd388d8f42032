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
/// shows it so. League, kit and supported club stay as they were where they are left out.
void takeOwnClub(const Zarvo::Club& club);
/// From the "club" in a reply's data, where there is one.
void takeOwnClub(const Json& data);
/// The league that the user's club plays in, from whichever list or match tells of it. Other clubs are passed over.
void takeOwnLeague(const Zarvo::Club& told);
/// Whatever stays in sight shows it anew.
Event<>& ownClubChanged();
