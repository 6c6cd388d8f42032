/*
 * Keeps a chosen name per user on the device until the server has answered. tellIfUntold sends it
 * and shows it without waiting; the reply removes the stored name and, on an error, brings the
 * former one back.
 */
#include "account/ChosenName.h"

#include "account/StoredOf.h"
#include "core/net/APICallManager.h"

namespace {

StoredOfUser<QString> untold{"manager-name-untold"};

void goBy(const QString& name) {
  DataManager& state = DataManager::Instance();
  state.Club.managerName = state.User.managerName = name;
}

}  // namespace

void ChosenName::keep(const QString& name) { untold = name; }
void ChosenName::forget() { untold.forget(); }

void ChosenName::tellIfUntold() {
  const QString name = untold;
  if (name.isEmpty()) return;
  // The former name is captured here, before goBy overwrites it below.
  const auto onReply = [name, before = DataManager::Instance().User.managerName](const APICallManager::Json& reply) {
    if (name != untold.value()) return;  // the user has chosen another one meanwhile, or somebody else has signed in
    forget();
    if (reply.contains("error")) goBy(before);
  };
  static const Owner client;
  APICallManager::Instance().Ask(
      {.path = "user/set-manager-name", .fields = {{"manager_name", name}}, .isSilent = true}, {client, onReply});
  goBy(name);
}
