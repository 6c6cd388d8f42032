#include "training/daily/TrainingRedirect_Slide.h"

#include "core/config/PageState.h"
#include "training/daily/NextTraining.h"
#include "training/daily/Training_Slide.h"
#include "training/report/TrainingReport_Slide.h"
#include "ui/navigation/PageManager.h"

void TrainingRedirect_Slide::OnShow() {
  const auto open = [](PageState page, const PageOptions& options) {
    PageManager::Instance().ShowPage(page, options, false);
  };
  waiting->LoadWholeOnce({"training/get-next-training"}, [open](const Json& reply) {
    using JsonUtilityFunctions::CheckIfJTokenExists;
    const bool isRefused = CheckIfJTokenExists(reply, "error") || !CheckIfJTokenExists(reply, "data");
    if (isRefused) return open(PageState::Page_Training_Report, {});
    const auto next = recordFrom<NextTraining>(reply["data"]);
    if (next.seconds > 0) return open(PageState::Page_Training_Report, TrainingReportPage{.known = reply});
    open(PageState::Page_Training, TrainingPage{next.skipCost});
  });
}
