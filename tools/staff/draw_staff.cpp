// Draws the staff, the faces that managers choose from, and the trophies: tools/draw-staff starts it.

#include <QDir>
#include <QGuiApplication>
#include <QPainter>
#include <QtMath>
#include <algorithm>
#include <cstdio>

#include "HeldThings.h"
#include "Palette.h"
#include "People.h"
#include "core/config/ConfigManager.h"
#include "platform/device/Assets.h"
#include "presentation3d/drawing/drawScene.h"
#include "presentation3d/model/Studio.h"
#include "presentation3d/things/Trophies.h"

namespace {

constexpr int threads = 4;
constexpr QSize speakingSize(680, 620);
constexpr QSize headSize(256, 256);
constexpr QSize trophySize(300, 300);

void save(const QImage& picture, const QDir& folder, const QString& name) {
  const QString file = folder.filePath(name + ".png");
  if (!withPalette(picture).save(file, nullptr, 0)) throw std::runtime_error(("cannot write " + file).toStdString());
}

/// Somebody with what they hold, turned as they stand.
std::vector<Placement> place(const Studio& studio, const Person& person) {
  std::vector<Placement> placements{studio.place(person.appearance, person.outfit, person.pose)};
  for (const Held& held : person.holds) {
    QMatrix4x4 hand;
    hand.translate(studio.placeOf(held.joint, person.appearance, person.pose) + held.offset);
    hand.rotate(QQuaternion::fromEulerAngles(held.turn));
    hand.scale(held.size);
    for (Placement piece : heldThing(held.thing)) {
      piece.place = hand * piece.place;
      placements.push_back(piece);
    }
  }
  QMatrix4x4 turn;
  turn.rotate(person.turn, 0, 1, 0);
  for (Placement& placement : placements) placement.place = turn * placement.place;
  return placements;
}

/// Drawn once for the assets, so it may take its time for the finest edges.
QImage drawFinely(const Scene& scene, QSize size) {
  return drawScene(scene, 2 * size, threads).scaled(size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
}

/// From the waist up.
QImage drawSpeaking(const Studio& studio, const Person& person) {
  const Camera camera{{0, 1.50f, 6.4f}, {0, 1.375f, 0}, 8.9f};
  return drawFinely({camera, place(studio, person)}, speakingSize);
}

/// Head and shoulders, up to the top of the hat; the arms rest.
QImage drawHead(const Studio& studio, Person person) {
  person.pose = "portrait";
  person.holds.clear();
  person.turn = -12;
  const auto placements = place(studio, person);
  return inRoundFrame(drawFinely({portraitCamera(*placements.front().mesh, person.appearance), placements}, headSize));
}

/// Stands for a manager without a picture of their own.
QImage drawUnknownManager(const Studio& studio, Person person) {
  person.outfit.guise = Guise::Unknown;
  QImage picture(headSize, QImage::Format_ARGB32_Premultiplied);
  QLinearGradient wall(0, 0, 0, picture.height());
  wall.setColorAt(0, "#17607A");
  wall.setColorAt(1, "#08242F");
  QPainter painter(&picture);
  painter.fillRect(picture.rect(), wall);
  painter.drawImage(0, 0, drawHead(studio, person));
  return picture;
}

/// The staff by the numbers of their roles, from 1, or by name where they have none; the managers' faces from 0.
void drawAll(const Studio& studio, const People& people, const QDir& pictures) {
  save(drawUnknownManager(studio, people.at("manager1")), pictures, "staff/defaultManager");
  int role = 0;
  int manager = 0;
  for (const QString& name : people.names()) {
    const Person person = people.at(name);
    if (name.startsWith("manager")) {
      save(drawHead(studio, person), pictures, QStringLiteral("managers/%1").arg(manager++));
      continue;
    }
    const QString file = ++role <= IconsConfig::staffRoles ? QString::number(role) : name;
    save(drawSpeaking(studio, person), pictures, "staff/" + file);
    save(drawHead(studio, person), pictures, "staff/small/" + file);
  }
}

/// As they turn on other pages, for places where they are small.
void drawTrophies(const QDir& pictures) {
  const Camera camera{.eye = {0, 1.1f, 6}, .target = {0, -0.02f, 0}, .fieldOfView = 19.8f};
  for (const auto& [name, trophy] :
       {std::pair{"league", leagueTrophy()}, {"cup", cupTrophy()}, {"champions", championsTrophy()}}) {
    save(drawFinely({camera, trophy}, trophySize), pictures, QStringLiteral("trophies/") + name);
  }
}

}  // namespace

int main(int argc, char** argv) {
  qputenv("QT_QPA_PLATFORM", "offscreen");
  const QGuiApplication application(argc, argv);
  if (argc != 3) {
    std::fputs("usage: zyk_draw_staff MODELS PICTURES\n", stderr);
    return 2;
  }
  try {
    openAssets();
    const QString models = argv[1];
    const Studio studio(readMeshes({models + "/near/figure.mesh", models + "/near/hair.mesh",
                                    models + "/staff/clothes.mesh", models + "/staff/things.mesh"}));
    drawAll(studio, People(models + "/staff/people.txt"), QDir(argv[2]));
    drawTrophies(QDir(argv[2]));
  } catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
  }
  return 0;
}
