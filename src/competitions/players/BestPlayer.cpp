#include "competitions/players/BestPlayer.h"

#include "platform/Translations.h"
#include "players/PlayerCard.h"
#include "records/clubColour.h"

void BestPlayer::show(const PlayerRanking& ranking, const std::vector<Zarvo::Player>& best) {
  const bool isKnown = !best.empty();
  for (SceneItem* item : {figures, static_cast<SceneItem*>(amountLabel), static_cast<SceneItem*>(buttonShowMore)})
    item->setActive(isKnown);
  noDataLabel->setActive(!isKnown);
  whatLabel->setText(text(ranking.term));
  if (!isKnown) return showNobody();

  const Zarvo::Player& player = best.front();
  const Zarvo::Club club = player.club.value_or(Zarvo::Club());
  ShowPlayer(player);
  guiPlayerSurnameLabel->setPlainText(player.name.fullName);
  model->SetPlayer(inShirtOf(club, player));
  shirt->setKit(club.kit);
  clubLabel->setPlainText(club.name);
  amountLabel->setText(ranking.shown(player));
  clickBehaviour->OnButtonClick = [id = player.id] { PlayerCard::GeneratePlayerCard3D(id); };
  colour_ = colourOf(club);
  Q_EMIT colourChanged();
}

void BestPlayer::showNobody() { clickBehaviour->OnButtonClick = nullptr; }
