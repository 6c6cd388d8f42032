#include "account/ChosenName.h"

#include "account/DataManager.h"
#include "core/net/APICallManager.h"
#include "platform/device/Preferences.h"

namespace {

constexpr auto untoldName = "manager-name-untold";

/// Stands before the name: nobody else who signs in on this device gets it.
QString owner() { return QString::number(DataManager::Instance().USERID) + ' '; }

QString untold() {
  const QString kept = preferences().getText(untoldName);
  return kept.startsWith(owner()) ? kept.mid(owner().size()) : QString();
}

void goBy(const QString& name) {
  DataManager& state = DataManager::Instance();
  state.Club.managerName = state.User.managerName = name;
}

}  // namespace

void ChosenName::keep(const QString& name) { preferences().setText(untoldName, owner() + name); }
void ChosenName::forget() { preferences().remove(untoldName); }

void ChosenName::tellIfUntold() {
  const QString name = untold();
  if (name.isEmpty()) return;
  const auto onReply = [name, before = DataManager::Instance().User.managerName](const APICallManager::Json& reply) {
    if (name != untold()) return;  // he has chosen another one meanwhile, or somebody else has signed in
    forget();
    if (reply.contains("error")) goBy(before);
  };
  static const Owner client;
  APICallManager::Instance().Ask(
      {.path = "user/set-manager-name", .fields = {{"manager_name", name}}, .isSilent = true}, {client, onReply});
  goBy(name);
}
