/*
 * Sends one change through placeOrder and deals with the two ways it can end. A grant closes the
 * form, takes over the club in the reply and only then calls onChanged, so that whatever is
 * redrawn there finds the new club. A refusal is either written into the form or told outside it.
 */
#include "club/identity/sendChange.h"

#include "account/OwnClub.h"
#include "platform/Translations.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/PageManager.h"

void sendChange(MainButton& confirm, Label& mistake, APICallManager::Call change,
                std::function<void(const Json& data)> onChanged, IfLost ifLost, OrderProof onlyIf) {
  mistake.setText({});
  const Callback<> close{confirm, [&confirm] { Modal::Instance().Close(confirm); }};
  const auto takeOver = [close, onChanged = std::move(onChanged)](const Json& reply) {
    close();
    const Json data = dataOf(reply);
    takeOwnClub(data);
    onChanged(data);
  };
  const auto sayWhy = [&mistake, close](const Order::Refusal& refusal) {
    const bool isKnown = refusal.reason().isKnown();
    // An answer that is no news stays in the form, in its own words if the reason is known.
    if (refusal.wasAnswered() && !refusal.isNews()) {
      return mistake.setText(isKnown ? refusal.words() : text("Users/Not accepted"));
    }
    if (refusal.isNews()) close();
    refusal.tell();
  };
  placeOrder({.call = std::move(change),
              .ifLost = std::move(ifLost),
              .onlyIf = std::move(onlyIf),
              .button = &confirm,
              .onGranted = {PageManager::Instance(), takeOver},
              .onRefused = {confirm, sayWhy}});
}
