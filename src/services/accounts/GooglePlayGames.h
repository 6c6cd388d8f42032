#pragma once

#include <QString>

#include "platform/Event.h"

namespace OrvaneGames {

/// Keeps the login token in a saved game of the device's games service: a user who signs in to that on another device
/// finds his club there. The token is the account's only key; it goes into no log.
class GooglePlayGames {
 public:
  enum class TokenStatus { SUCCESS, NO_TOKEN, LOAD_ERROR, SAVE_ERROR };

  static GooglePlayGames& Instance();
  static bool IsAvailable();

  /// Only signs in. Where the saved game leads is still to be found out.
  void Authenticate(std::function<void(bool)> callback);
  /// Restores the login of the last start.
  void SignInAgain();
  /// True only while the saved game leads to the club that is played here. Call SetAuthenticated once it does.
  bool IsAuthenticated() const { return isAuthenticated_; }
  void SetAuthenticated();
  void SetNotAuthenticated();
  QString GetUserName() const;

  void LoadToken();
  /// Does nothing while nobody is signed in. After an empty token other devices find no club.
  void SaveToken(const QString& token);

  Event<TokenStatus, const QString&> OnTokenLoaded;
  Event<TokenStatus, const QString&> OnTokenSaved;

 private:
  bool isAuthenticated_ = false;
};

}  // namespace OrvaneGames
