#pragma once

#include <functional>

class Owner;
class SceneItem;

/// Asks which club the user has, and what it is like: he may have changed it on another device. `show` follows.
void learnOwnClub(const Owner& page, std::function<void()> show = {});
/// Asks which league the user's club plays in: a season may have ended since the client heard of it.
void learnOwnLeague();
/// For a page that shows it: the season may also end while the page is open. `show` follows each reply, which also
/// tells of money and badges.
void keepOwnLeagueTrue(SceneItem& page, std::function<void()> show);
