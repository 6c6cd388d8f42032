#include "AtTheHub.h"
#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "app/Franchises.h"
#include "club/countries/CountryButtons.h"
#include "club/countries/SortByCountry_ModalContent.h"
#include "club/identity/SettingsChangeClub_ModalContent.h"
#include "core/config/PageState.h"
#include "fans/community/FanMenuCommunity_Slide.h"
#include "fans/league/FanLeague_Slide.h"
#include "fans/menu/FanMenu_Slide.h"
#include "fans/rankings/FanClubManagerRank_Slide.h"
#include "fans/rankings/FanSectionClubFranchiseRank_Slide.h"
#include "fans/rankings/FanSectionGlobalRankCellView.h"
#include "fans/section/FanSection_Slide.h"
#include "fans/support/FranchiseFan_ModalContent.h"
#include "first_steps/browser/ClubCellView.h"
#include "platform/items/RichText.h"
#include "platform/scene/childrenOf.h"
#include "practice_server/world/Season.h"
#include "rewards/opening/Rewards_ModalContent.h"
#include "ui/modals/SystemMessages.h"
#include "ui/navigation/PageValues.h"
#include "ui/widgets/lists/ShowMoreCellView.h"

class FansTest : public HubTest {
 protected:
  /// After the greeting.
  template <class Screen>
  Found<Screen> open(PageState page, const PageOptions& options = {}) {
    HubTest::open<Screen>(page, options);
    Modal::Instance().Reset();
    pass(0.5);
    return shown<Screen>();
  }
  static Found<FranchiseFan_ModalContent> picker() { return opened<FranchiseFan_ModalContent>(); }
};

TEST_F(FansTest, AnotherClubIsSupportedForCredits) {
  const qint64 before = ownClub().franchiseId, credits = DataManager::Instance().ZARVO;
  tap(*open<FanMenu_Slide>(PageState::Page_Fan_Menu)->changeFranchise);
  live(1);
  ASSERT_TRUE(picker());
  const auto& clubs = franchises->all;
  const auto other = std::ranges::find_if(clubs, [before](const auto& club) { return club.id != before; });
  const Zarvo::Franchise chosen = *other;
  picker()->lists->SelectClub(chosen);
  pass(0.5);
  EXPECT_EQ(picker()->clubName->text(), chosen.name);
  tap(*picker()->btnConfirm);
  const QPointer<Slide> old = PageManager::Instance().CurrentSlide;
  ASSERT_TRUE(passUntil([&] { return !old && shown<FanMenu_Slide>(); }));
  pass(1);
  EXPECT_EQ(shown<FanMenu_Slide>()->supportingClub->text(), chosen.nameMed);
  EXPECT_EQ(ownClub().franchiseId, chosen.id);
  EXPECT_EQ(ownFranchiseKit().shirt_color_1, chosen.kit->shirt_color_1);
  EXPECT_LT(DataManager::Instance().ZARVO, credits);
}

TEST_F(FansTest, WhatAnotherDeviceHasChosenIsNotPaidTwice) {
  tap(*open<FanMenu_Slide>(PageState::Page_Fan_Menu)->changeFranchise);
  live(1);
  const Zarvo::Franchise chosen = franchises->all.back();
  picker()->lists->SelectClub(chosen);
  pass(0.5);
  server.change([&](World& world) { world.findClub(ownClub().id)->card["franchise_id"] = chosen.id; });
  const qint64 credits = DataManager::Instance().ZARVO;
  tap(*picker()->btnConfirm);
  ASSERT_TRUE(passUntil([&] { return ownClub().franchiseId == chosen.id; }));
  live(1);
  EXPECT_TRUE(server.requests("club/set-franchise").empty());
  EXPECT_EQ(DataManager::Instance().ZARVO, credits);
  Modal::Instance().Reset();
  live(1);
  EXPECT_EQ(shown<FanMenu_Slide>()->supportingClub->text(), chosen.nameMed);
}

TEST_F(FansTest, WhoAnswersThePlayersOfABetaIsTold) {
  EXPECT_FALSE(open<FanSection_Slide>(PageState::Page_FanSection)->betaButton->isActive());
  qputenv("ZYK_SUPPORT_EMAIL", "<b>help@harbour.example");
  const auto section = open<FanSection_Slide>(PageState::Page_FanSection);
  qunsetenv("ZYK_SUPPORT_EMAIL");
  tap(*section->betaButton);
  live(1);
  const auto notice = opened<DataError_MoadalContent>();
  ASSERT_TRUE(notice);
  EXPECT_TRUE(RichText::withoutTags(notice->errorMsg->text()).contains("<b>help@harbour.example"));
  tap(*notice->buttonClose);
  pass(1);
  EXPECT_FALSE(Modal::Instance().IsVisible());
}

TEST_F(FansTest, ARefusedChangeCanBeTriedAgain) {
  server.alter("club/set-franchise", {{"data", nullptr}, {"error", "franchise_not_found"}});
  const qint64 before = ownClub().franchiseId;
  openModal(FranchiseFanModal{});
  live(1);
  picker()->lists->SelectClub(franchises->all.back());
  pass(0.5);
  tap(*picker()->btnConfirm);
  live(1);
  ASSERT_TRUE(picker());
  EXPECT_TRUE(picker()->btnConfirm->IsInteractable());
  EXPECT_FALSE(picker()->btnConfirm->isBusy());
  EXPECT_EQ(ownClub().franchiseId, before);
}

TEST_F(FansTest, TheClubsToChooseFromFitIntoTheirListInAnotherWindow) {
  openModal(FranchiseFanModal{});
  live(1);
  const Scroller& clubs = *picker()->lists->clubs;
  QQuickWindow& window = stage().window();
  const QSize before = window.size();
  for (const QSize size : {QSize(before.height() * 2, before.height()), before}) {
    window.resize(size);
    live(1);
    const auto* row = static_cast<const ClubCellView*>(clubs.CellViewAt(0));
    EXPECT_NEAR(row->tiles->width(), clubs.width(), 1);
  }
}

TEST_F(FansTest, TheDuelCountsWhatWasReallyPlayed) {
  const auto section = open<FanSection_Slide>(PageState::Page_FanSection);
  int wins = 0;
  server.change([&](World& world) {
    for (const Match::Type stage :
         {Match::InternationalGroup, Match::InternationalKnockout, Match::InternationalFinal}) {
      for (const Match* match : Season::matches(world, stage)) {
        if (!match->isPlayed() || match->homeScore == match->awayScore) continue;
        const Club& winner =
            world.clubs()[std::size_t(match->homeScore > match->awayScore ? match->home : match->away)];
        wins += winner.card["franchise_id"] == ownClub().franchiseId;
      }
    }
  });
  EXPECT_EQ(section->duel->questHomeTeamPoints->text(), QString::number(wins));
  EXPECT_EQ(section->duel->questHomeTeamName->text(), ownFranchise().nameMed);
}

TEST_F(FansTest, TheRankInACountryLeadsToTheClubsOwn) {
  server.alter("club/get-club-fan-ranks2", {{"data", {{"franchise", {{"country", "xk"}}}}}});  // no fan lives there
  tap(*open<FanSection_Slide>(PageState::Page_FanSection)->buttonCountryRank);
  ASSERT_TRUE(passUntil([] { return shown<FanSectionClubFranchiseRank_Slide>(); }));
  EXPECT_EQ(PageManager::Instance().GetPageOptions().Get<RankingPage>().country, "xk");
}

TEST_F(FansTest, WhoWinsTheDuelOpensAChest) {
  server.alter("club/get-club-fan-ranks2",
               {{"data", {{"quest_info", {{"rewards", Json::array({{{"rarity", 2}, {"claimable", true}}})}}}}}});
  server.alter("tournament/claim-fan-league-reward",
               {{"error", nullptr}, {"data", {{"rewards", Json::array({{{"type", "credits"}, {"amount", 3}}})}}}});
  const FanDuelView& duel = *open<FanSection_Slide>(PageState::Page_FanSection)->duel;
  EXPECT_FALSE(duel.questAwayTeamName->isActive() || duel.questHomeTeamPoints->isActive()) << "of the next duel";
  tap(*duel.buttonClaimReward);
  live(1);
  EXPECT_EQ(server.requests("tournament/claim-fan-league-reward").back()["reward_type"], "fan");
  EXPECT_TRUE(onTop<Rewards_ModalContent>());
}

TEST_F(FansTest, WhoSupportsNobodyIsInvitedToChoose) {
  DataManager::Instance().Club.franchiseId = 0;
  for (const char* call : {"club/get-club-fan-ranks2", "club/get-fan-league-standings"}) {
    server.alter(call, {{"data", nullptr}, {"error", "no_franchise"}});
  }
  const QString words = "You don't support a club yet. Choose one and join its fans!";
  EXPECT_EQ(HubTest::open<FanSection_Slide>(PageState::Page_FanSection)->waiting->words(), words);
  EXPECT_FALSE(Modal::Instance().IsVisible()) << "nobody is welcomed to a club without a name";
  EXPECT_EQ(open<FanClubManagerRank_Slide>(PageState::Page_Fan_Manager_Ranks)->waiting->words(), words);
  EXPECT_EQ(open<FanSectionClubFranchiseRank_Slide>(PageState::Page_Fan_Franchise_Ranks)->waiting->words(), words);
  const auto league = open<FanLeague_Slide>(PageState::Page_Fan_League);
  EXPECT_EQ(league->waiting->words(), words);
  EXPECT_TRUE(server.requests("tournament/get-fan-league-2").empty());
  tap(*league->waiting->wayOn);
  live(1);
  EXPECT_TRUE(picker());
  Modal::Instance().Reset();
  tap(*league->waiting->otherWay);
  EXPECT_TRUE(passUntil([] { return onTop<SettingsChangeClub_ModalContent>(); })) << "he may begin anew";
}

TEST_F(FansTest, TheRankingGoesOnToItsLastClub) {
  const auto ranking =
      open<FanSectionClubFranchiseRank_Slide>(PageState::Page_Fan_Franchise_Ranks, RankingPage{.country = "world"});
  std::size_t all = 0;
  server.change([&](World& world) { all = world.franchises().size(); });
  const Scroller& list = *ranking->scroller;
  ASSERT_EQ(list.GetNumberOfCells(), 21);
  static_cast<const ShowMoreScrollerData&>(*list.GetRows().back()).onPress();
  ASSERT_TRUE(passUntil([&] { return list.GetNumberOfCells() == int(all); }));
  std::set<qint64> clubs;
  for (const auto& row : list.GetRows()) {
    clubs.insert(static_cast<const FanSectionGlobalRankCellData&>(*row).franchise.id);
  }
  EXPECT_EQ(clubs.size(), all);
  EXPECT_TRUE(clubs.contains(ownClub().franchiseId));

  const auto ownRow = std::ranges::find(list.GetRows(), ranking->ownPlace->GetRows().front());
  const int own = int(ownRow - list.GetRows().begin());
  const auto isOwnInSight = [&](int first) {
    ranking->scroller->JumpToDataIndex(first);
    live(0.1);
    return !ranking->ownPlace->isActive() && own >= list.FirstVisibleIndex() && own <= list.LastVisibleIndex();
  };
  EXPECT_TRUE(isOwnInSight(own));
  EXPECT_FALSE(isOwnInSight(own < int(all) / 2 ? int(all) - 1 : 0));
  EXPECT_TRUE(ranking->ownPlace->isActive()) << "it has scrolled away, so it stands below";
}

TEST_F(FansTest, FromACountryWithoutFansAnotherOneCanBeChosen) {
  server.alter("club/get-fan-league-standings", {{"data", {{"franchises", Json::array()}}}});
  const auto ranking =
      open<FanSectionClubFranchiseRank_Slide>(PageState::Page_Fan_Franchise_Ranks, RankingPage{.country = "dk"});
  ASSERT_EQ(ranking->waiting->stage(), Waiting::Stage::Empty);
  server.rework({});
  tap(*ranking->sortButton);
  live(0.5);
  const auto* countries = qobject_cast<CountryButtons*>(opened<SortByCountry_ModalContent>()->scroller->CellViewAt(0));
  tap(*childrenOf<CountrySelecterButton>(*countries->buttons).front());  // the world
  EXPECT_TRUE(passUntil([&] { return ranking->scroller->GetNumberOfCells() > 0; }));
  EXPECT_EQ(ranking->waiting->stage(), Waiting::Stage::Done);
}

TEST(FanCommunity, LinksLeadToTheNetworkAndNowhereElse) {
  const auto link = [](const char* kind, const char* id, bool hasApp) {
    return FanMenuCommunity_Slide::LinkTo(kind, id, hasApp).toString().toStdString();
  };
  EXPECT_EQ(link("page", "zyk.news", true), "fb://page/zyk.news");
  EXPECT_EQ(link("page", "zyk.news", false), "https://www.facebook.com/zyk.news");
  EXPECT_EQ(link("group", "42", false), "https://www.facebook.com/groups/42");
  for (const char* id : {"", "../login?next=http://elsewhere", "a b", "x/y"}) EXPECT_EQ(link("page", id, false), "");
}
