/*
 * Joins the pitch, the list, the side panel and the mentality slider. Picks by click or drag end
 * in Select, which opens the panel, and DeselectPlayer undoes it. Changes of the line-up go
 * through tacticsField, whose OnFieldChange then renews list, formation and strength. picked_ and
 * newPlayer_ are 0 when there is nobody, and strength_ is empty while there is no earlier value to
 * compare with. The handlers are set in componentComplete, before OnData brings in the first team.
 */
#include "tactics/page/Tactics_Slide.h"

#include "core/sound/SoundConfig.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "players/PlayerCard.h"
#include "players/PlayerDeals.h"
#include "services/offers/DeltaDNA_Engage.h"
#include "tactics/lineup/Formation.h"
#include "tactics/lineup/LineUpSaver.h"
#include "tactics/presets/TacticsPresetSelect_ModalContent.h"
#include "tactics/record/StrengthRecord.h"
#include "tactics/record/TacticsLineupConfetti_ModalContent.h"
#include "ui/lessons/FirstDay.h"
#include "ui/lessons/FirstTransfer.h"
#include "ui/navigation/PageManager.h"

void Tactics_Slide::componentComplete() {
  Slide::componentComplete();
  sidebar->setActive(false);
  tacticsField->OnFieldChange = [this] { OnFieldChange(); };
  tacticsField->OnPositionClickedOnField = [this](LineUp::Position place) { ClickPlace(place); };
  tacticsList->OnPlayerClickedOnList = [this](qint64 player) { Pick(player); };
  tacticsSlider->OnStance = [this](int mentality) { tacticsField->SetFieldStance(mentality); };
  tacticsSlider->SetUpSlider(false);
  sidebar->closeButton->ButtonClick = [this] {
    sounds().generalClose.Play();
    DeselectPlayer();
  };
  // picked_ is read at the click, so these buttons act on whoever the panel shows by then.
  sidebar->playerFaceButton->ButtonClick = [this] { PlayerCard::GeneratePlayerCard3D(picked_); };
  sidebar->removeButton->ButtonClick = [this] { tacticsField->RemovePlayerFromField(picked_); };
  button_Refresh->ButtonClick = [this] { SetTeam(); };
  PlayerDeals::Instance().OnPlayerTrained.add(*this, [this](const Zarvo::Player& player) { OnPlayerTrained(player); });
  flyingMan->playerAt = [this](QPointF finger) { return PlayerAt(finger); };
  flyingMan->isGrip = [](QPointF finger) {
    const auto* row = pointer().itemUnder<TacticsPlayerRow>(finger);
    // A row can be dragged by its grip alone, which must be the topmost item under the finger.
    return row && pointer().itemUnder<SceneItem>(finger) == row->grip;
  };
  flyingMan->onPick = [this](qint64 player) { Pick(player, true); };
  flyingMan->onDrop = [this](qint64 player, QPointF finger) { return DropPlayer(player, finger); };
  flyingMan->onLetGo = [this] { DeselectPlayer(); };
}

void Tactics_Slide::onDisable() {
  LineUpSaver::Instance().Flush();
  newPlayerLesson_.pageIsLeft();
  Slide::onDisable();
}

void Tactics_Slide::OnData(const TacticsReply& reply) {
  // The side panel subtracts the time since this moment from an injury, so it has to be set anew
  // with each reply that is shown.
  loadedAt_ = gameClock().unixTime();
  std::vector<LineUp::Player> players = reply.players;
  // The lesson starts from an empty pitch, whatever places the server tells.
  if (LineUpLesson::beginsEmpty()) {
    for (LineUp::Player& player : players) player.fieldPositionEnum = LineUp::Player::NONE;
  }
  // Has to be known before InitField, because OnFieldChange uses it to show him alone in the list.
  newPlayer_ = NewPlayerLesson::player(LineUp(players));
  if (!newPlayer_ && FirstTransfer::step() == FirstTransfer::Step::LineUp) newPlayerLesson_.end();  // injured
  tacticsField->InitField(LineUp(std::move(players)), false);
  tacticsSlider->StartSliderValue(reply.tactics.mentality);
  Q_EMIT lineUpEnters();
  lineUpLesson_.begin(*button_Refresh, {tacticsField, tacticsList, tacticsSlider});
  const CellView* firstRow = tacticsList->tacticsScroller->CellViewAt(0);
  // While the lesson lasts he is the only player in the list, so the first row is his.
  if (newPlayer_ && firstRow) newPlayerLesson_.pointAt(*firstRow);

  using namespace Zarvo::DeltaDNA_Engage;
  if (FirstTransfer::isGiftOver()) Engage(DecisionPoints::TACTICS);
}

/// Whether both tell the same of everybody. What is left of an injury counts by itself.
static bool isSameTeam(const LineUp& one, const LineUp& other) {
  const auto shown = [](const LineUp::Player& player) {
    // The remaining seconds of an injury are left out; otherwise two replies would differ just
    // because time has passed. Whether he can play is compared, so a recovery is noticed.
    return std::tuple(player.id, player.fieldPositionEnum, player.skills, player.routine, player.status.canPlay(),
                      player.status.red);
  };
  // Compares in the order of the squads, so the same players in another order count as a change.
  return std::ranges::equal(one.squad(), other.squad(), {}, shown, shown);
}

bool Tactics_Slide::Refresh(const TacticsReply& reply) {
  // While a change is being saved the reply may still hold the old team, and during a lesson a new
  // team would disturb it. On false the page leaves its other parts as they are too.
  if (LineUpSaver::Instance().IsBusy() || newPlayer_ || lineUpLesson_.isRunning()) return false;
  LineUp now(reply.players);
  if (picked_ && isSameTeam(now, tacticsField->GetLineUp())) return false;  // nothing moves beside the open panel
  loadedAt_ = gameClock().unixTime();
  // With no earlier value, OnFieldChange sets the new strength without counting or sound.
  strength_.reset();  // nobody has earned the difference
  ShowAnew(std::move(now));
  tacticsSlider->StartSliderValue(reply.tactics.mentality);
  return true;
}

/// A player was trained on his card. The side panel and the team's strength follow.
void Tactics_Slide::OnPlayerTrained(const Zarvo::Player& trained) {
  // Works on a copy of the squad, so places and status stay as they are on the pitch. strength_ is
  // kept, unlike in Refresh, so the gain from the training is shown.
  std::vector<LineUp::Player> squad = tacticsField->GetLineUp().squad();
  const auto known = std::ranges::find(squad, trained.id, &LineUp::Player::id);
  if (known == squad.end()) return;
  known->skills = trained.skills;
  known->skillSum = trained.skillSum;
  ShowAnew(LineUp(std::move(squad)));
}

void Tactics_Slide::ShowAnew(LineUp lineUp) {
  // The field change that follows InitField deselects the player, so his id is kept and he is
  // selected again, without the sound of a pick. With 0 Select finds nobody and does nothing.
  const qint64 picked = picked_;
  tacticsField->InitField(std::move(lineUp), false);
  Select(picked);
}

void Tactics_Slide::SetTeam() {
  lineUpLesson_.wayIsFound();
  const auto apply = [this](const LineUp& lineUp) {
    tacticsField->RefreshField(lineUp);
    TellFormation(lineUp);
    lineUpLesson_.teamIsSet();
  };
  openModal(TacticsPresetModal{.lineUp = tacticsField->GetLineUp(), .onApply = {*this, apply}},
            {*this, [this] { lineUpLesson_.showWay(); }});
}

void Tactics_Slide::TellFormation(const LineUp& lineUp) {
  constexpr double stays = 0.9, way = 100;
  autosetFormation->setText(Formations::nameOf(lineUp.formation()));
  // A second team set within about a second starts the notice from the beginning.
  tweens().cancel(*autosetImg);
  autosetImg->setActive(true);
  autosetImg->setOpacity(0);
  autosetImg->setLocalPosition({-way, 0});
  tween::moveXTo(*autosetImg, 0, 0.3).ease(ease::outCirc);
  tween::fadeTo(*autosetImg, 1, 0.1);
  // It has slid in after 0.3 seconds, rests until 0.9 and is gone at 1.1.
  tween::moveXTo(*autosetImg, way, 0.2).delay(stays).ease(ease::outCirc);
  tween::fadeTo(*autosetImg, 0, 0.2).delay(stays).onEnd([this] { autosetImg->setActive(false); });
}

LessonGain Tactics_Slide::GainNow() const {
  const bool isFirstTeam = lineUpLesson_.isRunning(), isFirstDay = FirstDay::isOn();
  // In the lesson of the first line-up the gain both stays and shines again. A new player makes it
  // stay, except on the first day, when it shines again instead.
  return {.stays = isFirstTeam || (newPlayer_ && !isFirstDay), .shinesAgain = isFirstTeam || isFirstDay};
}

void Tactics_Slide::OnFieldChange() {
  // Must be read first, as DeselectPlayer and the check of the newcomer below may both end the
  // lesson.
  const LessonGain lesson = GainNow();  // which may end with this change
  DeselectPlayer();
  const LineUp& lineUp = tacticsField->GetLineUp();
  const LineUp::Player* newcomer = lineUp.find(newPlayer_);
  // Any place will do, the bench included. The lesson has to end before the list is set, or the
  // list would go on showing him alone.
  if (newcomer && newcomer->fieldPositionEnum != LineUp::Player::NONE) EndNewPlayerLesson();
  tacticsList->SetPlayerList(lineUp, newPlayer_);
  formation->setText(Formations::nameOf(lineUp.formation()));
  Q_EMIT lineUpChanged();
  const int now = lineUp.strength();
  // Empty at the first call and after Refresh; then there is no gain to show.
  const std::optional<int> before = std::exchange(strength_, now);
  if (before) return ChangeStrength(*before, now, lesson);
  strength->SetStrength(now);  // as the page opens
  StrengthRecord::see(now);
}

void Tactics_Slide::ChangeStrength(int before, int now, LessonGain lesson) {
  strength->AnimateTeamStrength(before, now, lesson);
  const bool isBusy = PageManager::Instance().IsCovered() || lineUpLesson_.isRunning();
  const bool isRecord = StrengthRecord::isBeaten(before, now) && isReady();  // a team that cannot play has none
  // A record is celebrated once in the life of this slide. One that comes under an open dialog or
  // during the lesson isn't kept here either, so a later change can still bring the celebration.
  if (!isRecord || strengthLineUpShownOnce_ || isBusy) return;
  strengthLineUpShownOnce_ = true;
  StrengthRecord::keep(now);
  const LineUp& lineUp = tacticsField->GetLineUp();
  TacticsLineupConfettiModal record{.strength = now, .stars = {}};
  for (const qint64 star : lineUp.stars()) record.stars.push_back(*lineUp.find(star));
  openModal(record);
}

// --- Picking players up, and putting them down ---

const LineUp::Player* Tactics_Slide::PlayerAt(QPointF finger) const {
  // Nobody can be picked through a dialog or from a slide that isn't the current one.
  if (!IsCurrentSlide() || PageManager::Instance().IsCovered()) return nullptr;
  const LineUp& lineUp = tacticsField->GetLineUp();
  if (const auto* row = pointer().itemUnder<TacticsPlayerRow>(finger)) return lineUp.find(row->PlayerId());
  const auto* place = pointer().itemUnder<FieldPositionBox>(finger);
  return place ? lineUp.at(place->GetBoxPosition()) : nullptr;
}

void Tactics_Slide::Pick(qint64 player, bool isDragged) {
  if (Select(player, isDragged)) sounds().tacticsTabPlayerSelected.Play();
}

bool Tactics_Slide::Select(qint64 player, bool isDragged) {
  // An id that isn't in the squad changes nothing, and Pick then stays silent.
  const LineUp::Player* picked = tacticsField->GetLineUp().find(player);
  if (!picked) return false;
  picked_ = player;
  tacticsField->ShowPositions(player);
  // The panel takes the place of the list; DeselectPlayer brings the list back.
  tacticsList->setActive(false);
  if (player == newPlayer_) {
    // In the lesson of the new player the hint moves on from his row to the place of the one he
    // should replace.
    const LineUp::Player* weakest = NewPlayerLesson::whomToReplace(tacticsField->GetLineUp(), player);
    if (weakest) newPlayerLesson_.pointAt(*tacticsField->At(weakest->fieldPositionEnum));
  }
  sidebar->Show(*picked, double(gameClock().unixTime() - loadedAt_), isDragged);
  // Held until DeselectPlayer. A new way to close the panel must go through there, or the hold
  // remains.
  pageHold_.set(true);
  return true;
}

/// On a place of the pitch or the bench the player is put there. On the sidebar, which covers the list of the other
/// players, he is taken off.
bool Tactics_Slide::DropPlayer(qint64 player, QPointF finger) {
  if (const auto* place = pointer().itemUnder<FieldPositionBox>(finger)) {
    // False when the line-up refuses the move, for instance for a twelfth starter.
    return tacticsField->SetPlayerFieldBox(place->GetBoxPosition(), player);
  }
  const bool isTakenOff =
      pointer().itemUnder<Tactics_Sidebar>(finger) && tacticsField->GetLineUp().find(player)->onField;
  if (isTakenOff)
    tacticsField->RemovePlayerFromField(player);
  else
    sounds().tacticsTabPlayerSelected.Play();
  return isTakenOff;
}

void Tactics_Slide::ClickPlace(LineUp::Position place) {
  if (const qint64 player = picked_) {
    tacticsField->SetPlayerFieldBox(place, player);
    // After a move that was done, OnFieldChange has put him down already and this does nothing.
    // After a refused one, such as a click on his own place, it closes the panel.
    DeselectPlayer();
    sounds().tacticsTabPlayerTabPlayerDeselected.Play();
  } else if (const LineUp::Player* there = tacticsField->GetLineUp().at(place)) {
    Pick(there->id);
  }
}

void Tactics_Slide::DeselectPlayer() {
  // Whoever calls this with nobody picked leaves list and lesson untouched, so it may be called
  // twice.
  if (!std::exchange(picked_, 0)) return;
  sidebar->setActive(false);
  tacticsList->setActive(true);
  tacticsField->HidePositions();
  pageHold_.set(false);
  // Closing the panel without giving the new player a place ends his lesson too. The list showed
  // him alone and has to be filled with the others again.
  if (!newPlayer_) return;
  EndNewPlayerLesson();
  tacticsList->SetPlayerList(tacticsField->GetLineUp());
}

/// The new player has his place, or the user has decided otherwise.
void Tactics_Slide::EndNewPlayerLesson() {
  // From here on the list shows everybody beside the pitch, and Refresh is no longer held back by
  // the newcomer.
  newPlayer_ = 0;
  newPlayerLesson_.end();
}
