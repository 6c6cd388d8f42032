#include "ui/widgets/keepBadgesTrue.h"

#include "ui/widgets/keepTrue.h"

void keepBadgesTrue(SceneItem& page, std::function<void()> show) {
  const auto onReply = [show](const Json&) -> DueIn { return show(), DueIn(); };  // the bar has taken its part by now
  const auto comesDue = lookAgain(page, {"user/session-info"}, onReply);
  comesDue({});  // what is shown was told to the page before
}
