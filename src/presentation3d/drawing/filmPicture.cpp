#include "presentation3d/drawing/filmPicture.h"

#include <memory>
#include <mutex>
#include <vector>

namespace {

using Memory = std::vector<QRgb>;

/// What pictures that are gone have left.
struct Leftovers {
  static constexpr std::size_t most = 2;  // one is drawn while the last one is shown

  std::mutex mutex;
  std::vector<std::unique_ptr<Memory>> all;
};

Leftovers& leftovers() {
  static Leftovers& leftovers = *new Leftovers;  // never ends: pictures may be shown until the program does
  return leftovers;
}

void takeBack(void* memory) {
  std::unique_ptr<Memory> left(static_cast<Memory*>(memory));
  const std::scoped_lock lock(leftovers().mutex);
  if (leftovers().all.size() < Leftovers::most) leftovers().all.push_back(std::move(left));
}

std::unique_ptr<Memory> take() {
  const std::scoped_lock lock(leftovers().mutex);
  auto& all = leftovers().all;
  if (all.empty()) return std::make_unique<Memory>();
  std::unique_ptr<Memory> last = std::move(all.back());
  all.pop_back();
  return last;
}

}  // namespace

QImage filmPicture(QSize pixels) {
  std::unique_ptr<Memory> memory = take();
  memory->resize(std::size_t(pixels.width()) * std::size_t(pixels.height()));
  auto* bits = reinterpret_cast<uchar*>(memory->data());
  const auto perRow = qsizetype(sizeof(QRgb)) * pixels.width();
  return {bits, pixels.width(), pixels.height(), perRow, QImage::Format_RGB32, takeBack, memory.release()};
}
