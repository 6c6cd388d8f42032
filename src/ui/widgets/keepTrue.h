#pragma once

#include <optional>

#include "ui/widgets/Waiting.h"

/// In how many seconds something on a page comes due: a kick-off, a quest, the end of a round. Empty when the server
/// has told of nothing.
using DueIn = std::optional<qint64>;

/// For what is under way, and ends nobody knows when.
constexpr qint64 underWay = 20;  // seconds

/// The first that lies ahead; 0 and less stand for what has no time.
DueIn soonest(std::initializer_list<qint64> seconds);

/// What an order has begun: builders, a search. The page that is open then looks again.
void comesDueIn(qint64 seconds);

/// Asks the server for what the page shows once more, when something has come due and when the game comes back from the
/// pocket. The user notices nothing but what has changed: lists keep their place, failures are not told, and whoever is
/// in the middle of an order, a question or a reveal ends it first.
///
/// The page calls what it gets back whenever it has been filled in another way.
std::function<void(DueIn)> lookAgain(SceneItem& page, APICallManager::Call call,
                                     std::function<DueIn(const Json& reply)> show);
/// From now on it stays as it is. A Waiting that loads something else, such as more of a list, does so by itself.
void stopLooking(SceneItem& page);

/// For the few calls that tell something beside their "error": the same as below with the whole reply.
void keepWholeTrue(Waiting& place, APICallManager::Call call, std::function<DueIn(const Json& reply)> show);

/// Loads what a page shows, and keeps it true for as long as the page is open:
///
///     keepTrue<HubReply>(*waiting, {"club/get-manager-hub"}, [this](const HubReply& hub) {
///       showHub(hub);
///       return soonest({hub.toNextQuest, ...});  // or nothing
///     });
template <class Reply, class Show>
void keepTrue(Waiting& place, APICallManager::Call call, Show show) {
  const auto fill = [show](const Reply& reply) -> DueIn {
    if constexpr (std::is_void_v<std::invoke_result_t<const Show&, const Reply&>>) {
      show(reply);
      return {};
    } else {
      return show(reply);
    }
  };
  const auto comesDue = lookAgain(place, call, [&place, fill](const Json& reply) -> DueIn {
    if (JsonUtilityFunctions::CheckIfJTokenExists(reply, "error")) return {};
    place.ShowContent();
    return fill(recordFrom<Reply>(reply.at("data")));
  });
  place.Load<Reply>(std::move(call), [fill, comesDue](const Reply& reply) { comesDue(fill(reply)); });
}
