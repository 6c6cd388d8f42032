#include "AtTheHub.h"
#include "account/OwnClub.h"
#include "club/countries/CountryButtons.h"
#include "club/identity/ClubCountrySelect_ModalContent.h"
#include "club/identity/ClubInfoEdit_ModalContent.h"
#include "club/identity/ClubSettings_Slide.h"
#include "club/identity/FlagRows.h"
#include "club/identity/SettingsChangeNationality_ModalContent.h"
#include "club/kit/KitPart.h"
#include "club/kit/KitSelection_Slide.h"
#include "core/config/PageState.h"
#include "core/util/Colors.h"
#include "platform/scene/childrenOf.h"
#include "ui/widgets/controls/FlagButton.h"

namespace {

/// Where the manager changes who he is, and who his club is.
class IdentityTest : public HubTest {
 protected:
  void SetUp() override {
    HubTest::SetUp();
    openSettings();
  }

  static Found<ClubSettings_Slide> slide() { return shown<ClubSettings_Slide>(); }

  void openSettings() {
    PageManager::Instance().ShowPage(PageState::Page_Settings);
    ASSERT_TRUE(passUntil([] { return slide() && slide()->waiting->stage() == Waiting::Stage::Done; }));
    pass(0.5);
  }

  Found<ClubInfoEdit_ModalContent> editName(const QString& name) {
    tap(*slide()->clubNameEdit);
    EXPECT_TRUE(passUntil([] { return onTop<ClubInfoEdit_ModalContent>() != nullptr; }));
    pass(0.5);
    const auto form = onTop<ClubInfoEdit_ModalContent>();
    form->inputField->setText(name);
    return form;
  }
};

TEST_F(IdentityTest, ANewNameIsSentOnceAndShownEverywhere) {
  editName("lantern Rovers");
  pressKey(Qt::Key_Return);
  pressKey(Qt::Key_Return);
  ASSERT_TRUE(passUntil([] { return !Modal::Instance().IsVisible(); }));
  EXPECT_EQ(server.requests("club/set-name").size(), 1u);
  EXPECT_EQ(ownClub().name, "Lantern Rovers");
  EXPECT_TRUE(passUntil([] { return slide()->clubNameEntry->text().startsWith("Lantern Rovers"); }));
}

TEST_F(IdentityTest, WhatIsRefusedOrLostLeavesTheOldName) {
  const QString before = ownClub().name;
  const auto form = editName("x");
  tap(*form->buttonConfirm);
  EXPECT_FALSE(form->errorText->text().isEmpty()) << "one letter is no name";
  EXPECT_TRUE(server.requests("club/set-name").empty());

  form->inputField->setText("Lantern Rovers");
  server.fail("club/set-name", {.status = 500}, 10);
  tap(*form->buttonConfirm);
  ASSERT_TRUE(passUntil([form] { return !form->buttonConfirm->isBusy(); }));
  EXPECT_FALSE(form->errorText->text().isEmpty());
  EXPECT_EQ(ownClub().name, before);
  takeLog();  // tells of the lost reply
}

TEST_F(IdentityTest, AStadiumWithoutACityInItsFormStaysWhereItIs) {
  openModal(ClubInfoModal{.info = ClubInfoModal::Stadium, .first = "Lantern Park", .second = ""});
  pass(0.5);
  tap(*onTop<ClubInfoEdit_ModalContent>()->buttonConfirm);
  ASSERT_TRUE(passUntil([] { return !Modal::Instance().IsVisible(); }));
  EXPECT_FALSE(server.requests("club/set-stadium-name").back().fields.contains("city"));
}

TEST_F(IdentityTest, AFlagSaysWhereTheManagerComesFrom) {
  tap(*slide()->buttonEditNationality);
  ASSERT_TRUE(passUntil([] { return onTop<SettingsChangeNationality_ModalContent>() != nullptr; }));
  pass(0.5);
  const auto* flags = qobject_cast<FlagsRow*>(onTop<SettingsChangeNationality_ModalContent>()->scroller->CellViewAt(1));
  auto* flag = qobject_cast<FlagButton*>(flags->flags->childItems().front());
  tap(*flag);
  ASSERT_TRUE(passUntil([] { return !Modal::Instance().IsVisible(); }));
  EXPECT_EQ(server.requests("user/set-user-country").size(), 1u);
}

TEST_F(IdentityTest, AClubPaysForAnotherCountryButNotForItsOwn) {
  const QString before = ownClub().country;
  tap(*slide()->clubCountryEdit);
  const auto choice = [] { return onTop<ClubCountrySelect_ModalContent>(); };
  ASSERT_TRUE(passUntil([&] { return choice() != nullptr; }));
  pass(0.5);
  tap(*choice()->confirmZarvo);
  pass(0.5);
  EXPECT_TRUE(server.requests("club/set-country").empty());

  const auto* countries = qobject_cast<CountryButtons*>(choice()->scroller->CellViewAt(0));
  const auto buttons = childrenOf<CountrySelecterButton>(*countries->buttons);
  tap(*buttons[buttons[0]->CountryCode() == before ? 1 : 0]);
  pass(0.5);
  tap(*choice()->confirmZarvo);
  ASSERT_TRUE(passUntil([] { return !Modal::Instance().IsVisible(); }));
  EXPECT_NE(ownClub().country, before);
  EXPECT_EQ(server.requests("club/set-country").size(), 1u);
}

TEST_F(IdentityTest, TheKitThatWasDesignedIsWorn) {
  const Zarvo::ClubKit away = ownClub().kits->secondary.value();
  tap(*slide()->editHomeKit);
  const auto editor = [] { return shown<KitSelection_Slide>(); };
  ASSERT_TRUE(passUntil([&] { return editor() && editor()->waiting->stage() == Waiting::Stage::Done; }));
  pass(0.5);
  editor()->kitSelector->SetOutfit(away);
  tap(*editor()->confirm);
  ASSERT_TRUE(passUntil([&] { return editor()->error->isActive(); })) << "nobody could tell home from away";

  tap(*editor()->kitSelector->shuffleButton);
  Zarvo::ClubKit designed = editor()->kitSelector->GetKit();
  EXPECT_NE(designed.ToJson(), away.ToJson());
  designed.shirt_color_1 = "0D9488";  // chance may pick the away kit's
  editor()->kitSelector->SetOutfit(designed);
  pass(0.5);  // a button rests after each click
  tap(*editor()->confirm);
  ASSERT_TRUE(passUntil([] { return slide() != nullptr; }));
  EXPECT_EQ(Json::parse(server.requests("club/set-kit").back()["kit"].toStdString())["shirt_color_1"], "#0D9488");
  const Zarvo::ClubKit& worn = ownKit();
  EXPECT_EQ(worn.shirt_pattern, designed.shirt_pattern);
  EXPECT_EQ(UtilityFunctions::HexToColor(worn.shirt_color_1), UtilityFunctions::HexToColor(designed.shirt_color_1));
  EXPECT_EQ(Look::club(), UtilityFunctions::HexToColor(worn.two_colors_1)) << "the client wears it, too";
}

TEST_F(IdentityTest, EveryPatternComesBackAsItWasSent) {
  Owner owner;
  Zarvo::ClubKit kit = ownKit();
  for (const QString& pattern : KitPart::patterns(KIT_PANEL_TYPE::SHIRT)) {
    kit.shirt_pattern = pattern;
    std::optional<Zarvo::ClubKit> worn;
    const auto onReply = [&worn](const Json& reply) {
      worn = Zarvo::Club::ClubFromToken(reply.at("data").at("club")).kit;
    };
    APICallManager::Instance().Ask(
        {"club/set-kit", {{"type", "primary"}, {"kit", QString::fromStdString(kit.ToJson().dump())}}},
        {owner, onReply});
    ASSERT_TRUE(passUntil([&worn] { return worn.has_value(); })) << qPrintable(pattern);
    EXPECT_EQ(worn->ToJson(), kit.ToJson()) << qPrintable(pattern);
  }
}

}  // namespace
