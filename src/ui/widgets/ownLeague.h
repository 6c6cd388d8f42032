#pragma once

#include <functional>

class SceneItem;

/// Asks which league the user's club plays in: a season may have ended since the client heard of it.
void learnOwnLeague();
/// For a page that shows it: the season may also end while the page is open. `show` follows each reply, which also
/// tells of money and badges.
void keepOwnLeagueTrue(SceneItem& page, std::function<void()> show);
