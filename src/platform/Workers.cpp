#include "platform/Workers.h"

#include <QCoreApplication>
#include <QThread>
#include <QThreadPool>

/// Work must end before the application object is deleted, since drawing uses Qt's fonts and images.
static void finish() {
  workers().clear();
  workers().waitForDone();
}

QThreadPool& workers() {
  struct Pool : QThreadPool {
    Pool() {
      setMaxThreadCount(qMax(1, QThread::idealThreadCount() / 2));  // the other cores are left to the frame loop
      qAddPostRoutine(finish);
    }
  };
  static Pool pool;
  return pool;
}
