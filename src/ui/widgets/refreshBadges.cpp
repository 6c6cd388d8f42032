#include "ui/widgets/refreshBadges.h"

#include "ui/widgets/refreshWhenDue.h"

void refreshBadges(SceneItem& page, std::function<void()> show) {
  // The top bar reads every reply by itself.
  const auto onReply = [show](const Json&) -> DueIn { return show(), DueIn(); };
  refreshWhenDue(page, {"user/session-info"}, onReply);
}
