#include <QApplication>
#include <QCommandLineParser>
#include <QFileDialog>
#include <QMessageBox>
#include <QStandardPaths>
#include <QTimer>

#include "core/config/Config.h"
#include "platform/Heap.h"
#include "platform/Translations.h"
#include "platform/device/Assets.h"
#include "platform/device/Audio.h"
#include "platform/device/DataFolder.h"
#include "platform/device/ImagePicker.h"
#include "platform/motion/FrameLoop.h"
#include "platform/scene/SceneItem.h"
#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "practice_server/PracticeServer.h"

/// Why the game can't start, for somebody who sees nothing else of it.
static void explain(FolderClaim claim) {
  const QString reason = claim == FolderClaim::Taken ? QString("The game is already running.")
                                                     : text("Game/Error/Cannot save") + "\n" + dataFolder();
  qWarning("%s", qPrintable(reason));
  QMessageBox message(QMessageBox::Information, Config::GAME_NAME, reason);
  QTimer::singleShot(10'000, &message, &QMessageBox::accept);
  message.exec();
}

static void askForPicture(const QString& title, std::function<void(const QString&)> onPicked) {
  auto* dialog = new QFileDialog(nullptr, title, QStandardPaths::writableLocation(QStandardPaths::PicturesLocation));
  dialog->setAttribute(Qt::WA_DeleteOnClose);
  dialog->setFileMode(QFileDialog::ExistingFile);
  dialog->setMimeTypeFilters({"image/png", "image/jpeg"});
  QObject::connect(dialog, &QFileDialog::finished, [dialog, onPicked](int answer) {
    onPicked(answer == QFileDialog::Accepted ? dialog->selectedFiles().value(0) : QString());
  });
  dialog->open();
}

int main(int argc, char** argv) {
  setUpHeap();
  QGuiApplication::setApplicationName("zyk");
  QGuiApplication::setApplicationDisplayName("ZYK");
  QApplication application(argc, argv);

  QCommandLineParser arguments;
  arguments.setApplicationDescription("ZYK: run a football club against other managers.");
  arguments.addHelpOption();
  arguments.addOption({"size", "Size of the window.", "WIDTHxHEIGHT", "1280x720"});
  arguments.process(application);
  const QStringList size = arguments.value("size").split('x');

  openAssets();
  if (const FolderClaim claim = claimDataFolder(); claim != FolderClaim::Granted) {
    explain(claim);
    return 1;
  }
  openSpeakers();
  imagePicker() = askForPicture;
  // Without a server of its own the client brings one along.
  std::unique_ptr<PracticeServer> practice;
  if (Config::API_DOMAIN().isEmpty()) {
    practice.reset(new PracticeServer(
        {.file = dataFolder() + "/practice_world.json", .signup = Config::setting("PRACTICE_SIGNUP", "1").toInt()}));
    Config::SetDomain(practice->address());
  }
#ifdef NDEBUG
  for (const char* name : {"PAYMENTS_EMAIL", "COMPANY_NUMBER"}) {
    if (Config::setting(name).isEmpty()) qWarning("ZYK_%s isn't set: players aren't told whom to write to.", name);
  }
#endif
  Stage stage;
  stage.open(QSize(size.value(0).toInt(), size.value(1).toInt()).expandedTo(QSize(320, 180)));
  copyTemplate("Scenes/AppInitializer", stage.canvas());
  frameLoop().play();
  return application.exec();
}
