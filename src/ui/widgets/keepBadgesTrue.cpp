#include "ui/widgets/keepBadgesTrue.h"

#include "ui/widgets/keepTrue.h"

void keepBadgesTrue(SceneItem& page, std::function<void()> show) {
  // The top bar reads every reply by itself.
  const auto onReply = [show](const Json&) -> DueIn { return show(), DueIn(); };
  const auto comesDue = refreshWhenDue(page, {"user/session-info"}, onReply);
  comesDue({});  // what is shown was told to the page before
}
