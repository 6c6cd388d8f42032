#pragma once

/// Makes the heap fit a client that draws much. To be called first of all: it counts for what comes after.
void setUpHeap();
