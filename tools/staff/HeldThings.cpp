/*
 * Builds the things people hold out of simple coloured meshes. heldThing picks a function by name;
 * that function adds boxes, tubes and turned profiles to a Pieces, which finally converts to the
 * list of placements. The coordinates are shared by all of them: x goes across, y goes up and
 * larger z is nearer to the front. Details therefore get a slightly larger z than the surface they
 * lie on, or they would vanish in it.
 */
#include "HeldThings.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "Shapes.h"

namespace {

constexpr float pi = float(M_PI);

// Makes a profile of steps + 1 points, each a distance from the axis and a height, from bottom to
// top. With radius 0.11, middle 0 and 60 steps it starts at (0, -0.11), is widest at point 30 with
// (0.11, 0) and ends at about (0, 0.11). The number of steps must not be 0.
std::vector<QVector2D> halfCircle(float radius, float middle, int steps) {
  std::vector<QVector2D> profile;
  for (int i = 0; i <= steps; ++i) {
    const float angle = float(i) / float(steps) * pi;
    profile.push_back({radius * std::sin(angle), middle - radius * std::cos(angle)});
  }
  return profile;
}

/// Collects the pieces of a thing.
class Pieces {
 public:
  // Returns itself so that calls can be chained. The translation is set before the rotation, which
  // means that the mesh first rolls about its own middle, in degrees, and is then moved to its
  // place. In the other order it would swing around the middle of the whole thing.
  Pieces& add(std::shared_ptr<const Mesh> mesh, QVector3D at = {}, float roll = 0, float outline = 0.0030f) {
    Placement piece;
    piece.mesh = std::move(mesh);
    piece.place.translate(at);
    piece.place.rotate(roll, 0, 0, 1);
    piece.outline = outline;
    pieces_.push_back(piece);
    return *this;
  }
  /// Drawn on a front: no outline.
  Pieces& mark(QVector3D size, const char* colour, QVector3D at, float roll = 0) {
    // The second value follows the shorter side of the front: a mark of 0.050 by 0.012 gets 0.003.
    return add(box(size, std::min(size.x(), size.y()) * 0.25f, plain(colour)), at, roll, 0);
  }
  Pieces& ring(float radius, float thickness, const char* colour, QVector3D at) {
    std::vector<QVector3D> path;
    // Steps of 18 degrees. Point 20 falls on point 0 again, which closes the ring.
    for (int i = 0; i <= 20; ++i) path.push_back({radius * std::cos(i * pi / 10), radius * std::sin(i * pi / 10), 0});
    return add(tube(path, thickness, plain(colour)), at, 0, 0);
  }
  // Lets heldThing return any of these as a plain list. The pieces are copied.
  operator std::vector<Placement>() const { return pieces_; }

 private:
  std::vector<Placement> pieces_;
};

/// The assistant's plan: two crosses, a ring and the way between them.
Pieces clipboard() {
  Pieces pieces;
  pieces.add(box({0.215f, 0.290f, 0.012f}, 0.012f, plain("#A8622C")))
      .add(box({0.185f, 0.245f, 0.004f}, 0.004f, plain("#FFFFFF")), {0, -0.010f, 0.008f}, 0, 0)
      .add(box({0.090f, 0.034f, 0.016f}, 0.008f, plain("#B9C7D0")), {0, 0.132f, 0.010f});
  // Each cross is two bars through the same middle, rolled 45 degrees either way. The paper's
  // front is at 0.010, so the marks at 0.0125, half of 0.003 deep, begin just before it at 0.011.
  for (const QVector2D cross : {QVector2D(-0.050f, 0.062f), QVector2D(0.046f, -0.070f)}) {
    for (const float roll : {45.0f, -45.0f}) {
      pieces.mark({0.050f, 0.012f, 0.003f}, "#E2303B", {cross.x(), cross.y(), 0.0125f}, roll);
    }
  }
  pieces.ring(0.021f, 0.0052f, "#1FA653", {0.046f, 0.060f, 0.011f});
  for (int i = 0; i < 4; ++i) {
    // Runs from 0 to 1 in thirds, which puts the dashes at (-0.050, -0.062), (-0.028, -0.036),
    // (-0.006, -0.010) and (0.016, 0.016). This line rises by about 50 degrees, hence the roll;
    // change both together.
    const float way = float(i) / 3;
    pieces.mark({0.022f, 0.009f, 0.003f}, "#17324A", {-0.050f + 0.066f * way, -0.062f + 0.078f * way, 0.0125f}, 50);
  }
  return pieces;
}

/// Four paragraphs and a seal. The agent's share stands in the smallest one.
Pieces contract() {
  Pieces pieces;
  pieces.add(box({0.200f, 0.275f, 0.005f}, 0.006f, plain("#FFF9E8")))
      .mark({0.100f, 0.018f, 0.003f}, "#7A35C8", {-0.030f, 0.108f, 0.0045f});
  // The last line is shorter and moved left so that all begin at the same edge: 0 - 0.150 / 2 and
  // -0.040 - 0.070 / 2 are both -0.075.
  for (int i = 0; i < 5; ++i) {
    pieces.mark({i == 4 ? 0.070f : 0.150f, 0.008f, 0.003f}, "#9AA7AE",
                {i == 4 ? -0.040f : 0.0f, 0.070f - 0.027f * float(i), 0.0045f});
  }
  pieces.add(box({0.050f, 0.050f, 0.006f}, 0.0245f, plain("#E2303B")), {-0.052f, -0.088f, 0.0050f}, 0, 0);
  return pieces;
}

Pieces tablet() {
  Pieces pieces;
  pieces.add(box({0.270f, 0.195f, 0.014f}, 0.016f, plain("#1A242E")))
      .add(box({0.240f, 0.165f, 0.003f}, 0.006f, plain("#0F4C5C")), {0, 0, 0.0085f}, 0, 0);
  static const char* const colours[] = {"#37D06A", "#37D06A", "#FFC52E", "#37D06A"};
  for (int i = 0; i < 4; ++i) {
    // The bars grow from 0.035 to 0.119. A box is placed by its middle, so half the height is
    // added to keep every foot at -0.066.
    const float height = 0.035f + 0.028f * float(i);
    pieces.mark({0.034f, height, 0.003f}, colours[i], {-0.078f + 0.052f * float(i), -0.066f + height / 2, 0.0125f});
  }
  return pieces;
}

Pieces phone() {
  Pieces pieces;
  // Each layer begins where the one behind it ends: the body's front is at 0.006, the screen
  // reaches from there to 0.009 and the two lines lie on that.
  pieces.add(box({0.078f, 0.150f, 0.012f}, 0.013f, plain("#1A242E")))
      .add(box({0.066f, 0.130f, 0.003f}, 0.006f, plain("#43D9C9")), {0, 0, 0.0075f}, 0, 0)
      .mark({0.040f, 0.012f, 0.003f}, "#FFFFFF", {0, 0.030f, 0.0105f})
      .mark({0.040f, 0.012f, 0.003f}, "#FFFFFF", {0, 0.005f, 0.0105f});
  return pieces;
}

Pieces folder() {
  Pieces pieces;
  // The sheet is tilted and set towards the back, and it is higher than the folder, so that paper
  // shows above it.
  pieces.add(box({0.235f, 0.250f, 0.006f}, 0.006f, plain("#FFFFFF")), {0.008f, 0.030f, -0.008f}, -5)
      .add(box({0.270f, 0.215f, 0.016f}, 0.014f, plain("#FF9A1F")))
      .add(box({0.095f, 0.032f, 0.014f}, 0.010f, plain("#FF9A1F")), {-0.075f, 0.112f, -0.002f})
      .mark({0.110f, 0.052f, 0.003f}, "#FFF3D6", {0, 0.020f, 0.0100f});
  return pieces;
}

Pieces radio() {
  Pieces pieces;
  // The aerial starts at 0.070, a little below the body's top at 0.075, so no gap can show between
  // them.
  pieces.add(turned({{0, 0}, {0.009f, 0}, {0.007f, 0.115f}, {0, 0.120f}}, plain("#14202A"), 12), {0.022f, 0.070f, 0})
      .add(box({0.074f, 0.150f, 0.040f}, 0.012f, plain("#26333F")))
      .mark({0.050f, 0.034f, 0.003f}, "#8BE37C", {0, 0.040f, 0.0215f});
  for (int i = 0; i < 3; ++i)
    pieces.mark({0.046f, 0.008f, 0.003f}, "#0B141B", {0, -0.005f - 0.018f * float(i), 0.0215f});
  return pieces;
}

Pieces bottle() {
  // Only the height decides the colour: white above 0.082 and between -0.030 and 0.030, blue
  // elsewhere.
  const Colouring colours = [](QVector3D place, QVector3D) {
    if (place.y() > 0.082f) return rgb("#FFFFFF");
    return place.y() > -0.030f && place.y() < 0.030f ? rgb("#FFFFFF") : rgb("#2E9BF0");
  };
  // The profile starts and ends on the axis, which closes the bottle at both ends. The points at
  // .081 and .083 lie on either side of the colour limit at 0.082; move them together with it.
  return Pieces().add(turned({{0, -.115f},
                              {.036f, -.113f},
                              {.040f, -.100f},
                              {.040f, -.031f},
                              {.040f, -.030f},
                              {.040f, .030f},
                              {.040f, .031f},
                              {.039f, .060f},
                              {.026f, .081f},
                              {.027f, .083f},
                              {.027f, .100f},
                              {.012f, .106f},
                              {.012f, .128f},
                              {0, .132f}},
                             colours, 28));
}

/// The physio's: red, with a white cross.
Pieces bag() {
  std::vector<QVector3D> handle;
  for (int i = 0; i <= 16; ++i) {
    const float angle = float(i) * pi / 16;
    handle.push_back({0.075f * std::cos(angle), 0.105f + 0.062f * std::sin(angle), 0});
  }
  Pieces pieces;
  // The handle's ends at 0.105 are hidden in the bag, whose top is at 0.1125. The dark band is
  // 0.006 wider and deeper than the bag, so it stands out by 0.003 all round. The bars of the
  // cross differ by 0.0005 in z, as equal fronts would flicker where they overlap.
  pieces.add(tube(handle, 0.0105f, plain("#14202A")))
      .add(box({0.330f, 0.225f, 0.120f}, 0.030f, plain("#E2303B")))
      .add(box({0.336f, 0.030f, 0.126f}, 0.010f, plain("#A81825")), {0, 0.062f, 0}, 0, 0)
      .add(box({0.105f, 0.034f, 0.004f}, 0.004f, plain("#FFFFFF")), {0, -0.024f, 0.0625f}, 0, 0)
      .add(box({0.034f, 0.105f, 0.004f}, 0.004f, plain("#FFFFFF")), {0, -0.024f, 0.0630f}, 0, 0);
  return pieces;
}

Pieces stopwatch() {
  Pieces pieces;
  // The hand's middle is moved up and right to match its roll of -35 degrees, so that its lower
  // end stays close to the middle of the dial.
  pieces.add(box({0.016f, 0.030f, 0.012f}, 0.004f, plain("#FFC52E")), {0, 0.046f, 0})
      .add(box({0.078f, 0.078f, 0.020f}, 0.0385f, plain("#FFC52E")))
      .add(box({0.058f, 0.058f, 0.003f}, 0.0285f, plain("#FFFFFF")), {0, 0, 0.0115f}, 0, 0)
      .mark({0.007f, 0.026f, 0.003f}, "#E2303B", {0.006f, 0.008f, 0.0145f}, -35);
  return pieces;
}

Pieces ball() {
  constexpr float golden = 1.618f;
  // The two loops and three forms give the 12 corners of an icosahedron, which are spread evenly
  // over a sphere.
  std::vector<QVector3D> spots;
  for (const float a : {-1.0f, 1.0f}) {
    for (const float b : {-golden, golden}) {
      for (const QVector3D spot : {QVector3D(0, a, b), QVector3D(a, b, 0), QVector3D(b, 0, a)})
        spots.push_back(unit(spot));
    }
  }
  return Pieces().add(turned(
      halfCircle(0.11f, 0, 60),
      [spots](QVector3D, QVector3D normal) {
        // On a sphere the normal is also the direction from the middle. A dot product above 0.945
        // means less than about 19 degrees from a corner; the corners are some 63 degrees apart,
        // so the spots never touch.
        const bool isSpot = std::any_of(spots.begin(), spots.end(),
                                        [&](QVector3D spot) { return QVector3D::dotProduct(spot, normal) > 0.945f; });
        return isSpot ? rgb("#14202A") : rgb("#FFFFFF");
      },
      90));
}

}  // namespace

// Names must match exactly, including case. A new thing needs a branch here as well as its
// function.
std::vector<Placement> heldThing(const QString& name) {
  if (name == "ball") return ball();
  if (name == "clipboard") return clipboard();
  if (name == "contract") return contract();
  if (name == "tablet") return tablet();
  if (name == "phone") return phone();
  if (name == "folder") return folder();
  if (name == "radio") return radio();
  if (name == "bottle") return bottle();
  if (name == "bag") return bag();
  if (name == "stopwatch") return stopwatch();
  throw std::runtime_error(("unknown thing " + name).toStdString());
}
