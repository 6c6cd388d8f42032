/*
 * Asks how long the team must still wait and opens another page by the answer: the training, with
 * the cost of skipping, if no seconds are left, otherwise the report.
 */
#include "training/daily/TrainingRedirect_Slide.h"

#include "core/config/PageState.h"
#include "core/util/Replies.h"
#include "training/daily/Training_Slide.h"
#include "training/report/TrainingReport_Slide.h"
#include "ui/navigation/PageManager.h"

void TrainingRedirect_Slide::OnShow() {
  const auto open = [](PageState page, const PageOptions& options) {
    PageManager::Instance().ShowPage(page, options, false);
  };
  waiting->LoadWholeOnce({"training/get-next-training"}, [open](const Json& reply) {
    const auto next = dataIn<NextTraining>(reply);
    if (!next) return open(PageState::Page_Training_Report, {});
    // The report gets the loaded wait along.
    if (next->seconds > 0) return open(PageState::Page_Training_Report, TrainingReportPage{.known = next});
    open(PageState::Page_Training, TrainingPage{next->skipCost});
  });
}
