#include "rewards/Reward.h"

#include <gmock/gmock.h>

#include "testing/Play.h"

using Kind = Reward::Kind;

/// The order in which the rewards of a reply are shown.
static std::vector<std::pair<Kind, qint64>> shownFrom(const char* reply) {
  std::vector<Reward> rewards = rewardsIn(Json::parse(reply));
  std::vector<std::pair<Kind, qint64>> shown;
  while (!rewards.empty()) {
    const Reward reward = takeNext(rewards);
    shown.emplace_back(reward.kind, reward.amount);
  }
  return shown;
}

TEST(Reward, MoneyIsShownFirstWhereverTheReplyHasIt) {
  using Shown = std::vector<std::pair<Kind, qint64>>;
  const struct {
    const char* reply;
    Shown shown;
  } cases[]{
      {R"({"rewards": [{"type": "credits", "amount": 5}, {"type": "cash", "amount": 1}, {"type": "cash", "amount": 2}]})",
       {{Kind::Cash, 2}, {Kind::Cash, 1}, {Kind::Credits, 5}}},
      {R"({"data": {"rewards": [{"type": "staff_booster", "amount": 1}, {"type": "training", "level": 3, "amount": 1}]}})",
       {{Kind::TrainingCamp, 3}, {Kind::StaffBooster, 1}}},
      {R"({"data": {"purchase": {"rewards": [{"type": "staff_booster", "amount": 1}, {"type": "staff_booster", "amount": 2}]}}})",
       {{Kind::StaffBooster, 1}, {Kind::StaffBooster, 2}}},
      {R"([{"type": "credits", "cash": 500}, {"credits": 25}, {"training": 2}])",
       {{Kind::Cash, 500}, {Kind::Credits, 25}}},
      {R"([{"type": "player"}, {"type": "wt-ticket", "amount": 3}, {"type": "cash", "amount": []}, {"type": "cash", "amount": "x"}, 7, null, {}])",
       {{Kind::Cash, 0}}},
      {R"({"data": {"rewards": []}})", {}},
      {R"({"data": []})", {}},
  };
  for (const auto& [reply, shown] : cases) EXPECT_EQ(shownFrom(reply), shown) << reply;
  EXPECT_EQ(takeLog().size(), 4) << "rows that cannot be read are told";
}
