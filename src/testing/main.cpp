#include <gmock/gmock.h>

#include <QGuiApplication>
#include <QMutex>
#include <QTemporaryDir>

#include "platform/Assets.h"
#include "platform/Preferences.h"
#include "platform/Stage.h"
#include "testing/Play.h"

namespace {

QMutex logMutex;
QStringList problems;

void keepProblems(QtMsgType type, const QMessageLogContext&, const QString& message) {
  if (type == QtWarningMsg || type == QtCriticalMsg) {
    const QMutexLocker lock(&logMutex);
    problems.append(message);
  }
  std::fprintf(stderr, "%s\n", qPrintable(message));
}

/// Whatever a test leaves in the log is a fault, unless the test expected and took it.
class SilentLog : public testing::EmptyTestEventListener {
  void OnTestStart(const testing::TestInfo&) override { takeLog(); }
  void OnTestEnd(const testing::TestInfo&) override {
    for (const QString& problem : takeLog()) ADD_FAILURE() << "in the log: " << qPrintable(problem);
  }
};

}  // namespace

QStringList takeLog() {
  const QMutexLocker lock(&logMutex);
  return std::exchange(problems, {});
}

int main(int argc, char** argv) {
  testing::InitGoogleMock(&argc, argv);
  const QTemporaryDir data;
  qputenv("ZYK_DATA", data.path().toUtf8());
  qputenv("LC_ALL", "C.UTF-8");  // the client speaks English, whatever the machine does
  if (qEnvironmentVariableIsEmpty("QT_QPA_PLATFORM")) qputenv("QT_QPA_PLATFORM", "offscreen");
  QGuiApplication application(argc, argv);
  openAssets();
  Stage stage;
  stage.open(QSize(1280, 720));
  qInstallMessageHandler(keepProblems);
  testing::UnitTest::GetInstance()->listeners().Append(new SilentLog);
  const int result = RUN_ALL_TESTS();
  preferences().flush();  // before their folder goes
  return result;
}
