#pragma once

#include <functional>

#include "platform/items/Picture.h"
#include "presentation3d/items/FilmLines.h"

/// Shows something in 3D. It is drawn on another thread and taken over when it is ready, so that the frame loop never
/// waits for it; what was shown before stays until then. Nothing is drawn while nobody can see the window.
class SceneView : public Picture {
  Q_OBJECT

 public:
  explicit SceneView(QQuickItem* parent = nullptr);

  bool isCovered = false;  // what moves goes on then, but its last picture stays

 protected:
  /// Runs on another thread, so it may only use what it holds itself. A piece of the picture will do, at its offset().
  using Drawing = std::function<QImage(QSize pixels)>;

  /// What is to be seen now. Asked for once for each picture, on the frame loop.
  virtual Drawing nextDrawing() = 0;
  /// Whether the picture that was asked for last is one of many that follow each other.
  virtual bool isFilm() const { return false; }
  /// Whether it looks well when the device enlarges it: what moves, and figures behind others. It has one pixel for
  /// each unit of the canvas then.
  virtual bool isSoft() const { return isFilm(); }
  /// Of many calls in one frame, or while a picture is being drawn, only the last one counts.
  void redrawScene();
  /// The same, but what is shown, or being drawn, is somebody else by now: nothing is seen until then.
  void replaceScene();
  /// The picture that was asked for last is shown.
  virtual void onDrawn() {}

  QSGNode* updatePaintNode(QSGNode* node, UpdatePaintNodeData* data) override;

 private:
  void start();
  QSize pixelsFor(QSize place) const;
  void finish(const QImage& picture, QSize pixels, double seconds);

  bool isWanted_ = false;
  bool isDrawing_ = false;
  bool isDrawingInVain_ = false;
  QSize drawnSize_;
  QSize shownSize_;  // of the whole picture of which a piece may be shown
  FilmLines lines_;
};
