/*
 * Starts the client one step a frame and then removes itself. onStart hands the Start routine to
 * the frame loop; Start walks through Steps(), moves the loader bar after each step and opens the
 * first page by AppManager::StartApp. The language is chosen first, before the managers are asked
 * for.
 */
#include "app/AppInitializer.h"

#include "account/DataManager.h"
#include "account/Stored.h"
#include "app/AppManager.h"
#include "app/OutsideServices.h"
#include "core/config/Config.h"
#include "core/config/ConfigManager.h"
#include "core/config/PageState.h"
#include "core/net/APICallManager.h"
#include "core/sound/SoundManager.h"
#include "core/util/LocalizeHelper.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/scene/TransformExtension.h"
#include "presentation3d/items/PhotoShoot.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"

namespace {

// Tries the language first and the country second. "de_AT" takes the first offered code that
// begins with "de"; "nb_NO", if none begins with "nb", takes one that ends with "NO".
QString deviceLanguage() {
  const QString device = QLocale::system().name();  // such as "de_AT"
  const QStringList& offered = LocalizeHelper::OwnLanguages();
  for (const QString& code : offered) {
    if (code.left(2) == device.left(2)) return code;
  }
  // Two of them go by their country: Greek and Norwegian.
  for (const QString& code : offered) {
    if (code.right(2) == device.right(2)) return code;
  }
  return Translations::fallbackLanguage;
}

/// The client speaks as it did last time; at first as the device does.
void ChooseLanguage() {
  constexpr auto languageKey = "Language";
  translations().setLanguage(preferences().getText(languageKey, deviceLanguage()));
  // Connected after the first setLanguage, so that a language taken from the device is not stored
  // by it: until the language is changed, the client follows the device at each start.
  static const auto remembered = QObject::connect(&translations(), &Translations::languageChanged, [] {
    preferences().setText(languageKey, translations().language());
  });
  Q_UNUSED(remembered);
}

void ReportFirstStart() {
  if (!StoredOnce("app_start_logged").isFirst()) return;
  APICallManager::Instance().Ask({.path = "public/log-app-start", .isSilent = true});
}

}  // namespace

const std::vector<AppInitializer::Step>& AppInitializer::Steps() {
  static const std::vector<Step> all{
      [] {
        ChooseLanguage();
        PageManager::Instance();
        ReportFirstStart();
        DataManager::Instance();
      },
      [] { ConfigManager::Instance(); },
      [] { AppManager::Instance(); },
      [] { OutsideServices::Instance(); },
      [] { PhotoShoot::Instance(); },
      [] { SoundManager::Instance(); },
      [] {
        PageConfig::PreLoadPagePrefabs({PageState::Page_Connecting, PageState::Page_ManagerHub});
      },
  };
  return all;
}

void AppInitializer::onStart() { frameLoop().start(*this, Start()); }

Routine AppInitializer::Start() {
  for (const Step& step : Steps()) {
    // The frame between two steps lets the bar be drawn before the next step holds the thread.
    co_await nextFrame();
    guarded(Place::current(), step);
    UpdateLoader();
  }
  co_await nextFrame();
  AppManager::Instance().StartApp(Config::Setting("SERVER_SELECT") == "1");
  co_await nextFrame();  // the first page shows the same picture: while both exist, they share its texture
  destroy();
}

void AppInitializer::UpdateLoader() {
  // With seven steps, the third brings the bar to 3/7 of its parent's width: 300 of 700.
  ++loadCounter_;
  if (QQuickItem* bar = TransformExtension::FindChildDeep(this, "LoaderBar")) {
    bar->setWidth(bar->parentItem()->width() * loadCounter_ / double(Steps().size()));
  }
}
