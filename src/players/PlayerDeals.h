#pragma once

#include "core/net/APICallManager.h"
#include "core/util/Json.h"
#include "platform/Callback.h"
#include "platform/Event.h"
#include "records/Player.h"

/// What a manager does with a player: selling, buying, personal training. The server decides. It is asked once, and its
/// answer counts even when the card that asked has closed by then: refusals are told here, and screens with players
/// listen to the events.
class PlayerDeals : public Owner {
 public:
  struct Answer {
    bool isDone = false;
    bool isExplained = false;  // the staff has told why not; otherwise the caller should load the state anew
    QString error;
    std::optional<Zarvo::Player> player;  // as he is now
    int count = 0;                        // in a full squad: how many have to go
  };
  using OnAnswer = Callback<const Answer&>;

  static PlayerDeals& Instance();

  void SellPlayer(const Zarvo::Player& player, OnAnswer onAnswer);
  void BuyPlayer(const Zarvo::Player& player, OnAnswer onAnswer);
  /// Players from the own academy have a second, stronger training.
  void TrainPlayer(const Zarvo::Player& player, OnAnswer onAnswer, bool isHomegrown = false);

  /// By the player's id.
  Event<qint64> OnPlayerSold;
  Event<qint64> OnPlayerBought;
  Event<const Zarvo::Player&> OnPlayerTrained;
  /// What the market asks for a player now, as his card shows it; without a listing he is no longer for sale.
  Event<const Zarvo::Player&> OnPlayerPriced;

 private:
  /// Tells the user why a deal was refused; false for an unknown reason.
  using Refuse = bool (*)(const Answer& answer, const Zarvo::Player& player);

  PlayerDeals() = default;
  /// When the answer is lost, the player himself tells whether it is done.
  void ask(APICallManager::Call call, const Zarvo::Player& player, std::function<bool(const Zarvo::Player& now)> isDone,
           Refuse refuse, std::function<void(Answer&)> onDone, OnAnswer onAnswer);
};

void read(const Json& json, PlayerDeals::Answer& answer);

/// The squad is full.
struct TooManyPlayersModal {
  static constexpr auto modal = "TooManyPlayers_ModalContent";
  int numberOfPlayersToSell;
};
