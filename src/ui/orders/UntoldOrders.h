#pragma once

#include "core/config/PageStateForward.h"
#include "ui/orders/Order.h"

/// Orders that cost or bring something, until their result is known. The device keeps them: the game may be closed
/// before that, and then the user hears at the next start what has come of them.
namespace UntoldOrders {

/// Where the user sees what has come of an order.
struct Place {
  PageState page{};
  int slide = 0;
  QString title = {};  // as he read it then
};
/// Of one that is placed now.
Place placeOf(const Order& order);

/// False if there is nothing to tell at the next start, as the order costs and brings nothing.
bool keep(const Order& order, const OrderProof::Before& before, const Place& place);
/// The server is asked first whether the offer still stands. If the game is closed meanwhile, the next start says that
/// the order has not been sent.
void keepUnsent(const Order& order, const Place& place);
void forgetUnsent(const Order& order);
/// It has worked, but what it brings hasn't been seen yet: the next start needn't ask.
void keepGranted(const Order& order);
/// Another order has changed the balance since.
void correct(const Order& order, const Purse& purse);
void forget(const Order& order);
void forget(const APICallManager::Call& call);
/// Tells a user who has left the screen what was lost, and where he had asked for it. False if the refusal says enough.
bool explain(const Order::Refusal& refusal, const Place& place, const QString& reward);
/// Tells the user that it was carried out. With its reward he knows it from others that he has placed there.
void tellDone(const Place& place, const QString& reward = {});
void tellDone(const Order& order, const Place& place);
/// Asks the server about those of an earlier start.
void findOut();
/// It hasn't answered yet, and a message about them will open by itself.
bool areBeingFoundOut();

}  // namespace UntoldOrders
