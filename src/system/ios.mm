#include <AudioToolbox/AudioToolbox.h>
#include <UIKit/UIKit.h>

#include "system/System.h"

void System::keepScreenOn(bool isOn) { UIApplication.sharedApplication.idleTimerDisabled = isOn; }

QString System::appId() { return {}; }  // the store goes by a number that it gives

void System::vibrate() { AudioServicesPlaySystemSound(kSystemSoundID_Vibrate); }

void System::notify(const QString&, const QString&, const QString&) {}  // the push service's matter
