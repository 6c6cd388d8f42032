#include "practice_server/world/Commentary.h"

#include <map>

namespace Commentary {
namespace {

struct Telling {
  const char* side = "a";  // whom the line is about: the event's club or, with "d", the other one
  const char* effect = "";
  std::vector<std::string> lines;
  std::vector<const char*> clips;  // where there are as many as lines, each line has its own
  bool isReferee = false;
};

const Telling& tellingOf(Moment moment) {
  static const std::map<Moment, Telling> all{
      {Moment::KickOff, {"", "whistle", {"And we're off!", "The ball is rolling!", "Here we go!"}, {"kickoff"}, true}},
      {Moment::Quiet,
       {"a",
        "",
        {"{main} keeps it simple.", "{main} looks up, finds nobody and turns back.", "Patient stuff from {main}.",
         "{main} and {other} pass it to and fro.", "The stands are singing. ♪ The pitch is taking a breather.",
         "{main} asks for the ball. {other} has other ideas.", "A throw-in, and not much more.",
         "{other} wins it back in midfield.", "{main} wants a corner. The referee wants none of it.",
         "{main} tries the long one. The ball boy has it now.", "Neat triangle. {main}, {other}, and back again.",
         "{main} ties his boots. Nobody minds the pause.", "{other} points, {main} runs, the ball goes elsewhere."},
        {"short1", "short2", "short3", "short4"}}},
      {Moment::BuildUp,
       {"a",
        "",
        {"{other} slips it through to {main}...", "{other} swings one in towards {main}...",
         "A quick break! {other} finds {main}...", "{main} leaves his man standing...", "Lovely touch by {main}...",
         "Long ball by {other}, and {main} is on to it...", "{main} cuts inside...",
         "{other} wins it high up the pitch. {main} is free...", "One-two between {main} and {other}..."},
        {"through1", "wing2", "counter1", "attack1", "attack2", "longball2", "finrun3", "finrun1", "attack3"}}},
      {Moment::Goal,
       {"a",
        "goal",
        {"[goal] GOAL! {main} makes it [score]!", "[goal] It's in! {main} can't believe it himself! [score]",
         "[goal] {main} scores! Off his shin, but who's asking? [score]", "[goal] What a strike by {main}! [score]"},
        {"goal_top_left", "goal_top_right", "goal_low_left", "goal_low_right", "goal_top_middle"}}},
      {Moment::Saved,
       {"a",
        "save",
        {"{main} shoots, and the keeper gets a glove to it!", "Saved! {main} holds his head.",
         "Straight at the keeper. {main} knows it.", "Only the keeper left for {main}, and the keeper wins!",
         "{main} aims for the corner. The keeper was there first."},
        {"save1", "save4", "save2", "save5", "save3"}}},
      {Moment::Missed,
       {"a",
        "miss",
        {"{main} sends it into the car park.", "Just wide by {main}!", "{main} shoots. The corner flag ducks.",
         "Over the bar from {main}.", "{main} slips at the worst moment.",
         "A defender throws himself in front of {main}'s shot!", "{main} hits the post! The whole stand groans."},
        {"miss10", "miss3", "miss7", "miss1", "miss5", "miss4", "miss2"}}},
      {Moment::Foul,
       {"a", "", {"{main} arrives late.", "{main} takes the man, not the ball."}, {"foulcall1", "foulcall2"}}},
      {Moment::Yellow,
       {"a", "yellow", {"[yellow] {main} goes into the book.", "[yellow] A yellow card for {main}."}, {"yellow"}}},
      {Moment::SecondYellow, {"a", "red", {"[yellow][red] That's his second! {main} has to go."}, {"red2"}}},
      {Moment::Red, {"a", "red", {"[red] Straight red! {main} is off!"}, {"red"}}},
      {Moment::PenaltyGiven,
       {"a", "pen_given", {"The referee points to the spot! Penalty!"}, {"penalty_foul1", "penalty_foul2"}}},
      {Moment::PenaltyTaken,
       {"a",
        "goal",
        {"[goal] {main} sends the keeper the wrong way.", "[goal] {main}, cool as you like, from the spot."},
        {"goal_low_left", "goal_low_right"}}},
      {Moment::PenaltyMissed,
       {"a", "pen_miss", {"No goal! {main} misses from the spot!", "It stays out! {main} can't look."}, {"save6"}}},
      {Moment::Joy,
       {"a",
        "",
        {"{main} runs to the stands. The stands run to {main}.", "All of them pile on to {main}!",
         "{main} has practised this dance. Not enough.", "Somebody stop {main}! No, let him run.",
         "{other} is the first to reach {main}."},
        {"player_celebrate1", "player_celebrate2", "player_celebrate3", "player_celebrate4", "player_celebrate5",
         "player_celebrate6", "player_celebrate8", "player_celebrate9", "player_celebrate10"}}},
      {Moment::Injury, {"a", "injury", {"{main} can't go on. {other} takes his place."}, {"injury_sub"}}},
      {Moment::NobodyLeft,
       {"a", "injury", {"{main} limps off, and there's nobody left to come on."}, {"injury1", "injury2"}}},
      {Moment::Substitution,
       {"a", "sub", {"{other} comes on for {main}.", "Fresh legs: {other} for {main}."}, {"subin"}}},
      {Moment::Moved, {"a", "", {"{main} takes up a new position."}, {}}},
      {Moment::Tactics,
       {"a",
        "",
        {"New orders from the bench!", "The manager waves his arms. They'll try it another way."},
        {"manager2", "manager3"}}},
      {Moment::Booster, {"a", "boost", {"The bench has something up its sleeve!"}, {}}},
      {Moment::AddedTime, {"", "", {"Added time: {minutes}."}, {"addtime"}, true}},
      {Moment::HalfTime, {"", "halftime", {"Half-time. [score]"}, {"refblow"}, true}},
      {Moment::ExtraTime, {"", "whistle", {"All square. We go into extra time!"}, {"refblow"}, true}},
      {Moment::ShootOut, {"", "whistle", {"Still nothing between them. It's penalties!"}, {"refblow"}, true}},
      {Moment::FullTime, {"", "whistle", {"It's all over! [score]"}, {"refblow"}, true}}};
  return all.at(moment);
}

/// How far towards the other goal it happens, 1 to 5; 99 lights up nothing.
int depthOf(Moment moment, Dice& dice) {
  if (moment == Moment::Quiet) return dice.pick(1, 3);
  if (moment == Moment::BuildUp) return dice.pick(3, 4);
  const bool isShot = (moment >= Moment::Goal && moment <= Moment::Missed) ||
                      (moment >= Moment::PenaltyGiven && moment <= Moment::PenaltyMissed);
  return isShot ? 5 : 99;
}

void replace(std::string& text, const std::string& from, const std::string& to) {
  for (auto at = text.find(from); at != std::string::npos; at = text.find(from, at + to.size())) {
    text.replace(at, from.size(), to);
  }
}

Json clip(const char* name, const Cast& cast) {
  Json clip{{"v", name}, {"gk", cast.keeper}};
  if (cast.minutes > 0) clip["min"] = cast.minutes;
  for (std::size_t i = 0; i < cast.attackers.size() && i < 5; ++i)
    clip["a" + std::to_string(i + 1)] = cast.attackers[i];
  for (std::size_t i = 0; i < cast.defenders.size() && i < 5; ++i)
    clip["d" + std::to_string(i + 1)] = cast.defenders[i];
  return clip;
}

}  // namespace

Json tell(Moment moment, const Cast& cast, bool isHome, Dice dice) {
  const Telling& telling = tellingOf(moment);
  const auto number = std::size_t(dice.pick(0, int(telling.lines.size()) - 1));
  const bool isPaired = telling.clips.size() == telling.lines.size();
  std::string line = telling.lines[number];
  replace(line, "{main}", "[player=" + std::to_string(cast.main) + "]");
  replace(line, "{other}", "[player=" + std::to_string(cast.other) + "]");
  replace(line, "{minutes}", std::to_string(cast.minutes));

  Json text{{"text", line}, {"team", telling.side}};
  if (*telling.effect) text["effect"] = telling.effect;
  return {{"highlight", (isHome ? "h" : "a") + std::to_string(depthOf(moment, dice))},
          {"texts", Json::array({text})},
          {"ref_text", telling.isReferee},
          {"boost", moment == Moment::Booster},
          {"video", Json::array({telling.clips.empty()
                                     ? Json()
                                     : clip(isPaired ? telling.clips[number] : dice.oneOf(telling.clips), cast)})}};
}

}  // namespace Commentary
