#pragma once

#include <QtQml/qqmlregistration.h>

#include <functional>

#include "club/sponsors/HandshakeGame.h"
#include "platform/Owner.h"

/// What a step of the lesson has a picture for.
namespace HandshakePicture {
Q_NAMESPACE
QML_ELEMENT

enum class Of { Hands, Worth, Deal, Drag, Distraction, Time, Touch };
Q_ENUM_NS(Of)
}  // namespace HandshakePicture

/// Shows the handshake step by step before the first one counts: it moves both hands by itself, says what happens, and
/// waits for a tap, or for the user to do what was said.
class HandshakeLesson : public Owner {
 public:
  using Shows = HandshakePicture::Of;

  struct Step {
    const char* term;
    double his, own;  // where the hands go
    double seconds;   // how long they take
    Shows shows;

    /// Else the lesson goes on when the user has done what was said.
    bool waitsForTap() const { return shows != Shows::Drag && shows != Shows::Distraction; }
  };

  /// What the step shows appears now; the hands are moved by the lesson.
  std::function<void(const Step&)> OnStep;
  std::function<void()> OnEnd;

  void begin(HandshakeGame& game);
  void end();
  bool isRunning() const { return game_; }
  bool isReady() const { return isReady_; }
  bool waitsForTap() const { return game_ && current().waitsForTap(); }

  void tap();
  /// The game tells the lesson of both.
  void dragged();
  void dismissed();

 private:
  const Step& current() const;
  void next();

  HandshakeGame* game_ = nullptr;
  std::size_t step_ = 0;
  bool isReady_ = false;
};
