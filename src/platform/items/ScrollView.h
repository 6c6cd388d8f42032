#pragma once

#include "platform/Event.h"
#include "platform/motion/Tween.h"
#include "platform/scene/Pointer.h"
#include "platform/scene/SceneItem.h"

/// A window onto a longer content that the finger moves: it glides on when let go and springs back at its ends.
/// The position is the distance scrolled from the beginning, in canvas units.
class ScrollView : public SceneItem, public DragHandler {
  Q_OBJECT
  QML_ELEMENT
  WIDGET(SceneItem, content)
  Q_PROPERTY(bool isHorizontal MEMBER isHorizontal)
  Q_PROPERTY(bool canScroll MEMBER canScroll)
  Q_PROPERTY(bool hasInertia MEMBER hasInertia)
  Q_PROPERTY(Movement movement MEMBER movement)
  Q_PROPERTY(bool goesOn READ goesOn NOTIFY scrolled)

 public:
  enum class Movement { Elastic, Clamped, Free };
  Q_ENUM(Movement)

  explicit ScrollView(QQuickItem* parent = nullptr);

  double position() const { return position_; }
  void setPosition(double position);
  /// 0 at the beginning, 1 at the end.
  double normalizedPosition() const { return longestWay() > 0 ? position_ / longestWay() : 0; }
  void setNormalizedPosition(double share) { setPosition(share * longestWay()); }

  /// Ends what is left of a swipe or of a scrollTo.
  void stop();
  Tween& scrollTo(double position, double seconds, Place place = Place::current());
  /// Whether the content moves, by the finger or by itself.
  bool isScrolling() const { return isDragged_ || velocity_ != 0 || tweens().isRunning(*this); }
  double velocity() const { return velocity_; }  // units a second

  /// How far it goes from one end to the other; 0 when everything fits.
  double longestWay() const { return qMax(0.0, contentLength() - viewLength()); }
  /// Whether there is more behind what can be seen.
  bool goesOn() const { return longestWay() - position_ > 1; }
  double viewLength() const { return isHorizontal ? width() : height(); }

  Event<double> OnScrolled;

  bool isHorizontal = false;
  bool canScroll = true;
  bool hasInertia = true;
  Movement movement = Movement::Elastic;

  bool stopAtPress() override;
  /// What goes across the list is left to those around it, such as a card that turns.
  bool wantsDrag(QPointF way) const override { return isHorizontal == (std::abs(way.x()) > std::abs(way.y())); }
  void beginDrag(const PointerEvent& event) override;
  void drag(const PointerEvent& event) override;
  void endDrag(const PointerEvent& event) override;

 Q_SIGNALS:
  void scrolled();

 protected:
  virtual double contentLength() const { return isHorizontal ? content->width() : content->height(); }
  void onDisable() override;

 private:
  void glide();
  /// How far the position lies beyond an end; negative before the beginning.
  double beyond() const;
  double ownSpeed() const;  // units a second

  double position_ = 0;
  double velocity_ = 0;
  double draggedSince_ = 0;  // the way of the frame under way
  double lastRush_ = -1;     // when its rows were last too quick to be read, in the game's time
  bool isDragged_ = false;
};
