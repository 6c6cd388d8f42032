/*
 * Reaches the window, the package name and the vibrator through JNI, starting from the
 * application's context.
 */
#include <QCoreApplication>
#include <QJniObject>

#include "system/System.h"

using QNativeInterface::QAndroidApplication;

void System::keepScreenOn(bool isOn) {
  // Android wants a window's flags changed on the UI thread. The call returns without waiting, so
  // isOn is captured by value.
  QAndroidApplication::runOnAndroidMainThread([isOn] {
    const QJniObject activity(QAndroidApplication::context());
    const QJniObject window = activity.callObjectMethod("getWindow", "()Landroid/view/Window;");
    constexpr jint keepScreenOn = 128;  // WindowManager.LayoutParams.FLAG_KEEP_SCREEN_ON
    window.callMethod<void>(isOn ? "addFlags" : "clearFlags", "(I)V", keepScreenOn);
  });
}

QString System::appId() {
  return QJniObject(QAndroidApplication::context()).callObjectMethod<jstring>("getPackageName").toString();
}

void System::vibrate() {
  const QJniObject activity(QAndroidApplication::context());
  const QJniObject name = QJniObject::fromString("vibrator");
  const QJniObject vibrator =
      activity.callObjectMethod("getSystemService", "(Ljava/lang/String;)Ljava/lang/Object;", name.object<jstring>());
  constexpr jlong milliseconds = 40;
  // The app needs the VIBRATE permission for this call. Without a vibrator service the object is
  // invalid and nothing happens.
  if (vibrator.isValid()) vibrator.callMethod<void>("vibrate", "(J)V", milliseconds);
}

void System::notify(const QString&, const QString&, const QString&) {}  // the push service's matter
