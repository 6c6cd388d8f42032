/*
 * Writes letters into a club's mailbox. Each public function builds a message and hands it to
 * deliver, which alone drops repeats, sets id, time and read state, and limits the mailbox.
 * Letters of the staff carry a number and the values to fill in, since the client has their texts;
 * those from managers and the game bring subject and content.
 */
#include "practice_server/world/Inbox.h"

#include "practice_server/world/Names.h"

namespace Inbox {
namespace {

constexpr std::size_t mostMessages = 200;

// News without a case here, such as Welcome, Promotion and Relegation, falls to the president.
// What belongs to the financial director also gets a button to the finances in fromStaff.
StaffRole speakerOf(News news) {
  switch (news) {
    case News::Injured:
      return Physio;
    case News::Signed:
    case News::Retired:
      return SportingDirector;
    case News::SponsorGone:
    case News::SponsorOver:
    case News::CashRunsOut:
    case News::WagesTooHigh:
    case News::OwnWages:
      return FinancialDirector;
    case News::NewSeason:
    case News::SteppedIn:
      return AssistantManager;
    case News::Present:
    case News::HatPassedAround:
      return Secretary;
    default:
      return President;
  }
}

/// For a job that nobody has yet the president writes. It stays his letter when somebody is hired.
int writerOf(const Club& club, News news) {
  const StaffRole role = speakerOf(news);
  return club.staff[role] > 0 ? role : President;
}

/// Where the club's finances show what the news is about.
const char* slideOf(News news) {
  // Asked only for news of the financial director, so the default serves CashRunsOut.
  switch (news) {
    case News::SponsorGone:
    case News::SponsorOver:
      return "secondSlide";
    case News::WagesTooHigh:
    case News::OwnWages:
      return "thirdSlide";
    default:
      return "firstSlide";
  }
}

/// What is still unread isn't told twice, and one letter is enough for all gaps. Presents each bring something.
bool isToldAgain(Json earlier, const Json& message) {
  const bool isGap = message.value("message_type", 0) == int(News::SteppedIn);
  if (isGap && earlier["is_read"] == false) return earlier.value("message_type", 0) == int(News::SteppedIn);
  // The new message has no id or time yet but is already marked unread. Without these two an
  // unread twin is equal to it, while a letter that has been read differs in is_read and stays.
  earlier.erase("id");
  earlier.erase("time");
  return earlier == message && !message.contains("gift");
}

void deliver(World& world, Club& club, Json message) {
  if (!club.isManaged) return;
  const int id = int(world.newId() % 1'000'000'000);  // never that of a deleted one; the client's numbers are small
  // Set before the comparison, which includes it; id and time may only come afterwards.
  message["is_read"] = false;
  std::erase_if(club.messages, [&](const Json& earlier) { return isToldAgain(earlier, message); });
  message.update({{"id", id}, {"time", world.now()}});
  club.messages.push_back(std::move(message));
  // Each call adds one letter, so dropping the oldest is enough: the 201st pushes out the first.
  if (club.messages.size() > mostMessages) club.messages.erase(club.messages.begin());
}

}  // namespace

void fromStaff(World& world, Club& club, News news, qint64 player, qint64 amount) {
  Json message{{"personnel_type", writerOf(club, news)},
               {"message_type", int(news)},
               {"buttons", Json::array()},
               {"replace", Json::object()}};
  if (amount > 0) message["replace"]["[amount]"] = std::to_string(amount);
  if (player != 0) {
    const auto [first, last] = Names::player(player);
    message["replace"]["[player]"] = first + " " + last;
    message["buttons"].push_back({{"type", "player"}, {"player", {{"id", player}}}});
  }
  // Asks for the speaker, not the writer: the button stays when the president writes for a vacant
  // job.
  if (speakerOf(news) == FinancialDirector) {
    message["buttons"].push_back({{"type", "page"}, {"page", "Page_Club_Finances"}, {"slide", slideOf(news)}});
  }
  deliver(world, club, std::move(message));
}

// The gift needs a "type" and an "amount"; dump writes a number such as 50 as its digits.
void present(World& world, Club& club, News news, const Json& gift) {
  deliver(world, club,
          {{"personnel_type", writerOf(club, news)},
           {"message_type", int(news)},
           {"gift", gift},
           {"buttons", {{{"type", "claim_offer"}, {"offer_type", gift["type"]}}}},
           {"replace", {{"[amount]", gift["amount"].dump()}}}});
}

void fromGame(World& world, Club& club, const std::string& subject, const std::string& text) {
  deliver(world, club,
          {{"from", 0}, {"from_name", ""}, {"from_club_name", ""}, {"subject", subject}, {"content", text}});
}

void fromManager(World& world, Club& club, const Club& from, const std::string& text) {
  deliver(world, club,
          {{"from", from.card["user_id"]},
           {"from_name", from.card["manager_name"]},
           {"from_club_name", from.card["name"]},
           {"from_club_id", from.id()},
           {"shirt", from.card["kit"]},
           {"subject", from.card["manager_name"]},
           {"content", text}});
}

}  // namespace Inbox
