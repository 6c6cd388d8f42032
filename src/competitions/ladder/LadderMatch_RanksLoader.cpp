#include "competitions/ladder/LadderMatch_RanksLoader.h"

#include "account/OwnClub.h"

void LadderMatch_RanksLoader::SetRanksData(const LadderReply& ladder) {
  clubName->setPlainText(ownClub().nameMed);
  worldRank->SetLabel(LadderReply::rankText(ladder.globalRank));
  countryRank->SetLabel(LadderReply::rankText(ladder.countryRank));
  leagueRank->SetLabel(LadderReply::rankText(ladder.divisionRank));
}
