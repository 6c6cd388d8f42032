#pragma once

#include <functional>

/// Does work(0) to work(count - 1), on several threads if there is more than one to use, and returns when all is done.
void inParallel(int count, int threads, const std::function<void(int)>& work);
