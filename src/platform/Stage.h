#pragma once

#include <QQmlEngine>
#include <QQuickWindow>
#include <memory>

#include "platform/Event.h"

class SceneItem;

/// The window, and in its middle the canvas that everything lies on: 1280 x 720 units, scaled to fit. What a wider or
/// higher window leaves free at the sides belongs to the background.
class Stage {
 public:
  static constexpr QSizeF canvasSize{1280, 720};

  Stage();
  ~Stage();

  void open(QSize windowSize);

  QQmlEngine& engine() { return engine_; }
  QQuickWindow& window() { return *window_; }
  SceneItem* canvas() { return canvas_; }

  /// Pixels of the window a canvas unit.
  double canvasScale() const { return canvasScale_; }
  QSizeF screenSize() const;  // pixels
  /// The whole window in canvas units: what a background has to fill.
  QSizeF visibleSize() const { return screenSize() / canvasScale_; }
  /// Never 0: 160 where the screen doesn't know.
  double dotsPerInch() const;

  Event<> resized;

 private:
  void fitCanvas();
  void mirrorCanvas();

  QQmlEngine engine_;
  std::unique_ptr<QQuickWindow> window_;
  SceneItem* canvas_ = nullptr;
  double canvasScale_ = 1;
};

Stage& stage();
