#pragma once

#include <QQmlEngine>
#include <QQuickWindow>
#include <memory>

#include "platform/Event.h"
#include "platform/motion/FrameDriver.h"

class SceneItem;

/// The window, and the canvas that everything lies on: 1280 x 720 units, scaled to fit, and as much wider or higher as
/// the window allows. Places are measured from its middle; layouts hold on to its edges.
class Stage {
 public:
  static constexpr QSizeF canvasSize{1280, 720};  // at least

  Stage();
  ~Stage();

  void open(QSize windowSize);

  QQmlEngine& engine() { return engine_; }
  QQuickWindow& window() { return *window_; }
  SceneItem* canvas() { return canvas_; }

  /// Pixels of the window a canvas unit.
  double canvasScale() const { return canvasScale_; }
  /// Dots of the screen a canvas unit: what pictures are drawn for.
  double dotsPerUnit() const { return canvasScale_ * window_->effectiveDevicePixelRatio(); }
  QSizeF screenSize() const;  // pixels
  /// Never 0: 160 where the screen doesn't know.
  double dotsPerInch() const;

  Event<> resized;

 private:
  void fitCanvas();
  void mirrorCanvas();

  QQmlEngine engine_;
  std::unique_ptr<QQuickWindow> window_;
  std::unique_ptr<FrameDriver> driver_;
  SceneItem* canvas_ = nullptr;
  double canvasScale_ = 1;
};

Stage& stage();
