#pragma once

#include "platform/Callback.h"

/// Acts in a later frame, as soon as all that this one has said to the preferences is on the disk. No frame waits for
/// it.
void onceSaved(Callback<> act);
