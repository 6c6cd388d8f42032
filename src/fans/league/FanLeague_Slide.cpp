/*
 * Shows the league among the fans of clubs, with a personal goal and a season goal and their
 * chests. Opening the page prepares the lists and requests the league; the reply then fills the
 * standings and both goals. A club without a franchise is invited to choose one, and no request is
 * sent. Chest rarities come counted from 0 and are raised by one before a chest is shown or
 * claimed.
 */
#include "fans/league/FanLeague_Slide.h"

#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "community/invite/InviteFriendsModal.h"
#include "core/config/ConfigManager.h"
#include "core/config/PageState.h"
#include "core/util/Numbers.h"
#include "core/util/StaffMembers.h"
#include "fans/league/claimFanReward.h"
#include "fans/rankings/FanSectionGlobalRankCellView.h"
#include "fans/support/fanReply.h"
#include "fans/support/ownPlace.h"
#include "platform/items/RichText.h"
#include "platform/motion/ItemTween.h"
#include "ui/lessons/sayOnce.h"
#include "ui/modals/ShopModals.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"
#include "ui/navigation/whenUncovered.h"

namespace {

void openSection(const FanSectionGlobalRankCellData& row) {
  PageManager::Instance().ShowPage(PageState::Page_FanSection, FansPage{.franchise = row.franchise.id});
}

/// What the fans of a club get for its place when the league ends.
int chestFor(int place) { return place <= 3 ? 4 : place <= 10 ? 3 : 2; }

/// It pops in, unless it lies there already.
void showChest(Picture& chest, int rarity) {
  const QString sprite = ConfigManager::Instance().rarityConfig.GetChest(rarity);
  // An equal sprite means that the chest is already there, so a repeated reply does not start the
  // animation again.
  if (chest.sprite() == sprite) return;
  chest.setSprite(sprite);
  chest.setLocalScale(0);
  tween::scaleTo(chest, 1, 0.3).delay(0.1).ease(ease::outExpo);
}

}  // namespace

void FanLeague_Slide::OnShow() {
  // Both lists must know the cell kind before the reply brings their rows.
  for (Scroller* list : {scroller, ownPlace}) list->AddKind<FanSectionGlobalRankCellView>(openSection);
  followOwnPlace(*scroller, *ownPlace);
  friendsInviteButton->ButtonClick = [] { openModal(InviteFriendsModal{}); };
  const qint64 own = ownClub().franchiseId;
  // Ids of franchises start at 1.
  if (own < 1) return inviteToChoose(*waiting);
  loadFans<FanLeagueReply>(*waiting, {"tournament/get-fan-league-2", {{"franchise_id", QString::number(own)}}},
                           [this](const FanLeagueReply& reply) { OnData(reply); });
}

void FanLeague_Slide::OnData(const FanLeagueReply& reply) {
  whenUncovered(*this, [this] { Welcome(); });
  ShowData(reply);
  SetPersonalGoal(reply);
  SetSeasonGoal(reply);
}

void FanLeague_Slide::Welcome() const {
  sayOnce(TutorialEvent::FANLEAGUE_EVENT, StaffMembers::SECRETARY, text("Staff/Staff_modals/fanleague_new"));
}

void FanLeague_Slide::ShowData(const FanLeagueReply& reply) {
  Scroller::Rows rows;
  std::shared_ptr<ScrollerData> own;
  for (const Zarvo::Franchise& franchise : reply.standings) {
    const auto row = std::make_shared<FanSectionGlobalRankCellData>();
    row->franchise = franchise;
    row->pos = franchise.reputation_rank;
    // The chest follows the server's place, not the position in the list: place 3 gives 4, place
    // 10 gives 3 and place 11 gives 2.
    row->chestRarity = chestFor(row->pos);
    // The own row is the same object in both lists. It stays null when the club is not in the
    // standings.
    if (franchise.id == ownClub().franchiseId) own = row;
    rows.push_back(row);
  }
  // Has to be asked before the rows are moved away on the next line.
  noClubs->setActive(rows.empty());
  scroller->SetRows(std::move(rows));
  showOwnPlace(*scroller, *ownPlace, own);
}

/// When the chest can be claimed, the server already tells the points of the next season.
void FanLeague_Slide::SetPersonalGoal(const FanLeagueReply& reply) {
  // The larger score fills its bar: 30 against 60 gives 0.5 and 1. The 1.0 prevents a division by
  // zero when neither has points.
  const double most = std::max({reply.ownPoints, reply.averagePoints, 1.0});
  ownShare_ = reply.ownPoints / most;
  averageShare_ = reply.averagePoints / most;
  // Taken from the claimable flag rather than from comparing the points, which may belong to the
  // next season by then.
  isReached_ = reply.personal.isClaimable;
  // Emitted after the shares and the flag are set, so that listeners find the new values.
  Q_EMIT shown();
  personalGoalDescription->setText(
      text("Clubs/FanSection/personal_goal_text").replace("[franchise]", RichText::plain(ownFranchise().nameMed)));
  personalGoalYouScore->setText(UtilityFunctions::FormatExactly(reply.ownPoints));
  personalGoalAvgScore->setText(UtilityFunctions::FormatExactly(reply.averagePoints));
  ownFace->SetPicture(DataManager::Instance().USERID);
  const int rarity = reply.personal.rarity + 1;
  showChest(*personalChest, rarity);
  personalClaimButton->setActive(isReached_);
  // The click keeps its own copy of the rarity, as the reply need not live that long.
  personalClaimButton->ButtonClick = [this, rarity] { Claim(*personalClaimButton, "personal", rarity); };
}

void FanLeague_Slide::SetSeasonGoal(const FanLeagueReply& reply) {
  const bool isClaimable = reply.team.isClaimable;
  const int rarity = reply.team.rarity + 1;
  ownClubShirt->setKit(ownFranchiseKit());
  headerSeasonGoalLabel->setPlainText(ownFranchise().nameMed);
  timerText->splitterDays = "d ";
  timerText->SetTextAround(text("Tournaments/Tournament ends in")).ResetSeconds(double(reply.endsIn)).Play();
  // A league that has run out sets no further due time.
  if (reply.endsIn > 0) comesDueIn(reply.endsIn);
  // Shirt and invitation give way to chest and claim button; the two pairs are not shown together.
  ownClubShirt->setActive(!isClaimable);
  seasonChest->setActive(isClaimable);
  seasonClaimButton->setActive(isClaimable);
  friendsInviteButton->setActive(!isClaimable);
  // Without a claim the chest stays hidden, so its sprite is left alone and it can still pop in
  // later.
  if (!isClaimable) return;
  showChest(*seasonChest, rarity);
  seasonClaimButton->ButtonClick = [this, rarity] { Claim(*seasonClaimButton, "team", rarity); };
}

void FanLeague_Slide::Claim(MainButton& button, const char* type, int chestRarity) {
  claimFanReward(button, type, chestRarity);
}
