#include "community/friends/FriendsProfile_CellView.h"

#include "account/OwnClub.h"
#include "core/util/InlineFlags.h"
#include "core/util/Numbers.h"
#include "platform/items/RichText.h"
#include "platform/motion/ItemTween.h"

void FriendsProfile_CellView::SetData(const FriendsProfile_ScrollerData& row) {
  const Zarvo::Club& club = row.club;
  const bool isOwn = club.id == ownClub().id;
  setOwn(isOwn);
  worldRank->setText(club.listRank > 0 ? UtilityFunctions::FormatNumber(club.listRank) : "-");
  profilePicture->SetPicture(club.userId);
  const bool isFromNetwork = isOwn ? !club.facebook_id.isEmpty() : club.is_facebook_friend;
  isFromNetwork ? socialPicture->SetFacebookPicture(club.facebook_id) : socialPicture->Clear();
  shirt->setKit(club.kit);
  managerName->setPlainText(club.managerName);
  const QString social = club.facebook_name.isEmpty() ? QString() : "  ·  " + RichText::plain(club.facebook_name);
  teamName->setText(RichText::plain(club.nameMed) + InlineFlags::getFlag(club.country) + social);
  const auto type = Zarvo::Club::ClubLeagueTypeFromToken(club.LeagueLevelTypeAbbr, club.league_division);
  leagueType->setSprite(Zarvo::Club::ClubLeagueTypeIconFromToken(type));
  leagueLevel->setText(Zarvo::Club::GetLeagueDivisionText(type, club.league_division));

  const bool isFromGame = !isOwn && !club.is_facebook_friend;
  socialIcon->setActive(isFromNetwork);
  zarvoIcon->setActive(isFromGame);
  onAsk_ = row.OnAsk;
  AskToRemove(row.isAsking);
  buttonRemove->ButtonClick = [this] { AskToRemove(true); };
  buttonConfirm->ButtonClick = [remove = row.OnRemove, user = club.userId] { remove(user); };
  if (!isFromGame) buttonRemove->setActive(false);
}

void FriendsProfile_CellView::AskToRemove(bool isAsking) {
  onAsk_(isAsking);
  tweens().cancelCalls(*this);
  tweens().cancel(*buttonConfirm);
  buttonConfirm->setActive(isAsking);
  buttonRemove->setActive(!isAsking);
  if (!isAsking) return;
  buttonConfirm->setLocalScale({1, 0});
  tween::scaleTo(*buttonConfirm, 1, 0.2).ease(ease::outQuad);
  tween::after(*this, CONFIRM_TIME_OUT, [this] { AskToRemove(false); });
}
