#include "platform/Workers.h"

#include <QCoreApplication>
#include <QThread>
#include <QThreadPool>

/// What they draw with is taken down after the program's end: they have to be done by then.
static void finish() {
  workers().clear();
  workers().waitForDone();
}

QThreadPool& workers() {
  struct Pool : QThreadPool {
    Pool() {
      setMaxThreadCount(qMax(1, QThread::idealThreadCount() / 2));  // the frame loop shall not notice them
      qAddPostRoutine(finish);
    }
  };
  static Pool pool;
  return pool;
}
