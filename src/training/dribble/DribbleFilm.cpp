/*
 * Draws a dribbling run as a picture of the stadium, from the state of the run alone. The
 * constructor makes what stays the same: the runner, the defenders, the cones and the gate. For
 * each picture draw turns the run into a moment with camera, ball and people, and Stadium paints
 * it. The time left gives the runner's place along the pitch, and defenders, ball and camera are
 * placed relative to him. Nothing is carried over from picture to picture, so the same run and
 * flight give the same moment.
 */
#include "training/dribble/DribbleFilm.h"

#include <QPainter>
#include <QPainterPath>
#include <cmath>

#include "core/util/Colors.h"
#include "match/clips/ClipCast.h"
#include "match3d/play/Pitch.h"
#include "match3d/stadium/Things.h"
#include "match3d/stadium/smoothShape.h"
#include "platform/scene/Look.h"
#include "presentation3d/model/Kit.h"
#include "presentation3d/model/Poses.h"

namespace {

// It turns time into place: with 10 seconds left the runner is 40 metres before the finish, at z =
// 59.
constexpr double rollingSpeed = 4;    // metres a second: faster, and defenders would seem to run backwards
constexpr float finish = 19;          // metres before the goal line
constexpr float edgeOfCourse = 3.6f;  // from its middle
constexpr float betweenCones = 4.5f;

/// Where the runner is on the pitch: at the finish when the run ends.
float runnerAt(const DribbleRun& run) { return finish + float((run.length() - run.time()) * rollingSpeed); }

Zarvo::Player dressed(int face, const Zarvo::ClubKit& kit) {
  static constexpr std::array skins{1, 5, 2, 7, 3, 6};
  static constexpr std::array hair{"4A2E1C", "1A1210", "B5501E", "161010", "E8C25A", "201410"};
  // Index into both arrays of six, so face must be 0 to 5. More defenders need more entries.
  const auto number = std::size_t(face);
  Zarvo::PlayerAppearance looks;
  looks.kit = kit;
  looks.head_type = 1 + 2 * face;
  looks.skin_color = skins[number];
  looks.hair_style = 1 + (3 * face) % 9;
  looks.facial_hair = face % 3;
  looks.hair_color = hair[number];
  looks.eye_color = "4A3220";
  Zarvo::Player player;
  player.appearance = looks;
  return player;
}

/// Nobody takes one team for the other.
Zarvo::ClubKit rivalsOf(const Zarvo::ClubKit& own) {
  const QColor shirt = UtilityFunctions::HexToColor(own.shirt_color_1);
  // Greys and pale blues don't count as blue, since their saturation is too low. A shirt in
  // 1B6FC4, of hue 210, does, and gets rivals in orange.
  const bool isBlue = shirt.hslSaturationF() > 0.25 && shirt.hslHue() > 170 && shirt.hslHue() < 270;
  Zarvo::ClubKit kit = Zarvo::ClubKit::CreateDefault();
  kit.shirt_color_1 = kit.socks_color_1 = isBlue ? "E8542A" : "1B6FC4";
  return kit;
}

std::shared_ptr<const Mesh> coneShape() {
  constexpr int sides = 10;
  const QVector3D orange = toVector(QColor("#FF7A1A")), white(1, 1, 1);
  struct Ring {
    float height, radius;
    QVector3D colour;
  };
  // Where the colour changes, two rings lie in the same place. The colour belongs to the corners,
  // so a single ring would let orange and white run into each other.
  const std::array rings{Ring{0, 0.24f, orange},    Ring{0.2f, 0.17f, orange},  Ring{0.2f, 0.17f, white},
                         Ring{0.36f, 0.11f, white}, Ring{0.36f, 0.11f, orange}, Ring{0.6f, 0.03f, orange}};
  auto cone = std::make_shared<Mesh>();
  for (const Ring& ring : rings) {
    // One corner more than sides: the last lies on the first and closes the ring, so each ring has
    // 11.
    for (int side = 0; side <= sides; ++side) {
      const float angle = 2 * float(M_PI) * float(side) / sides;
      // The height of 0.35 tilts only the normal upwards, as the cone's side slopes; the corner
      // takes its height from the ring.
      const QVector3D out(std::cos(angle), 0.35f, std::sin(angle));
      cone->vertices.push_back({{out.x() * ring.radius, ring.height, out.z() * ring.radius},
                                unit(out),
                                ring.colour,
                                {},
                                1,
                                Surface::Painted});
    }
  }
  for (std::size_t ring = 0; ring + 1 < rings.size(); ++ring) {
    for (int side = 0; side < sides; ++side) {
      // high is the corner above low in the next ring: for ring 1 and side 3 they are 14 and 25.
      // The two triangles below fill the square between them and their right neighbours.
      const int low = int(ring) * (sides + 1) + side, high = low + sides + 1;
      for (const int corner : {low, high, low + 1, low + 1, high, high + 1}) cone->triangles.push_back(quint16(corner));
    }
  }
  return cone;
}

/// Two posts and a chequered beam.
std::shared_ptr<const Mesh> finishShape() {
  constexpr float half = 4.1f, top = 3.7f, square = 0.41f;
  const QVector3D gold = toVector(Look::reward()), dark = toVector(Look::ink());
  auto gate = std::make_shared<Mesh>();
  for (const float side : {-half, half}) addBox(*gate, {side - 0.15f, 0, -0.15f}, {side + 0.15f, top, 0.15f}, gold);
  for (int column = 0; column < int(2 * half / square); ++column) {
    for (int row = 0; row < 2; ++row) {
      // The rows hang down from the top: row 0 reaches from 3.29 to 3.7 metres, row 1 from 2.88 to
      // 3.29.
      const QVector3D corner(-half + float(column) * square, top - square * float(row + 1), -0.1f);
      addBox(*gate, corner, corner + QVector3D(square, square, 0.2f), (column + row) % 2 ? dark : gold);
    }
  }
  return gate;
}

QMatrix4x4 standing(float x, float z, float degrees) {
  QMatrix4x4 place;
  // Moved first and turned second, so that a figure turns on its own spot and not around the
  // middle of the pitch.
  place.translate(x, 0, z);
  place.rotate(degrees, 0, 1, 0);
  return place;
}

MovingClip::Person runner(const DribbleRun& run) {
  constexpr float leans = 40;  // degrees, in the middle of a change of lane
  // How far he is from his lane, as a share of the distance between the two. At one half the sine
  // is 1 and he leans the full 40 degrees; at both ends it is 0, so he doesn't jerk.
  const double way = std::abs(run.x() - DribbleRun::laneX(run.lane())) / (2 * DribbleRun::laneX(1));
  const float turn = leans * float(std::sin(way * M_PI)) * (run.lane() == 1 ? -1 : 1);
  // He runs towards smaller z, hence the half turn; the defenders come the other way and need
  // none.
  return {.standing = standing(float(run.x()), runnerAt(run), 180 + turn),
          .stance = run.time() > 0 ? Poses::all().at("MG_run_loop", run.time()) : Poses::all().at("FP_Pose_00", 0)};
}

MovingClip::Person defender(const DribbleRun& run, const DribbleRun::Defender& one, std::size_t number) {
  constexpr float turnsAside = 35;  // degrees
  const float turn = one.sideTime > 0 ? turnsAside * (one.sideSpeed > 0 ? 1.0f : -1.0f) : 0;
  const double beat = run.time() * 1.2 + 0.17 * double(number);  // nobody runs in step with his neighbour
  // Metres that the defender still is ahead of the runner, negative once he has been passed.
  const double toRunner = DribbleRun::runnerZ - one.z;
  // The pose follows the distance, not the time: 0.1 at four metres, 0.325 at two, 0.55 at the
  // runner.
  constexpr double slideLength = 4;
  // The slide ends on the grass just as he reaches the runner.
  const Stance stance = one.isLunging ? Poses::all().at("tackle", 0.45 * (1 - toRunner / slideLength) + 0.1)
                                      : Poses::all().at("MG_run_loop", beat);
  return {.standing = standing(float(one.x), runnerAt(run) - float(toRunner), turn), .stance = stance};
}

MovingClip::Person outOfSight(const DribbleRun& run) { return {.standing = standing(0, runnerAt(run) + 50, 0)}; }

/// The runner pushes the ball ahead with each step, and catches up with it.
QVector3D ballOf(const DribbleRun& run) {
  // A step takes 0.3 seconds. At 0.75 this is 2.5: the ball is half way through its step and
  // farthest ahead, at 0.95 metres, and step 2 is even, so it lies at -0.09 to the side.
  const double step = run.time() / 0.6 * 2;  // of a clip with two steps
  const double share = step - std::floor(step);
  const float ahead = 0.55f + 0.4f * float(std::sin(share * M_PI));
  const float aside = int(step) % 2 ? 0.13f : -0.09f;
  return {float(run.x()) + aside, ballRadius, runnerAt(run) - ahead};
}

void drawRing(QPainter& painter, const Lens& lens, QVector3D middle, const QColor& colour) {
  const auto ring = [&](float radius) {
    std::vector<QVector3D> corners;
    for (int i = 0; i < 24; ++i) {
      const float angle = float(i) * float(M_PI) / 12;
      corners.push_back(middle + QVector3D(std::cos(angle), 0, std::sin(angle)) * radius);
    }
    return lens.outline(corners);
  };
  // Both outlines go into one path, whose odd-even filling leaves the inner one open: a band from
  // 0.72 to 0.95 metres. The middle then gets the same colour, but thin. The painter must have no
  // pen, or edges would be drawn as well.
  QPainterPath shape;
  shape.addPolygon(ring(0.95f));
  shape.closeSubpath();
  shape.addPolygon(ring(0.72f));
  shape.closeSubpath();
  painter.setBrush(colour);
  painter.drawPath(shape);
  painter.setBrush(QColor(colour.red(), colour.green(), colour.blue(), 70));
  painter.drawPolygon(ring(0.72f));
}

void drawCourse(QImage& picture, const Lens& lens, const DribbleRun& run) {
  constexpr float line = 0.09f, dash = 1.6f, length = 86;
  const auto drawStrip = [&](QVector2D from, QVector2D to, const QColor& colour) {
    const QPolygonF strip =
        lens.outline({{from.x(), 0, from.y()}, {to.x(), 0, from.y()}, {to.x(), 0, to.y()}, {from.x(), 0, to.y()}});
    fillSmooth(picture, strip, colour.rgba());
  };
  for (const float side : {-edgeOfCourse, edgeOfCourse}) {
    drawStrip({side - line, finish}, {side + line, finish + length}, QColor(255, 255, 255, 225));
  }
  // Each dash is followed by a gap of the same length.
  for (float z = finish; z < finish + length; z += 2 * dash)
    drawStrip({-line / 2, z}, {line / 2, z + dash}, QColor(255, 255, 255, 150));
  for (int column = 0; column < 18; ++column) {
    for (int row = 0; row < 2; ++row) {
      // 7.2 metres in 18 squares of 0.4, so the chequers end exactly at the side lines.
      const float square = 2 * edgeOfCourse / 18, x = -edgeOfCourse + float(column) * square;
      drawStrip({x, finish + float(row) * square}, {x + square, finish + float(row + 1) * square},
                (column + row) % 2 ? Look::ink() : Look::white());
    }
  }
  // The strips above are written into the picture directly, so the painter begins only after the
  // last of them.
  QPainter painter(&picture);
  painter.setRenderHint(QPainter::Antialiasing);
  painter.setPen(Qt::NoPen);
  for (const DribbleRun::Defender& one : run.defenders()) {
    if (one.isGone) continue;
    // The same place as in defender(), or the ring would slip from under his feet.
    const QVector3D place(float(one.x), 0, runnerAt(run) - float(DribbleRun::runnerZ - one.z));
    drawRing(painter, lens, place, one.isLunging ? Look::danger() : Look::reward());
  }
}

Camera cameraOf(const DribbleRun& run, float flight) {
  // The camera follows only three tenths of his way to the side, so a change of lane remains
  // visible.
  const float at = runnerAt(run), lean = float(run.x()) * 0.3f;
  const Camera behind{.eye = {lean, 3.9f, at + 6.6f}, .target = {lean * 0.8f, 0.7f, at - 4}, .fieldOfView = 44};
  if (flight == 1) return behind;
  const auto between = [flight](const auto& first, const auto& last) { return first + (last - first) * flight; };
  constexpr float halfTurn = float(M_PI), height = 1.5f, distance = 3.4f;
  const QVector3D face(float(run.x()), 1.95f, at);  // above it, where no words cover it
  // At flight 0 the camera stands 162 degrees round from its place behind him, 3.4 metres away, so
  // it sees his face at a slant. At 0.5 it is 81 degrees and 5 metres. At 1 the angle is 0 and the
  // distance 6.6, which is the place of behind, so the flight ends without a jump.
  const float turn = halfTurn * 0.9f * (1 - flight), far = between(distance, 6.6f);
  const float x = between(face.x(), lean);
  return {.eye = {x + far * std::sin(turn), between(height, behind.eye.y()), at + far * std::cos(turn)},
          .target = between(face, behind.target),
          .fieldOfView = behind.fieldOfView};
}

}  // namespace

DribbleFilm::DribbleFilm(const Zarvo::ClubKit& own) {
  const Zarvo::ClubKit rivals = rivalsOf(own);
  // Face 0 is the runner in the own kit, the others are the defenders. draw lists the people in
  // this same order.
  for (int face = 0; face <= DribbleRun::defenderCount; ++face) {
    const Zarvo::Player player = dressed(face, face == 0 ? own : rivals);
    everybody_.emplace_back(ClipPart{.role = "att1", .player = &player, .club = 1}, false);
  }
  // All cones share one mesh and differ only in their place.
  const auto cone = coneShape();
  for (float z = finish + 1; z < finish + 86; z += betweenCones) {
    for (const float side : {-edgeOfCourse - 0.4f, edgeOfCourse + 0.4f}) {
      course_.things.push_back({.mesh = cone, .place = standing(side, z, 0), .outline = 0.008f});
    }
  }
  course_.things.push_back({.mesh = finishShape(), .place = standing(0, finish, 0), .outline = 0.008f});
}

QImage DribbleFilm::draw(const DribbleRun& run, double flight, QSize pixels) {
  MovingClip::Moment moment;
  moment.camera = cameraOf(run, float(flight));
  moment.seconds = run.time();
  // From 0.3 with an empty pulse to 1 with a full one.
  moment.joy = float(0.3 + 0.7 * run.pulse());
  moment.ball = ballOf(run);
  moment.people = {runner(run)};
  for (std::size_t i = 0; i < DribbleRun::defenderCount; ++i) {
    // A defender who is gone, or not there yet, keeps his place in the list and is put 50 metres
    // behind the runner. If he were left out, the later ones would take on each other's looks.
    const bool isThere = i < run.defenders().size() && !run.defenders()[i].isGone;
    moment.people.push_back(isThere ? defender(run, run.defenders()[i], i) : outOfSight(run));
  }
  // Refers to the run of this call, so it is set anew for each picture and must not be used after
  // draw returns.
  course_.marks = [&run](QImage& picture, const Lens& lens) { drawCourse(picture, lens, run); };
  return Stadium::Instance().draw(moment, everybody_, 0, pixels, course_);
}
