#include "testing/Hands.h"

#include <QtQuick/private/qquickwindow_p.h>
#include <QCoreApplication>
#include <QElapsedTimer>
#include <QKeyEvent>
#include <QMouseEvent>
#include <QThread>

#include "platform/scene/SceneItem.h"
#include "platform/scene/Stage.h"

void Hands::frame(double seconds) {
  frameLoop().step(seconds);
  // Qt ends what was thrown away between two frames, but only where its own loop runs.
  QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
  QQuickWindowPrivate::get(&stage().window())->polishItems();  // rows and columns lay out, as before a drawn frame
}

void Hands::pass(double seconds) {
  const int frames = qRound(seconds * FrameLoop::framesPerSecond);
  for (int i = 0; i < frames; ++i) frame();
}

bool Hands::passUntil(const std::function<bool()>& isSo, double longest) {
  // What comes from outside (replies, decoded pictures) takes real time, of which a frame gets a little.
  QElapsedTimer real;
  for (real.start(); real.elapsed() < longest * 1000;) {
    if (isSo()) return true;
    frame();
    QCoreApplication::processEvents();
    QThread::msleep(1);
  }
  return isSo();
}

void Hands::send(QEvent::Type type, QPointF place) {
  finger_ = place;
  const SceneItem* canvas = stage().canvas();
  const QPointF scene = canvas->mapToScene({canvas->width() / 2 + place.x(), canvas->height() / 2 - place.y()});
  const Qt::MouseButton button = type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton;
  const Qt::MouseButtons held = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
  QMouseEvent event(type, scene, scene, button, held, Qt::NoModifier);
  QCoreApplication::sendEvent(&stage().window(), &event);
}

void Hands::press(QPointF place) {
  send(QEvent::MouseButtonPress, place);
  frame();
}

void Hands::moveTo(QPointF place) {
  send(QEvent::MouseMove, place);
  frame();
}

void Hands::lift() {
  send(QEvent::MouseButtonRelease, finger_);
  frame();
}

void Hands::tap(QPointF place) {
  press(place);
  lift();
}

void Hands::tap(const SceneItem& item) { tap(item.worldPosition()); }

void Hands::drag(QPointF from, QPointF to, double seconds) {
  const int frames = qMax(1, qRound(seconds * FrameLoop::framesPerSecond));
  press(from);
  for (int i = 1; i <= frames; ++i) moveTo(from + (to - from) * i / frames);
  lift();
}

QPointF Hands::placeOf(QPointF pixel) {
  const SceneItem* canvas = stage().canvas();
  const QPointF place = canvas->mapFromScene(pixel);
  return {place.x() - canvas->width() / 2, canvas->height() / 2 - place.y()};
}

void Hands::pressKey(Qt::Key key) {
  QKeyEvent event(QEvent::KeyPress, key, Qt::NoModifier);
  QCoreApplication::sendEvent(&stage().window(), &event);
  frame();
}

void Hands::type(const QString& text) {
  for (const QChar letter : text) {
    QKeyEvent event(QEvent::KeyPress, letter == '\b' ? Qt::Key_Backspace : 0, Qt::NoModifier, letter);
    QCoreApplication::sendEvent(&stage().window(), &event);
  }
  frame();
}

QImage Hands::look() { return stage().window().grabWindow(); }
