#pragma once

/// The device trembles for a moment, if it is one that can.
void vibrate();
