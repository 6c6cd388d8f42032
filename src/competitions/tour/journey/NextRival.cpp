#include "competitions/tour/journey/NextRival.h"

#include "competitions/tour/tickets/WorldTourTickets_ModalContent.h"
#include "core/net/APICallManager.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/clubs/clubColour.h"

void NextRival::Show(const TourMatch& match, bool isLive) {
  matchId_ = match.id;
  const Zarvo::ClubKit kit = match.club.kit.value_or(Zarvo::ClubKit::CreateDefault());
  team->ShowRivals(kit, match.club.name);
  shirt->SetKit(kit);
  colour_ = colourOf(match.club);
  Q_EMIT colourChanged();
  clubName->setPlainText(match.club.name);
  managerName->setPlainText(match.club.managerName);
  buttonKickOff->SetLabel(translations().text(isLive ? "Matches/NextMatch/Watch" : "Matches/NextMatch/GoToMatch"));
  buttonKickOff->ButtonClick = [this] { matchId_ != 0 ? OpenMatch() : CreateMatch(); };
}

void NextRival::OpenMatch() const {
  if (OnGoToMatch) OnGoToMatch(matchId_);
  PageManager::Instance().ShowPage(PageState::Page_MatchRedirect, PageOptions::GetInstance("matchId", matchId_));
}

/// A match is arranged once, and found again when the user comes back to it.
void NextRival::CreateMatch() {
  buttonKickOff->SetBusy(true);
  APICallManager::Instance().PostNoRepost({}, createCall,
                                          {*this,
                                           [this](const Json& reply) {
                                             buttonKickOff->SetBusy(false);
                                             const Members member(reply);
                                             QString error;
                                             if (member("error", error)) return Refuse(error);
                                             if (member("data", "match_id", matchId_)) OpenMatch();
                                           }},
                                          {*this, [this](const QString& told) {
                                             buttonKickOff->SetBusy(false);
                                             if (told.isEmpty()) ModalConfig::PopFailure();
                                           }});
}

void NextRival::Refuse(const QString& error) {
  if (error == "no_tickets") return openTicketShop();
  ModalConfig::PopFailure();
  PageManager::Instance().ReloadPage();  // the tour has gone on somewhere else
}
