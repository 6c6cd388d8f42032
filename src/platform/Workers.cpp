#include "platform/Workers.h"

#include <QCoreApplication>
#include <QThread>
#include <QThreadPool>
#ifdef __GLIBC__
#include <malloc.h>

/// A heap for each thread would hold 50 MB that nobody uses. It counts only before the first thread has started.
[[maybe_unused]] static const int sharesHeap = mallopt(M_ARENA_MAX, 1);
/// Large pictures go back to the system as soon as they are freed. Left to itself, the heap would keep their room.
[[maybe_unused]] static const int returnsPictures = mallopt(M_MMAP_THRESHOLD, 2 << 20);
/// The room of small ones waits for the next: the system needs as long to hand it out again as one is drawn in.
[[maybe_unused]] static const int keepsLittle = mallopt(M_TRIM_THRESHOLD, 8 << 20);
#endif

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
