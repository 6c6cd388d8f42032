#include "competitions/ladder/LadderMatch_ClubLoader.h"

#include "core/config/PageState.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"

void LadderMatch_ClubLoader::SetClubData(const LadderRival& rival) {
  card->show(rival, false);
  card->challengeButton->SetLabel(text("Matches/NextMatch/NextMatch"));
  card->challengeButton->ButtonClick = [] { PageManager::Instance().ShowPage(PageState::Page_Next_Match); };
}
