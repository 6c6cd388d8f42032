/*
 * Fills one side of the choice between two clubs. SetDataForClub notes the account and whether its
 * club can be kept, and the modal reads both back through UserId and HasClub. If it can't be kept,
 * the button disappears and the rest isn't filled.
 */
#include "first_steps/old_club/ClubSelectionOverview.h"

#include "core/util/Colors.h"
#include "core/util/DateAndTimeHelper.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "platform/scene/childrenOf.h"
#include "players/PlayerCard.h"
#include "records/Club.h"
#include "records/clubColour.h"

void ClubSelectionOverview::SetDataForClub(const Zarvo::OwnedClub& owned) {
  // Noted even without a club, because the modal needs the ids of both accounts for its order.
  userId_ = owned.userId;
  hasClub_ = owned.canBeKept();
  selectButton->setActive(hasClub_);
  if (!hasClub_) return;

  // Dereferenced without a check of its own: canBeKept has to be true by here.
  const Zarvo::Club& club = *owned.club;
  colour_ = colourOf(club.kit);
  second_ = secondColourOf(club.kit);
  // Emitted after both colours are set, so that bindings never see one new and one old.
  Q_EMIT shown();
  shirt->setKit(club.kit);
  clubName->setPlainText(club.name);
  managerName->setPlainText(club.managerName);
  using enum DateAndTimeHelper::TimeConvertOptionsEnum;
  founded->setPlainText(LocalizeHelper::Labelled(
      text("Clubs/Founded"), DateAndTimeHelper::TimeConverter(owned.userCreated, DateMonthAbbrYear)));
  cash->setPlainText(UtilityFunctions::CashToString(double(club.cash), true));
  credits->setPlainText(UtilityFunctions::FormatNumber(double(owned.credits)));
  const QString level = Zarvo::Club::GetLeagueDivisionText(club.league_type, club.league_division);
  league->setPlainText(level.isEmpty() ? "-" : level);
  leagueIcon->setSprite(Zarvo::Club::ClubLeagueTypeIconFromToken(club.league_type));
  selectButton->SetLabel(text("Clubs/Keep club").replace("[club]", RichText::plain(club.name)));

  constexpr double cardScale = 0.72;
  std::size_t number = 0;
  for (SceneItem* place : childrenOf<SceneItem>(*bestPlayers)) {
    // Places and players may differ in number: with three places and five players the first three
    // are shown, with fewer players the last places stay empty.
    if (number == owned.players.size()) break;
    PlayerCard::GeneratePlayerCard2D(0, 0, cardScale, *place, owned.players[number++]);
  }
}
