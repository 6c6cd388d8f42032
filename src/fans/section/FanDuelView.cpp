#include "fans/section/FanDuelView.h"

#include "fans/league/claimFanReward.h"
#include "platform/Translations.h"
#include "records/clubColour.h"
#include "ui/widgets/keepTrue.h"

namespace {

QColor showFans(const Zarvo::Franchise& club, TeamFigures& fans, ShirtPicture& shirt, Label& name) {
  fans.ShowRivals(club.kit, club.name);
  for (PlayerModel* fan : {fans.captain, fans.second, fans.third}) fan->PlayerPose("arms_up");
  shirt.SetKit(club.kit);
  name.setPlainText(club.nameMed);
  return colourOf(club.kit);
}

}  // namespace

void FanDuelView::Show(const FanDuel& duel) {
  homeColour_ = showFans(duel.rivals[0], *homeFans, *homeTeamTshirt, *questHomeTeamName);
  awayColour_ = showFans(duel.rivals[1], *awayFans, *awayTeamTshirt, *questAwayTeamName);
  homeShare_ = duel.homeShare();
  isWon_ = duel.isClaimable;
  Q_EMIT shown();
  questHomeTeamPoints->setText(duel.shownScore(0));
  questAwayTeamPoints->setText(duel.shownScore(1));
  questDescription->setText(duel.description());
  questGiftImg->setSprite(ConfigManager::Instance().rarityConfig.GetChest(duel.chestRarity + 1));
  buttonClaimReward->setActive(isWon_);
  buttonClaimReward->ButtonClick = [this, rarity = duel.chestRarity + 1] { ClaimReward(rarity); };
  questTimer->setActive(!isWon_);
  if (isWon_) return;
  questTimer->splitterDays = "d ";
  questTimer->SetTextAround(text("Clubs/FanSection/fanduel_endsin"));
  questTimer->ResetSeconds(double(duel.ends)).Play();
  if (duel.ends > 0) comesDueIn(duel.ends);
}

void FanDuelView::ClaimReward(int chestRarity) { claimFanReward(*buttonClaimReward, "fan", chestRarity); }
