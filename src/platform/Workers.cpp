#include "platform/Workers.h"

#include <QCoreApplication>
#include <QThread>
#include <QThreadPool>

QThreadPool& workers() {
  struct Pool : QThreadPool {
    Pool() {
      setMaxThreadCount(qMax(1, QThread::idealThreadCount() - 1));  // one is left for the frame loop
      // What they draw with is taken down after the application, which therefore waits for them.
      qAddPostRoutine([] {
        workers().clear();
        workers().waitForDone();
      });
    }
  };
  static Pool pool;
  return pool;
}
