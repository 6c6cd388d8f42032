#pragma once

#include "core/util/prices.h"
#include "ui/orders/Order.h"

/// A level that rises with each order. What is declared once makes orders that go out only if the next level still
/// costs what the user has seen, and whose proof is that it has risen:
///
///     const LevelUp<ScoutsReply> scouts{"club/train-scouts", &ScoutsReply::level, &ScoutsReply::price};
///
///     Order order = scouts.order(reply_);
///     order.button = buttonTrain;
///     order.onGranted = {*this, [this] { waiting->Reload(); }};
///     placeOrder(order);
template <class Reply>
class LevelUp {
 public:
  using Question = APICallManager::Call (*)();

  /// `level` and `price` find them in a reply. Where one call raises several levels, they also take the order, whose
  /// fields say which one is meant.
  template <class Level, class Price>
  LevelUp(
      const char* call, Level level, Price price, Question question = [] { return APICallManager::Call{Reply::call}; })
      : call_(call),
        level_(figure(level)),
        price_(figure(price)),
        question_(question),
        proof_(call, isInClub, [this](const Order& order) { return hasRisen(order); }) {}

  Order order(const Reply& shown, APICallManager::Fields fields = {}) const {
    Order order{.call = {call_, std::move(fields)}, .ifLost = proof_};
    const double level = level_(shown, order), price = price_(shown, order);
    order.shownFigure = wholeNumber(level);
    order.onlyIf = proofFrom<Reply>(question_(), [this, order, level, price](const Reply& now) {
      return level_(now, order) == level && price_(now, order) <= price;
    });
    return order;
  }
  /// Where another reply has told the price, and no level that can be compared.
  Order orderFor(double price, APICallManager::Fields fields) const {
    Order order{.call = {call_, std::move(fields)}, .ifLost = proof_, .shownFigure = wholeNumber(price)};
    order.onlyIf =
        proofFrom<Reply>(question_(), [this, order, price](const Reply& now) { return price_(now, order) <= price; });
    return order;
  }

 private:
  using Figure = std::function<double(const Reply&, const Order&)>;

  template <class Find>
  static Figure figure(Find find) {
    return [find](const Reply& reply, const Order& order) {
      if constexpr (std::is_invocable_v<Find, const Reply&, const Order&>)
        return double(find(reply, order));
      else
        return double(std::invoke(find, reply));
    };
  }

  OrderProof hasRisen(const Order& order) const {
    return proofFrom<Reply>(question_(), [this, order](const Reply& now, const Purse&, const Reply& before) {
      return level_(now, order) > level_(before, order);
    });
  }

  const char* call_;
  Figure level_, price_;
  Question question_;
  ProofFor proof_;
};
