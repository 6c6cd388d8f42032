#include "match/clips/CameraSetup.h"

#include <QHash>

#include "core/util/TextFile.h"

namespace {

QHash<QString, CameraSetup> readCameras() {
  using Stand = CameraSetup::Stand;
  static const QHash<QString, Stand> stands{{"at", Stand::Fixed},
                                            {"behind", Stand::Behind},
                                            {"before", Stand::Before},
                                            {"beside", Stand::Beside},
                                            {"awaits", Stand::Awaits}};
  static const QStringList subjects{"face", "body", "group", "play", "goal", "ball"};
  QHash<QString, CameraSetup> cameras;
  TextFile::read(":/clips/cameras.txt", [&](const QStringList& words) {
    using TextFile::toNumber;
    if (!stands.contains(words.value(1))) TextFile::fail("unknown stand " + words.value(1));
    if (!subjects.contains(words.value(5))) TextFile::fail("no camera looks at " + words.value(5));
    const QVector3D place(toNumber(words.value(2)), toNumber(words.value(3)), toNumber(words.value(4)));
    TextFile::keep(cameras, words[0], {stands.value(words[1]), place, words.value(5), toNumber(words.value(6)) / 100});
  });
  return cameras;
}

}  // namespace

const CameraSetup& CameraSetup::called(const QString& name) {
  static const QHash<QString, CameraSetup> all = readCameras();
  const auto setup = all.constFind(name);
  if (setup == all.cend()) TextFile::fail("unknown camera " + name);
  return *setup;
}
