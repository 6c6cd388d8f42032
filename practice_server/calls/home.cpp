// The manager's hub: the next match, fixtures and the quests of the day; and what waits for him elsewhere.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Kits.h"
#include "practice_server/world/MatchCards.h"
#include "practice_server/world/Matches.h"
#include "practice_server/world/Squads.h"

namespace {

// The most matches that are shown on either side of the line between played and unplayed.
constexpr int matchesBefore = 5, matchesAfter = 3;

/// The user's matches around the next one.
Json fixtures(World& world, const User& user) {
  const std::vector<const Match*> own = Matches::allOf(world, user.club());
  // The search takes the list to be in order of play. If all have been played, next is the end,
  // and only the last ones are shown.
  const auto next = std::ranges::find_if_not(own, &Match::isPlayed);
  // The window is cut at both ends of the list. With 2 played out of 10 it begins at the first
  // match and ends after the fifth: two before, three from next on.
  const auto from = next - std::min<std::ptrdiff_t>(matchesBefore, next - own.begin());
  const auto to = next + std::min<std::ptrdiff_t>(matchesAfter, own.end() - next);
  Json all = Json::array();
  for (auto match = from; match != to; ++match) all.push_back(Matches::fixture(world, **match, user.club()));
  return all;
}

// Gives null when no match is left, which managerHub checks before it adds the card.
Json nextMatch(World& world, const User& user) {
  const Match* next = Matches::nextOf(world, user.club());
  if (!next) return {};
  const Club &home = world.clubs()[std::size_t(next->home)], &away = world.clubs()[std::size_t(next->away)];
  const bool isAtHome = next->home == user.club();
  // The kits are chosen for both clubs together and belong to host and guest, so they have to be
  // handed out by who plays at home.
  const MatchKits kits = kitsIn(home, away);
  Json opponent = teamInfo(isAtHome ? away : home);
  opponent["kit"] = isAtHome ? kits.guest : kits.host;
  return {{"match_type", next->type},
          {"play_info", Matches::playInfo(world, *next, user.club())},
          {"own_kit", isAtHome ? kits.host : kits.guest},
          {"opponent_info", opponent}};
}

// Cards that have nothing to show are left out of the reply instead of being sent as null.
Json managerHub(World& world, User& user, const Request& request) {
  const Club& club = world.clubOf(user);
  const Json quests = questCards(world, user);
  Json hub{{"league_status", club.leagueStatus()},
           {"wt_amount", Rules::matchesToLeague},
           {"to_next_quest", std::max<qint64>(1, world.startOf(user.quests.next) - world.now())},
           {"quests", quests},
           {"matches", fixtures(world, user)},
           {"show_connect", !user.profile.facebookId && world.day() % 4 == 3},
           {"manager_info", managerLevel(club)}};
  // An achievement is shown on odd days; one that can be claimed is shown on even days too.
  const bool isAchievementsDay = world.day() % 2 == 1 || hasAchievementToClaim(club);
  if (const Json next = nextAchievement(club); isAchievementsDay && !next.is_null()) hub["achievement"] = next;
  // The match of the lesson takes the place of the real one; a reply never has both.
  if (request["fake_match"] == "1") {
    hub["fake_match"]["match"]["clubs"] = Matches::clubsOfLesson(world, user.club());
  } else if (const Json next = nextMatch(world, user); !next.is_null()) {
    hub["next_match"] = next;
  }
  if (!club.evaluation.is_null()) hub["season_evaluation_claim"] = true;
  // This look can change the user: loginGift starts the wait for the first gift if none is
  // running.
  if (const Json gift = loginGift(world, user); !gift.is_null()) hub["gifts"] = gift;
  return hub;
}

// Pays the rewards of the evaluation once. The reference leads into the club itself, so emptying
// it at the end also removes the mark from the hub.
Json claimSeasonEvaluation(World& world, User& user, const Request&) {
  Json& evaluation = world.clubOf(user).evaluation;
  if (evaluation.is_null()) throw Error{"nothing_to_claim"};
  // A copy for the reply, made before the original is emptied.
  const Json data{{"season_evaluation", evaluation}};
  for (const Json& row : evaluation["rewards"]) pay(world.clubOf(user), PrizeMoney, row["amount"]);
  evaluation = {};
  return data;
}

}  // namespace

// Each entry is 1 where something waits for the manager and 0 otherwise. Without a club the menu
// is empty, as all that follows needs one.
Json menuOf(const World& world, const User& user) {
  if (!user.hasClub()) return Json::object();
  const Club& club = world.clubOf(user);
  const Match* next = Matches::nextOf(world, user.club());
  // The check of next must stay in front: without a match there is nothing to ask playInfo about.
  return {{"next_match", int(next && Matches::playInfo(world, *next, user.club())["play_now"])},
          {"tactics", int(!isReady(world, club))},
          {"training", int(mayTrain(world, user))},
          {"training_camp", int(mayGoToCamp(world, user))},
          {"personal_training", int(hasCheapTraining(world, club))},
          {"inbox", int(hasMail(world, user))},
          {"friends", int(giftsFor(world, user) > 0)},
          {"fansection", int(hasFanChest(user, "fan"))},
          {"fanleague", int(hasFanChest(user, "personal") || hasFanChest(user, "team"))},
          {"sponsor", int(secondsWithSponsor(world, club) == 0)},
          {"personnel_levelup", int(managerLevel(club)["available_boosters"] > 0 || mayHire(world, club))},
          {"youth_academy", int(hasFreeSearch(world, user))},
          {"club_achievement", int(hasAchievementToClaim(club))}};
}

Endpoints homeEndpoints() {
  return {{"club/get-manager-hub", managerHub}, {"club/claim-season-evaluation", claimSeasonEvaluation}};
}
