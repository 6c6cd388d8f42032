/*
 * Feeds small pieces of JSON through recordFrom and checks what InboxMessage makes of them: who
 * writes, which words are shown and which actions remain. Two helpers supply the members that
 * several cases share. One test reads a whole InboxReply instead and looks at the log as well.
 */
#include "community/inbox/InboxMessage.h"

#include <gtest/gtest.h>

#include "platform/Translations.h"
#include "testing/Play.h"

namespace {

// The members are pasted in before the closing brace, so they must be bare pairs without a comma
// at the end.
InboxMessage message(const std::string& members) {
  return recordFrom<InboxMessage>(Json::parse(R"({"id": 1, "time": 5, )" + members + "}"));
}

InboxMessage fromStaff(const std::string& type, const std::string& replace) {
  return message(R"("personnel_type": 1, "buttons": [], "message_type": )" + type + R"(, "replace": )" + replace);
}

}  // namespace

TEST(InboxMessage, KnowsWhoWrites) {
  using enum InboxMessage::Sender;
  const InboxMessage manager = message(R"("from": 7, "from_club_id": 3, "subject": "x", "content": "<b>Hello</b>")");
  EXPECT_EQ(manager.sender, Manager);
  EXPECT_TRUE(manager.canBeAnswered());
  EXPECT_EQ(manager.text(), "&lt;b&gt;Hello&lt;/b&gt;") << "what others typed is plain text";
  EXPECT_FALSE(message(R"("from": 7, "content": "x")").canBeAnswered()) << "he has no club";
  EXPECT_EQ(message(R"("from": 0, "subject": "News", "content": "x")").sender, Game);
  EXPECT_EQ(fromStaff("1", "[]").sender, Staff);
}

TEST(InboxMessage, PutsSumsAndNamesIntoTheStaffsWords) {
  translations().setLanguage("en-GB");
  EXPECT_EQ(fromStaff("16", R"({"[amount]": "-15000"})").text().toStdString(),
            "Here's a little present for you: <nobr><sprite=5> -15K</nobr>. Spend it on something nice!");
  EXPECT_FALSE(fromStaff("9999", "[]").text().isEmpty()) << "the staff never stand there without a word";
  // Twenty digits are more than 64 bits can hold; such a sum stays in its tag as it came.
  const QString tooMuch = fromStaff("8", R"({"[amount]": "99999999999999999999"})").text();
  EXPECT_TRUE(tooMuch.contains("[cash=99999999999999999999]"));
  EXPECT_TRUE(fromStaff("9", "[]").text().contains("[player]"));
  // Angle brackets in a name are escaped, and a tag typed into it stays as typed.
  const QString named = fromStaff("17", R"({"[manager]": "[credits=9]<b>"})").text();
  EXPECT_TRUE(named.startsWith("[credits=9]&lt;b&gt; has")) << named.toStdString();
}

TEST(InboxMessage, ABrokenOneDoesNotHideTheOthers) {
  // The second message has no id, so two of three are left; times 5 and 7 put id 3 before id 1.
  const auto reply = recordFrom<InboxReply>(Json::parse(
      R"({"total_count": 3, "messages": [{"id": 1, "time": 5, "from": 1}, {"time": 6}, {"id": 3, "time": 7, "from": 1}]})"));
  ASSERT_EQ(reply.messages.size(), 2u);
  EXPECT_EQ(reply.messages.front()->id, 3) << "the newest first";
  EXPECT_EQ(takeLog().size(), 1) << "the log tells of it";
}

TEST(InboxMessage, ShowsTwoActionsAtMost) {
  const InboxMessage all = message(R"("personnel_type": 1, "message_type": 1, "buttons": [
      {"type": "page", "page": "Page_Club", "slide": "Staff"}, {"type": "pop_shop"}, {"type": "claim_offer"}])");
  // Ends the test on a wrong size, because the next line reads the second action.
  ASSERT_EQ(all.actions.size(), InboxMessage::mostActions);
  EXPECT_EQ(all.actions[1].kind, InboxMessage::Action::Kind::Shop);
}
