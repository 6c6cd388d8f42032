// A device that nothing is known of.

#include "system/System.h"

void System::keepScreenOn(bool) {}
QString System::appId() { return {}; }
void System::vibrate() {}
void System::notify(const QString&, const QString&, const QString&) {}
