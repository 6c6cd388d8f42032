#pragma once

#include "practice_server/world/World.h"

/// An order, and how the player gives it. all_orders_test.cpp tries each with lost and late answers, refused, and with
/// a game that is closed meanwhile. That of a new screen stands beside its journeys:
///
///     const NewOrder training{{.call = "club/train-scouts",
///                              .way = {"page Page_Scouts", "tap buttonTrain"},
///                              .worse = {{"price", 60}}}};
struct OrderOfThePlayer {
  const char* call;
  std::vector<const char*> way;  // in the words of tools/life; the last tap gives the order
  void (*prepare)(World& world, User& user, Club& club) = nullptr;
  bool staysOpen = false;  // what he looks at, such as a message, which a new visit doesn't begin with
  Json worse = {};         // what costs or brings something: members of the reply that make the offer worse
  /// What the next start says if he has closed the game before the answer came. Otherwise that it is in his club, if it
  /// costs or brings something, and nothing if it doesn't.
  const char* toldLater = nullptr;
};

inline void PrintTo(const OrderOfThePlayer& order, std::ostream* stream) { *stream << order.call; }

struct NewOrder {
  NewOrder(OrderOfThePlayer order) { all().push_back(std::move(order)); }

  static std::vector<OrderOfThePlayer>& all() {
    static std::vector<OrderOfThePlayer> orders;
    return orders;
  }
};
