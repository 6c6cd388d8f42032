/*
 * Finds, keeps and announces the token that the device logs in with. ChooseToken hands back a
 * configured or last used token untouched; only the stored or new one goes through SaveToken,
 * which writes both preferences and then raises the event.
 */
#include "account/TokenStores.h"

#include <QUuid>

#include "core/config/Config.h"
#include "platform/device/Preferences.h"

namespace OrvaneGames {
namespace {

constexpr auto loginKey = "user_login_token";
constexpr auto storeKey = "token_store_uuid";

// Lives only as long as the process: PlatForm says NONE until SaveToken has run once since the
// start.
bool storeIsInUse = false;

}  // namespace

QString TokenStores::ChooseToken() {
  if (const QString given = Config::Setting("LOGIN_TOKEN"); !given.isEmpty()) return given;
  if (const QString last = preferences().getText(loginKey); !last.isEmpty()) return last;
  const QString stored = preferences().getText(storeKey);
  const QString token = stored.isEmpty() ? GenerateToken() : stored;
  SaveToken(token);
  return token;
}

// An empty token is replaced by a new one. Listeners come last, when both preferences are set.
void TokenStores::SaveToken(const QString& token) {
  const QString saved = token.isEmpty() ? GenerateToken() : token;
  storeIsInUse = true;
  preferences().setText(loginKey, saved);
  preferences().setText(storeKey, saved);
  OnTokenSaved().raise(saved);
}

Event<const QString&>& TokenStores::OnTokenSaved() {
  static Event<const QString&> event;
  return event;
}

QString TokenStores::GenerateToken() { return QUuid::createUuid().toString(QUuid::WithoutBraces); }

TokenStores::Platforms TokenStores::PlatForm() { return storeIsInUse ? Platforms::GOOGLE_PLAY : Platforms::NONE; }

}  // namespace OrvaneGames
