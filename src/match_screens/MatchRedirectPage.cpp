#include "match_screens/MatchRedirectPage.h"

#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "core/util/Replies.h"
#include "platform/Translations.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"

MatchRedirectPage::Way MatchRedirectPage::WayFor(const MatchInfo& match) {
  if (match.isAhead && match.isPrepared != true) return {PageState::Page_PreMatch, false};
  if (match.isBegun && !match.isAhead) return {PageState::Page_MatchCenter, match.isLive == false};
  if (match.isAhead || match.hasClubs) return {PageState::Page_MatchCenter, true};
  return {};
}

void MatchRedirectPage::OnShow() {
  _matchId = PageManager::Instance().GetPageOptions().Get<MatchPage>().match;
  waiting->LoadWholeOnce({"match/get-match-info", {{"match_id", QString::number(_matchId)}}},
                         wholeTo<MatchInfo>([this](const MatchInfo& match) { OnMatchInfo(match); }));
}

void MatchRedirectPage::OnMatchInfo(const MatchInfo& match) {
  const Way way = WayFor(match);
  if (way.page == PageState::Page_Empty) {
    return ModalConfig::PopErrorMessage(text("Game/Error/Match could not be found"), true);
  }
  if (way.hasMusic) sounds().preMatchMusic.Play();
  // The next page needs not load it again.
  PageManager::Instance().ShowPage(way.page, MatchPage{.match = _matchId, .known = match.reply}, false);
}
