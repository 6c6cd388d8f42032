/*
 * Simulates thrown pieces on the processor and hands them to the sprite batch as a list of
 * sprites. play() emits the burst at once; after that step() runs in each frame, emits what the
 * rate owes, moves and ages the pieces, removes the old ones, pulls the rest towards Target and
 * draws. Pictures are drawn by the first emit() that finds none, and each piece keeps the number
 * of its picture. When the emission ends the remaining pieces live out their time, and step() does
 * nothing once they are gone.
 */
#include "ui/effects/ParticleSystem.h"

#include <QPainter>
#include <QRandomGenerator>
#include <cmath>
#include <numbers>

#include "platform/items/Pictures.h"
#include "platform/motion/FrameLoop.h"
#include "platform/scene/Stage.h"

namespace {

constexpr double fadeTime = 0.5;  // at the end of a life
constexpr double pull = 0.5;      // share of the way to the target in a second
constexpr double arrived = 0.1;

double between(double low, double high) { return low + QRandomGenerator::global()->generateDouble() * (high - low); }

double radians(double degrees) { return degrees * std::numbers::pi / 180; }

/// The shape of a picture in one colour, lit from above.
QImage filled(QImage shape, const QColor& color) {
  QLinearGradient light(0, 0, 0, shape.height());
  light.setColorAt(0, color.lighter(125));
  light.setColorAt(1, color.darker(135));
  QPainter painter(&shape);
  // Takes the colour from the gradient and the opacity from the shape, so the outline survives.
  painter.setCompositionMode(QPainter::CompositionMode_SourceIn);
  painter.fillRect(shape.rect(), light);
  return shape;
}

/// Turns and stretches the way from the middle towards the goal's, instead of cutting across.
QPointF slerp(QPointF from, QPointF to, double share) {
  const double length = std::hypot(from.x(), from.y());
  const double goalLength = std::hypot(to.x(), to.y());
  const double angle = std::atan2(from.y(), from.x());
  // Brings the difference into half a turn either way, so the shorter side is taken: from 170 to
  // -170 degrees it is 20, not -340.
  const double way = std::remainder(std::atan2(to.y(), to.x()) - angle, 2 * std::numbers::pi);
  const double now = length + (goalLength - length) * share;
  return {now * std::cos(angle + way * share), now * std::sin(angle + way * share)};
}

}  // namespace

ParticleSystem::ParticleSystem(QQuickItem* parent) : SpriteBatch(parent) {
  eachFrame([this] { step(); });
}

void ParticleSystem::setStartColor(const QColor& color) {
  startColor_ = color;
  // The colour is painted into the pictures, so they are dropped for the next emit() to draw
  // again.
  clearPictures();
  particles.clear();
}

void ParticleSystem::play() {
  isPlaying_ = true;
  played_ = due_ = 0;
  emit(burst_);
}

void ParticleSystem::stopAndClear() {
  isPlaying_ = false;
  particles.clear();
  draw();
}

void ParticleSystem::drawPictures() {
  for (const QString& sprite : sprites_) {
    // Read when the pictures are drawn: a later pieceSize changes the size of new pieces, but not
    // the resolution of these pictures.
    const int pixels = qMax(1, qRound(pieceSize_ * stage().dotsPerUnit()));
    const QImage drawn = Pictures::draw(sprite, {{pixels, 0}});
    addPicture(startColor_.isValid() ? filled(drawn, startColor_) : drawn);
  }
}

void ParticleSystem::emit(int count) {
  if (!hasPictures()) drawPictures();
  // Cuts the request to the room that is left: with 990 alive, a burst of 40 adds 10.
  count = qMin(count, mostParticles - int(particles.size()));
  for (int i = 0; i < count; ++i) {
    // Half the spread to each side: a direction of 90 and a spread of 60 give 60 to 120 degrees.
    const double angle = radians(direction_ + between(-spread_ / 2, spread_ / 2));
    const double speed = speed_ * between(0.4, 1);
    particles.push_back({.place = {between(-width() / 2, width() / 2), between(-height() / 2, height() / 2)},
                         .velocity = {speed * std::cos(angle), speed * std::sin(angle)},
                         .size = pieceSize_ * between(0.6, 1),
                         .turn = between(0, 360),
                         .spin = tumbles_ ? between(-280, 280) : 0,
                         .picture = QRandomGenerator::global()->bounded(int(sprites_.size()))});
  }
}

void ParticleSystem::step() {
  if (!isAlive()) return;
  const double seconds = gameClock().deltaTime();
  if (isPlaying_) {
    played_ += seconds;
    due_ += rate_ * seconds;
    emit(int(due_));
    // The fraction is carried over. At a rate of 30 and 60 frames a second each frame owes half a
    // piece, so one appears in every second frame.
    due_ -= int(due_);
    isPlaying_ = played_ < duration_;
  }
  for (Particle& particle : particles) move(particle, seconds);
  std::erase_if(particles, [this](const Particle& particle) { return particle.age >= lifeTime_; });
  if (Target) attract(seconds);
  // Also runs in the frame that removes the last piece, which empties the picture before step()
  // goes idle.
  draw();
}

void ParticleSystem::move(Particle& particle, double seconds) const {
  particle.age += seconds;
  // Exponential, so the loss doesn't depend on the frame rate: a drag of 1 leaves about 37 % of
  // the speed after a second, however it is divided.
  particle.velocity *= std::exp(-drag_ * seconds);
  particle.velocity.ry() -= gravity_ * seconds;
  particle.place += particle.velocity * seconds;
  particle.turn += particle.spin * seconds;
}

void ParticleSystem::attract(double seconds) {
  const QPointF goal = Target->worldPosition() - worldPosition();
  for (Particle& particle : particles) {
    const QPointF way = goal - particle.place;
    // Moves the place and leaves the velocity alone, so gravity and drag act on as before.
    if (std::hypot(way.x(), way.y()) > arrived) particle.place = slerp(particle.place, goal, pull * seconds);
  }
}

void ParticleSystem::draw() {
  std::vector<Sprite> shown;
  shown.reserve(particles.size());
  for (const Particle& particle : particles) {
    shown.push_back({.picture = particle.picture,
                     .place = particle.place,
                     .size = particle.size,
                     .turn = particle.turn,
                     .flip = tumbles_ ? std::cos(radians(particle.turn * 2.3)) : 1,
                     .opacity = qBound(0.0, (lifeTime_ - particle.age) / fadeTime, 1.0)});
  }
  show(std::move(shown));
}
