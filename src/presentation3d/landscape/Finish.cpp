#include "presentation3d/landscape/Finish.h"

namespace {

constexpr float shadowGap = 1.6f;           // units; nothing shadows what touches it
constexpr float hazeStart = 1 / 750.0f;     // as closeness
constexpr float inkColour[] = {8, 23, 28};  // that of the figures
constexpr float inkStep = 5;                // pixels' worth of depth that makes an edge

}  // namespace

Lanes Shadow::at(Lanes x, Lanes y, Lanes near) const {
  x -= 0.5f;
  y -= 0.5f;
  const LaneFlags isInside = (x >= 0) & (y >= 0) & (x < float(lamp.width - 1)) & (y < float(lamp.height - 1));
  if (bits(isInside) == 0) return {};
  const LaneFlags column = isInside & __builtin_convertvector(x, LaneFlags);
  const LaneFlags row = isInside & __builtin_convertvector(y, LaneFlags);
  const LaneFlags place = row * lamp.width + column;
  // Two neighbours are read at once.
  LaneFlags upper, lower;
  for (int i = 0; i < 4; ++i) {
    const quint16* at = &closeness[std::size_t(place[i])];
    std::memcpy(reinterpret_cast<char*>(&upper) + 4 * i, at, 4);
    std::memcpy(reinterpret_cast<char*>(&lower) + 4 * i, at + lamp.width, 4);
  }
  const LaneFlags own = __builtin_convertvector((near + shadowGap) * steps, LaneFlags);
  const auto between = [](Lanes a, Lanes b, Lanes share) { return a + (b - a) * share; };
  const Lanes right = x - __builtin_convertvector(column, Lanes);
  const auto covered = [&](LaneFlags neighbours) {
    const auto covers = [&](LaneFlags before) { return before > own ? Lanes{1, 1, 1, 1} : Lanes{}; };
    return between(covers(neighbours & 0xffff), covers(neighbours >> 16 & 0xffff), right);
  };
  const Lanes share = between(covered(upper), covered(lower), y - __builtin_convertvector(row, Lanes));
  return isInside ? share : Lanes{};
}

int Finish::reach(QSize pixels) { return std::max(1, int(std::lround(float(pixels.height()) / 900))); }

Finish::Finish(const Projection& view, const Shadow& shadow, const Canvas& canvas, int samples)
    : view_(view),
      shadow_(shadow),
      canvas_(canvas),
      samples_(samples),
      reach_(reach({view.width, view.height / samples})),
      eye_(shadow.lamp.point(view.eye)),
      ink_(std::clamp(float(view.height / samples) / 700, 0.5f, 1.0f)) {
  const QVector3D ahead = QVector3D::crossProduct(view.x, view.y);
  const float volume = QVector3D::dotProduct(ahead, view.w);
  perX_ = QVector3D::crossProduct(view.y, view.w) / volume;
  perY_ = QVector3D::crossProduct(view.w, view.x) / volume;
  firstRay_ = ahead / volume + (perX_ + perY_) * 0.5f;
}

void Finish::row(int y, QRgb* out) const {
  const int row = y * samples_;
  const Projection& lamp = shadow_.lamp;
  const auto seenByLamp = [&](QVector3D way) {
    return QVector3D(QVector3D::dotProduct(lamp.x, way), QVector3D::dotProduct(lamp.y, way),
                     QVector3D::dotProduct(lamp.w, way));
  };
  const Rays rays{firstRay_ + perY_ * float(row) + perX_ * canvas_.band.aside(row), perX_};
  const Rays lampRays{seenByLamp(rays.first), seenByLamp(rays.perX)};
  const float fromMiddle = float(2 * row) / float(view_.height) - 1;
  const float perPixel = 2 / float(view_.width);
  for (int x = 0; x < view_.width; x += 4) {
    const std::size_t at = canvas_.rowStart(row) + std::size_t(x);
    const Lanes column = float(x) + Lanes{0, 1, 2, 3};
    FourColours colours = mixed(at);
    shade(colours, at, lampRays, column);
    if (bits(load<Lanes>(canvas_.closeness + at) < hazeStart) != 0) veil(colours, at, rays, column);
    const Lanes ink = inkAt(at);
    const Lanes aside = column * perPixel - 1;
    const Lanes corner = aside * aside + fromMiddle * fromMiddle * 0.7f;
    const Lanes bright = 1 - 0.16f * corner * corner;  // the picture's corners are darker
    const auto byte = [&](Lanes colour, float line) {
      return __builtin_convertvector(least((colour + (line - colour) * ink) * bright, Lanes{} + 255) + 0.5f, LaneFlags);
    };
    const LaneFlags pixels = (LaneFlags{} - 0x1000000) | byte(colours.red, inkColour[0]) << 16 |
                             byte(colours.green, inkColour[1]) << 8 | byte(colours.blue, inkColour[2]);
    std::memcpy(out + x, &pixels, std::size_t(std::min(4, view_.width - x)) * sizeof(QRgb));
  }
}

/// The mean of the samples.
FourColours Finish::mixed(std::size_t at) const {
  const auto one = load<LaneFlags>(canvas_.colours + at);
  const auto other = load<LaneFlags>(canvas_.colours + at + (samples_ - 1) * Canvas::perRow(view_.width));
  const auto mean = [&](int shift) {
    return __builtin_convertvector((one >> shift & 255) + (other >> shift & 255), Lanes) * 0.5f;
  };
  return {mean(16), mean(8), mean(0)};
}

void Finish::shade(FourColours& colours, std::size_t at, const Rays& rays, Lanes column) const {
  static const QVector3D lost = shadowLoss();
  const LaneFlags lampShare = (load<LaneFlags>(canvas_.colours + at) >> 24 & 255) - 4;
  if (bits(lampShare > 4) == 0) return;
  const Lanes distance = 1 / (load<Lanes>(canvas_.closeness + at) + 1e-7f);
  const auto seenByLamp = [&](float eye, float first, float perX) { return eye + (first + perX * column) * distance; };
  const Lanes covered =
      shadow_.at(seenByLamp(eye_.x, rays.first.x(), rays.perX.x()), seenByLamp(eye_.y, rays.first.y(), rays.perX.y()),
                 seenByLamp(eye_.closeness, rays.first.z(), rays.perX.z()));
  const Lanes dark = covered * __builtin_convertvector(lampShare, Lanes) / 247;
  colours.red *= 1 - lost.x() * dark;
  colours.green *= 1 - lost.y() * dark;
  colours.blue *= 1 - lost.z() * dark;
}

/// The sky, and the evening's haze over far water.
void Finish::veil(FourColours& colours, std::size_t at, const Rays& rays, Lanes column) const {
  const auto closeness = load<Lanes>(canvas_.closeness + at);
  const Lanes haze = most(1 - closeness / hazeStart, Lanes{});
  const Lanes x = rays.first.x() + rays.perX.x() * column;
  const Lanes y = rays.first.y() + rays.perX.y() * column;
  const Lanes z = rays.first.z() + rays.perX.z() * column;
  const Lanes up = y / __builtin_elementwise_sqrt(x * x + y * y + z * z);
  const FourColours air = dusk(closeness > 0 ? 1 - haze : least(most(up * 3, Lanes{}), Lanes{} + 1));
  colours.red += (air.red - colours.red) * haze;
  colours.green += (air.green - colours.green) * haze;
  colours.blue += (air.blue - colours.blue) * haze;
}

/// Nearness is straight over a flat surface, so a bend is an edge. The ink lies on what is behind it.
Lanes Finish::inkAt(std::size_t at) const {
  const float edge = view_.y.length() / inkStep;
  const int perRow = Canvas::perRow(view_.width);
  const int down = reach_ * samples_ * perRow;
  Lanes ink{};
  for (int sample = 0; sample < samples_; ++sample) {
    const float* here = canvas_.closeness + at + sample * perRow;
    const Lanes near = load<Lanes>(here) + 1e-7f;
    const Lanes left = load<Lanes>(here - reach_), right = load<Lanes>(here + reach_);
    const Lanes above = load<Lanes>(here - down), below = load<Lanes>(here + down);
    const Lanes bend = most(left + right, above + below) - 2 * near;
    const Lanes strength = least(most((bend / near * edge - 1) * 0.5f, Lanes{}), Lanes{} + 0.85f);
    // What is far itself gets no outline.
    const Lanes nearest = most(most(left, right), most(above, below));
    ink += strength * least(most(nearest * (2 / hazeStart) - 1, Lanes{}), Lanes{} + 1);
  }
  return ink * (ink_ / float(samples_));
}
