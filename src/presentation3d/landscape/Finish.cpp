#include "presentation3d/landscape/Finish.h"

#include "presentation3d/landscape/Evening.h"

namespace {

constexpr float shadowGap = 1.6f;           // units; nothing shadows what touches it
constexpr float hazeStart = 1 / 750.0f;     // as closeness
constexpr float inkColour[] = {8, 23, 28};  // that of the figures
constexpr float inkStep = 5;                // pixels' worth of depth that makes an edge

}  // namespace

float Shadow::at(float x, float y, float near) const {
  x -= 0.5f;
  y -= 0.5f;
  const int size = lamp.width;
  if (!(x >= 0 && y >= 0 && x < float(size - 1) && y < float(size - 1))) return 0;
  const int column = int(x);
  const int row = int(y);
  const float* at = &closeness[std::size_t(row) * std::size_t(size) + std::size_t(column)];
  const float own = near + shadowGap;
  const bool covers[] = {at[0] > own, at[1] > own, at[size] > own, at[size + 1] > own};
  if (covers[0] == covers[1] && covers[0] == covers[2] && covers[0] == covers[3]) return covers[0];
  const float right = x - float(column);
  const float upper = float(covers[0]) * (1 - right) + float(covers[1]) * right;
  const float lower = float(covers[2]) * (1 - right) + float(covers[3]) * right;
  return upper + (lower - upper) * (y - float(row));
}

int Finish::reach(const Projection& view) { return std::max(1, int(std::lround(float(view.height) / 900))); }

Finish::Finish(const Projection& view, const Shadow& shadow, const Canvas& canvas)
    : view_(view), shadow_(shadow), canvas_(canvas) {
  const QVector3D ahead = QVector3D::crossProduct(view.x, view.y);
  const float volume = QVector3D::dotProduct(ahead, view.w);
  perX_ = QVector3D::crossProduct(view.y, view.w) / volume;
  perY_ = QVector3D::crossProduct(view.w, view.x) / volume;
  firstRay_ = ahead / volume + (perX_ + perY_) * 0.5f;
}

// The loops below are plain on purpose: compilers turn each into one that does several pixels at once.

void Finish::row(int y, int samples, QRgb* out) const {
  const std::size_t width = std::size_t(view_.width);
  std::vector<float> work(width * 9);
  const Colours sum{&work[0], &work[width], &work[width * 2]};
  const Colours colours{&work[width * 3], &work[width * 4], &work[width * 5]};
  const int count = view_.width / samples;
  for (int row = y * samples; row < (y + 1) * samples; ++row) {
    shade(row, &work[width * 6], colours);
    veil(row, colours);
    drawInk(row, colours);
    for (int sample = 0; sample < samples; ++sample) {
      for (int x = 0; x < count; ++x) {
        sum.red[x] += colours.red[x * samples + sample];
        sum.green[x] += colours.green[x * samples + sample];
        sum.blue[x] += colours.blue[x * samples + sample];
      }
    }
  }
  const float share = 1 / float(samples * samples);
  const float fromMiddle = float(2 * y * samples) / float(view_.height) - 1;
  const float perPixel = 2 / float(count);
  const auto byte = [](float value) { return int(std::min(value, 255.0f) + 0.5f); };
  for (int x = 0; x < count; ++x) {
    const float aside = float(x) * perPixel - 1;
    const float corner = aside * aside + fromMiddle * fromMiddle * 0.7f;
    const float bright = share * (1 - 0.16f * corner * corner);  // the picture's corners are darker
    out[x] = 0xff000000u |
             QRgb(byte(sum.red[x] * bright) << 16 | byte(sum.green[x] * bright) << 8 | byte(sum.blue[x] * bright));
  }
}

void Finish::shade(int row, float* work, const Colours& to) const {
  static const QVector3D lost = shadowLoss();
  const int width = view_.width;
  const float* closeness = canvas_.closeness + canvas_.row(row);
  const QRgb* pixels = canvas_.colours + canvas_.row(row);
  const Projection& lamp = shadow_.lamp;
  const ColouredPoint eye = lamp.point(view_.eye, 0);
  const QVector3D ray = firstRay_ + perY_ * float(row);
  // Where the lamp sees the places of this row: each of the three numbers is (start + step × column) × distance.
  const auto follow = [&](QVector3D axis, float origin, float* values) {
    const float start = QVector3D::dotProduct(axis, ray);
    const float step = QVector3D::dotProduct(axis, perX_);
    for (int x = 0; x < width; ++x) values[x] = origin + (start + step * float(x)) / (closeness[x] + 1e-7f);
  };
  float* across = work;
  float* down = work + width;
  float* near = work + 2 * width;
  follow(lamp.x, eye.x, across);
  follow(lamp.y, eye.y, down);
  follow(lamp.w, eye.closeness, near);
  float* dark = across;
  for (int x = 0; x < width; ++x) {
    const int lampShare = qAlpha(pixels[x]) - 4;
    dark[x] = lampShare > 4 ? shadow_.at(across[x], down[x], near[x]) * float(lampShare) / 247 : 0;
  }
  const float loss[] = {lost.x(), lost.y(), lost.z()};
  for (int x = 0; x < width; ++x) {
    to.red[x] = float(int(pixels[x] >> 16 & 255)) * (1 - loss[0] * dark[x]);
    to.green[x] = float(int(pixels[x] >> 8 & 255)) * (1 - loss[1] * dark[x]);
    to.blue[x] = float(int(pixels[x] & 255)) * (1 - loss[2] * dark[x]);
  }
}

/// The sky, and the evening's haze over far water.
void Finish::veil(int row, const Colours& to) const {
  const float* closeness = canvas_.closeness + canvas_.row(row);
  for (int x = 0; x < view_.width; ++x) {
    if (closeness[x] >= hazeStart) continue;
    const float haze = 1 - closeness[x] / hazeStart;
    QVector3D colour(to.red[x], to.green[x], to.blue[x]);
    if (closeness[x] > 0) {
      colour += (dusk(1 - haze) * 255 - colour) * haze;
    } else {
      const QVector3D ray = unit(firstRay_ + perY_ * float(row) + perX_ * float(x));
      colour = dusk(std::clamp(ray.y() * 3, 0.0f, 1.0f)) * 255;
    }
    to.red[x] = colour.x();
    to.green[x] = colour.y();
    to.blue[x] = colour.z();
  }
}

/// Nearness is straight over a flat surface, so a bend is an edge. The ink lies on what is behind it.
void Finish::drawInk(int row, const Colours& to) const {
  const int width = view_.width;
  const int reach = Finish::reach(view_);
  if (row < reach || row + reach >= view_.height) return;
  const float* here = canvas_.closeness + canvas_.row(row);
  const float* above = here - reach * width;
  const float* below = here + reach * width;
  const float edge = view_.y.length() / inkStep;
  for (int x = reach; x < width - reach; ++x) {
    const float near = here[x] + 1e-7f;
    const float bend = std::max(here[x - reach] + here[x + reach], above[x] + below[x]) - 2 * near;
    const float strength = std::min(0.85f, std::max(0.0f, (bend / near * edge - 1) * 0.5f));
    // What is far itself gets no outline.
    const float nearest = std::max(std::max(here[x - reach], here[x + reach]), std::max(above[x], below[x]));
    const float ink = strength * std::min(1.0f, std::max(0.0f, nearest * (2 / hazeStart) - 1));
    to.red[x] += (inkColour[0] - to.red[x]) * ink;
    to.green[x] += (inkColour[1] - to.green[x]) * ink;
    to.blue[x] += (inkColour[2] - to.blue[x]) * ink;
  }
}
