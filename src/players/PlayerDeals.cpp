#include "players/PlayerDeals.h"

#include "account/OwnClub.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "ui/modals/ShopModals.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/widgets/Order.h"
#include "ui/widgets/keepTrue.h"

namespace {

using Answer = PlayerDeals::Answer;
using Zarvo::Player;

bool say(int personnelType, const char* term, const QString& player = {}) {
  openModal(staffNews(personnelType, text(term).replace("[player]", player)));
  return true;
}

bool refuseSale(const Answer& answer, const Player& player) {
  const auto director = StaffMembers::SPORTING_DIRECTOR;
  if (answer.error == "squad_gk_too_small") return say(director, "Staff/Staff_modals/squad_too_smallGK");
  if (answer.error == "squad_too_small") return say(director, "Staff/Staff_modals/squad_too_small");
  if (answer.error != "cant_sell_player") return false;
  return say(director, "Staff/Staff_modal/toogreattalent_tosell", player.name.firstName + " " + player.name.lastName);
}

bool refusePurchase(const Answer& answer, const Player&) {
  if (answer.error == "not_enough_cash") return true;  // which is told wherever cash is missing
  if (answer.error == "wage_bill_too_high") {
    return say(StaffMembers::FINANCIAL_DIRECTOR, "Staff/Staff_modals/transferbuy_wageblock");
  }
  if (answer.error != "squad_is_full") return false;
  openModal(TooManyPlayersModal{answer.count});
  return true;
}

bool refuseTraining(const Answer& answer, const Player& player) {
  const auto coach = StaffMembers::ASSISTANT_MANAGER;
  if (answer.error == "extra_training_limit_reached") {
    return say(coach, "Staff/Staff_modals/enoughPT", player.name.fullName);
  }
  if (answer.error != "not_enough_credits") return false;
  openModal(ShopModal{ShopSection::CREDITS});
  return say(coach, "Staff/Staff_modals/We do not have enough credits to send player to this personal training",
             player.name.shortName);
}

bool isOurs(const Player& player) { return player.clubID == ownClub().id; }

/// The price of a listing only falls. Who is no longer on the market can't be bought, which the server tells.
bool isAsCheap(const std::optional<Player::Transfer>& now, const Player::Transfer& shown) {
  if (!now || now->price <= shown.price) return true;
  return now->expiry == shown.expiry && now->initial_price <= shown.initial_price;
}

using Offer = std::optional<TrainingOffer>;

qint64 priceOf(const Player& player, const Offer& offer) {
  return offer ? offer->priceOf(player.trainingCost) : player.trainingCost;
}
int extraIn(const Offer& offer) { return offer && offer->bringsMore() ? offer->tiAfter : 0; }

Player::Skills gainsOf(const Player& before, const Player& now) {
  Player::Skills gains{};
  std::ranges::transform(now.skills, before.skills, gains.begin(), std::minus());
  return gains;
}

}  // namespace

void read(const Json& json, Answer& answer) {
  const Members member(json);
  member.ifReadable("error", answer.error);
  Json data;
  if (!member.filled("data", data)) return;
  const Members told(data);
  answer.isDone = !JsonUtilityFunctions::CheckIfJTokenExists(json, "error");
  if (answer.isDone) told("success", answer.isDone);
  told("count", answer.count);
  if (Json player; told.filled("player", player)) answer.player = Player::PlayerFromToken(player);
}

void read(const Json& json, PlayerDeals::Now& now) {
  const Members member(json);
  if (Json player; member.filled("player", player)) now.player = Player::PlayerFromToken(player);
  member.filled("offer", now.offer);
}

PlayerDeals& PlayerDeals::Instance() {
  static PlayerDeals instance;
  return instance;
}

void PlayerDeals::make(const Deal& deal, const Player& player, OnAnswer onAnswer) {
  const auto granted = [onDone = deal.onDone, onAnswer](const Json& reply) {
    auto answer = recordFrom<Answer>(reply);
    answer.isDone = true;
    onDone(answer);
    onAnswer.isOrphaned() ? Order::TellDone() : onAnswer(answer);
  };
  const auto refused = [refuse = deal.refuse, player, onAnswer](const Order::Refusal& refusal) {
    auto answer = recordFrom<Answer>(refusal.reply);
    answer.error = refusal.error;
    answer.isExplained = refuse(answer, player);
    if (!answer.isExplained) refusal.Tell();
    onAnswer(answer);
  };
  const QString id = QString::number(player.id);
  const APICallManager::Call question{"player/get-player", {{"player_id", id}}};
  APICallManager::Call call = deal.call;
  call.fields.emplace_back("player_id", id);
  placeOrder({.call = std::move(call),
              .ifLost = lookAt<Now>(question, deal.isDone),
              .onlyIf = lookAt<Now>(question, deal.isAsGood),
              .onGranted = {*this, granted},
              .onRefused = {*this, refused}});
}

void PlayerDeals::SellPlayer(const Player& player, OnAnswer onAnswer) {
  const Deal sale{.call = {"player/sell-player"},
                  .isDone = [](const Now& now) { return !isOurs(now.player); },
                  .isAsGood = [price = player.sellPrice](const Now& now) { return now.player.sellPrice >= price; },
                  .refuse = refuseSale,
                  .onDone = [this, id = player.id](const Answer&) { OnPlayerSold.raise(id); }};
  make(sale, player, std::move(onAnswer));
}

void PlayerDeals::BuyPlayer(const Player& player, OnAnswer onAnswer) {
  const Deal purchase{
      .call = {"player/buy-player"},
      .isDone = [](const Now& now) { return isOurs(now.player); },
      .isAsGood = [shown = player.transfer.value()](const Now& now) { return isAsCheap(now.player.transfer, shown); },
      .refuse = refusePurchase,
      .onDone = [this, id = player.id](const Answer&) { OnPlayerBought.raise(id); }};
  make(purchase, player, std::move(onAnswer));
}

void PlayerDeals::TrainPlayer(const Player& player, const Offer& offer, OnAnswer onAnswer, bool isHomegrown) {
  if (player.trainingBlocked || player.trainingCost < 0) {
    Answer answer;
    answer.isExplained = say(StaffMembers::ASSISTANT_MANAGER, "Staff/Staff_modals/toogoodPT", player.name.fullName);
    return onAnswer(answer);
  }
  const auto onDone = [this, before = player](Answer& answer) {
    if (!answer.player) return;
    if (!answer.player->trainingGains) answer.player->trainingGains = gainsOf(before, *answer.player);
    if (!OnPlayerTrained.hasListeners()) comesDueIn(0);  // the page below his card may show his skills, too
    OnPlayerTrained.raise(*answer.player);
  };
  const qint64 price = isHomegrown ? player.trainingCostHomegrown : priceOf(player, offer);
  const auto isAsGood = [isHomegrown, price, extra = extraIn(offer)](const Now& now) {
    if (isHomegrown) return now.player.trainingCostHomegrown <= price;
    return priceOf(now.player, now.offer) <= price && extraIn(now.offer) >= extra;
  };
  APICallManager::Call call{"training/extra-train-player"};
  if (isHomegrown) call.fields.emplace_back("training_type", "2");
  const Deal training{.call = std::move(call),
                      .isDone = [before = player](const Now& now) { return now.player.skills != before.skills; },
                      .isAsGood = isAsGood,
                      .refuse = refuseTraining,
                      .onDone = onDone};
  make(training, player, std::move(onAnswer));
}
