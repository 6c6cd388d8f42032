#pragma once

/// Leaves the client as it is after a start. Only what the device remembers stays.
void endProgram();
