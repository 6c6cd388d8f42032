#pragma once

#include <functional>
#include <optional>

#include "core/net/APICallManager.h"
#include "core/util/Json.h"

class SceneItem;

/// In how many seconds something on a page comes due: a kick-off, a quest, the end of a round. Empty when the server
/// has told of nothing.
using DueIn = std::optional<qint64>;

/// How often to load again while something goes on whose end is unknown, such as a live match.
constexpr qint64 underWay = 20;  // seconds

/// The smallest number above 0; 0 and less stand for "never".
DueIn soonest(std::initializer_list<qint64> seconds);

/// Whether another tab of the page is open.
bool isOnAnotherTab(const SceneItem& part);

/// For something that an order has started and that ends after so many seconds, such as an upgrade: the page that is
/// open then loads again.
void comesDueIn(qint64 seconds);
/// Whether something that a page waits for, such as the end of an offer, has come since that Unix time. What the server
/// told then may no longer hold.
bool hasComeDueSince(qint64 time);

/// After an outage: whatever is open loads again at once.
void outageIsOver();
/// For what was asked for without a Waiting, and has to be asked for again.
Event<>& outageEnds();

/// The page's other tabs load again when they are next seen.
void orderHasWorked();

/// Loads again what a page shows, when something has come due, at the latest after a minute, and when the program
/// returns from the background. This happens unnoticed: lists keep their position, failures are not shown, and while
/// the user is busy with an order, a question or a reveal it waits.
///
/// Waiting::Load does this by itself. It is called where a page shows what another one has loaded, or where a new reply
/// is shown in another way than the first. `due` is for what is shown now; `show` returns it for each new reply.
void refreshWhenDue(SceneItem& page, APICallManager::Call call, std::function<DueIn(const Json& reply)> show,
                    DueIn due = {});
/// For a list that goes on further than a new reply would.
void stopRefreshing(SceneItem& page);
