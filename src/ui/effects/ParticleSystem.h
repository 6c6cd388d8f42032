#pragma once

#include <QColor>
#include <QPointer>
#include <QStringList>

#include "ui/effects/SpriteBatch.h"

/// Pieces that an emitter throws, that gravity takes and that tumble while they fall. The template says how:
///
///     ParticleSystem { sprites: ["effects/confetti1"]; burst: 40; rate: 30; duration: 2 }
class ParticleSystem : public SpriteBatch {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QStringList sprites MEMBER sprites_)
  Q_PROPERTY(QColor startColor READ startColor WRITE setStartColor)
  Q_PROPERTY(int burst MEMBER burst_)
  Q_PROPERTY(double rate MEMBER rate_)
  Q_PROPERTY(double duration MEMBER duration_)
  Q_PROPERTY(double lifeTime MEMBER lifeTime_)
  Q_PROPERTY(double direction MEMBER direction_)
  Q_PROPERTY(double spread MEMBER spread_)
  Q_PROPERTY(double speed MEMBER speed_)
  Q_PROPERTY(double gravity MEMBER gravity_)
  Q_PROPERTY(double drag MEMBER drag_)
  Q_PROPERTY(double pieceSize MEMBER pieceSize_)
  Q_PROPERTY(bool tumbles MEMBER tumbles_)

 public:
  static constexpr int mostParticles = 1000;

  struct Particle {
    QPointF place;     // from the middle of the emitter, y upwards
    QPointF velocity;  // units a second
    double age = 0;
    double size = 0;
    double turn = 0, spin = 0;  // degrees, and a second
    int picture = 0;
  };

  explicit ParticleSystem(QQuickItem* parent = nullptr);

  void play();
  void stopAndClear();
  void emit(int count);
  bool isAlive() const { return isPlaying_ || !particles.empty(); }

  /// No colour leaves the pieces as they were drawn.
  QColor startColor() const { return startColor_; }
  void setStartColor(const QColor& color);

  /// Pulls all particles towards an item, as long as there is one.
  QPointer<SceneItem> Target;

  std::vector<Particle> particles;

 private:
  void step();
  void move(Particle& particle, double seconds) const;
  void attract(double seconds);
  void drawPictures();
  void draw();

  QStringList sprites_;
  QColor startColor_;
  int burst_ = 0;          // at once
  double rate_ = 0;        // a second
  double duration_ = 1;    // of the emission, in seconds
  double lifeTime_ = 3;    // seconds
  double direction_ = 90;  // degrees, anti-clockwise from the right
  double spread_ = 60;     // degrees, to both sides together
  double speed_ = 600;     // units a second
  double gravity_ = 500;
  double drag_ = 1;  // share of the speed that the air takes in a second
  double pieceSize_ = 34;
  bool tumbles_ = true;

  bool isPlaying_ = false;
  double played_ = 0;
  double due_ = 0;  // particles that the rate owes
};
