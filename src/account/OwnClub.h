#pragma once

#include "platform/Event.h"
#include "records/Club.h"

/// Takes over what the server tells of the user's club, at the login and after each change: from then on every screen
/// shows it so. What is left out stays as it was.
void takeOwnClub(const Zarvo::Club& club);
/// From the "club" in a reply's data, where there is one.
void takeOwnClub(const Json& data);
/// The league that the user's club plays in, from whichever list or match tells of it. Other clubs are passed over.
void takeOwnLeague(const Zarvo::Club& told);
/// Whatever stays in sight shows it anew.
Event<>& ownClubChanged();
