#include "fans/new_managers/FanSectionNewManagers_Slide.h"

#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "core/util/DateAndTimeHelper.h"
#include "core/util/InlineFlags.h"
#include "fans/support/fanReply.h"
#include "platform/items/RichText.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/goTo.h"

namespace {

void writeTo(const Zarvo::Club& club) {
  PageManager::Instance().ShowPage(
      PageState::Page_InboxCompose,
      ComposePage{.user = club.userId, .club = club.id, .to = club.managerName + " / " + club.nameMed});
}

}  // namespace

void FanSectionNewManagerRanksCellView::SetData(const FanSectionNewManagerScrollerData& row) {
  const Zarvo::Club& club = row.club;
  profilePicture->SetPicture(club.userId);
  managerPosAndName->setText(text("Misc/Numbered")
                                 .replace("[number]", QString::number(row.place))
                                 .replace("[name]", RichText::plain(club.managerName)) +
                             InlineFlags::getFlag(club.managerCountry));
  signUpDate->setText(
      DateAndTimeHelper::TimeConverter(club.created, DateAndTimeHelper::TimeConvertOptionsEnum::DateMonthAbbrYear));
  const bool isOwn = club.id == ownClub().id;
  setOwn(isOwn);
  sendMessage->setActive(!isOwn);
  sendMessage->ButtonClick = [club] { writeTo(club); };
}

void FanSectionNewManagers_Slide::OnShow() {
  scroller->AddKind<FanSectionNewManagerRanksCellView>(goToClubOf);
  const qint64 asked = PageManager::Instance().GetPageOptions().Get<FansPage>().franchise;
  const qint64 franchise = asked != 0 ? asked : ownClub().franchiseId;
  loadFans<FanSectionReply>(*waiting, {"club/get-club-fan-ranks2", {{"franchise_id", QString::number(franchise)}}},
                            [this](const FanSectionReply& reply) { OnData(reply); });
}

void FanSectionNewManagers_Slide::OnData(const FanSectionReply& reply) {
  if (reply.newest.empty()) return waiting->ShowEmpty(text("Game/Error/NoDataAvailable"));
  const Zarvo::Franchise franchise = reply.franchise.value_or(Zarvo::Franchise());
  hero->show(franchise.nameMed, franchise.kit);
  hero->figure->setText("+" + QString::number(reply.newest.size()));
  hero->note->setPlainText(franchise.nameMed);
  std::vector<FanSectionNewManagerScrollerData> rows;
  for (const Zarvo::Club& club : reply.newest) {
    FanSectionNewManagerScrollerData& row = rows.emplace_back();
    row.place = int(rows.size());
    row.club = club;
  }
  scroller->SetRows(rows);
}
