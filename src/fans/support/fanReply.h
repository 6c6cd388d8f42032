/*
 * Loads something about fans and sorts the reply before a page sees it. loadFans hands the whole
 * reply, errors included, to showFans, which calls the page's own function only when there is data
 * and no season is being prepared.
 */
#pragma once

#include "club/inviteToChoose.h"
#include "core/net/Refusals.h"
#include "platform/Translations.h"
#include "ui/widgets/Waiting.h"

/// Shows a reply about fans. A refusal means that the user supports no club, or that a new season is being prepared.
template <class Reply>
void showFans(Waiting& waiting, const Json& reply, const std::function<void(const Reply&)>& show) {
  QString error;
  Json data;
  bool isUpdating = false;
  const Members member(reply);
  if (member("error", error)) {
    if (error == RefusalWord("no_franchise")) return inviteToChoose(waiting);
    if (error == RefusalWord("franchise_inactive")) return inviteToChoose(waiting, "Users/franchise_relegated_new");
  }
  // The two refusals above have left by now, since a retry wouldn't give the user a club. Other
  // errors, and a reply without data, offer one.
  if (!error.isEmpty() || !member.filled("data", data)) {
    return waiting.ShowEmpty(text("Game/Error/An Error occured when loading"), text("Game/Retry"),
                             [&waiting] { waiting.Reload(); });
  }
  // This flag stands inside the data, so it can't be read earlier; when it is missing, the page is
  // shown.
  Members{data}("season_update", isUpdating);
  if (isUpdating) return waiting.ShowEmpty(text("Tournaments/season_update"));
  show(recordFrom<Reply>(data));
}

template <class Reply>
void loadFans(Waiting& waiting, APICallManager::Call call, std::function<void(const Reply&)> show) {
  waiting.LoadWhole(std::move(call),
                    [&waiting, show = std::move(show)](const Json& reply) { showFans<Reply>(waiting, reply, show); });
}

/// Small crowds are not counted.
inline QString fansCount(qint64 managers) {
  constexpr int few = 50;
  // 49 becomes "<50", while 50 is shown as it is.
  return managers < few ? "<" + QString::number(few) : QString::number(managers);
}
