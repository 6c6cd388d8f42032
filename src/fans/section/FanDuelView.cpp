#include "fans/section/FanDuelView.h"

#include "fans/league/claimFanReward.h"
#include "platform/Translations.h"
#include "records/clubColour.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

QColor showFans(const Zarvo::Franchise& club, TeamFigures& fans, ShirtPicture& shirt, Label& name) {
  fans.showRivals(club.kit, club.name);
  for (PlayerModel* fan : {fans.captain, fans.second, fans.third}) fan->PlayerPose("arms_up");
  shirt.setKit(club.kit);
  name.setPlainText(club.nameMed);
  return colourOf(club.kit);
}

}  // namespace

/// A chest that can be claimed is for the duel before, while the server already tells the rival and the score of the
/// next one. So only the winners are shown then, on both sides.
void FanDuelView::Show(const FanDuel& duel) {
  isWon_ = duel.isClaimable;
  Zarvo::Franchise away = duel.rivals[isWon_ ? 0 : 1];
  if (isWon_) away.name = away.nameMed;  // with another name the same fans get other faces
  homeColour_ = showFans(duel.rivals[0], *homeFans, *homeTeamTshirt, *questHomeTeamName);
  awayColour_ = showFans(away, *awayFans, *awayTeamTshirt, *questAwayTeamName);
  homeShare_ = duel.homeShare();
  Q_EMIT shown();
  questHomeTeamPoints->setText(duel.shownScore(0));
  questAwayTeamPoints->setText(duel.shownScore(1));
  for (SceneItem* rivalry :
       std::initializer_list<SceneItem*>{questHomeTeamPoints, questAwayTeamPoints, questAwayTeamName, awayTeamTshirt}) {
    rivalry->setActive(!isWon_);
  }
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
