#include "platform/Heap.h"

#include <cstdlib>  // says whether the library is glibc

#ifdef __GLIBC__
#include <malloc.h>
#include <sys/mman.h>
#include <unistd.h>

#include <cstdint>

/// The figures were measured over 21 pages of the client, with and without each setting.
void setUpHeap() {
  constexpr int megabyte = 1 << 20;
  // All threads share one heap: 214 MB of memory instead of 243.
  mallopt(M_ARENA_MAX, 1);
  // The first 64 MB are taken at once, and in large pages where the system has them: 24,000 page faults instead of
  // 47,000, and 0.1 s less processor time at the start. For that, blocks of up to 2 MB have to lie there, too.
  mallopt(M_TOP_PAD, 64 * megabyte);
  mallopt(M_MMAP_THRESHOLD, 2 * megabyte);

  // A page that was written to stays small. So the block that makes the heap grow lies before the first large page.
  constexpr std::size_t largePage = 2 * megabyte, before = megabyte / 4;
  const auto end = reinterpret_cast<std::uintptr_t>(sbrk(0));
  const std::uintptr_t begin = (end + before + largePage - 1) / largePage * largePage;
  sbrk(std::intptr_t(begin - before - end));
  void* volatile growing = std::malloc(before * 3 / 4);
  std::free(growing);
  madvise(reinterpret_cast<void*>(begin), reinterpret_cast<std::uintptr_t>(sbrk(0)) - begin, MADV_HUGEPAGE);
}
#else
void setUpHeap() {}
#endif
