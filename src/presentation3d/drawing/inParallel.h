#pragma once

#include <functional>

/// Does work(0) to work(count - 1), each once, and returns when all is done. The caller works; when it takes long, it
/// gets help until so many threads are at it.
void inParallel(int count, int threads, const std::function<void(int)>& work);
