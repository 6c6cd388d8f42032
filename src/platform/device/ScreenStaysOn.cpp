/*
 * Counts the living objects, so that the system is told only when the first comes and the last
 * goes.
 */
#include "platform/device/ScreenStaysOn.h"

#include "system/System.h"

static int askers = 0;

ScreenStaysOn::ScreenStaysOn() {
  if (askers++ == 0) System::keepScreenOn(true);
}

ScreenStaysOn::~ScreenStaysOn() {
  if (--askers == 0) System::keepScreenOn(false);
}

bool ScreenStaysOn::isAsked() { return askers > 0; }
