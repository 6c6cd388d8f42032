// A new manager comes to the end of his first match, with the client as phones get it.

#include <QGuiApplication>
#include <QTemporaryDir>

#include "platform/device/Assets.h"
#include "platform/device/Preferences.h"
#include "platform/scene/Stage.h"
#include "practice_server/world/World.h"
#include "testing/Beginner.h"
#include "testing/Life.h"
#include "testing/Sight.h"

int main(int argc, char** argv) {
  const QTemporaryDir data;
  qputenv("ZYK_DATA", data.path().toUtf8());
  qputenv("QT_QPA_PLATFORM", "offscreen");
  QGuiApplication application(argc, argv);
  openAssets();
  Stage stage;
  stage.open(QSize(1280, 720));
  Life life({.matchSpeed = 20, .signup = World::ChoosesTeam});
  life.start();
  const bool isOver = Beginner(life).goOnUntil([] { return Sight::where().contains("PostMatch"); });
  if (!isOver) qCritical("the way to the first match ends on %s", qPrintable(Sight::where()));
  preferences().flush();  // before their folder goes
  return isOver ? 0 : 1;
}
