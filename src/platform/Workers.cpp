#include "platform/Workers.h"

#include <QThread>
#include <QThreadPool>

QThreadPool& workers() {
  struct Pool : QThreadPool {
    Pool() { setMaxThreadCount(qMax(1, QThread::idealThreadCount() - 1)); }  // one is left for the frame loop
  };
  static Pool pool;
  return pool;
}
