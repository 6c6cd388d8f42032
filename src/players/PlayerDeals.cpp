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

struct PlayerNow {
  Player player;
};

void read(const Json& json, PlayerNow& now) {
  if (Json player; Members(json).filled("player", player)) now.player = Player::PlayerFromToken(player);
}

bool isOurs(const Player& player) { return player.clubID == ownClub().id; }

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

PlayerDeals& PlayerDeals::Instance() {
  static PlayerDeals instance;
  return instance;
}

void PlayerDeals::ask(APICallManager::Call call, const Player& player, std::function<bool(const Player& now)> isDone,
                      Refuse refuse, std::function<void(Answer&)> onDone, OnAnswer onAnswer) {
  const auto granted = [onDone, onAnswer](const Json& reply) {
    auto answer = recordFrom<Answer>(reply);
    answer.isDone = true;
    onDone(answer);
    onAnswer(answer);
  };
  const auto refused = [refuse, player, onAnswer](const Order::Refusal& refusal) {
    auto answer = recordFrom<Answer>(refusal.reply);
    answer.isExplained = refuse(answer, player);
    if (!answer.isExplained) refusal.Tell();
    onAnswer(answer);
  };
  call.fields.emplace_back("player_id", QString::number(player.id));
  const APICallManager::Call question{"player/get-player", call.fields};
  placeOrder({.call = std::move(call),
              .ifLost = lookAt<PlayerNow>(question, [isDone](const PlayerNow& now) { return isDone(now.player); }),
              .onGranted = {*this, granted},
              .onRefused = {*this, refused}});
}

void PlayerDeals::SellPlayer(const Player& player, OnAnswer onAnswer) {
  const auto onDone = [this, id = player.id](const Answer&) { OnPlayerSold.raise(id); };
  ask({"player/sell-player"}, player, std::not_fn(isOurs), refuseSale, onDone, std::move(onAnswer));
}

void PlayerDeals::BuyPlayer(const Player& player, OnAnswer onAnswer) {
  const auto onDone = [this, id = player.id](const Answer&) { OnPlayerBought.raise(id); };
  ask({"player/buy-player"}, player, isOurs, refusePurchase, onDone, std::move(onAnswer));
}

void PlayerDeals::TrainPlayer(const Player& player, OnAnswer onAnswer, bool isHomegrown) {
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
  const auto hasTrained = [before = player](const Player& now) { return now.skills != before.skills; };
  APICallManager::Call call{"training/extra-train-player"};
  if (isHomegrown) call.fields.emplace_back("training_type", "2");
  ask(std::move(call), player, hasTrained, refuseTraining, onDone, std::move(onAnswer));
}
