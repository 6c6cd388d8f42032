#pragma once

#include <QByteArray>
#include <QString>
#include <functional>
#include <optional>

#include "platform/Owner.h"
#include "services/accounts/PracticeAnswer.h"

/// The games service of the device, which keeps saved games for its user on all his devices. Its answers come on the
/// frame loop. Here they lie in a folder: two data folders that share it (the setting SAVED_GAMES) are two devices of
/// one user.
class GamesService {
 public:
  static GamesService& Instance();

  bool isAvailable() const { return answer != PracticeAnswer::Absence; }
  void signIn(std::function<void(bool isSignedIn)> onResult);
  QString userName() const { return "Practice player"; }

  /// Empty for a saved game that is new; none when it could not be read.
  void load(const QString& savedGame, std::function<void(std::optional<QByteArray>)> onLoaded);
  /// The description is what the user reads of it in the service's own list.
  void save(const QString& savedGame, const QByteArray& content, const QString& description,
            std::function<void(bool)> onSaved);

  PracticeAnswer answer = practiceAnswer("PRACTICE_GAMES");

 private:
  Owner owner_;
};
