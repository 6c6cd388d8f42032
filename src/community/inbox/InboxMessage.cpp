/*
 * Turns the server's JSON into inbox messages and these into the words that the user sees. Reading
 * decides first who the sender is, and that determines which other members are read. Staff
 * messages carry only a type and values, from which text() builds the words out of a translated
 * template; those of managers and the game bring their own content. Up to two actions may follow a
 * staff message, and label() names the button for each.
 */
#include "community/inbox/InboxMessage.h"

#include <QRegularExpression>

#include "core/util/Achievements.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/Numbers.h"
#include "core/util/SpriteHelper.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "records/readName.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

namespace {

using Action = InboxMessage::Action;
using Kind = InboxMessage::Action::Kind;

constexpr std::array kinds{std::pair("player", Kind::Player),     std::pair("club", Kind::Club),
                           std::pair("page", Kind::Page),         std::pair("pop_shop", Kind::Shop),
                           std::pair("claim_offer", Kind::Claim), std::pair("pop_cash_injection", Kind::CashInjection)};

constexpr std::array pageTerms{
    std::pair("Page_Club_Finances", "Clubs/Finances/Finances"),
    std::pair("Page_Transfer", "Players/Transfer/Transfer"),
    std::pair("Page_Fan_League", "Tournaments/TourneyNames/Fan League"),
    std::pair("Page_Tournaments_League", "Tournaments/TourneyNames/League"),
    std::pair("Page_Tactics", "Players/Tactics/Tactics"),
    std::pair("Page_Club", "Clubs/Club"),
    std::pair("Page_FanSection", "Clubs/FanSection/Fan Section"),
    std::pair("Page_Home", "Matches/NextMatch/NextMatch"),
    std::pair("Page_Achievements", "Clubs/Achievements"),
    std::pair("Page_Tournaments_ChampionsLeagueHub", "Tournaments/TourneyNames/Champions League"),
    std::pair("Page_Tournaments_Cup", "Tournaments/TourneyNames/Cup"),
    std::pair("Page_Squad", "Players/Squad")};

/// "[cash=1500]" becomes the coin and the sum.
QString withAmounts(QString text, const QString& type, const QString& coin) {
  // Takes whole numbers with an optional minus; a bare "[cash]" does not match and is left to
  // text().
  const QRegularExpression pattern("\\[" + type + "=(-?[0-9]+)\\]");
  qsizetype from = 0;
  for (auto match = pattern.match(text); match.hasMatch(); match = pattern.match(text, from)) {
    bool isNumber = false;
    const qint64 amount = match.captured(1).toLongLong(&isNumber);
    // A number too large for 64 bits matches the pattern but cannot be converted, so its
    // placeholder is put back unchanged.
    const QString shown = isNumber
                              ? "<nobr>" + coin + " " + UtilityFunctions::CashToString(double(amount), true) + "</nobr>"
                              : match.captured();
    text.replace(match.capturedStart(), match.capturedLength(), shown);
    // Searching goes on behind what was inserted. Without this, a placeholder that was put back
    // would be found again and again, and the loop would not end.
    from = match.capturedStart() + shown.size();
  }
  return text;
}

/// Some placeholders stand for terms.
QString valueOf(const QString& placeholder, const QString& value) {
  const bool isAchievement = placeholder == "[achievement]";
  if (!isAchievement && placeholder != "[tournament]") return RichText::plain(value);
  // An achievement's value is converted into a term first, while a tournament's value is itself
  // the term. If there is no translation, the value is shown as missing.
  const QString term = isAchievement ? "Clubs/Achievements/" + ZarvoHelper::AchievementConverter(value) : value;
  const QString words = text(term);
  return '"' + (words.isEmpty() ? "(MISSING: " + RichText::plain(value) + ")" : words) + '"';
}

}  // namespace

static void read(const Json& json, Action& action) {
  const Members member(json);
  QString type;
  member("type", type);
  const auto kind = std::ranges::find(kinds, type, [](const auto& known) { return QString(known.first); });
  // An unknown type leaves the kind at None, for which label() is empty.
  if (kind != kinds.end()) action.kind = kind->second;
  member("page", action.page);
  member("slide", action.slide);
  member("offer_type", action.offer);
  if (Json player; member.filled("player", player)) action.player = Zarvo::Player::PlayerFromToken(player);
  // The server writes a club's members beside "type" or in an object "club".
  const Json club = CheckIfJTokenExists(json, "club") && json["club"].is_object() ? json["club"] : json;
  // Id and name are read for clubs only: without an object "club" they come from the action
  // itself, where other kinds need not mean a club by them.
  if (action.kind != Kind::Club) return;
  const Members of(club);
  of("id", action.clubId);
  of("name", action.clubName);
  if (Zarvo::ClubKit kit; of.filled("kit", kit)) action.kit = kit;
}

void read(const Json& json, InboxMessage& message) {
  const Members member(json);
  member("id", message.id);
  member("time", message.time);
  member("is_read", message.isRead);
  member("content", message.content);
  member("from", message.from);
  // Asks for presence, not content: an empty subject still counts as one when the sender is
  // determined below.
  const bool hasSubject = CheckIfJTokenExists(json, "subject");
  member("subject", message.subject);
  // Both are required, and 0 counts as absent.
  if (message.id == 0 || message.time == 0) JsonUtilityFunctions::fail(json, "a message with id and time");

  // The mere presence of "personnel_type" makes it a staff message; the others end inside this
  // branch.
  if (!CheckIfJTokenExists(json, "personnel_type")) {
    // News of the game has a subject and no user. A subject together with user 12, or neither
    // subject nor user, makes it a manager's message.
    message.sender = hasSubject && message.from == 0 ? InboxMessage::Sender::Game : InboxMessage::Sender::Manager;
    readName(member, "from_name", message.fromName);
    readName(member, "from_club_name", message.fromClubName);
    member("from_club_id", message.fromClubId);
    if (Zarvo::ClubKit shirt; member.filled("shirt", shirt)) message.shirt = shirt;
    return;
  }
  message.sender = InboxMessage::Sender::Staff;
  member("personnel_type", message.personnelType);
  member("message_type", message.messageType);
  member("buttons", message.actions);
  // Further actions are dropped, and the first ones stay in the server's order.
  if (message.actions.size() > InboxMessage::mostActions) message.actions.resize(InboxMessage::mostActions);
  Json replace;
  // Without replacements the message is still valid; its placeholders then simply remain in the
  // text.
  if (!member.filled("replace", replace) || !replace.is_object()) return;
  for (const auto& [placeholder, value] : replace.items()) {
    QString words;
    read(value, words);
    message.replace.emplace_back(QString::fromStdString(placeholder), words);
  }
}

void read(const Json& json, InboxReply& reply) {
  const Members member(json);
  member("total_count", reply.totalCount);
  member("messages", reply.messages);
  // Newest first; messages of the same second keep the order in which the server sent them.
  std::ranges::stable_sort(reply.messages, std::ranges::greater(), &InboxMessage::time);
}

QString InboxMessage::senderName() const {
  if (sender == Sender::Staff) return UtilityFunctions::CheckAvailablePersonnelTitel(personnelType);
  // The game has no name, so its subject stands in the sender's place.
  return sender == Sender::Manager ? fromName : subject;
}

qint64 InboxMessage::amount() const {
  const auto found = std::ranges::find(replace, "[amount]", &std::pair<QString, QString>::first);
  // "[amount]" with "1500" gives 1500; a value that is no whole number gives 0, just as a missing
  // one does.
  return found == replace.end() ? 0 : found->second.toLongLong();
}

QString InboxMessage::text() const {
  if (sender == Sender::Manager) return RichText::plain(content);
  if (sender == Sender::Game) return content;
  QString words = ::text("Staff/Messages/MSG_" + QString::number(messageType));
  if (words.isEmpty()) words = ::text("Staff/Messages/Other");  // a type that this client doesn't know
  // Sums are filled in before names: otherwise somebody could call himself "[cash=1500]", and be shown as a sum.
  const auto put = [&](bool isSum) {
    // Each call goes through all replacements but fills in one sort: whole numbers for true,
    // everything else for false.
    for (const auto& [placeholder, value] : replace) {
      bool isNumber = false;
      (void)value.toLongLong(&isNumber);
      if (isNumber == isSum) words.replace(placeholder, valueOf(placeholder, value));
    }
  };
  // With the amount 1500, a template containing "[cash=[amount]]" becomes "[cash=1500]" here, and
  // two steps later the coin and the sum.
  put(true);
  words = withAmounts(words, "credits", SpriteHelper::CREDIT_COIN);
  words = withAmounts(words, "cash", SpriteHelper::CASH_COIN);
  // Also ahead of the names, so that somebody called "[cash]" keeps his name instead of turning
  // into a coin.
  words.replace("[credits]", SpriteHelper::CREDIT_COIN).replace("[cash]", SpriteHelper::CASH_COIN);
  put(false);
  return words;
}

QString Action::label() const {
  switch (kind) {
    case Kind::Player:
      // A player action may come without its player; the label is then empty.
      return player ? RichText::plain(player->name.fullName) : QString();
    case Kind::Club:
      return RichText::plain(clubName);
    case Kind::Shop:
      return ::text("Game/Shop/Shop");
    case Kind::CashInjection:
      return ::text("Game/Cash Injection/Cash Injection");
    case Kind::Claim:
      return ::text("Misc/Buttons/Claim");
    case Kind::Page: {
      // Asked before the table, which knows pages without their slides and would call this one the
      // club.
      if (page == "Page_Club" && slide == "Staff") return ::text("Staff/Staff");
      const auto known = std::ranges::find(pageTerms, page, [](const auto& each) { return QString(each.first); });
      // A page that is not in the table gets a general label, so its button still has words.
      return ::text(known == pageTerms.end() ? "Game/Shop/Show me" : known->second);
    }
    case Kind::None:
      break;
  }
  return {};
}
