#pragma once

#include "platform/Owner.h"
#include "services/accounts/GamesService.h"
#include "services/accounts/PracticeAnswer.h"

/// Keeps saved games in a folder. Two data folders that share it (the setting SAVED_GAMES) are two devices of one user.
class PracticeGames : public GamesService {
 public:
  static PracticeGames& Instance();

  bool isAvailable() const override { return answer != PracticeAnswer::Absence; }
  void signIn(std::function<void(bool isSignedIn)> onResult) override;
  QString userName() const override { return "Practice player"; }
  void load(const QString& savedGame, std::function<void(std::optional<QByteArray>)> onLoaded) override;
  void save(const QString& savedGame, const QByteArray& content, std::function<void(bool)> onSaved) override;

  PracticeAnswer answer = practiceAnswer("PRACTICE_GAMES");

 private:
  Owner owner_;
};
