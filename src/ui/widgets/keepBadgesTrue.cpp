#include "ui/widgets/keepBadgesTrue.h"

#include "ui/widgets/keepTrue.h"

void keepBadgesTrue(SceneItem& page, std::function<void()> show) {
  // The top bar reads every reply by itself.
  const auto onReply = [show](const Json&) -> DueIn { return show(), DueIn(); };
  refreshWhenDue(page, {"user/session-info"}, onReply);
}
