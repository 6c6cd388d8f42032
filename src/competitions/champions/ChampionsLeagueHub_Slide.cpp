#include "competitions/champions/ChampionsLeagueHub_Slide.h"

#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"

namespace {

QString text(const char* term) { return translations().text(term); }

/// In place of the page that is shown.
void makeWay(PageState page, const PageOptions& options = {}, int slide = 0) {
  PageManager::Instance().ShowPage(page, options, false, slide);
}

}  // namespace

void ChampionsLeagueHub_Slide::OnShow() {
  waiting->Load<Json>({"tournament/get-international-cup"}, [this](const Json& data) { OnData(data); });
}

PageState ChampionsLeagueHub_Slide::PageFor(const ChampionsLeagueReply& reply) {
  const bool isKnockOut = reply.isDrawn && reply.status == "knock_out" && !reply.rounds.empty();
  if (reply.isUpdating) return PageState::Page_Empty;
  if (isKnockOut) return PageState::Page_Tournaments_CL_Knockout;  // open to those who are out, too
  if (!reply.isIn) return PageState::Page_Tournaments_CL_NotQualified;
  const bool hasGroups = reply.isDrawn && reply.status == "group" && reply.hasGroups();
  return hasGroups ? PageState::Page_Tournaments_CL_GroupView : PageState::Page_Empty;
}

std::optional<ChampionsLeagueReply> ChampionsLeagueHub_Slide::HandedOver() {
  const std::optional<Json> data = PageManager::Instance().GetPageOptions().Data();
  if (data) return recordFrom<ChampionsLeagueReply>(*data);
  makeWay(PageState::Page_Tournaments_ChampionsLeagueHub);
  return {};
}

void ChampionsLeagueHub_Slide::OnData(const Json& data) {
  const auto reply = recordFrom<ChampionsLeagueReply>(data);
  const PageState page = PageFor(reply);
  if (page != PageState::Page_Empty) {
    const bool isGroups = page == PageState::Page_Tournaments_CL_GroupView;
    return makeWay(page, PageOptions().SetData(data), isGroups ? reply.ownSlide() : 0);
  }
  waiting->ShowEmpty(text(reply.isUpdating ? "Tournaments/season_update"
                          : reply.isDrawn  ? "Game/Error/NoDataAvailable"
                                           : "Matches/NextMatch/WaitingForDraw"),
                     text("Tournaments/Tournaments"),
                     [] { PageManager::Instance().ShowPage(PageState::Page_Tournaments); });
}
