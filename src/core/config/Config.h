#pragma once

#include <QString>

/// What this build is, and where its servers and outside services are. Addresses, keys and identifiers are settings:
/// each is read from the environment (ZYK_API_DOMAIN, ...) or from settings.json in the data folder.
class Config {
 public:
  enum class GAMES { ZARVO = 0, ZYK = 1, KAVELUND = 2 };
  enum class SERVER_SELECT { LIVE = 0, DEV = 1, LOCAL = 2, TEST = 3 };

  static constexpr GAMES GAME = GAMES::ZYK;
  static constexpr auto GAME_NAME = "ZYK";
  static constexpr int APP_VERSION = 10058;
  static constexpr auto API_VERSION = "v1";

  /// Switches every debug log of the client.
  static bool DEBUG();

  static QString API_DOMAIN();
  static QString API_URL();
  static QString CDN_URL();
  static QString LIVE_MATCH_APP_ID();
  static void SetDomain(SERVER_SELECT server);
  /// For the practice server, whose port is known only once it runs.
  static void SetDomain(const QString& address);

  /// The flavour of an Android build; any other is the usual store's.
  static bool IsForAmazon();

  /// Any other setting by name, such as "LIVE_MATCH_URL"; without one the given value.
  static QString Setting(const QString& name, const QString& otherwise = {});
};
