#pragma once

#include <optional>

#include "ui/widgets/Waiting.h"

/// In how many seconds something on a page comes due: a kick-off, a quest, the end of a round. Empty when the server
/// has told of nothing.
using DueIn = std::optional<qint64>;

/// How often to load again while something goes on whose end is unknown, such as a live match.
constexpr qint64 underWay = 20;  // seconds

/// The smallest number above 0; 0 and less stand for "never".
DueIn soonest(std::initializer_list<qint64> seconds);

/// Whether another tab of the page is open.
bool isAside(const SceneItem& part);

/// For something that an order has started and that ends after so many seconds, such as an upgrade: the page that is
/// open then loads again.
void comesDueIn(qint64 seconds);

/// After an outage: whatever is open loads again at once.
void outageIsOver();

/// Loads again what the page shows, when something has come due and when the program returns from the background. This
/// happens unnoticed: lists keep their position, failures are not shown, and while the user is busy with an order, a
/// question or a reveal it waits.
///
/// The page calls the returned function whenever it was filled by another request.
std::function<void(DueIn)> refreshWhenDue(SceneItem& page, APICallManager::Call call,
                                          std::function<DueIn(const Json& reply)> show);
/// Stops loading this page again. A Waiting that loads something else, such as more of a list, calls it by itself.
void stopRefreshing(SceneItem& page);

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
  const auto comesDue = refreshWhenDue(place, call, [&place, fill](const Json& reply) -> DueIn {
    if (JsonUtilityFunctions::CheckIfJTokenExists(reply, "error")) return {};
    place.ShowContent();
    return fill(recordFrom<Reply>(reply.at("data")));
  });
  place.LoadOnce<Reply>(std::move(call), [fill, comesDue](const Reply& reply) { comesDue(fill(reply)); });
}
