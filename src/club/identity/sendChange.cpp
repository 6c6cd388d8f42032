#include "club/identity/sendChange.h"

#include "account/OwnClub.h"
#include "platform/Translations.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/PageManager.h"

void sendChange(MainButton& confirm, Label& mistake, APICallManager::Call change,
                std::function<void(const Json& data)> onChanged, OrderProof ifLost) {
  mistake.setText({});
  const auto takeOver = [form = confirm.watch(), onChanged = std::move(onChanged)](const Json& reply) {
    if (!form.expired()) Modal::Instance().Hide();
    const Json data = reply.value("data", Json::object());
    takeOwnClub(data);
    onChanged(data);
  };
  const auto sayWhy = [&mistake](const Order::Refusal& refusal) {
    mistake.setText(translations().text(refusal.error.isEmpty() ? "Game/Error/No Connection" : "Users/Not accepted"));
  };
  placeOrder({.call = std::move(change),
              .ifLost = std::move(ifLost),
              .button = &confirm,
              .onGranted = {PageManager::Instance(), takeOver},
              .onRefused = {confirm, sayWhy}});
}
