#include "presentation3d/things/Trophies.h"

#include <QQuaternion>
#include <numbers>

#include "platform/scene/Look.h"
#include "presentation3d/model/Kit.h"
#include "presentation3d/things/Solid.h"

namespace {

const Material polishedGold{{1.0f, 0.76f, 0.24f}, Surface::Metal};
const Material paleGold{{1.0f, 0.86f, 0.48f}, Surface::Metal};
const Material silver{{0.86f, 0.92f, 0.98f}, Surface::Metal};
const Material insideOfGold{{0.5f, 0.3f, 0.06f}, Surface::Flat};
const Material insideOfSilver{{0.32f, 0.38f, 0.46f}, Surface::Flat};

std::vector<Placement> trophy(void (*build)(Mesh& made)) {
  auto mesh = std::make_shared<Mesh>();
  build(*mesh);
  return {{.mesh = mesh, .outline = 0.014f}};
}

/// All stand on the same dark socket, with a band for the names of those who won.
void addSocket(Mesh& made, const Material& band) {
  const Material stone{toVector(Look::ink()) * 1.7f, Surface::Shiny};
  addTurned(made, {{0, -0.95f}, {0.4f, -0.95f}, {0.42f, -0.92f}, {0.4f, -0.66f}, {0.36f, -0.62f}, {0, -0.62f}}, stone);
  addTurned(made, {{0.4f, -0.85f}, {0.43f, -0.85f}, {0.422f, -0.74f}, {0.4f, -0.74f}}, band);
}

/// A body open at its top, seen from outside and into it.
void addVessel(Mesh& made, const Outline& half, const Material& outside, const Material& inside) {
  const QVector2D rim = half.back();
  addTurned(made, smoothed(half), outside);
  addTurned(made,
            {rim + QVector2D(-0.01f, -0.02f), rim + QVector2D(0.025f, -0.01f), rim + QVector2D(0.025f, 0.03f),
             rim + QVector2D(-0.03f, 0.03f), rim + QVector2D(-0.03f, -0.02f)},
            outside);
  addTurned(made, {{rim.x() - 0.02f, rim.y() + 0.01f}, {rim.x() * 0.55f, rim.y() - 0.2f}, {0, rim.y() - 0.3f}}, inside);
}

/// The same at both sides.
void addHandles(Mesh& made, const Outline& right, float radius, const Material& metal) {
  Outline left;
  for (const QVector2D at : right) left.emplace_back(-at.x(), at.y());
  addBar(made, smoothed(right), radius, metal);
  addBar(made, smoothed(left), radius, metal);
}

void addBall(Mesh& made, float radius, float height, const Material& material) {
  Outline half;
  constexpr int steps = 20;
  for (int i = 0; i <= steps; ++i) {
    const float angle = (float(i) / steps - 0.5f) * std::numbers::pi_v<float>;
    half.emplace_back(radius * std::cos(angle), height + radius * std::sin(angle));
  }
  addTurned(made, half, material);
}

/// With its twelve patches.
void addFootball(Mesh& made, float radius, float height, const Material& leather, const Material& patches) {
  addBall(made, radius, height, leather);
  constexpr float golden = std::numbers::phi_v<float>;
  for (const float one : {-1.0f, 1.0f}) {
    for (const float other : {-golden, golden}) {
      for (const QVector3D side : {QVector3D(0, one, other), QVector3D(one, other, 0), QVector3D(other, 0, one)}) {
        const QVector3D way = unit(side);
        QMatrix4x4 place = movedBy(0, height, 0);
        place.rotate(QQuaternion::rotationTo({0, 0, 1}, way));
        place.translate(0, 0, radius * 0.95f);
        addPlate(made, {regular(5, radius * 0.42f), radius * 0.1f, radius * 0.04f}, patches, place);
      }
    }
  }
}

}  // namespace

std::vector<Placement> leagueTrophy() {
  static const auto made = trophy([](Mesh& mesh) {
    addSocket(mesh, polishedGold);
    addVessel(mesh, {{0.3f, -0.62f}, {0.12f, -0.5f}, {0.09f, -0.36f}, {0.3f, -0.2f}, {0.46f, 0.05f}, {0.5f, 0.36f}},
              polishedGold, insideOfGold);
    addTurned(mesh, smoothed({{0.52f, 0.38f}, {0.4f, 0.52f}, {0.16f, 0.6f}, {0.0f, 0.62f}}), paleGold);
    addFootball(mesh, 0.17f, 0.77f, {toVector(Look::white())}, {toVector(Look::ink())});
    addHandles(mesh, {{0.46f, 0.26f}, {0.66f, 0.34f}, {0.76f, 0.2f}, {0.66f, 0.0f}, {0.36f, -0.12f}}, 0.045f,
               polishedGold);
    addPlate(mesh, {star(0.17f), 0.08f, 0.015f}, paleGold, movedBy(0, 0.14f, 0.49f));
  });
  return made;
}

std::vector<Placement> cupTrophy() {
  static const auto made = trophy([](Mesh& mesh) {
    addSocket(mesh, polishedGold);
    addVessel(mesh, {{0.3f, -0.62f}, {0.1f, -0.48f}, {0.08f, -0.2f}, {0.28f, -0.04f}, {0.5f, 0.3f}, {0.56f, 0.84f}},
              polishedGold, insideOfGold);
    addBall(mesh, 0.13f, -0.26f, paleGold);
    addHandles(mesh, {{0.52f, 0.66f}, {0.74f, 0.74f}, {0.84f, 0.55f}, {0.7f, 0.26f}, {0.38f, 0.1f}}, 0.05f,
               polishedGold);
  });
  return made;
}

std::vector<Placement> championsTrophy() {
  static const auto made = trophy([](Mesh& mesh) {
    addSocket(mesh, silver);
    addVessel(
        mesh,
        {{0.26f, -0.62f}, {0.1f, -0.5f}, {0.2f, -0.34f}, {0.42f, 0.0f}, {0.4f, 0.36f}, {0.26f, 0.62f}, {0.38f, 0.88f}},
        silver, insideOfSilver);
    addTurned(mesh, {{0.4f, 0.0f}, {0.45f, 0.01f}, {0.45f, 0.07f}, {0.4f, 0.08f}}, polishedGold);
    addHandles(mesh, {{0.28f, 0.68f}, {0.6f, 0.84f}, {0.78f, 0.6f}, {0.66f, 0.2f}, {0.36f, -0.08f}}, 0.05f, silver);
    addPlate(mesh, {star(0.17f), 0.08f, 0.015f}, polishedGold, movedBy(0, 0.28f, 0.46f));
  });
  return made;
}

std::vector<Placement> superTrophy() {
  static const auto made = trophy([](Mesh& mesh) {
    addSocket(mesh, polishedGold);
    addTurned(mesh, smoothed({{0.32f, -0.62f}, {0.16f, -0.42f}, {0.11f, -0.1f}, {0.2f, 0.14f}, {0.4f, 0.3f}}),
              polishedGold);
    addFootball(mesh, 0.42f, 0.5f, paleGold, polishedGold);
  });
  return made;
}
