#pragma once

#include <QByteArray>
#include <QString>
#include <functional>
#include <optional>

/// The games service of the device, which keeps saved games for its user on all his devices. Its answers come on the
/// frame loop.
class GamesService {
 public:
  virtual ~GamesService() = default;

  virtual bool isAvailable() const = 0;
  virtual void signIn(std::function<void(bool isSignedIn)> onResult) = 0;
  virtual QString userName() const = 0;

  /// Empty for a saved game that is new; none when it could not be read.
  virtual void load(const QString& savedGame, std::function<void(std::optional<QByteArray>)> onLoaded) = 0;
  virtual void save(const QString& savedGame, const QByteArray& content, std::function<void(bool)> onSaved) = 0;
};

GamesService& gamesService();
