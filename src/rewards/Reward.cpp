#include "rewards/Reward.h"

#include <algorithm>

using JsonUtilityFunctions::CheckIfJTokenExists;
using Kind = Reward::Kind;

namespace {

const Json* listIn(const Json& granted) {
  if (granted.is_array()) return &granted;
  if (CheckIfJTokenExists(granted, "rewards")) return &granted["rewards"];
  if (CheckIfJTokenExists(granted, "data", "rewards")) return &granted["data"]["rewards"];
  if (CheckIfJTokenExists(granted, "data", "purchase", "rewards")) return &granted["data"]["purchase"]["rewards"];
  return nullptr;
}

}  // namespace

void read(const Json& json, Kind& kind) {
  static const std::map<QString, Kind> kinds{{"cash", Kind::Cash},         {"credits", Kind::Credits},
                                             {"player", Kind::Player},     {"training", Kind::TrainingCamp},
                                             {"camp", Kind::TrainingCamp}, {"staff_booster", Kind::StaffBooster}};
  QString name;
  read(json, name);
  const auto found = kinds.find(name);
  kind = found == kinds.end() ? Kind::None : found->second;
}

void read(const Json& json, Reward& reward) {
  const Members member(json);
  member("type", reward.kind);
  if (member("player", reward.player)) reward.kind = Kind::Player;
  for (const char* key : {"amount", "training", "level"}) member(key, reward.amount);
  if (member("credits", reward.amount)) reward.kind = Kind::Credits;
  if (member("cash", reward.amount)) reward.kind = Kind::Cash;
  if (reward.kind == Kind::Player && reward.player.id == 0) throw std::runtime_error("a player without an id is won");
}

std::vector<Reward> rewardsIn(const Json& granted) {
  const Json* list = listIn(granted);
  std::vector<Reward> rewards;
  if (!list || !list->is_array()) return rewards;
  for (const Json& row : *list) {
    try {
      const auto reward = recordFrom<Reward>(row);
      if (reward.kind != Kind::None) rewards.push_back(reward);
    } catch (const std::exception& error) {
      qWarning("A reward cannot be read: %s", error.what());
    }
  }
  return rewards;
}

Reward takeNext(std::vector<Reward>& rewards) {
  static constexpr std::array order{Kind::Cash, Kind::Credits, Kind::Player, Kind::TrainingCamp};
  auto next = rewards.begin();
  for (const Kind kind : order) {
    const auto last = std::ranges::find(rewards.rbegin(), rewards.rend(), kind, &Reward::kind);
    if (last == rewards.rend()) continue;
    next = std::prev(last.base());
    break;
  }
  Reward taken = std::move(*next);
  rewards.erase(next);
  return taken;
}
