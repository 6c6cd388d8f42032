#include "platform/Heap.h"

#ifdef __GLIBC__
#include <malloc.h>
#include <sys/mman.h>
#include <unistd.h>

#include <cstdint>
#include <cstdlib>

void setUpHeap() {
  constexpr int megabyte = 1 << 20;
  constexpr int usual = 64 * megabyte;              // what home needs
  mallopt(M_ARENA_MAX, 1);                          // a heap for each thread would hold 50 MB that nobody uses
  mallopt(M_MMAP_THRESHOLD, 2 * megabyte);          // beyond that, large pictures go back as soon as they are freed
  mallopt(M_TRIM_THRESHOLD, usual + 8 * megabyte);  // the room of small ones waits for the next
  mallopt(M_TOP_PAD, usual);

  // A fresh page costs more than filling it. So the first 64 MB shall come in few large ones, where there are any. A
  // page stays small once it is written to: what makes the heap grow ends before the first large one begins.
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
