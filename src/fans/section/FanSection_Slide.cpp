/*
 * Fills the page of one great club's fans from a single reply. OnShow decides whether the user
 * sees his own club or visits another and keeps that in isVisit_, which later picks the panels and
 * the words. A usable reply reaches OnData, which shows either the duel or the hero, then the
 * managers and the counts, and at last binds the buttons to the club that was answered.
 */
#include "fans/section/FanSection_Slide.h"

#include "account/OwnClub.h"
#include "community/invite/InviteFriendsModal.h"
#include "core/config/Config.h"
#include "core/config/PageState.h"
#include "core/util/StaffMembers.h"
#include "fans/support/fanReply.h"
#include "platform/items/RichText.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/sayOnce.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"

namespace {

void openRanking(const QString& sortType) {
  PageManager::Instance().ShowPage(PageState::Page_Fan_Franchise_Ranks, RankingPage{.country = sortType});
}

// Without a rank the bare term is shown, so that no lonely # is left; a rank of 12 adds " #12".
QString rankText(const char* term, const QString& rank) {
  return rank.isEmpty() ? text(term) : text(term) + " #" + rank;
}

// The trim takes away the space that an empty club name would leave at an edge.
QString titleOf(const QString& club) {
  return text("Clubs/FanSection/franchise Fan Section").replace("[franchise]", club).trimmed();
}

}  // namespace

void FanSection_Slide::OnShow() {
  OfferBetaNotice();
  const qint64 own = ownClub().franchiseId;
  // The greeting names the user's own club, so it waits until he has one.
  if (own > 0) Welcome();
  const qint64 asked = PageManager::Instance().GetPageOptions().Get<FansPage>().franchise;
  // With 7 as the own club, asking for 0 or 7 is no visit and loads 7, while asking for 9 loads 9.
  // This must be set before the load, because the reply is shown according to it.
  isVisit_ = asked != 0 && asked != own;
  loadFans<FanSectionReply>(*waiting,
                            {"club/get-club-fan-ranks2", {{"franchise_id", QString::number(isVisit_ ? asked : own)}}},
                            [this](const FanSectionReply& reply) { OnData(reply); });
}

void FanSection_Slide::Welcome() const {
  sayOnce(TutorialEvent::FANSECTION_EVENT, StaffMembers::SECRETARY,
          text("Staff/Staff_modals/fansection_new").replace("[franchise_medium]", ownFranchise().nameMed),
          "Players/Training/MiniGame/Cool");
}

void FanSection_Slide::OfferBetaNotice() {
  const QString email = Config::Setting("SUPPORT_EMAIL");
  // Without an address in the settings there is nobody to write to, so the button is hidden.
  betaButton->setActive(!email.isEmpty());
  betaButton->ButtonClick = [email] { ModalConfig::PopBetaMessage(email); };
}

void FanSection_Slide::OnData(const FanSectionReply& reply) {
  // A reply may lack the club. An empty one then takes its place, and the rest of the page is
  // still filled.
  const Zarvo::Franchise franchise = reply.franchise.value_or(Zarvo::Franchise());
  topBar().pageTitle->setText("<uppercase>" + titleOf(RichText::name(franchise.nameMed)));
  duel->setActive(reply.duel.has_value());
  hero->setActive(!reply.duel);
  if (reply.duel) duel->Show(*reply.duel);
  if (!reply.duel) ShowHero(franchise);
  ShowManagers(reply);
  activeManagers->setText(fansCount(reply.managers));
  buttonWorldRank->SetLabel(rankText("Clubs/World", reply.worldRank));
  buttonCountryRank->SetLabel(rankText("Clubs/Country", reply.countryRank));
  BindWays(reply);
}

void FanSection_Slide::ShowHero(const Zarvo::Franchise& franchise) {
  hero->show(franchise.nameMed, franchise.kit);
  hero->figure->setPlainText(franchise.nameMed);
  hero->note->setText(text(isVisit_ ? "Clubs/FanSection/Join the fans" : "Clubs/FanSection/text_fanleague")
                          .replace("[franchise]", RichText::plain(franchise.nameMed)));
}

void FanSection_Slide::ShowManagers(const FanSectionReply& reply) {
  ownFans->setActive(!isVisit_);
  otherFans->setActive(isVisit_);
  // Both lists are filled whichever panel is in sight. The single top place needs a first entry,
  // so it is hidden when there is none.
  FanManager::showAll(*rivalManagers, reply.best);
  FanManager::showAll(*newManagers, reply.newest);
  topManager->setActive(!reply.best.empty());
  if (!reply.best.empty()) topManager->show(reply.best.front());
}

void FanSection_Slide::BindWays(const FanSectionReply& reply) {
  const Zarvo::Franchise franchise = reply.franchise.value_or(Zarvo::Franchise());
  // The buttons are tapped long after this call, so they keep a copy of the club rather than a
  // reference to the reply.
  const auto openManagers = [franchise](PageState page) {
    PageManager::Instance().ShowPage(page, FansPage{.franchise = franchise.id, .name = franchise.nameMed});
  };
  for (MainButton* ranking : {buttonShowMore, showMoreRival}) {
    ranking->ButtonClick = [openManagers] { openManagers(PageState::Page_Fan_Manager_Ranks); };
  }
  showMoreNewManagers->setActive(!reply.newest.empty());
  showMoreNewManagers->ButtonClick = [openManagers] { openManagers(PageState::Page_New_Managers); };
  friendsInviteButton->ButtonClick = [] { openModal(InviteFriendsModal{}); };
  buttonWorldRank->ButtonClick = [] { openRanking("world"); };
  QString country = franchise.country;  // its best fan may live in another one
  // The best manager's country serves only when the club names none. With no manager either, the
  // ranking is opened with an empty country.
  if (country.isEmpty() && !reply.best.empty()) country = reply.best.front().country;
  buttonCountryRank->ButtonClick = [country] { openRanking(country); };
}
