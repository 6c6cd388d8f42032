/*
 * Runs the handshake in fixed steps. drag() sets the user's hand between steps; advance() then
 * moves the sponsor's hand according to the distance, may start a distraction, counts the time and
 * looks for a touch. The bonus follows from his_ alone.
 */
#include "club/sponsors/HandshakeGame.h"

#include <algorithm>
#include <cmath>

namespace {

// Tuned with simulated players: the average one reaches 115 %, an expert 120 %, and moving at random wins nothing.
constexpr double touchDistance = 401;
constexpr double lureDistance = 440;
constexpr double lureSpeed = 0.2;  // both a step
constexpr double retreatSpeed = 0.8;

// closest is less than touchDistance, so that a drag can bring about a touch.
constexpr double closest = 400, pulledBack = 460;
constexpr double farAway = -200;  // beyond it the sponsor comes faster, and goes more slowly
constexpr int poorDeal = 5;       // per cent
constexpr int distractedFrom = 7;

}  // namespace

// random_ is declared before nextDistraction_, so it is ready when the first delay is drawn.
HandshakeGame::HandshakeGame(quint32 seed) : random_(seed), nextDistraction_(untilNextDistraction()) {}

double HandshakeGame::untilNextDistraction() { return 4 + random_.bounded(4.0); }

// -412 gives 0, -206 gives 10, and -1 already gives 20 because of the 0.05.
int HandshakeGame::bonus() const { return std::clamp(int((his_ + start) * 20 / start + 0.05), 0, 20); }

bool HandshakeGame::isDistracted() const { return std::ranges::find(distractions_, true) != distractions_.end(); }

void HandshakeGame::drag(double place) {
  if (isWarning() && place - his_ > pulledBack) warning_ = Warning::Over;
  own_ = std::clamp(qMax(place, his_ + closest), -8.0, start);
}

void HandshakeGame::advance() {
  if (isOver()) return;
  lure(own_ - his_);
  if (nextDistraction_ <= 0) {
    // Up to 7 per cent nothing distracts him, but a new delay of 4 to 8 s is drawn all the same.
    if (bonus() > distractedFrom) distract(random_.bounded(thingsOnTheTable));
    nextDistraction_ = untilNextDistraction();
  }
  nextDistraction_ -= step;
  time_ += step;
  touch();
}

void HandshakeGame::lure(double distance) {
  const double farness = (6 - his_) / start;
  const double reach = lureDistance + farness * farness * 100;
  double pull = lureSpeed;
  // At a distance of 415 this adds 0.4 to the 0.2. Close to 405 the sum would be 4.2, which is cut
  // to 1.5 below.
  if (distance <= lureDistance) pull += lureSpeed * 20 / std::clamp(std::abs(distance - 405), 1.0, 35.0);
  if (his_ < farAway) pull += 0.2;
  if (!isWarning() && !isDistracted() && distance <= reach) his_ += qMin(pull, 1.5);
  // Between reach and 20 beyond it he stands still. reach shrinks from about 543 at -412 to 440 at
  // 0.
  const bool loses = isDistracted() || distance >= reach + 20;
  if (loses && his_ > -start) his_ = qMax(-start, his_ - (his_ < farAway ? retreatSpeed / 2 : retreatSpeed));
}

void HandshakeGame::touch() {
  const bool touches = own_ - his_ <= touchDistance;
  // Just a new contact counts: hands that stay together through the warning do not strike the
  // deal.
  if (touches && !std::exchange(isTouching_, touches) && !isWarning()) {
    if (warning_ == Warning::None && bonus() <= poorDeal)
      warning_ = Warning::Shown;
    else
      isStruck_ = true;
  }
  isTouching_ = touches;
}
