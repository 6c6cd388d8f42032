/*
 * Drives the two ways to a first club, taking one over or founding one, against a practice server
 * that can refuse, delay or lose its answers. Each fixture stops at the first screen of its way,
 * and the tests go on through the widgets. They compare what was typed and seen with what the
 * server received and what ownClub() holds afterwards. The club and the manager's name travel in
 * separate requests, the club first, so several tests break in between the two.
 */
#include "NewManager.h"
#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "first_steps/welcome/Celebration.h"
#include "new_client.h"

namespace {

// The status stands both in the answer itself and in its body.
const Answer expiredLogin{.status = 403, .body = R"({"status": 403})"};

/// A new user chooses the club that he takes over.
class ChoosingAClub : public NewManager {
 protected:
  void SetUp() override {
    expect(World::ChoosesTeam);
    start();
    ASSERT_TRUE(passUntil([] { return shown<TeamSelect_Slide>() && tileOf(0); }));
    pass(2.5);
  }
  // Returns with the question for the name open, so callers may use question() right away.
  void choose(int place) {
    tap(*tileOf(place));
    ASSERT_TRUE(passUntil(isAsked));
    pass(0.5);
  }
};

TEST_F(ChoosingAClub, LeadsFromTheShirtIntoTheGame) {
  // Read before the choice, as the tiles are gone once he is in the game.
  const QString name = tileOf(0)->labelText->text();
  choose(0);
  EXPECT_EQ(question()->clubName->text(), name);
  question()->playerName->setText("  Ada ");
  // The Return key goes to the field that has the focus, and there it confirms like the button.
  question()->playerName->focus();
  pressKey(Qt::Key_Return);
  EXPECT_TRUE(entersTheGame());
  EXPECT_EQ(ownClub().name, name);
  EXPECT_EQ(sent("user/set-manager-name", "manager_name"), "Ada") << "without spare blanks";
  EXPECT_EQ(ownClub().managerName, "Ada");
}

TEST_F(ChoosingAClub, ShowsTheClubsOfACountryByName) {
  shown<TeamSelect_Slide>()->lists->SwitchCountry("dk");
  pass(0.5);
  EXPECT_EQ(shown<TeamSelect_Slide>()->lists->clubsTitle->text(), "Denmark");
  EXPECT_LT(tileOf(0)->labelText->text(), tileOf(1)->labelText->text());
}

TEST_F(ChoosingAClub, NeedsAName) {
  choose(0);
  // Blanks are cut off at both ends, so this counts as no name and not even the club may be
  // requested.
  question()->playerName->setText("  ");
  confirm();
  EXPECT_TRUE(server.requests("user/create-club").empty());
}

TEST_F(ChoosingAClub, ShowsAsManySideBySideAsTheWindowHasRoomFor) {
  QQuickWindow& window = stage().window();
  const QSize before = window.size();
  // Counts the active tiles in the first row alone; a row may also hold inactive ones.
  const auto sideBySide = [] {
    return std::ranges::count_if(shown<TeamSelect_Slide>()->lists->clubs->CellViewAt(0)->findChildren<ClubTile*>(),
                                 &ClubTile::isActive);
  };
  EXPECT_EQ(sideBySide(), 3);
  // The width becomes twice the height, which makes room for a fourth tile. The row must still fit
  // into the list.
  window.resize(before.height() * 2, before.height());
  live(1);
  EXPECT_EQ(sideBySide(), 4);
  EXPECT_LE(tileOf(3)->parentItem()->width(), shown<TeamSelect_Slide>()->lists->clubs->width());
  window.resize(before);
  live(1);
  EXPECT_EQ(sideBySide(), 3);
}

TEST_F(ChoosingAClub, SendsOnlyTheNameWhenTheClubIsThere) {
  // No status is given, so the refusal is told by the error in the body alone.
  server.fail("user/set-manager-name", {.body = R"({"error": "bad_name"})"});
  choose(0);
  confirm();
  ASSERT_TRUE(passUntil([] { return !question()->mistake().isEmpty(); }));
  EXPECT_EQ(question()->mistake(), text("Users/manager_name_refused"));
  pass(0.5);  // he reads and types
  question()->playerName->setText("Ada");
  confirm();
  EXPECT_TRUE(entersTheGame());
  // The first confirmation created the club already. The second may send just the name, or he
  // would ask for a club twice.
  EXPECT_EQ(server.requests("user/create-club").size(), 1);
  EXPECT_EQ(ownClub().managerName, "Ada");
}

TEST_F(ChoosingAClub, KeepsHisNameWhenTheGameEndsBeforeTheServerHasIt) {
  // The answer handed in here is already made, so the server has the club while the client still
  // waits for word of it. The delay outlasts live(1), and the program ends in that gap.
  server.rework([](const Request& request, Answer answer) {
    if (request.path.endsWith("user/create-club")) answer.delay = 60'000;
    return answer;
  });
  choose(0);
  question()->playerName->setText("Ada Bell");
  confirm();
  ASSERT_TRUE(passUntil([this] { return !server.requests("user/create-club").empty(); }));
  live(1);
  endProgram();
  // Makes sure of the gap: the name has not left the device yet. After the restart it must come
  // from what the client kept.
  ASSERT_TRUE(server.requests("user/set-manager-name").empty());
  start();
  EXPECT_TRUE(entersTheGame());
  EXPECT_EQ(ownClub().managerName, "Ada Bell");
  EXPECT_TRUE(passUntil([this] { return sent("user/set-manager-name", "manager_name") == "Ada Bell"; }));
}

TEST_F(ChoosingAClub, SuggestsANameAfterMaintenance) {
  // The failure lasts until it is taken back with a count of 0 below, so the retry button meets a
  // working server.
  server.fail("public/get-random-manager-name", {.body = R"({"backup": true})"}, PracticeServer::always);
  tap(*tileOf(0));
  ASSERT_TRUE(passUntil([] { return bool(opened<StaffModalNoButton_ModalContent>()); }));
  server.fail("public/get-random-manager-name", {}, 0);
  tap(*opened<StaffModalNoButton_ModalContent>()->retryButton);
  EXPECT_TRUE(passUntil(isAsked));
}

TEST_F(ChoosingAClub, GreetsNobodyByANameThatWasRefused) {
  server.fail("user/set-manager-name", {.body = R"({"error": "bad_name"})"});
  choose(0);
  question()->playerName->setText("Rude Word");
  confirm();
  ASSERT_TRUE(passUntil([] { return !question()->mistake().isEmpty(); }));
  // The club exists by now and only its manager's name was refused. Cancelling therefore leads on
  // to the celebration, which must use the name that the club has.
  tap(*question()->btnCancel);
  const auto welcome = [] { return PageManager::Instance().findChild<Celebration*>(); };
  ASSERT_TRUE(passUntil(welcome));
  EXPECT_TRUE(welcome()->welcome->text().contains(ownClub().managerName)) << welcome()->welcome->text().toStdString();
}

TEST_F(ChoosingAClub, BringsHimHisClubThoughHisLoginHasExpired) {
  // The login fails on the request for the club itself. He confirms once, and both the club and
  // the name he typed must survive the new login.
  server.fail("user/create-club", expiredLogin);
  choose(1);
  const QString name = question()->clubName->text();
  question()->playerName->setText("Ada Bell");
  confirm();
  EXPECT_TRUE(entersTheGame());
  EXPECT_EQ(ownClub().name, name);
  EXPECT_EQ(ownClub().managerName, "Ada Bell");
  EXPECT_TRUE(passUntil([this] { return sent("user/set-manager-name", "manager_name") == "Ada Bell"; }));
}

/// A message whose button would lead out of the choice is told when he has a club.
TEST_F(ChoosingAClub, IsNotDisturbedByMessages) {
  PushService::Message letter;
  letter.Body = "A letter for you";
  // The page named here gives the message a button that leads away from the choice.
  letter.Data = {{"p", "Page_Inbox"}};
  AppManager::Instance().OnPushMessageReceived(letter);
  live(1);
  EXPECT_FALSE(Modal::Instance().IsVisible());
  choose(0);
  confirm();
  ASSERT_TRUE(passUntil([] { return shown<TeamSelect_Slide>()->celebration->isActiveInScene(); }));
  AppManager::Instance().OnPushMessageReceived(letter);
  live(1);
  EXPECT_FALSE(opened<StaffSpeech>()) << "in the middle of the celebration";
  EXPECT_TRUE(entersTheGame());
  // The letter came twice, once during the choice and once during the celebration. With the
  // president's greeting that makes 2 + 1 = 3, so neither may be lost or shown early.
  const auto greetings = [] { return Modal::Instance().Contents().size(); };
  EXPECT_TRUE(passUntil([&] { return greetings() == 3; })) << "the letters, and the president's";
}

/// He has tapped a message that his club is waiting.
TEST_F(ChoosingAClub, IsNotFollowedByAnotherOne) {
  PushService::Message invitation;
  // A clicked message asks to go to its page at once. Here that is the page for founding a club,
  // which must not open after he has taken one over.
  invitation.Clicked = true;
  invitation.Data = {{"p", "Page_ClubCreate"}};
  AppManager::Instance().OnPushMessageReceived(invitation);
  choose(0);
  confirm();
  EXPECT_TRUE(entersTheGame());
}

/// A new user founds a club of his own.
class FoundingAClub : public NewManager {
 protected:
  void SetUp() override {
    expect(World::FoundsClub);
    start();
    // The slide can be there before its button has a handler, and a tap at that moment would do
    // nothing.
    ASSERT_TRUE(passUntil([] { return slide() && slide()->startButton->ButtonClick; }));
    pass(1);
  }
  // Looked up anew at each call, because a new login can replace the slide in the middle of a
  // test.
  static Found<CreateClub_Slide> slide() { return shown<CreateClub_Slide>(); }
  void press(MainButton& button) {
    tap(button);
    live(0.5);
  }
};

TEST_F(FoundingAClub, SendsExactlyWhatWasSeen) {
  press(*slide()->startButton);
  press(*slide()->nextObject);
  slide()->clubNameInput->focus();
  // The small first letter is deliberate: the question must show "Harbour Rovers".
  slide()->clubNameInput->setText("harbour Rovers");
  slide()->clubNameMedium->setText("Harbour");
  // Return moves on from the name to the kit, as the next button would.
  pressKey(Qt::Key_Return);
  live(0.5);

  press(*slide()->editKit);
  press(*slide()->kitSelector->shuffleButton);
  press(*slide()->backKit);  // not this one
  press(*slide()->editKit);
  press(*slide()->kitSelector->shuffleButton);
  // Taken from the second shuffle, since the first was given up with the back button. The request
  // must carry this kit and not the other.
  const Json seen = slide()->kitSelector->GetKit().ToJson();
  press(*slide()->confirmKit);

  press(*slide()->nextObject);
  ASSERT_TRUE(passUntil(isAsked));
  pass(0.5);
  EXPECT_EQ(question()->clubName->text(), "Harbour Rovers");
  confirm();
  EXPECT_TRUE(entersTheGame());
  EXPECT_EQ(Json::parse(sent("user/create-club-2", "kit").toStdString()), seen);
  EXPECT_EQ(sent("user/create-club-2", "club_name_medium"), "Harbour");
  EXPECT_EQ(sent("user/create-club-2", "city"), "") << "that of the suggested name went with it";
  EXPECT_EQ(ownClub().name, "Harbour Rovers");
  EXPECT_EQ(ownKit().shirt_pattern.toStdString(), seen["shirt_pattern"].get<std::string>());
}

TEST_F(FoundingAClub, SuggestsANameForTheCountry) {
  press(*slide()->startButton);
  // The flags are all taken from the first row: index 1 is "br", and index 0 is another country.
  auto* flags = slide()->countries->CellViewAt(0);
  press(*flags->findChildren<FlagButton*>().at(1));
  EXPECT_EQ(sent("public/get-random-club-name", "country"), "br") << "the countries stand by the alphabet";
  press(*flags->findChildren<FlagButton*>().at(1));
  EXPECT_EQ(server.requests("public/get-random-club-name").size(), 1) << "the same country again";
  slide()->clubNameInput->setText("Kelwell Borough");
  // The medium name follows the full one as it is typed: "Kelwell Borough" gives "Kelwell".
  EXPECT_EQ(slide()->clubNameMedium->text(), "Kelwell");
  press(*flags->findChildren<FlagButton*>().at(0));
  EXPECT_EQ(slide()->clubNameInput->text(), "Kelwell Borough") << "his own name stays";
}

TEST_F(FoundingAClub, ALateSuggestionLeavesWhatWasTypedMeanwhile) {
  press(*slide()->startButton);
  press(*slide()->nextObject);
  server.rework([](const Request& request, Answer answer) {
    if (request.path.endsWith("get-random-club-name")) answer.delay = 300;
    return answer;
  });
  // A plain tap, because press() lets half a second go by, in which the suggestion could arrive
  // before he types.
  tap(*slide()->randomNameButton);
  slide()->clubNameInput->setText("Dragons FC");
  // Waits until the request was made and answered. Checked earlier, the field would be unchanged
  // simply because no suggestion had come.
  ASSERT_TRUE(passUntil([this] { return !server.requests("public/get-random-club-name").empty() && !isAsking(); }));
  EXPECT_EQ(slide()->clubNameInput->text(), "Dragons FC");
  server.rework({});
}

TEST_F(FoundingAClub, AnExpiredLoginLeavesWhatHeHasChosen) {
  press(*slide()->startButton);
  press(*slide()->countries->CellViewAt(0)->findChildren<FlagButton*>().at(1));
  // From the country two steps lead over the name to the kit. After the kit he goes back once, so
  // the login expires at the name.
  for (int step = 0; step < 2; ++step) press(*slide()->nextObject);
  press(*slide()->editKit);
  press(*slide()->kitSelector->shuffleButton);
  const Json kit = slide()->kitSelector->GetKit().ToJson();
  press(*slide()->confirmKit);
  press(*slide()->backObject);
  slide()->clubNameInput->setText("Harbour Rovers");
  server.fail("public/get-random-club-name", expiredLogin);
  press(*slide()->randomNameButton);
  // The slide is awaited too, as it must come back after the new login. The message tells him that
  // his request was not sent, while his choices stay.
  ASSERT_TRUE(passUntil([] { return slide() && opened<StaffSpeech>(); }));
  EXPECT_EQ(opened<StaffSpeech>()->mainLabel->text(), text("Game/Orders/Not sent"));
  Modal::Instance().Hide();
  live(1);
  EXPECT_EQ(slide()->step(), CreateClub_Slide::Name);
  for (int step = 0; step < 2; ++step) press(*slide()->nextObject);
  ASSERT_TRUE(passUntil(isAsked));
  pass(0.5);
  // Now the login expires on the founding itself. Country, name and kit must all reach the server
  // though he confirms just once.
  server.fail("user/create-club-2", expiredLogin);
  confirm();
  EXPECT_TRUE(entersTheGame()) << "the club itself needs no second try";
  EXPECT_EQ(ownClub().name, "Harbour Rovers");
  EXPECT_EQ(ownClub().country, "br");
  EXPECT_EQ(Json::parse(sent("user/create-club-2", "kit").toStdString()), kit);
}

TEST_F(FoundingAClub, ARefusedClubIsToldAtItsOwnName) {
  server.fail("user/create-club-2", {.body = R"({"error": "invalid_name"})"});
  press(*slide()->startButton);
  for (int step = 0; step < 3; ++step) press(*slide()->nextObject);
  ASSERT_TRUE(passUntil(isAsked));
  pass(0.5);
  confirm();
  // The mistake about the club is kept apart from mistake(), which belongs to the manager's name
  // and must stay empty here.
  const auto mistake = [] { return question()->property("clubMistake").toString(); };
  ASSERT_TRUE(passUntil([&] { return !mistake().isEmpty(); }));
  EXPECT_EQ(mistake(), text("Users/names_refused")) << "the server doesn't say which one";
  EXPECT_TRUE(question()->mistake().isEmpty());
}

TEST_F(FoundingAClub, TheBackKeyGoesBackStepByStep) {
  press(*slide()->startButton);
  for (int step = 0; step < 2; ++step) press(*slide()->nextObject);
  press(*slide()->editKit);
  using enum CreateClub_Slide::Step;
  // Four presses for three steps: the first only closes the kit editor and leaves him at Kit. The
  // others lead to Name, Country and Hello.
  for (const int step : {Kit, Name, Country, Hello}) {
    pressKey(Qt::Key_Escape);
    live(0.5);
    EXPECT_EQ(slide()->step(), step);
    EXPECT_FALSE(slide()->mainKitObject->isActive() || Modal::Instance().IsVisible());
  }
}

TEST_F(FoundingAClub, PromisesNoClubToWhoLeaves) {
  // On the first step there is nothing to go back to, so the key asks whether he wants to quit. He
  // has no club yet, and the text must not say that one waits.
  pressKey(Qt::Key_Escape);
  live(0.5);
  const auto question = opened<ExitApp_ModalContent>();
  ASSERT_TRUE(question);
  EXPECT_FALSE(question->textLabel->text().contains(text("Game/Quit/Club waits")));
}

}  // namespace
