/*
 * Asks how far the cup has come and routes the user to the page that fits. OnShow loads the reply,
 * PageFor picks the page, and OnData opens it with the reply among its options. That page takes
 * the reply through HandedOver and then calls KeepTrue, which leads back here once a newer reply
 * belongs to another page.
 */
#include "competitions/champions/ChampionsLeagueHub_Slide.h"

#include "core/config/PageState.h"
#include "core/util/Replies.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

const APICallManager::Call question{"tournament/get-international-cup"};

/// Replaces the page that is shown, so that "back" doesn't lead to it.
void makeWay(PageState page, const PageOptions& options = {}, int slide = 0) {
  PageManager::Instance().ShowPage(page, options, false, slide);
}

}  // namespace

void ChampionsLeagueHub_Slide::OnShow() {
  waiting->Load<ChampionsLeagueReply>(question, [this](const ChampionsLeagueReply& reply) { OnData(reply); });
}

void ChampionsLeagueHub_Slide::KeepTrue(SceneItem& page, std::function<void(const ChampionsLeagueReply& now)> show) {
  const auto refresh = [show = std::move(show)](const ChampionsLeagueReply& now) -> DueIn {
    const bool isSamePage = PageFor(now) == PageManager::Instance().CurrentPageState;
    // The hub loads the reply anew and hands it to the new page, so nothing is passed along here.
    isSamePage ? show(now) : makeWay(PageState::Page_Tournaments_ChampionsLeagueHub);
    return {};
  };
  refreshWhenDue(page, question, dataTo<ChampionsLeagueReply>(refresh));
}

PageState ChampionsLeagueHub_Slide::PageFor(const ChampionsLeagueReply& reply) {
  // With the status "knock_out" but no rounds yet, a club in the cup gets Page_Empty and one that
  // is out gets the page for the not qualified.
  const bool isKnockOut = reply.isDrawn && reply.status == "knock_out" && !reply.rounds.empty();
  if (reply.isUpdating) return PageState::Page_Empty;
  if (isKnockOut) return PageState::Page_Tournaments_CL_Knockout;  // open to those who are out, too
  if (!reply.isIn) return PageState::Page_Tournaments_CL_NotQualified;
  const bool hasGroups = reply.isDrawn && reply.status == "group" && reply.hasGroups();
  return hasGroups ? PageState::Page_Tournaments_CL_GroupView : PageState::Page_Empty;
}

std::optional<ChampionsLeagueReply> ChampionsLeagueHub_Slide::HandedOver() {
  // Takes the reply out of the options, so it serves once. A second call with the same options
  // finds none and goes to the hub for a new one.
  auto told = std::exchange(PageManager::Instance().GetPageOptions().Get<ChampionsLeaguePage>(), {});
  if (!told.known) makeWay(PageState::Page_Tournaments_ChampionsLeagueHub);
  return told.known;
}

void ChampionsLeagueHub_Slide::OnData(const ChampionsLeagueReply& reply) {
  const PageState page = PageFor(reply);
  if (page != PageState::Page_Empty) {
    const bool isGroups = page == PageState::Page_Tournaments_CL_GroupView;
    return makeWay(page, ChampionsLeaguePage{reply}, isGroups ? reply.ownSlide() : 0);
  }
  // Reached during a season update, before the draw, or when a drawn cup has no usable data, such
  // as the status "group" with an empty first table.
  waiting->ShowEmpty(text(reply.isUpdating ? "Tournaments/season_update"
                          : reply.isDrawn  ? "Game/Error/NoDataAvailable"
                                           : "Matches/NextMatch/WaitingForDraw"),
                     text("Tournaments/Tournaments"),
                     [] { PageManager::Instance().ShowPage(PageState::Page_Tournaments); });
}
