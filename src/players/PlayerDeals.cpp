#include "players/PlayerDeals.h"

#include <numeric>

#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "ui/modals/ShopModals.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/orders/UntoldOrders.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

using Answer = PlayerDeals::Answer;
using Zarvo::Player;

void say(const char* term, const QString& player) {
  openModal(staffNews(StaffMembers::ASSISTANT_MANAGER, text(term).replace("[player]", player)));
}

void leadToCredits(const Player& player) {
  openModal(ShopModal{ShopSection::CREDITS});
  say("Staff/Staff_modals/We do not have enough credits to send player to this personal training",
      player.name.shortName);
}

/// The player's card has gone.
void tellFromAfar(const APICallManager::Call& deal, const Player& player) {
  const Order done{.call = deal, .ifLost = OrderProof()};
  UntoldOrders::tellDone(done, {.page = PageState::Page_Squad, .title = player.name.fullName});
}

bool isOurs(const Player& player) { return player.clubID == ownClub().id; }

/// The last one of a player who has retired; 0 if nobody knows.
qint64 clubOf(const Player& player) { return player.clubID == 0 && player.club ? player.club->id : player.clubID; }

/// A listing's price only falls. A player without one can't be bought: the server refuses and says so.
bool isAsCheap(const std::optional<Player::Transfer>& now, const Player::Transfer& shown) {
  if (!now || now->price <= shown.price) return true;
  return now->expiry == shown.expiry && now->initial_price <= shown.initial_price;
}

using Offer = std::optional<TrainingOffer>;

qint64 priceOf(const Player& player, const Offer& offer) {
  return offer ? offer->priceOf(player.trainingCost) : player.trainingCost;
}
int extraIn(const Offer& offer) { return offer && offer->bringsMore() ? offer->tiAfter : 0; }

qint64 trainingCost(const Player& player, const Offer& offer, bool isHomegrown) {
  return isHomegrown ? player.trainingCostHomegrown : priceOf(player, offer);
}

/// Players from the own academy have a second training.
APICallManager::Fields kindOfTraining(bool isHomegrown) {
  return isHomegrown ? APICallManager::Fields{{"training_type", "2"}} : APICallManager::Fields{};
}

APICallManager::Call questionAbout(const QString& player) { return {"player/get-player", {{"player_id", player}}}; }

Player::Skills gainsOf(const Player& before, const Player& now) {
  Player::Skills gains{};
  std::ranges::transform(now.skills, before.skills, gains.begin(), std::minus());
  return gains;
}

}  // namespace

void read(const Json& json, Answer& answer) {
  const Members member(json);
  Json data;
  if (!member.filled("data", data)) return;
  const Members told(data);
  answer.isDone = !JsonUtilityFunctions::CheckIfJTokenExists(json, "error");
  if (answer.isDone) told("success", answer.isDone);
  if (Json player; told.filled("player", player)) answer.player = Player::PlayerFromToken(player);
}

void read(const Json& json, PlayerDeals::Now& now) {
  const Members member(json);
  if (Json player; member.filled("player", player)) now.player = Player::PlayerFromToken(player);
  member.filled("offer", now.offer);
}

/// A player's card opens over any page.
static ToldLater inSquad(const ToldLater::Term& words) {
  return {.words = words, .page = PageState::Page_Squad, .title = "Players/Squad"};
}

constexpr auto saleCall = "player/sell-player";
const ProofFor PlayerDeals::sale{saleCall, inSquad("Game/Orders/Sold"), [](const Order& order) {
                                   const auto hasLeft = [](const Now& now, const Purse& purse) -> std::optional<bool> {
                                     const qint64 club = clubOf(now.player);
                                     if (club == 0 && !purse.isRecent()) return {};  // may have retired with us
                                     return club != ownClub().id;
                                   };
                                   return proofFrom<Now>(questionAbout(order.field("player_id")), hasLeft);
                                 }};
const ProofFor PlayerDeals::purchase{"player/buy-player", inSquad(isInClub.words), [](const Order& order) {
                                       const auto hasCome = [](const Now& now, const Purse& purse,
                                                               const Now& before) -> std::optional<bool> {
                                         const qint64 club = clubOf(now.player);
                                         if (club != 0 && club == clubOf(before.player)) return false;
                                         // Another club may have him by now because we have sold him again.
                                         return passingProof(club == ownClub().id, purse);
                                       };
                                       return proofFrom<Now>(questionAbout(order.field("player_id")), hasCome);
                                     }};
/// With time a player changes by himself, too.
const ProofFor PlayerDeals::training{"training/extra-train-player", isInClub, [](const Order& order) {
                                       const auto hasTrained = [isHomegrown = !order.field("training_type").isEmpty()](
                                                                   const Now& now, const Purse& purse,
                                                                   const Now& before) -> std::optional<bool> {
                                         const qint64 price = trainingCost(before.player, before.offer, isHomegrown);
                                         if (now.player.skills == before.player.skills) return false;
                                         return price == 0 ? true : purse.hasPaid(price);
                                       };
                                       return proofFrom<Now>(questionAbout(order.field("player_id")), hasTrained);
                                     }};

PlayerDeals& PlayerDeals::Instance() {
  static PlayerDeals instance;
  return instance;
}

void PlayerDeals::TellOfSale(const Player& player) { tellFromAfar({saleCall}, player); }

void PlayerDeals::Make(const Deal& deal, const Player& player, OnAnswer onAnswer) {
  const auto granted = [call = deal.call, onDone = deal.onDone, player, onAnswer](const Json& reply) {
    auto answer = recordFrom<Answer>(reply);
    answer.isDone = true;
    onDone(answer);
    onAnswer.isOrphaned() ? tellFromAfar(call, player) : onAnswer(answer);
  };
  const auto refused = [this, call = deal.call, player, onAnswer](const Order::Refusal& refusal) {
    auto answer = recordFrom<Answer>(refusal.reply);
    answer.isDone = false;
    answer.isFinal = refusal.wasAnswered() && refusal.reason().isKnown() && !refusal.isNews();
    const bool lacksCredits = refusal.says("not_enough_credits") && call.saysWhatIsMissing;
    lacksCredits ? leadToCredits(player) : refusal.tell(player.name.fullName);
    const bool hasLeft = refusal.says("player_not_found") && isOurs(player);  // sold on another device
    if (hasLeft) OnPlayerSold.raise(player.id);
    onAnswer(answer);
  };
  const QString id = QString::number(player.id);
  const APICallManager::Call question = questionAbout(id);
  // Not for sale may also mean that another device of the user has just bought him.
  const auto lookWhoseHeIs = [this, question, refused](const Order::Refusal& refusal) {
    if (!refusal.says("player_not_for_sale")) return refused(refusal);
    const auto onReply = [refusal, refused](const Json& reply) {
      Now now;
      Members{reply}.filled("data", now);
      refused(isOurs(now.player) ? Order::Refusal{.why = Order::Refusal::Why::Changed, .reply = reply} : refusal);
    };
    APICallManager::Instance().Ask(question, {*this, onReply}, {*this, [=](const QString&) { refused(refusal); }});
  };
  APICallManager::Call call = deal.call;
  call.fields.emplace_back("player_id", id);
  placeOrder({.call = std::move(call),
              .ifLost = deal.proof,
              .onlyIf = proofFrom<Now>(question, deal.isAsGood),
              .shownFigure = deal.shownFigure,
              .reward = player.name.fullName,
              .onGranted = {*this, granted},
              .onRefused = {*this, lookWhoseHeIs}});
}

void PlayerDeals::SellPlayer(const Player& player, OnAnswer onAnswer) {
  const Deal deal{.call = {saleCall},
                  .proof = sale,
                  .isAsGood = [price = player.sellPrice](const Now& now) { return now.player.sellPrice >= price; },
                  .onDone = [this, id = player.id](const Answer&) { OnPlayerSold.raise(id); }};
  Make(deal, player, std::move(onAnswer));
}

void PlayerDeals::BuyPlayer(const Player& player, OnAnswer onAnswer) {
  const Deal deal{.call = {"player/buy-player"},
                  .proof = purchase,
                  .isAsGood =
                      [shown = player.transfer.value()](const Now& now) {
                        return !isOurs(now.player) &&
                               isAsCheap(now.player.transfer, shown);  // another device may have bought him
                      },
                  .onDone = [this, id = player.id](const Answer&) { OnPlayerBought.raise(id); }};
  Make(deal, player, std::move(onAnswer));
}

void PlayerDeals::TrainPlayer(const Player& player, const Offer& offer, OnAnswer onAnswer, bool isHomegrown) {
  if (player.trainingBlocked || player.trainingCost < 0) {
    Answer answer;
    answer.isFinal = true;
    say(player.trainingBlocked ? "Staff/Staff_modals/toogoodPT" : "Staff/Staff_modals/enoughPT", player.name.fullName);
    return onAnswer(answer);
  }
  const auto onDone = [this, before = player](Answer& answer) {
    if (!answer.player) return;
    if (!answer.player->trainingGains) answer.player->trainingGains = gainsOf(before, *answer.player);
    if (!OnPlayerTrained.hasListeners()) comesDueIn(0);  // no page listens, so the one below the card loads again
    OnPlayerTrained.raise(*answer.player);
    OnPlayerPriced.raise(*answer.player);
  };
  const qint64 price = trainingCost(player, offer, isHomegrown);
  const auto isAsGood = [price, isHomegrown, extra = extraIn(offer)](const Now& now) {
    const bool bringsAsMuch = isHomegrown || extraIn(now.offer) >= extra;
    return bringsAsMuch && trainingCost(now.player, now.offer, isHomegrown) <= price;
  };
  const Deal deal{
      .call = {.path = "training/extra-train-player", .fields = kindOfTraining(isHomegrown), .saysWhatIsMissing = true},
      .proof = training,
      .isAsGood = isAsGood,
      .onDone = onDone,
      .shownFigure = std::accumulate(player.skills.begin(), player.skills.end(), 0)};
  Make(deal, player, std::move(onAnswer));
}
