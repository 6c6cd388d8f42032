#include "competitions/players/TopPlayerCellView.h"

#include "account/OwnClub.h"
#include "platform/Translations.h"

void TopPlayerCellView::SetData(const TopPlayerRow& row) {
  const Zarvo::Club club = row.player.club.value_or(Zarvo::Club());
  isSold_ = club.id == 0;
  setOwn(!isSold_ && club.id == ownClub().id);
  placeLabel->setText(QString::number(row.place));
  photoForFace->SetTexture(inShirtOf(club, row.player));
  playerNameLabel->setPlainText(row.player.name.fullName);
  photoForShirt->setKit(isSold_ ? std::nullopt : club.kit);
  clubNameLabel->setPlainText(isSold_ ? text("Players/Stamps/Sold") : club.name);
  clubOwnerLabel->setPlainText(isSold_ ? QString() : club.managerName);
  amountLabel->setText(row.amount);
  Q_EMIT shown();
}
