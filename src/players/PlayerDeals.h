#pragma once

#include "core/net/APICallManager.h"
#include "core/util/Json.h"
#include "platform/Callback.h"
#include "platform/Event.h"
#include "players/card/TrainingOffer.h"
#include "records/Player.h"

class ProofFor;

/// What a manager does with a player: selling, buying, personal training. The server decides. It is asked once, and its
/// answer counts even when the card that asked has closed by then: refusals are told here, and screens with players
/// listen to the events.
class PlayerDeals : public Owner {
 public:
  struct Answer {
    bool isDone = false;
    bool isFinal = false;  // refused for what he still sees; otherwise the caller should load the state anew
    std::optional<Zarvo::Player> player;  // as he is now
  };
  using OnAnswer = Callback<const Answer&>;

  static PlayerDeals& Instance();

  void SellPlayer(const Zarvo::Player& player, OnAnswer onAnswer);
  void BuyPlayer(const Zarvo::Player& player, OnAnswer onAnswer);
  /// Players from the own academy have a second, stronger training, which no offer counts for.
  void TrainPlayer(const Zarvo::Player& player, const std::optional<TrainingOffer>& offer, OnAnswer onAnswer,
                   bool isHomegrown = false);

  /// Tells the user that it has worked, when the player's card has gone.
  static void TellOfSale(const Zarvo::Player& player);

  /// By the player's id.
  Event<qint64> OnPlayerSold;
  Event<qint64> OnPlayerBought;
  Event<const Zarvo::Player&> OnPlayerTrained;
  /// What a player costs or is worth now, as his card shows it; without a listing he is no longer for sale.
  Event<const Zarvo::Player&> OnPlayerPriced;

 private:
  /// The player as the server tells him now, and what his training costs.
  struct Now {
    Zarvo::Player player;
    std::optional<TrainingOffer> offer;
  };
  friend void read(const Json& json, Now& now);

  /// What tells a deal from the others.
  struct Deal {
    APICallManager::Call call;
    const ProofFor& proof;
    std::function<bool(const Now& now)> isAsGood;  // as what he has seen
    std::function<void(Answer&)> onDone;
    int shownFigure = 0;  // see Order
  };

  static const ProofFor sale, purchase, training;

  PlayerDeals() = default;
  void Make(const Deal& deal, const Zarvo::Player& player, OnAnswer onAnswer);
};

void read(const Json& json, PlayerDeals::Answer& answer);
