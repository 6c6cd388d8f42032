#include "app/AppInitializer.h"

#include "account/DataManager.h"
#include "app/AppManager.h"
#include "app/OutsideServices.h"
#include "core/config/ConfigManager.h"
#include "core/net/APICallManager.h"
#include "core/sound/SoundManager.h"
#include "core/util/TransformExtension.h"
#include "platform/FrameLoop.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"

namespace {

void ReportFirstStart() {
  constexpr auto reportedKey = "app_start_logged";
  if (preferences().getInt(reportedKey) != 0) return;
  APICallManager::Instance().PostSilent({}, "public/log-app-start");
  preferences().setInt(reportedKey, 1);
}

}  // namespace

const std::vector<AppInitializer::Step>& AppInitializer::steps() {
  static const std::vector<Step> all{
      [] {
        PageManager::Instance();
        ReportFirstStart();
        DataManager::Instance();
      },
      [] { ConfigManager::Instance(); },
      [] { AppManager::Instance(); },
      [] { OutsideServices::Instance(); },
      [] { SoundManager::Instance(); },
      [] {
        PageConfig::PreLoadPagePrefabs({PageState::Page_Connecting, PageState::Page_ManagerHub});
      },
  };
  return all;
}

void AppInitializer::onStart() { frameLoop().start(*this, Start()); }

Routine AppInitializer::Start() {
  for (const Step& step : steps()) {
    co_await nextFrame();
    guarded(Place::current(), step);
    UpdateLoader();
  }
  co_await nextFrame();
  AppManager::Instance().StartApp();
  destroy();
}

void AppInitializer::UpdateLoader() {
  ++loadCounter_;
  if (QQuickItem* bar = TransformExtension::FindChildDeep(this, "LoaderBar")) {
    bar->setWidth(bar->parentItem()->width() * loadCounter_ / double(steps().size()));
  }
}
