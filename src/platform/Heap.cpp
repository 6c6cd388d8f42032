#include "platform/Heap.h"

#ifdef __GLIBC__
#include <malloc.h>
#include <sys/mman.h>
#include <unistd.h>

#include <cstdlib>

void setUpHeap() {
  constexpr int megabyte = 1 << 20;
  constexpr int usual = 64 * megabyte;              // what home needs
  mallopt(M_ARENA_MAX, 1);                          // a heap for each thread would hold 50 MB that nobody uses
  mallopt(M_MMAP_THRESHOLD, 2 * megabyte);          // beyond that, large pictures go back as soon as they are freed
  mallopt(M_TRIM_THRESHOLD, usual + 8 * megabyte);  // the room of small ones waits for the next
  mallopt(M_TOP_PAD, usual);

  // A fresh page costs more than filling it. So the first 64 MB shall come in few large ones, where there are any.
  char* const begin = static_cast<char*>(sbrk(0));
  void* volatile growing = std::malloc(megabyte);
  std::free(growing);
  madvise(begin, std::size_t(static_cast<char*>(sbrk(0)) - begin), MADV_HUGEPAGE);
}
#else
void setUpHeap() {}
#endif
