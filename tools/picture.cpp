// Saves what pages look like, on a small window, a phone and a tablet.

#include <QCommandLineParser>
#include <QDir>
#include <QGuiApplication>
#include <QTemporaryDir>
#include <QThread>
#include <QThreadPool>
#include <cstdio>

#include "app/AccountClosing.h"
#include "core/config/Config.h"
#include "core/util/EnumUtils.h"
#include "figure_sheets.h"
#include "platform/Assets.h"
#include "platform/FrameLoop.h"
#include "platform/Preferences.h"
#include "platform/SceneItem.h"
#include "platform/Stage.h"
#include "platform/Templates.h"
#include "platform/Translations.h"
#include "platform/Workers.h"
#include "practice_server/PracticeServer.h"
#include "services/support/AppRating.h"
#include "services/support/Orvane_Helpshift.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/chrome/PageAssistant_ModalContent.h"
#include "ui/modals/LanguageSelect_ModalContent.h"
#include "ui/modals/ModalContent.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"

namespace {

const QSize window(1280, 720);
const QSize phone(2340, 1080);
const QSize tablet(1440, 1080);

QDir folder;

void pass(double seconds) {
  for (double passed = 0; passed < seconds; passed += 1.0 / FrameLoop::framesPerSecond) {
    frameLoop().step();
    QCoreApplication::processEvents(QEventLoop::AllEvents, 2);
  }
}

/// Lets the game run until it is so; the world outside (server, decoding) gets real time meanwhile.
bool passUntil(const std::function<bool()>& isSo) {
  for (int frame = 0; frame < 5000; ++frame) {
    if (isSo()) return true;
    frameLoop().step();
    QCoreApplication::processEvents();
    QThread::msleep(2);
  }
  return isSo();
}

/// What moves on by itself, such as the loader, is caught as it stands.
enum class Moment { Settled, AsItStands };

void save(const QString& name, Moment moment = Moment::Settled) {
  for (const QSize size : {window, phone, tablet}) {
    stage().window().resize(size);
    QCoreApplication::processEvents();
    stage().window().grabWindow();  // asks for the pictures at this size; large ones are drawn elsewhere
    for (int i = 0; i < 3; ++i) {
      workers().waitForDone();
      frameLoop().step();
    }
    if (moment == Moment::Settled) pass(0.5);
    const QString file = folder.filePath(QStringLiteral("%1_%2x%3.png").arg(name).arg(size.width()).arg(size.height()));
    if (!stage().window().grabWindow().save(file)) qFatal("cannot write %s", qPrintable(file));
    std::printf("%s\n", qPrintable(file));
  }
  stage().window().resize(window);
}

/// One example of each message and question.
void saveModals() {
  const auto text = [](const char* term) { return translations().text(term); };
  const std::vector<std::pair<QString, std::function<void()>>> examples{
      {"staff",
       [&] {
         ModalConfig::PopStaffModal(1, text("Staff/Staff_modals/Welcome to the club"), text("Misc/Buttons/Thanks"));
       }},
      {"staff_alone",
       [&] { ModalConfig::PopStaffModal(0, text("Staff/Staff_modals/use_credits"), text("Misc/Buttons/Got It")); }},
      {"staff_retry", [&] { ModalConfig::PopStaffModalNoButton(8, text("Game/load_txt3")); }},
      {"error", [] { ModalConfig::PopErrorMessage({}); }},
      {"lost_connection", [] { ModalConfig::PopLostConnection(); }},
      {"coming_soon", [] { ModalConfig::PopComingSoon(); }},
      {"quit", [] { ModalConfig::PopQuitApp(); }},
      {"language", [] { chooseLanguage(); }},
      {"help",
       [] { openModal(PageAssistantModal{PageAssistant_ModalContent::GetContent(PageState::Page_ManagerHub, {})}); }},
      {"close_account", [] { AccountClosing::Ask(AccountClosing::ConfirmType::CLOSE); }},
      {"answers", [] { Orvane_Helpshift::ShowHelp(); }},
      {"rating",
       [] {
         OrvaneGames::AppRating::Create(stage().canvas())->ForceRun(Config::GAME_NAME, translations().language());
       }},
  };
  for (const auto& [name, show] : examples) {
    show();
    pass(1.5);
    save("modal_" + name);
    Modal::Instance().Reset();
    Modal_Staff::Instance().Reset();
    OrvaneGames::AppRating::Create(stage().canvas())->setActive(false);
  }
}

void saveMenu() {
  BurgerMenu& menu = *PageManager::Instance().burgerMenu;
  menu.OpenMenuPanel();
  pass(1);
  save("menu");
  menu.CloseMenuPanel(false);
  pass(1);
}

bool isAt(PageState state) {
  const PageManager& pages = PageManager::Instance();
  return pages.CurrentPageState == state && pages.CurrentPage && pages.CurrentPage->pageState == state &&
         !pages.IsLoading();
}

/// Waits for the page, and for what it then asks the server for.
bool settleAt(PageState state) {
  for (int i = 0; i < 2; ++i) {
    if (!passUntil([=] { return isAt(state); })) return false;
    pass(0.2);
  }
  pass(1.5);
  return true;
}

bool show(PageState state) {
  PageManager::Instance().ShowPage(state);
  return settleAt(state);
}

bool saveTemplate(const QString& path) {
  if (!copyTemplate(path, stage().canvas())) return false;
  pass(1);
  save(path.section('/', -1));
  return true;
}

/// The start, the login and the home screen, which everything else begins at.
bool walkRoad(bool savesPictures) {
  copyTemplate("Scenes/AppInitializer", stage().canvas());
  pass(0.05);
  if (savesPictures) save("1_start", Moment::AsItStands);
  passUntil([] { return isAt(PageState::Page_Connecting); });
  pass(0.3);
  if (savesPictures) save("2_connecting");
  if (!settleAt(PageState::Page_ManagerHub)) {
    qCritical("the login did not reach the home screen");
    return false;
  }
  if (savesPictures) save("3_home");
  return true;
}

bool savePages(const QStringList& names) {
  for (const QString& name : names) {
    if (!show(UtilityFunctions::EnumUtils::ParseNotNull<PageState>(name))) {
      qCritical("%s did not open", qPrintable(name));
      return false;
    }
    save(name);
  }
  return true;
}

}  // namespace

int main(int argc, char** argv) {
  const QTemporaryDir data;
  if (qEnvironmentVariableIsEmpty("ZYK_DATA")) qputenv("ZYK_DATA", data.path().toUtf8());
  if (qEnvironmentVariableIsEmpty("QT_QPA_PLATFORM")) qputenv("QT_QPA_PLATFORM", "offscreen");
  QGuiApplication application(argc, argv);
  QCommandLineParser arguments;
  arguments.addHelpOption();
  arguments.addOptions({{"folder", "Where the pictures go.", "FOLDER", "pictures"},
                        {"figures", "Show players and staff in 3D."},
                        {"language", "What the client speaks.", "CODE", Translations::fallbackLanguage},
                        {"menu", "Show the main menu."},
                        {"modals", "Show each message and question."},
                        {"road", "Walk the main road: start, login, home."},
                        {"template", "Show a template instead of a page.", "PATH"}});
  arguments.addPositionalArgument("pages", "Pages such as Page_ManagerHub.", "[PAGE...]");
  arguments.process(application);
  folder = QDir(arguments.value("folder"));
  folder.mkpath(".");

  openAssets();
  preferences().setText("Language", arguments.value("language"));
  const PracticeServer server({});
  Config::SetDomain(server.address());
  Stage stage;
  stage.open(window);

  if (arguments.isSet("figures")) {
    showFigureSheets([](const QString& name) { save(name); });
    return 0;
  }
  if (arguments.isSet("template")) return saveTemplate(arguments.value("template")) ? 0 : 1;
  const QStringList pages = arguments.positionalArguments();
  if (!walkRoad(arguments.isSet("road") || pages.isEmpty())) return 1;
  if (arguments.isSet("menu")) saveMenu();
  if (arguments.isSet("modals")) saveModals();
  return savePages(pages) ? 0 : 1;
}
