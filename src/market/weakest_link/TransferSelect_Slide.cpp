/*
 * Lets the user point out which player of his line-up is to be replaced, and passes him to the
 * transfer page as a wish. OnShow fetches the suggestion first and the team second; ShowTeam then
 * fills the pitch, starts the lesson where one is due and calls ShowChoice. The methods share
 * currentSelectedPlayer_, from which ShowChoice draws the card, the circles and the arrow. Once
 * the lesson has set weakest_, SelectPlayer turns down stronger players.
 */
#include "market/weakest_link/TransferSelect_Slide.h"

#include "account/DataManager.h"
#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "core/util/StaffMembers.h"
#include "market/search/TransferReply.h"
#include "platform/Translations.h"
#include "players/TransferWishes.h"
#include "tactics/page/TacticsReply.h"
#include "ui/lessons/FirstTransfer.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"

void TransferSelect_Slide::componentComplete() {
  Slide::componentComplete();
  arrow->setActive(false);
  // ShowTeam reads this hidden state as the sign of its first run, and a lesson begins on no
  // other.
  mainObject->setActive(false);
  selectButton->ButtonClick = [this] { SelectNewPlayer(); };
  playersOnField->OnPositionClickedOnField = [this](LineUp::Position place) {
    if (const LineUp::Player* player = playersOnField->GetLineUp().at(place)) SelectPlayer(*player);
  };
}

void TransferSelect_Slide::OnShow() {
  waiting->LoadOnce<TransferReply>([this](const TransferReply& weakest) {
    if (!weakest.transfers.empty()) currentSelectedPlayer_ = weakest.transfers.front();
    suggested_ = currentSelectedPlayer_ ? currentSelectedPlayer_->id : 0;
    waiting->Load<TacticsReply>([this](const TacticsReply& team) { ShowTeam(team); });
  });
}

void TransferSelect_Slide::ShowTeam(const TacticsReply& reply) {
  constexpr bool isOnlyShown = true;  // nothing that happens here changes the line-up
  // Must be read before the next line shows the content, or no lesson would ever begin.
  const bool isFirst = !mainObject->isActive();
  mainObject->setActive(true);
  playersOnField->InitField(LineUp(reply.players), isOnlyShown);
  playersOnField->SetFieldStance(reply.tactics.mentality);
  const auto* chosen = currentSelectedPlayer_ ? playersOnField->GetLineUp().find(currentSelectedPlayer_->id) : nullptr;
  if (chosen) currentSelectedPlayer_ = *chosen;  // the player may have been trained
  // The lesson clears the choice, so it has to come before ShowChoice, which then hides the card
  // and the button.
  if (isFirst && FirstTransfer::step() == FirstTransfer::Step::ChooseWeakest) BeginLesson();
  ShowChoice();
}

void TransferSelect_Slide::BeginLesson() {
  std::vector<const LineUp::Player*> starters = playersOnField->GetLineUp().starters();
  std::erase_if(starters, [](const auto* player) { return player->status.red > 0 || player->status.injury > 0; });
  // Among equals the first starter wins: 61, 48, 48 gives the first 48. An empty list gives end(),
  // and then the lesson moves on to its next step with weakest_ unset.
  const auto weakest = std::ranges::min_element(starters, {}, &LineUp::Player::TopSkillValue);
  if (weakest == starters.end()) return FirstTransfer::goOnWith(FirstTransfer::Step::Search);
  weakest_ = (*weakest)->TopSkillValue();
  currentSelectedPlayer_.reset();
  const FieldPositionBox* place = playersOnField->At((*weakest)->fieldPositionEnum);
  const auto showHim = [this, place] {
    if (!currentSelectedPlayer_) hand_.pointBeside(*place);
  };
  openModal(StaffModal{.personnelType = StaffMembers::SPORTING_DIRECTOR,
                       .mainText = text("Staff/Staff_modals/Select our weakest link"),
                       .buttonText = text("Misc/Buttons/Okay")},
            {*this, showHim});
}

void TransferSelect_Slide::EndLesson() {
  FirstTransfer::goOnWith(FirstTransfer::Step::Search);
  playerCard->ToggleCollider(false);
  hand_.pointBeside(*selectButton);
}

void TransferSelect_Slide::SelectPlayer(const Zarvo::Player& player) {
  // Equal skill passes: with 48 in weakest_, a tap on a 48 counts and one on a 49 does nothing.
  if (weakest_ && player.TopSkillValue() > *weakest_) return;
  sounds().generalClickOnButtonDown.Play();
  currentSelectedPlayer_ = player;
  ShowChoice();
  // Comes after ShowChoice, since the hand points at a button that is hidden until somebody is
  // chosen.
  if (weakest_) EndLesson();
}

void TransferSelect_Slide::ShowChoice() {
  for (SceneItem* item : std::initializer_list<SceneItem*>{playerCard, selectButton}) {
    item->setActive(currentSelectedPlayer_.has_value());
  }
  weakestSign->setActive(currentSelectedPlayer_ && currentSelectedPlayer_->id == suggested_);
  if (!currentSelectedPlayer_) return;
  playerCard->GenerateCardInfo(*currentSelectedPlayer_);
  // Goes through all the places, so that the circle of the former choice turns back to normal.
  for (const LineUp::Position position : LineUp::places()) {
    FieldPositionBox* place = playersOnField->At(position);
    const LineUp::Player* player = playersOnField->GetLineUp().at(position);
    const bool isChosen = player && player->id == currentSelectedPlayer_->id;
    isChosen ? place->SelectedCircle() : place->NormalCircle();
    if (isChosen) PointAt(*place);
  }
}

/// From above, but for the forwards, who stand at the upper edge.
void TransferSelect_Slide::PointAt(FieldPositionBox& place) {
  const bool isForward = lineOf(place.GetBoxPosition()) == Line::Attack && !LineUp::isBench(place.GetBoxPosition());
  arrow->setActive(!LineUp::isBench(place.GetBoxPosition()));
  // The new parent comes first, as the position that follows is relative to it. Forwards get the
  // arrow at -62, turned by 180 degrees; the others get it at 66, unturned.
  arrow->setSceneParent(&place, false);
  arrow->setLocalPosition({0, isForward ? -62.0 : 66.0});
  arrow->setTurn({0, 0, isForward ? 180.0f : 0.0f});
}

void TransferSelect_Slide::SelectNewPlayer() {
  if (!currentSelectedPlayer_) return;
  *transferWishes = {.like = *currentSelectedPlayer_, .isOwn = true};
  PageManager::Instance().ShowPage(PageState::Page_Transfer);
}
