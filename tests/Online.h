#pragma once

#include <QCoreApplication>
#include <QNetworkReply>
#include <algorithm>

#include "core/config/Config.h"
#include "core/net/APICallManager.h"
#include "practice_server/PracticeServer.h"
#include "testing/Play.h"
#include "ui/navigation/PageManager.h"

/// The client against a practice server of its own.
class Online : public Play {
 protected:
  Online() { Config::SetDomain(server.address()); }

  /// Whether the client waits for an answer, be it in the background.
  static bool isAsking() {
    const auto replies = qApp->findChildren<QNetworkReply*>();
    return std::any_of(replies.begin(), replies.end(), [](const QNetworkReply* reply) { return reply->isRunning(); });
  }

  /// Lets so many seconds pass, of which an answer of the server takes next to none: frames wait for it, unless it is
  /// slow.
  void live(double seconds) {
    for (int left = qRound(seconds * FrameLoop::framesPerSecond); left >= 0; --left) {
      frame();
      for (int patience = 20; patience > 0 && isAsking(); --patience) {
        QCoreApplication::processEvents(QEventLoop::AllEvents, 1);
        QThread::usleep(200);
      }
      QCoreApplication::processEvents();
    }
  }

  /// The slide that is shown now, if it is of that kind.
  template <class Screen>
  static Screen* shown() {
    return qobject_cast<Screen*>(PageManager::Instance().CurrentSlide.data());
  }

  PracticeServer server{{}};
  Owner owner;
};
