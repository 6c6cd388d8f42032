// The inbox.

#include "practice_server/world/Inbox.h"
#include "practice_server/calls/Forms.h"
#include "practice_server/world/Commentary.h"

namespace {

// The reference leads into the club's own list, so callers can change the message in place. It
// holds only until messages are added or removed. An unknown id throws, so no caller has to check.
Json& messageIn(Club& club, const Request& request) {
  const auto found = std::ranges::find_if(
      club.messages, [&](const Json& message) { return message["id"] == request["message_id"].toLongLong(); });
  if (found == club.messages.end()) throw Error{"message_not_found"};
  return *found;
}

// Blocked senders are kept as the JSON text of their id, so the sender is dumped the same way
// before the look-up. A message without a sender is looked up as "null".
bool isFromBlocked(const User& user, const Json& message) {
  return user.blocked.contains(message.value("from", Json()).dump());
}

// Works on a copy: messages from blocked senders are hidden, not deleted, and show again once the
// block is gone.
std::vector<Json> messagesFor(const World& world, const User& user) {
  std::vector<Json> messages = world.clubOf(user).messages;
  std::erase_if(messages, [&](const Json& message) { return isFromBlocked(user, message); });
  return messages;
}

/// The newest come first.
Json getMessages(World& world, User& user, const Request& request) {
  const std::vector<Json> all = messagesFor(world, user);
  // The limit is held between 1 and 60; text that is no number becomes 0 and so gives one message.
  const std::size_t offset = request["offset"].toUInt(), limit = std::clamp(request["limit"].toInt(), 1, 60);
  Json page = Json::array();
  for (std::size_t i = offset; i < std::min(offset + limit, all.size()); ++i) {
    // The list is stored with the oldest first and read from its end: with 5 messages and offset
    // 0, the first one sent is number 4.
    page.push_back(all[all.size() - 1 - i]);
    for (const char* text : {"subject", "content"}) {
      if (page.back().contains(text)) {
        // Only the page is translated. The stored text stays as it is, so a change of language
        // also reaches old messages.
        page.back()[text] = Commentary::translated(page.back()[text], user.profile.language);
      }
    }
    if (!page.back().contains("buttons")) continue;
    for (Json& button : page.back()["buttons"]) {
      // The stored button needs no more than the player's id; the card is made anew at each
      // reading and shows him as he is now.
      if (button["type"] == "player") button["player"] = playerCard(world, button["player"]["id"].get<qint64>());
    }
  }
  // The total counts what is left after the blocked ones are taken out, not the size of the page.
  return {{"total_count", all.size()}, {"messages", page}};
}

Json readMessage(World& world, User& user, const Request& request) {
  messageIn(world.clubOf(user), request)["is_read"] = true;
  return {{"success", true}};
}

Json deleteMessage(World& world, User& user, const Request& request) {
  Club& club = world.clubOf(user);
  // The place in the list comes from the distance between the found message and the first one. An
  // unknown id throws before anything is erased.
  club.messages.erase(club.messages.begin() + (&messageIn(club, request) - club.messages.data()));
  return {{"success", true}};
}

Json claimMessage(World& world, User& user, const Request& request) {
  Json& message = messageIn(world.clubOf(user), request);
  if (!message.contains("gift")) throw Error{"nothing_to_claim"};
  const Json gift = message["gift"];
  // The gift and its buttons go before the reward is paid, so a second claim finds nothing. The
  // copy above keeps what is still needed.
  message.erase("gift");
  message["buttons"] = Json::array();
  reward(world, user, gift);
  return {{"type", gift["type"] == "credits" ? "zarvo" : "cash"}};
}

Json sendMessage(World& world, User& user, const Request& request) {
  constexpr int longest = 1000;
  Club& to = clubFrom(world, user, request);
  // Spaces are trimmed before the cut, so they don't use up the length. A text of spaces alone
  // ends up empty and is refused.
  const QString text = request["content"].trimmed().left(longest);
  if (text.isEmpty()) throw Error{"invalid_request"};
  if (isBlocked(user, to)) throw Error{"user_blocked"};
  Inbox::fromManager(world, to, world.clubOf(user), text.toStdString());
  return {{"success", true}};
}

}  // namespace

// Uses the same filter as the list, so an unread message from a blocked sender doesn't light the
// mark in the menu.
bool hasMail(const World& world, const User& user) {
  return std::ranges::any_of(messagesFor(world, user), [](const Json& message) { return message["is_read"] == false; });
}

Endpoints inboxEndpoints() {
  return {{"user/get-messages", getMessages},
          {"user/read-message", readMessage},
          {"user/delete-message", deleteMessage},
          {"user/claim-message", claimMessage},
          {"user/send-message", sendMessage}};
}
