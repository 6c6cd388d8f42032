#include "fans/menu/FanMenu_Slide.h"

#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "fans/support/FranchiseFan_ModalContent.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "ui/chrome/Alerts.h"
#include "ui/effects/enterFromLeft.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/ownLeague.h"
#include "ui/widgets/refreshBadges.h"

namespace {

void open(PageState page) { PageManager::Instance().ShowPage(page); }

/// The label of a button: the name of the page, and below it what one does there.
QString nameOfWay(const char* term, const QString& words) {
  return text(term) + "<br><size=22><color=" + Look::quiet().name() + ">" + words;
}

QString cheer(const char* term) { return text(term).replace("[franchise]", RichText::plain(ownFranchise().nameMed)); }

}  // namespace

void FanMenu_Slide::OnShow() {
  ShowFranchise();
  learnOwnClub(*this, [this] { ShowFranchise(); });
  BindWays();
  ShowAlerts();
  refreshBadges(*this, [this] { ShowAlerts(); });
  enterFromLeft(*frameHolder);
}

void FanMenu_Slide::ShowAlerts() {
  using enum Alerts::AlertType;
  notificationFanLeague->setActive(Alerts::currentAlerts.contains(Fan_League));
  notificationFanSection->setActive(Alerts::currentAlerts.contains(Fan_Section));
}

void FanMenu_Slide::ShowFranchise() {
  const bool hasOne = ownClub().franchiseId > 0;
  hero->showOwn();
  supporting->setText(text(hasOne ? "Clubs/Supporting" : "Clubs/FanSection/No club yet"));
  hasOne ? supportingClub->setPlainText(ownFranchise().nameMed)
         : supportingClub->setText(text("Clubs/FanSection/Join the fans"));
  changeFranchise->SetLabel(text(hasOne ? "Clubs/FanSection/Change club" : "Clubs/FanSection/Choose a club"));
  changeFranchise->setKind(hasOne ? "quiet" : "go");
  buttonCommunity->SetLabel(nameOfWay("Game/Facebook Groups", text("Clubs/FanSection/Community/Game news")));
  if (!hasOne) return;
  buttonFanSection->SetLabel(nameOfWay("Clubs/FanSection/Fan duel", cheer("Clubs/FanSection/text_fanduel")));
  buttonFanLeague->SetLabel(nameOfWay("Tournaments/TourneyNames/Fan League", cheer("Clubs/FanSection/text_fanleague")));
}

void FanMenu_Slide::BindWays() {
  changeFranchise->ButtonClick = [] { openModal(FranchiseFanModal{}); };
  buttonFanLeague->ButtonClick = [] { open(PageState::Page_Fan_League); };
  buttonFanSection->ButtonClick = [] { open(PageState::Page_FanSection); };
  buttonCommunity->ButtonClick = [] { open(PageState::Page_Fan_Community); };
}
