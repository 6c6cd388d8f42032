#include "match_screens/MatchRedirectPage.h"

#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "core/util/Json.h"
#include "platform/Translations.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

MatchRedirectPage::Way MatchRedirectPage::wayFor(const Json& reply) {
  if (!CheckIfJTokenExists(reply, "data")) return {};
  const Json& data = reply["data"];
  const auto says = [&](const char* key, bool expected) {
    if (!CheckIfJTokenExists(data, key)) return false;
    bool value = false;
    read(data[key], value);
    return value == expected;
  };
  if (CheckIfJTokenExists(data, "prematch")) {
    return says("prep_status", true) ? Way{PageState::Page_MatchCenter, true} : Way{PageState::Page_PreMatch, false};
  }
  if (CheckIfJTokenExists(data, "match")) return {PageState::Page_MatchCenter, says("is_live", false)};
  if (CheckIfJTokenExists(data, "home_team")) return {PageState::Page_MatchCenter, true};
  return {};
}

void MatchRedirectPage::OnShow() {
  _matchId = PageManager::Instance().GetPageOptions().Get<MatchPage>().match;
  waiting->LoadWholeOnce({"match/get-match-info", {{"match_id", QString::number(_matchId)}}},
                         [this](const Json& reply) { OnMatchInfo(reply); });
}

void MatchRedirectPage::OnMatchInfo(const Json& reply) {
  const Way way = wayFor(reply);
  if (way.page == PageState::Page_Empty) {
    return ModalConfig::PopErrorMessage(text("Game/Error/Match could not be found"), true);
  }
  if (way.hasMusic) sounds().preMatchMusic.Play();
  // The next page needs not load it again.
  PageManager::Instance().ShowPage(way.page, MatchPage{.match = _matchId, .known = reply}, false);
}
