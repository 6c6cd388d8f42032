/*
 * Plays the part of a games service with files in a folder, while answer decides whether requests
 * succeed. Each request is put off through the tween clock, so a callback doesn't run inside the
 * call that asked for it.
 */
#include "services/accounts/GamesService.h"

#include <QDir>
#include <QFile>

#include "platform/device/DataFolder.h"
#include "platform/device/replaceFile.h"
#include "platform/motion/Tween.h"

namespace {

QString pathOf(const QString& savedGame) {
  const QDir folder(Config::Setting("SAVED_GAMES", dataFolder() + "/saved_games"));
  folder.mkpath(".");
  return folder.filePath(savedGame);
}

std::optional<QByteArray> read(const QString& path) {
  QFile file(path);
  // A missing file counts as a new saved game and gives empty bytes; a file that exists but can't
  // be opened gives none, which callers take as an error.
  if (!file.exists()) return QByteArray();
  if (!file.open(QIODevice::ReadOnly)) return {};
  return file.readAll();
}

}  // namespace

GamesService& GamesService::Instance() {
  static GamesService service;
  return service;
}

void GamesService::signIn(std::function<void(bool)> onResult) {
  tween::after(owner_, 0, [=, this] { onResult(answer == PracticeAnswer::Success); });
}

void GamesService::load(const QString& savedGame, std::function<void(std::optional<QByteArray>)> onLoaded) {
  tween::after(owner_, 0,
               [=, this] { onLoaded(answer == PracticeAnswer::Success ? read(pathOf(savedGame)) : std::nullopt); });
}

void GamesService::save(const QString& savedGame, const QByteArray& content, const QString& description,
                        std::function<void(bool)> onSaved) {
  const auto write = [=] {
    const QString path = pathOf(savedGame);
    // An empty result means success here. The description is written only after the content, and
    // both must succeed.
    return replaceFile(path, content).isEmpty() && replaceFile(path + ".txt", description.toUtf8()).isEmpty();
  };
  // The answer is looked at when the call runs, and nothing is written unless it is Success.
  tween::after(owner_, 0, [=, this] { onSaved(answer == PracticeAnswer::Success && write()); });
}
