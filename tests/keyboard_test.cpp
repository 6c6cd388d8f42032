#include "AtTheHub.h"
#include "club/search/SearchClub_ModalContent.h"
#include "community/inbox/MessageField.h"
#include "platform/scene/Templates.h"
#include "testing/PhoneKeyboard.h"

class KeyboardTest : public Play {
 protected:
  KeyboardTest() {
    stage().window().requestActivate();
    QCoreApplication::processEvents();
    frame();
  }
  ~KeyboardTest() override { delete page; }

  PhoneKeyboard keyboard;
  QQuickItem* page = copyTemplate("Demo/Controls", stage().canvas());
  InputField& field = *page->findChild<InputField*>("name");
};

TEST_F(KeyboardTest, ComesBackToTheFieldWhereItWasClosedAndGoesWithATapOnNothing) {
  tap(field);
  EXPECT_TRUE(keyboard.isOpen);
  keyboard.isOpen = false;  // by its own key: the field doesn't hear of it
  tap(field);
  EXPECT_TRUE(keyboard.isOpen);
  tap({-600, 300});
  EXPECT_FALSE(keyboard.isOpen);
  EXPECT_FALSE(field.input->hasActiveFocus());
}

TEST_F(KeyboardTest, ANameIsReadWhileItIsWrittenAndASentenceWhenItIsDone) {
  tap(field);
  keyboard.type("Ro");
  EXPECT_EQ(field.text(), "Ro");
  field.setProperty("isSentence", true);
  keyboard.type("vers");
  EXPECT_EQ(field.text(), "Ro");
  tap({-600, 300});
  EXPECT_EQ(field.text(), "Rovers");
}

TEST_F(KeyboardTest, AFullFieldTakesNoHalfOfASign) {
  struct Case {
    const char *before, *typed, *after;
    int at;
  };
  const Case cases[]{{"Rover", "s", "Rovers", 5}, {"Rovers", "!", "Rovers", 6}, {"Rovers", "!", "Rovers", 2},
                     {"Rover", "⚽", "Rover⚽", 5}, {"Rover", "🏆", "Rover", 5},   {"Rove", "🏆", "Rove🏆", 4},
                     {"Rove", "🇩🇰", "Rove", 4},   {"", "🏆🏆🏆🏆", "🏆🏆🏆", 0},       {"Rov", "🏆", "R🏆ov", 1}};
  field.setProperty("most", 6);
  tap(field);
  for (const Case& one : cases) {
    field.setText(one.before);
    field.input->setCursorPosition(one.at);
    keyboard.type(one.typed);
    EXPECT_EQ(field.text(), one.after) << one.before << " + " << one.typed;
  }
}

TEST_F(KeyboardTest, ANameHasNoBlanksTooMany) {
  field.setText(" Jutland  Rovers ");
  EXPECT_EQ(field.name(), "Jutland Rovers");
}

class ClubSearchTest : public HubTest {
 protected:
  PhoneKeyboard keyboard;
};

TEST_F(ClubSearchTest, FindsAClubWhileItsNameIsTyped) {
  stage().window().requestActivate();
  openModal(SearchClubModal{});
  live(1);
  EXPECT_TRUE(keyboard.isOpen);
  for (const char* letter : {"r", "o", "v"}) keyboard.type(letter);
  EXPECT_TRUE(passUntil([&] { return !server.requests("club/search").empty(); }, 5));
}
