#pragma once

#include <functional>

/// Does work(0) to work(count - 1), each once, on so many threads, and returns when all is done. The caller works, too.
void inParallel(int count, int threads, const std::function<void(int)>& work);
