#pragma once

#include "core/config/PageStateForward.h"
#include "ui/orders/Order.h"
#include "ui/orders/OrderState.h"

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

/// Whether there is something to tell at the next start: not of orders that cost and bring nothing.
bool keeps(const Order& order);
/// The next start finds out what has become of one that was sent, and tells what is known of any other: that it hasn't
/// left the device, or that it has worked.
void keep(const Order& order, OrderState state, const OrderProof::Before& before, const Place& place);
void forgetUnsent(const Order& order);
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
