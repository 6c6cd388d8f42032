#include "AtTheHub.h"
#include "account/DataManager.h"
#include "club/hub/ClubOwnHub_Slide.h"
#include "club/overview/ClubMain_Slide.h"

class ClubTest : public HubTest {
 protected:
  template <class T>
  static T* current() {
    return qobject_cast<T*>(PageManager::Instance().CurrentSlide.data());
  }
  ClubMain_Slide* open(qint64 club) {
    PageManager::Instance().ShowPage(PageState::Page_Club, PageOptions::GetInstance("club_id", club));
    EXPECT_TRUE(passUntil([] {
      const auto* slide = current<ClubMain_Slide>();
      return slide && slide->waiting->stage() >= Waiting::Stage::Empty;
    }));
    pass(0.5);
    return current<ClubMain_Slide>();
  }
  qint64 rival() const { return DataManager::Instance().CLUBID == 4300000001 ? 4300000002 : 4300000001; }
};

TEST_F(ClubTest, TheHubLeadsToTheOwnClub) {
  PageManager::Instance().ShowPage(PageState::Page_Club_Own_Hub);
  ASSERT_TRUE(passUntil([] { return current<ClubOwnHub_Slide>(); }));
  pass(1);
  tap(*current<ClubOwnHub_Slide>()->btnOverview);
  ASSERT_TRUE(
      passUntil([] { return current<ClubMain_Slide>() && current<ClubMain_Slide>()->financesButton->isActive(); }));
  EXPECT_FALSE(current<ClubMain_Slide>()->buttonChallenge->isActive());
}

TEST_F(ClubTest, ARivalIsBefriendedBlockedAndChallenged) {
  ClubMain_Slide* slide = open(rival());
  ASSERT_TRUE(slide->buttonChallenge->isActive());
  EXPECT_FALSE(slide->financesButton->isActive());

  const QString add = slide->buttonAddFriend->labelText->text();
  tap(*slide->buttonAddFriend);
  EXPECT_TRUE(passUntil([&] { return slide->buttonAddFriend->labelText->text() != add; }));

  const QString block = slide->buttonBlockPlayer->labelText->text();
  pass(1);
  tap(*slide->buttonBlockPlayer);
  pass(1);
  EXPECT_EQ(slide->buttonBlockPlayer->labelText->text(), block);  // it asks first
  Modal::Instance().Hide();
  pass(1);

  tap(*slide->buttonChallenge);
  EXPECT_TRUE(passUntil([] { return !current<ClubMain_Slide>(); }));
}

TEST_F(ClubTest, AClubThatIsGoneSaysSo) { EXPECT_EQ(open(77)->waiting->stage(), Waiting::Stage::Empty); }
