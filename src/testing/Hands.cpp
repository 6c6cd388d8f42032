/*
 * Steps the frame loop by hand and sends mouse and key events straight to the window. Everything
 * rests on frame(); frameWithAnswers() adds the wait for replies, and passUntil() repeats that
 * until a condition holds. Touches go through send(), which remembers the finger's last place for
 * lift(). Each press, move, lift or key is followed by one frame, in which the client can react.
 */
#include "testing/Hands.h"

#include <QtQuick/private/qquickwindow_p.h>
#include <QCoreApplication>
#include <QKeyEvent>
#include <QMouseEvent>
#include <QNetworkReply>
#include <QThread>
#include <QThreadPool>
#include <map>

#include "platform/scene/SceneItem.h"
#include "platform/scene/Stage.h"

namespace {

/// Long answers are read beside the frames.
bool isReadingAside() { return QThreadPool::globalInstance()->activeThreadCount() > 0; }

/// Without those that stand in line for a connection.
int answersUnderWay() {
  constexpr int connections = 6;  // that a network manager opens to a server
  std::map<const QNetworkAccessManager*, int> running;
  for (const QNetworkReply* reply : qApp->findChildren<QNetworkReply*>())
    running[reply->manager()] += reply->isRunning();
  int count = 0;
  // Nine running replies of one manager and two of another count as 6 + 2 = 8, because three of
  // the nine still wait for a connection.
  for (const auto& [manager, replies] : running) count += std::min(replies, connections);
  return count;
}

}  // namespace

void Hands::frame(double seconds) {
  frameLoop().step(seconds);
  // Qt ends what was thrown away between two frames, but only where its own loop runs.
  QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
  QQuickWindowPrivate::get(&stage().window())->polishItems();  // rows and columns lay out, as before a drawn frame
}

void Hands::pass(double seconds) {
  // Rounded to whole frames, so less than half a frame lets none pass.
  const int frames = qRound(seconds * FrameLoop::framesPerSecond);
  for (int i = 0; i < frames; ++i) frame();
}

void Hands::frameWithAnswers(double seconds) {
  frame(seconds);
  QCoreApplication::processEvents();
  // The client itself gives up what never comes.
  while (isReadingAside() || answersUnderWay() > answersHeldBack()) {
    // Replies are delivered by this thread's event loop, so the wait has to keep it running. No
    // frame is stepped here, and the game's clock stands still however long it takes.
    QCoreApplication::processEvents();
    QThread::usleep(200);
  }
}

bool Hands::passUntil(const std::function<bool()>& isSo, double longest) {
  // The limit counts frames and not real time. The condition is asked before the first frame, so
  // nothing passes when it already holds.
  for (double passed = 0; passed < longest; passed += usualFrame) {
    if (isSo()) return true;
    frameWithAnswers();
    QThread::msleep(1);  // drawn pictures take real time, of which a frame gets a little
  }
  return isSo();
}

bool Hands::isAsking() { return isReadingAside() || answersUnderWay() > 0; }

void Hands::send(QEvent::Type type, QPointF place) {
  finger_ = place;
  const QPointF scene = pixelOf(place);
  // A move changes no button but has the left one held; a release changes the left one and leaves
  // none held. Without the held button a move would be mere hovering and no drag.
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
  // At least one move, so that even a drag of no duration arrives at its end and the division
  // below is never by zero.
  const int frames = qMax(1, qRound(seconds * FrameLoop::framesPerSecond));
  press(from);
  // Each place is reckoned from the start, so rounding doesn't add up. Four frames from 0 to 100
  // give 25, 50, 75 and 100.
  for (int i = 1; i <= frames; ++i) moveTo(from + (to - from) * i / frames);
  lift();
}

QPointF Hands::pixelOf(QPointF place) {
  const SceneItem* canvas = stage().canvas();
  return canvas->mapToScene({canvas->width() / 2 + place.x(), canvas->height() / 2 - place.y()});
}

// The reverse of pixelOf(): first into the canvas's own units, then to its middle, with y turned
// over.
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
    // Letters travel as the event's text with no key code; only backspace needs its code. All of
    // them arrive before the one frame at the end.
    QKeyEvent event(QEvent::KeyPress, letter == '\b' ? Qt::Key_Backspace : 0, Qt::NoModifier, letter);
    QCoreApplication::sendEvent(&stage().window(), &event);
  }
  frame();
}

QImage Hands::look() { return stage().window().grabWindow(); }
