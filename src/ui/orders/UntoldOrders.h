#pragma once

#include "ui/orders/Order.h"

/// Orders that cost or bring something, until their result is known. The device keeps them: the game may be closed
/// before that, and then the user hears at the next start what has come of them.
namespace UntoldOrders {

/// False if there is nothing to tell at the next start, as the order costs and brings nothing.
bool keep(const Order& order, const OrderProof::Before& before);
/// Another order has changed the balance since.
void correct(const Order& order, const Purse& purse);
void forget(const Order& order);
void forget(const APICallManager::Call& call);
/// Tells a user who has left the screen what was lost, and where he had asked for it. False if the refusal says enough.
bool explain(const Order& order, const Order::Refusal& refusal);
/// Asks the server about those of an earlier start.
void findOut();

}  // namespace UntoldOrders
