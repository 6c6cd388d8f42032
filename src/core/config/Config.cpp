/*
 * Looks up settings and derives the server addresses from them. An environment variable wins over
 * settings.json, and that over the caller's default. The API address is kept in domain: it starts
 * as the LIVE one unless SetDomain has set another, and the API URL, the live match id and the
 * default CDN address follow it.
 */
#include "core/config/Config.h"

#include <QFile>
#include <nlohmann/json.hpp>

#include "platform/device/DataFolder.h"

namespace {

/// Without a server of its own the client plays against the practice server, which sets its address.
QString domain;

QString addressOf(Config::SERVER_SELECT server) {
  switch (server) {
    case Config::SERVER_SELECT::LIVE:
      return Config::Setting("API_DOMAIN");
    case Config::SERVER_SELECT::DEV:
      return Config::Setting("API_DOMAIN_DEV");
    case Config::SERVER_SELECT::LOCAL:
      return Config::Setting("API_DOMAIN_LOCAL");
    case Config::SERVER_SELECT::TEST:
      return Config::Setting("API_DOMAIN_TEST");
  }
  return {};
}

nlohmann::json readSettings() {
  QFile file(dataFolder() + "/settings.json");
  // A missing file is no error: all settings then come from the environment or the defaults.
  if (!file.open(QIODevice::ReadOnly)) return nlohmann::json::object();
  // The false turns exceptions off, so broken JSON gives a discarded value that fails the
  // is_object test below.
  const auto settings = nlohmann::json::parse(file.readAll().toStdString(), nullptr, false);
  if (settings.is_object()) return settings;
  qCritical("settings.json is no JSON object and was left aside");
  return nlohmann::json::object();
}

}  // namespace

QString Config::Setting(const QString& name, const QString& otherwise) {
  if (const QString set = qEnvironmentVariable(qPrintable("ZYK_" + name)); !set.isEmpty()) return set;
  // The file is read once per run, so later edits need a restart, while the environment is looked
  // at on every call.
  static const nlohmann::json settings = readSettings();
  const auto found = settings.find(name.toStdString());
  // Only JSON strings count: "DEBUG": "1" is found, "DEBUG": 1 gives the default.
  return found != settings.end() && found->is_string() ? QString::fromStdString(found->get<std::string>()) : otherwise;
}

bool Config::IsForAmazon() { return Setting("ANDROID_STORE") == "AMAZON"; }

bool Config::DEBUG() {
  static const bool isOn = Setting("DEBUG") == "1";
  return isOn;
}

QString Config::API_DOMAIN() {
  if (domain.isEmpty()) domain = addressOf(SERVER_SELECT::LIVE);
  return domain;
}

QString Config::API_URL() { return API_DOMAIN() + "/api/" + API_VERSION; }

QString Config::CDN_URL() { return Setting("CDN_DOMAIN", API_DOMAIN()) + "/zyk"; }

QString Config::LIVE_MATCH_APP_ID() { return API_DOMAIN() == addressOf(SERVER_SELECT::LIVE) ? "zyk_prod" : "zyk_dev"; }

void Config::SetDomain(SERVER_SELECT server) {
  // A server without a configured address leaves the present one in place.
  if (const QString address = addressOf(server); !address.isEmpty()) domain = address;
}

// An empty address is taken here, and makes API_DOMAIN return to the LIVE one on its next call.
void Config::SetDomain(const QString& address) { domain = address; }
