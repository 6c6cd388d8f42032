#include <gmock/gmock.h>
#include <unistd.h>

#include <QGuiApplication>
#include <QMutex>
#include <QTemporaryDir>
#include <csignal>
#include <exception>

#include "platform/device/Assets.h"
#include "platform/device/Preferences.h"
#include "platform/scene/Stage.h"
#include "testing/Play.h"

namespace {

QMutex logMutex;
QStringList problems;
QStringList lastLines;  // of the running test; only a failing one prints them
constexpr int linesKept = 60;

void keepLog(QtMsgType type, const QMessageLogContext&, const QString& message) {
  const QMutexLocker lock(&logMutex);
  if (type == QtWarningMsg || type == QtCriticalMsg) problems.append(message);
  lastLines.append(message);
  if (lastLines.size() > linesKept) lastLines.removeFirst();
}

void printLog() {
  const QMutexLocker lock(&logMutex);
  for (const QString& line : std::exchange(lastLines, {})) std::fprintf(stderr, "  log: %s\n", qPrintable(line));
}

/// Many tests share a process: a crash tells in which of them it was.
void tellOfCrash(int signal) {
  std::signal(signal, SIG_DFL);
  alarm(3);  // seconds; memory and log may be out of order
  if (const testing::TestInfo* test = testing::UnitTest::GetInstance()->current_test_info()) {
    std::fprintf(stderr, "CRASHED in %s.%s\n", test->test_suite_name(), test->name());
  }
  printLog();
  std::raise(signal);
}

/// Whatever a test leaves in the log is a fault, unless the test expected and took it.
class SilentLog : public testing::EmptyTestEventListener {
  void OnTestStart(const testing::TestInfo&) override {
    takeLog();
    const QMutexLocker lock(&logMutex);
    lastLines.clear();
  }
  void OnTestEnd(const testing::TestInfo& test) override {
    for (const QString& problem : takeLog()) ADD_FAILURE() << "in the log: " << qPrintable(problem);
    if (test.result()->Failed()) printLog();
  }
};

/// What a test can't do without ends it at once, also when one of its helpers has missed it. An exception has done so
/// already: another one would end all tests.
class EndOfTest : public testing::EmptyTestEventListener {
  void OnTestPartResult(const testing::TestPartResult& result) override {
    if (result.fatally_failed() && !std::current_exception()) throw testing::AssertionException(result);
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
  qInstallMessageHandler(keepLog);
  Stage stage;
  stage.open(QSize(1280, 720));
  for (const int signal : {SIGSEGV, SIGABRT, SIGFPE}) std::signal(signal, tellOfCrash);
  testing::UnitTest::GetInstance()->listeners().Append(new SilentLog);
  testing::UnitTest::GetInstance()->listeners().Append(new EndOfTest);  // last: the others hear of it, too
  const int result = RUN_ALL_TESTS();
  preferences().flush();  // before their folder goes
  return result;
}
