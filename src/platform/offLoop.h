#pragma once

#include <QThreadPool>

#include "platform/motion/FrameLoop.h"

/// Disk and decoder work beside the frames; what it brings is handed over in a later one.
template <class Work, class Then>
void offLoop(Work work, Then then) {
  QThreadPool::globalInstance()->start([work, then] { frameLoop().post([then, result = work()] { then(result); }); });
}
