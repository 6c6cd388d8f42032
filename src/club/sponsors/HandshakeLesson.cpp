/*
 * Leads through a fixed table of steps and moves both hands of the game with tweens. next() opens
 * a step, reports it by OnStep and starts the hands; tap(), dragged() or dismissed() then goes on,
 * each for its own kind of step. After the last step, or when the lesson is cut short, end() calls
 * OnEnd.
 */
#include "club/sponsors/HandshakeLesson.h"

#include "platform/motion/Tween.h"

namespace {

using Shows = HandshakeLesson::Shows;
using Step = HandshakeLesson::Step;

constexpr double away = 1100;    // out of the picture, also on wide screens
constexpr double dragGoal = 23;  // as far as the first drag has to come

constexpr std::array steps{
    Step{"Clubs/Sponsor/tut_txt1", -away, away, 0.5, Shows::Hands},
    Step{"Clubs/Sponsor/tut_txt2", -away, 412, 0.83, Shows::Hands},
    Step{"Clubs/Sponsor/tut_txt3", -412, 412, 0.83, Shows::Hands},
    Step{"Clubs/Sponsor/tut_txt4", -412, 412, 1, Shows::Worth},
    Step{"Clubs/Sponsor/tut_txt5", -412, 412, 0, Shows::Drag},
    Step{"Clubs/Sponsor/tut_txt6", -308, 127, 2.75, Shows::Deal},
    Step{"Clubs/Sponsor/tut_txt7", -308, 127, 0.5, Shows::Deal},
    Step{"Clubs/Sponsor/tut_txt8", -366, 127, 0.5, Shows::Distraction},
    Step{"Clubs/Sponsor/tut_txt9", -366, 127, 0.5, Shows::Hands},
    Step{"Clubs/Sponsor/tut_txt10", -366, 127, 1, Shows::Time},
    Step{"Clubs/Sponsor/tut_txt11", -281, 127, 1.5, Shows::Touch},
    Step{"Clubs/Sponsor/tut_txt12", -412, 412, 1.75, Shows::Hands},
};

}  // namespace

// step_ counts the steps begun and so is one ahead of the index. It is 0 before begin(), so
// callers check game_ first.
const Step& HandshakeLesson::current() const { return steps[step_ - 1]; }

void HandshakeLesson::begin(HandshakeGame& game) {
  game_ = &game;
  game.place(-away, away);
  step_ = 0;
  next();
}

void HandshakeLesson::end() {
  // Cleared before OnEnd, so a second call does nothing and isRunning() is already false there.
  if (!std::exchange(game_, nullptr)) return;
  tweens().cancel(*this);
  OnEnd();
}

void HandshakeLesson::next() {
  tweens().cancel(*this);
  if (step_ == steps.size()) return end();
  const Step& step = steps[step_++];
  isReady_ = false;
  OnStep(step);
  // Starts from where the hands are now, which after the drag step is where the user left them.
  // Halfway from -412 to -308 his hand is at -360.
  tween::value(*this, 0, 1, step.seconds, [this, &step, his = game_->his(), own = game_->own()](double way) {
    game_->place(his + (step.his - his) * way, own + (step.own - own) * way);
  }).onEnd([this] { isReady_ = true; });
}

void HandshakeLesson::tap() {
  if (game_ && isReady_ && current().waitsForTap()) next();
}

void HandshakeLesson::dragged() {
  if (game_ && isReady_ && current().shows == Shows::Drag && game_->own() <= dragGoal) next();
}

// Unlike the other two this does not wait until the hands have arrived.
void HandshakeLesson::dismissed() {
  if (game_ && current().shows == Shows::Distraction) next();
}
