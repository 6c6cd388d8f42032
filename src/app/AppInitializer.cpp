#include "app/AppInitializer.h"

#include "core/config/ConfigManager.h"
#include "core/util/TransformExtension.h"
#include "platform/FrameLoop.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"

const std::vector<AppInitializer::Step>& AppInitializer::steps() {
  static const std::vector<Step> all{
      [] { PageManager::Instance(); },
      [] { ConfigManager::Instance(); },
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
  PageManager::Instance().ShowPage(PageState::Page_Connecting);
  destroy();
}

void AppInitializer::UpdateLoader() {
  ++loadCounter_;
  if (QQuickItem* bar = TransformExtension::FindChildDeep(this, "LoaderBar")) {
    bar->setWidth(bar->parentItem()->width() * loadCounter_ / double(steps().size()));
  }
}
