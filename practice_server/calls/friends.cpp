// Friends: who they are, the gifts that they send each other, and who is blocked.

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Names.h"

namespace {

// Keeps a user's friends and blocked managers, and the gifts between them. Managers are known by
// the text of their user id in the sets and maps of the user, while clubOfUser finds a club by the
// number and throws if there is none. Two kinds of friends count alike for the list and the gifts:
// those he added through listing, and those whom isSocialFriend works out anew from the request.
// sendGifts notes what was given, giftsFor counts what has come back, and claimGifts pays it.
Club& clubOfUser(World& world, const Request& request) {
  for (Club& club : world.clubs()) {
    if (club.card["user_id"] == request["user_id"].toLongLong()) return club;
  }
  throw Error{"user_does_not_exist"};
}

/// Answers a call that puts a manager on one of the user's lists, or takes him off it. Nobody stands on both.
Endpoint listing(std::set<std::string> User::*list, bool isOn) {
  // The lambda copies the pointer to the member and the flag, so one body serves all four calls
  // for as long as the endpoint lives.
  return [=](World& world, User& user, const Request& request) -> Json {
    const Club& club = clubOfUser(world, request);
    const std::string id = club.card["user_id"].dump();
    // This and the erasing below keep the two lists apart. Taking a manager off the blocked list
    // doesn't make him a friend again.
    if (list == &User::friends && isOn && isBlocked(user, club)) throw Error{"user_blocked"};
    if (isOn)
      (user.*list).insert(id);
    else
      (user.*list).erase(id);
    if (list == &User::blocked && isOn) user.friends.erase(id);
    return {{"success", true}};
  };
}

constexpr int giftValue = 1;  // credits

/// With a login to the social network some of the world's managers are friends, and all users who have such a login.
bool isSocialFriend(World& world, const User& user, const Club& club, const Request& request) {
  constexpr int oneOf = 9;
  if (request["facebook_token"].isEmpty() || club.card["user_id"] == user.profile.id) return false;
  // Of the managers who aren't users, those with a number divisible by 9 are friends: 0, 9, 18 and
  // so on.
  if (!club.isManaged) return world.numberOf(club) % oneOf == 0;
  return std::ranges::any_of(world.users(), [&](const auto& other) {
    const User::Profile& profile = other.second.profile;
    return profile.id == club.card["user_id"] && profile.facebookId;
  });
}

/// Their bonuses hold from now on.
Json countSocialFriends(World& world, User& user, const Request& request) {
  if (!user.hasClub()) return {{"success", true}};
  const auto isHis = [&](const Club& club) { return isSocialFriend(world, user, club, request); };
  // Set anew and not added up, so repeated calls do no harm. A request without the network's token
  // brings the count to 0.
  world.clubOf(user).friends = int(std::ranges::count_if(world.clubs(), isHis));
  return {{"success", true}};
}

// dump writes the id just as listing stored it. Another way of writing it would not be found.
bool isFriend(const User& user, const Club& club) { return user.friends.contains(club.card["user_id"].dump()); }

/// The network's request tells whether the same gifts are sent once more, after a lost answer.
Json sendGifts(World& world, User& user, const Request& request) {
  const std::string network = request["request"].toStdString();
  // The repeated request is answered as a success but gives nothing. An empty name is never taken
  // for a repeat.
  if (!network.empty() && network == user.friendGifts.lastRequest) return {{"success", true}};
  bool isSent = false;
  // Reads user_ids[0], user_ids[1] and so on up to the first gap.
  for (int i = 0; request.fields.contains(QStringLiteral("user_ids[%1]").arg(i)); ++i) {
    const std::string friendId = request[QStringLiteral("user_ids[%1]").arg(i)].toStdString();
    const auto to =
        std::ranges::find_if(world.clubs(), [&](const Club& club) { return club.card["user_id"].dump() == friendId; });
    // Strangers and unknown ids are passed over, so the other gifts in the request still go out.
    if (to == world.clubs().end() || !(isFriend(user, *to) || isSocialFriend(world, user, *to, request))) continue;
    const auto [last, isFirst] = user.friendGifts.lastDay.emplace(friendId, world.day());
    // exchange writes today and hands back the day before it. After a gift on day 12, a second one
    // on day 12 gets 12 back and is skipped; on day 13 it gets 12 back and goes out.
    if (!isFirst && std::exchange(last->second, world.day()) == world.day()) continue;  // one for each and every day
    isSent = true;
    const auto isHe = [&](auto& other) { return std::to_string(other.second.profile.id) == friendId; };
    const auto other = std::ranges::find_if(world.users(), isHe);
    // Another user gets the gift added to those he can claim. A manager of the world has no such
    // store, so the round is noted instead, and giftsFor takes it for answered from the next round
    // on. emplace leaves a gift that is still waiting as it was.
    if (other != world.users().end())
      ++other->second.friendGifts.received;
    else
      user.friendGifts.sent.emplace(friendId, world.round());  // one at a time for each
  }
  if (!isSent) throw Error{"gifts_sent"};
  // Noted only when something was sent, so a request that failed may be tried again under the same
  // name.
  user.friendGifts.lastRequest = network;
  return {{"success", true}};
}

Json claimGifts(World& world, User& user, const Request&) {
  const int gifts = giftsFor(world, user);
  if (gifts == 0) throw Error{"nothing_to_claim"};
  user.credits += gifts * giftValue;
  user.friendGifts.received = 0;
  // Must use the same test as giftsFor, or gifts would be paid twice or lost. One sent in round 8
  // is not paid in round 8: it stays and counts from round 9.
  std::erase_if(user.friendGifts.sent, [&](const auto& gift) { return gift.second < world.round(); });
  return {{"success", true}};
}

Json getFriends(World& world, User& user, const Request& request) {
  constexpr std::size_t friendsOnPage = 20;
  countSocialFriends(world, user, request);
  std::vector<const Club*> all;
  for (const Club& club : world.clubs()) {
    if (isFriend(user, club) || isSocialFriend(world, user, club, request)) all.push_back(&club);
  }
  Json page = Json::array();
  const std::size_t offset = request["offset"].toUInt();
  // An offset past the end gives an empty page, while total still tells the full number.
  for (std::size_t i = offset; i < std::min(offset + friendsOnPage, all.size()); ++i) {
    page.push_back(rivalCard(world, *all[i]));
    page.back()["rank"] = ranksOf(world, *all[i])["world"];
    if (!isSocialFriend(world, user, *all[i], request)) continue;
    const QString name = QString::fromStdString(all[i]->card["manager_name"]);
    const qsizetype space = name.indexOf(' ');
    // Shortens the name after the first letter of its second word: "Anna Berg" has its space at 4,
    // so six characters and a dot give "Anna B.". A name of one word stays whole.
    page.back().update({{"is_facebook_friend", true},
                        {"facebook_id", "practice-" + all[i]->card["user_id"].dump()},
                        {"facebook_name", (space < 0 ? name : name.left(space + 2) + ".").toStdString()}});
  }
  Json own = rivalCard(world, world.clubOf(user));
  own["rank"] = ranksOf(world, world.clubOf(user))["world"];
  return {{"total", all.size()},
          {"own_club", own},
          {"friends", page},
          {"gifts_credits", giftsFor(world, user) * giftValue},
          {"gift_value", giftValue}};
}

Json getLinks(World&, User&, const Request&) {
  return {{"news", "zyk.practice.news"}, {"int", "zyk.practice.managers"}, {"national", "zyk.practice.france"}};
}

/// Those who don't play yet.
Json getInvitable(World&, User&, const Request& request) {
  constexpr int strangers = 120;
  Json all = Json::array();
  // The dice start from the same number in each call, so the strangers keep their names and ids.
  Dice dice{7};
  for (int i = 0; i < strangers && !request["facebook_token"].isEmpty(); ++i) {
    all.push_back({{"id", "stranger-" + std::to_string(i)}, {"name", Names::person(dice)}});
  }
  return {{"fb_data", {{"data", all}}}};
}

}  // namespace

// Shared by the list of friends and by claimGifts, so the credits that are shown are those that
// get paid.
int giftsFor(const World& world, const User& user) {
  const auto isAnswered = [&](const auto& gift) { return gift.second < world.round(); };
  return user.friendGifts.received + int(std::ranges::count_if(user.friendGifts.sent, isAnswered));
}

Endpoints friendEndpoints() {
  return {{"user/get-friends", getFriends},
          {"user/update-facebook-friends", countSocialFriends},
          {"user/add-friend", listing(&User::friends, true)},
          {"user/delete-friend", listing(&User::friends, false)},
          {"user/block-user", listing(&User::blocked, true)},
          {"user/unblock-user", listing(&User::blocked, false)},
          {"user/claim-friend-gifts", claimGifts},
          {"user/send-friend-gifts", sendGifts},
          {"user/get-facebook-invitable-friends", getInvitable},
          {"user/get-community-links", getLinks}};
}
