/*
 * Steps frames and sends mouse and key events to the stage's window. Each input is followed by one
 * frame, so that its effect is there before the next one. Places are counted from the canvas's
 * middle with y upwards and turned into window pixels in send().
 */
#include "testing/Play.h"

#include <QtQuick/private/qquickwindow_p.h>
#include <QCoreApplication>
#include <QElapsedTimer>
#include <QKeyEvent>
#include <QMouseEvent>
#include <QThread>

void Play::frame() {
  frameLoop().step();
  QQuickWindowPrivate::get(&stage().window())->polishItems();  // rows and columns lay out, as before a drawn frame
}

void Play::pass(double seconds) {
  const int frames = qRound(seconds * FrameLoop::framesPerSecond);
  for (int i = 0; i < frames; ++i) frame();
}

bool Play::passUntil(const std::function<bool()>& isSo, double longest) {
  // What comes from outside (replies, decoded pictures) takes real time, of which a frame gets a little.
  QElapsedTimer real;
  // The limit is real time: 2 means 2000 milliseconds, and how many frames fit into them depends
  // on the machine.
  for (real.start(); real.elapsed() < longest * 1000;) {
    if (isSo()) return true;
    frame();
    QCoreApplication::processEvents();
    QThread::msleep(1);
  }
  // Asked once more, since the last frame may have brought it about.
  return isSo();
}

void Play::send(QEvent::Type type, QPointF place) {
  finger_ = place;
  const SceneItem* canvas = stage().canvas();
  // On a canvas of 800 by 600 the place (-100, 50) becomes (300, 250) before it is mapped to the
  // window.
  const QPointF scene = canvas->mapToScene({canvas->width() / 2 + place.x(), canvas->height() / 2 - place.y()});
  const Qt::MouseButton button = type == QEvent::MouseMove ? Qt::NoButton : Qt::LeftButton;
  const Qt::MouseButtons held = type == QEvent::MouseButtonRelease ? Qt::NoButton : Qt::LeftButton;
  QMouseEvent event(type, scene, scene, button, held, Qt::NoModifier);
  QCoreApplication::sendEvent(&stage().window(), &event);
}

void Play::press(QPointF place) {
  send(QEvent::MouseButtonPress, place);
  frame();
}

void Play::moveTo(QPointF place) {
  send(QEvent::MouseMove, place);
  frame();
}

void Play::lift() {
  // A release needs a place too, and takes the one that the last press or move left behind.
  send(QEvent::MouseButtonRelease, finger_);
  frame();
}

void Play::tap(QPointF place) {
  press(place);
  lift();
}

void Play::drag(QPointF from, QPointF to, double seconds) {
  // Never less than one move, which also keeps the division below from dividing by zero.
  const int frames = qMax(1, qRound(seconds * FrameLoop::framesPerSecond));
  press(from);
  for (int i = 1; i <= frames; ++i) moveTo(from + (to - from) * i / frames);
  lift();
}

void Play::pressKey(Qt::Key key) {
  QKeyEvent event(QEvent::KeyPress, key, Qt::NoModifier);
  QCoreApplication::sendEvent(&stage().window(), &event);
  frame();
}

QImage Play::look() { return stage().window().grabWindow(); }
