#pragma once

#include <functional>

#include "platform/items/Label.h"
#include "platform/scene/Pointer.h"

/// A lane with its ball: one word of the line. A tap counts while the ball rolls through the zone.
class MotivationNoteBalls : public SceneItem, public PressHandler {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(double way MEMBER way NOTIFY rolled)  // 0 at the far end, 1 at the near one

 public:
  enum class Result { Open, Hit, Missed };

  void pointerDown(const PointerEvent&) override {
    if (OnTap) OnTap();
  }

  std::function<void()> OnTap;
  double way = 0;
  Result result = Result::Open;

 Q_SIGNALS:
  void rolled();
};

/// The chant: the manager shouts three lines at his players. For each word a ball rolls down its lane, and a tap in
/// time turns the word green. The zone gets shorter from line to line.
class MotivationHitSystem : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(MotivationHitSystemBehaviour)
  WIDGET(QQuickItem, hitBoxBalls)  // holds a lane for each word that a line may have
  WIDGET(Label, songText)
  Q_PROPERTY(double zoneBegins READ zoneBegins NOTIFY lineBegan)  // both as the way of a ball
  Q_PROPERTY(double zoneEnds READ zoneEnds NOTIFY lineBegan)

 public:
  void Begin(const QStringList& song);
  void LaneClicked(int lane);

  std::vector<MotivationNoteBalls*> Lanes() const;
  double zoneBegins() const;
  double zoneEnds() const;

  std::function<void(double)> OnSongEnd;  // with the share of words that were hit

 Q_SIGNALS:
  void lineBegan();

 protected:
  void componentComplete() override;
  void onStart() override;

 private:
  void BeginLine();
  void Roll();
  void EndLine();
  void ShowWords();
  bool IsInZone(const MotivationNoteBalls& ball) const { return ball.way >= zoneBegins() && ball.way <= zoneEnds(); }

  QStringList song_;
  QStringList words_;  // of the line under way
  int line_ = 0;
  double time_ = 0;  // seconds of the line
  int hits_ = 0, wordsOfSong_ = 0;
};
