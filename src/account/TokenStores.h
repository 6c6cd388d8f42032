#pragma once

#include <QObject>
#include <QString>

#include "platform/Event.h"

/// Where the login token comes from: the account's only key, made on the device at its first start.
namespace OrvaneGames {
Q_NAMESPACE

class TokenStores {
  Q_GADGET

 public:
  /// The platform that is told to the server at login.
  enum class Platforms { NONE, GOOGLE_PLAY, ICLOUD, WINDOWS, WEBGL, UNITY, GAMEROOM, AMAZON, STEAM };
  Q_ENUM(Platforms)

  /// Chooses the device's token: the one it logged in with last, else the one in the store, else a new one. It is then
  /// kept in both places.
  static QString ChooseToken();

  static void SaveToken(const QString& token);
  /// For services that keep a copy of the token.
  static Event<const QString&>& OnTokenSaved();

  /// Unguessable: 36 characters from the system's random source.
  static QString GenerateToken();

  static Platforms PlatForm();
};

}  // namespace OrvaneGames
