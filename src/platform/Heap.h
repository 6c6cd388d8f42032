#pragma once

/// Sets the allocator up for a client that draws much. To be called first in main().
void setUpHeap();
