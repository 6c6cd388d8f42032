#include "rewards/claimRewards.h"

#include "ui/chrome/TopAppBar.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

namespace {

/// Whoever hears that leads to where there is more.
bool isMoneyMissing(const Json& error) { return error == "not_enough_credits" || error == "not_enough_cash"; }

}  // namespace

void claimRewards(MainButton& button, const QString& path, APICallManager::Fields fields,
                  std::function<void(const Json&)> onGranted, std::function<void()> onRefused) {
  static const Owner client;  // the counters go on even when the screen has gone
  TopAppBar& bar = *PageManager::Instance().topAppBar;
  button.SetBusy(true);
  bar.HoldCurrencies();
  const auto finish = [&bar, &button, watch = button.watch()](const std::function<void()>& show) {
    if (watch.expired()) return bar.ResumeCurrencies();
    button.SetBusy(false);
    show();
  };
  const auto onReply = [=, &bar](const Json& reply) {
    finish([&] {
      if (!CheckIfJTokenExists(reply, "error")) return onGranted(reply);
      bar.ResumeCurrencies();
      if (isMoneyMissing(reply["error"])) return;
      if (onRefused) return onRefused();
      ModalConfig::PopFailure();
      PageManager::Instance().ReloadPage();
    });
  };
  const auto onFail = [=, &bar, page = PageManager::Instance().CurrentPageState](const QString& told) {
    finish([&] {
      bar.ResumeCurrencies();
      if (told.isEmpty()) ModalConfig::PopFailure();
      // It may be claimed all the same.
      const bool isStillHere = PageManager::Instance().CurrentPageState == page;
      if (!onRefused && isStillHere) PageManager::Instance().ReloadPage();
    });
  };
  APICallManager::Instance().PostNoRepost(fields, path, {client, onReply}, {client, onFail});
}
