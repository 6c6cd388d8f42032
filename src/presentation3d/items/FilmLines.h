#pragma once

#include <QSize>
#include <array>

/// How finely a moving picture is drawn. The device enlarges it to its place, so that 720 lines look well on every
/// screen. A processor that falls behind gets fewer: a softer picture is seen less than a jerky one.
class FilmLines {
 public:
  /// What is drawn for a place of so many pixels.
  QSize fit(QSize place) const;
  /// How long the last picture took.
  void took(double seconds);

 private:
  static constexpr std::array steps{720, 600, 480, 400};

  void change(std::size_t step);
  double timeAt(std::size_t step) const;

  std::size_t step_ = 0;
  double usual_ = 0;  // seconds that a picture takes, over the last ones
};
