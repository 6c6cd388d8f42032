/*
 * Throws reward icons out of a point and lets them fly one after another to a counter, with an
 * optional flash and shrapnel at the start. StaticSpawner fills in a new spawner and puts it on
 * the effects layer, then Play loads the pictures and hands Step to the frame loop. Step advances
 * the clock, follows the destination and rebuilds the whole sprite list from the elapsed time,
 * until IsOver has it take the spawner off the layer. Nothing about a single icon changes after
 * the start: its place follows from time_, spread_ and goal_.
 */
#include "ui/effects/ParticleSpawner.h"

#include <QRandomGenerator>
#include <array>

#include "platform/motion/Ease.h"
#include "platform/motion/FrameLoop.h"
#include "ui/navigation/PageManager.h"

namespace {

constexpr double iconSize = 60;
constexpr double reach = 130;         // how far an icon is thrown, to each side
constexpr double burstTime = 0.3;     // seconds, as are all times here
constexpr double flightStart = 0.46;  // of the first icon; each further one follows a little later
constexpr double flightInterval = 0.02;
constexpr double shrapnelTime = 0.1;

// In the order of ParticleType, whose numbers start at 1: Zarvo is 2 and so takes the entry at
// index 1.
constexpr std::array icons{"effects/cash", "effects/credits", "effects/trainingTi",
                           "effects/xp",   "effects/friend",  "effects/plus"};

constexpr std::array<QPointF, 7> shrapnelGoals{QPointF{46.4, 117},   {-66.4, 85.4}, {-123, 0},    {-64, -67},
                                               QPointF{20.8, -79.6}, {99.2, -29.6}, {105.2, 48.4}};

/// How an effect grows and fades while the icons burst.
struct EffectLook {
  const char* picture;
  double from, to;  // sizes
  double turn;
};
// In the order of EffectType, less one. Nothing comes last there and has no look, so it must be
// ruled out before the lookup.
constexpr std::array effectLooks{
    EffectLook{"effects/flash", 80, 420, 40}, EffectLook{"effects/glow", 30, 600, 0},
    EffectLook{"effects/cloud", 90, 340, 25}, EffectLook{"effects/ray", 460, 20, -60},
    EffectLook{"effects/spark", 30, 150, 45},
};

// How much of a span has passed, held between 0 and 1: at 0.225, a span that begins at 0.15 and
// lasts 0.15 is half over. The span must not be zero.
double share(double time, double begins, double seconds) { return qBound(0.0, (time - begins) / seconds, 1.0); }

double randomReach() { return QRandomGenerator::global()->generateDouble() * 2 * reach - reach; }

}  // namespace

void ParticleSpawner::StaticSpawner(const SceneItem& start, SceneItem* destination, ParticleType type,
                                    int amountOfIcons, double movementTime, EffectType effect, bool hasShrapnel) {
  StaticSpawner(start.worldPosition(), destination, type, amountOfIcons, movementTime, effect, hasShrapnel);
}

void ParticleSpawner::StaticSpawner(QPointF start, SceneItem* destination, ParticleType type, int amountOfIcons,
                                    double movementTime, EffectType effect, bool hasShrapnel) {
  auto* spawner = new ParticleSpawner;
  spawner->setSize(PageManager::Instance().effectsLayer->size());
  PageManager::Instance().MoveObjectToEffectLayer(*spawner);
  // World positions are used as sprite places unchanged, and those count from the middle of the
  // item. So the spawner is as large as the layer and sits at its origin.
  spawner->setLocalPosition({});
  spawner->start_ = start;
  spawner->endingDestination_ = destination;
  spawner->movementTime_ = movementTime;
  spawner->usedEffect_ = effect;
  spawner->shrapnelIsUsed_ = hasShrapnel;
  for (int i = 0; i < amountOfIcons; ++i) spawner->spread_.push_back({randomReach(), randomReach()});
  spawner->icon_ = spawner->addPicture(icons.at(std::size_t(type) - 1), iconSize);
  spawner->Play();
}

void ParticleSpawner::Play() {
  if (usedEffect_ != EffectType::Nothing) {
    effect_ = addPicture(effectLooks.at(std::size_t(usedEffect_) - 1).picture, 300);
  }
  if (shrapnelIsUsed_) {
    shrapnel_ = addPicture("effects/shrapnel1", 30);
    // The first piece is added above to keep its number. The others must follow without a gap,
    // because AddShrapnel counts on from shrapnel_.
    for (std::size_t i = 2; i <= shrapnelGoals.size(); ++i) addPicture(QStringLiteral("effects/shrapnel%1").arg(i), 30);
  }
  frameLoop().eachFrame(*this, [this] { Step(); });
}

void ParticleSpawner::Step() {
  time_ += gameClock().deltaTime();
  // Read anew in each frame, so that the icons follow a counter that moves. Once the item is gone,
  // goal_ keeps its last place.
  if (endingDestination_) goal_ = endingDestination_->worldPosition();
  if (IsOver()) return PageManager::Instance().RemoveObjectFromEffectLayer(*this);

  // Later sprites are drawn above earlier ones, which puts the icons on top.
  std::vector<Sprite> sprites;
  AddEffect(sprites);
  AddShrapnel(sprites);
  AddIcons(sprites);
  show(std::move(sprites));
}

double ParticleSpawner::FlightBegins(int icon) const { return flightStart + flightInterval * icon; }

bool ParticleSpawner::IsOver() const {
  // With nowhere to fly or nothing to throw, the burst is all there is. This ends before
  // flightStart, so icons without a goal don't hang in the air.
  if (!goal_ || spread_.empty()) return time_ > burstTime;
  // The last icon decides: with 20 icons and a movement of 0.5, it leaves at 0.46 + 19 * 0.02 =
  // 0.84 and the spawner ends at 1.34.
  return time_ >= FlightBegins(int(spread_.size()) - 1) + movementTime_;
}

void ParticleSpawner::AddIcons(std::vector<Sprite>& sprites) const {
  const double thrown = ease::inOutCubic(share(time_, 0, burstTime));
  for (int i = 0; i < int(spread_.size()); ++i) {
    const QPointF burst = start_ + spread_[i] * thrown;
    // The lower limit keeps a movement time of zero from dividing by zero.
    const double flown = share(time_, FlightBegins(i), qMax(movementTime_, 0.01));
    // share() gives exactly 1 at its end, so the comparison holds. An icon that has arrived
    // disappears while later ones are still flying.
    if (flown == 1) continue;
    const QPointF place = goal_ ? burst + (*goal_ - burst) * ease::outQuad(flown) : burst;
    sprites.push_back({.picture = icon_, .place = place, .size = iconSize * (1 - 0.4 * flown)});
  }
}

void ParticleSpawner::AddEffect(std::vector<Sprite>& sprites) const {
  if (usedEffect_ == EffectType::Nothing || time_ >= burstTime) return;
  const EffectLook& look = effectLooks.at(std::size_t(usedEffect_) - 1);
  const double grown = ease::outCubic(share(time_, 0, burstTime));
  // Full opacity for the first half of the burst, then an even fade: half gone at 0.225.
  const double faded = share(time_, burstTime / 2, burstTime / 2);
  sprites.push_back({.picture = effect_,
                     .place = start_,
                     .size = look.from + (look.to - look.from) * grown,
                     .turn = look.turn * grown,
                     .opacity = 1 - faded});
}

void ParticleSpawner::AddShrapnel(std::vector<Sprite>& sprites) const {
  if (!shrapnelIsUsed_ || time_ >= shrapnelTime) return;
  const double flown = ease::inOutCubic(share(time_, 0, shrapnelTime));
  for (int i = 0; i < int(shrapnelGoals.size()); ++i) {
    sprites.push_back({.picture = shrapnel_ + i,
                       .place = start_ + shrapnelGoals[i] * flown,
                       .size = 30,
                       .opacity = 1 - share(time_, shrapnelTime / 2, shrapnelTime / 2)});
  }
}
