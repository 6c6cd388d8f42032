/*
 * Starts the client. It first makes sure that the assets open and that the data folder can be
 * claimed, and ends with a message if not. Then it sets up sound, the picture picker and the
 * server address, opens the stage, puts the first scene on it and hands control to the event loop.
 * The address has to be settled before that scene is copied, since the game may ask the server
 * from then on.
 */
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
#include "platform/items/Pictures.h"
#include "platform/motion/FrameLoop.h"
#include "platform/scene/SceneItem.h"
#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "practice_server/PracticeServer.h"

/// Why the game can't start; nothing when it can.
static QString hindrance() {
  try {
    openAssets();
  } catch (const std::exception& error) {
    return QStringLiteral("The game isn't whole: %1. Please install it again.").arg(error.what());
  }
  switch (claimDataFolder()) {
    case FolderClaim::Granted:
      return {};
    case FolderClaim::Taken:
      return "The game is already running.";
    case FolderClaim::NotWritable:
      // Leaves the switch for the message below, which names the folder.
      break;
  }
  return text("Game/Error/Cannot save") + "\n" + dataFolder();
}

/// For somebody who sees nothing else of the game.
static void explain(const QString& reason) {
  qWarning("%s", qPrintable(reason));
  QMessageBox message(QMessageBox::Information, Config::GAME_NAME, reason);
  // Closes the message after ten seconds, so that the process ends even if nobody answers. The
  // message is also the timer's context: once it is gone, the timer does nothing.
  QTimer::singleShot(10'000, &message, &QMessageBox::accept);
  message.exec();
}

static void askForPicture(const QString& title, std::function<void(const QString&)> onPicked) {
  auto* dialog = new QFileDialog(nullptr, title, QStandardPaths::writableLocation(QStandardPaths::PicturesLocation));
  // The dialog has no parent and outlives this function, because open returns at once; it deletes
  // itself when closed.
  dialog->setAttribute(Qt::WA_DeleteOnClose);
  dialog->setFileMode(QFileDialog::ExistingFile);
  dialog->setMimeTypeFilters({"image/png", "image/jpeg"});
  // Comes after a cancel as well, so onPicked always gets an answer: the file's path, or an empty
  // string.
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
  // Ends the program itself on --help or an unknown option, before the data folder is claimed.
  arguments.process(application);
  const QStringList size = arguments.value("size").split('x');

  if (const QString reason = hindrance(); !reason.isEmpty()) {
    explain(reason);
    return 1;
  }
  QGuiApplication::setWindowIcon(QPixmap::fromImage(Pictures::draw("app_icon", {{256, 256}})));
  openSpeakers();
  imagePicker() = askForPicture;
  // Without a server of its own the client brings one along.
  std::unique_ptr<PracticeServer> practice;
  if (Config::API_DOMAIN().isEmpty()) {
    practice.reset(new PracticeServer(
        {.file = dataFolder() + "/practice_world.json", .signup = Config::Setting("PRACTICE_SIGNUP", "1").toInt()}));
    Config::SetDomain(practice->address());
  }
#ifdef NDEBUG
  for (const char* name : {"PAYMENTS_EMAIL", "COMPANY_NUMBER"}) {
    if (Config::Setting(name).isEmpty()) qWarning("ZYK_%s isn't set: players aren't told whom to write to.", name);
  }
#endif
  // Declared after the practice server and so destroyed before it: the server is still there while
  // the scene is taken down.
  Stage stage;
  constexpr QSize least{640, 360};  // in which one can still read
  // A part that is missing or no number counts as 0 and is raised to the least size: "800" opens
  // 800 by 360.
  stage.open(QSize(size.value(0).toInt(), size.value(1).toInt()).expandedTo(least));
  stage.window().setMinimumSize(least);
  copyTemplate("Scenes/AppInitializer", stage.canvas());
  frameLoop().play();
  return application.exec();
}
