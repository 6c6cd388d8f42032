#include "tactics/page/Tactics_Slide.h"

#include "core/config/ConfigManager.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Stage.h"
#include "tactics/lineup/Formation.h"
#include "tactics/lineup/LineUpSaver.h"
#include "tactics/presets/TacticsPresetSelect_ModalContent.h"
#include "ui/navigation/PageManager.h"

void Tactics_Slide::componentComplete() {
  Slide::componentComplete();
  sidebar->setActive(false);
  flyingMan->setActive(false);
  tacticsField->OnFieldChange = [this] { OnFieldChange(); };
  tacticsField->OnPositionClickedOnField = [this](LineUp::Position place) { ClickPlace(place); };
  tacticsList->OnPlayerClickedOnList = [this](qint64 player) { Pick(player); };
  tacticsSlider->OnStance = [this](int mentality) { tacticsField->SetFieldStance(mentality); };
  tacticsSlider->SetUpSlider(false);
  sidebar->closeButton->ButtonClick = [this] { DeselectPlayer(); };
  sidebar->removeButton->ButtonClick = [this] {
    tacticsField->RemovePlayerFromField(picked_);
    DeselectPlayer();
  };
  button_Refresh->ButtonClick = [this] {
    const auto apply = [this](const LineUp& lineUp) { tacticsField->RefreshField(lineUp); };
    openModal(TacticsPresetModal{.lineUp = tacticsField->lineUp(), .onApply = {*this, apply}});
  };
  eachFrame([this] { FollowFinger(); });
}

void Tactics_Slide::onDisable() {
  LineUpSaver::Instance().Flush();
  Slide::onDisable();
}

void Tactics_Slide::OnData(const TacticsReply& reply) {
  loadedAt_ = gameClock().unscaledTime();
  tacticsField->InitField(reply.players, false);
  tacticsSlider->StartSliderValue(reply.tactics.mentality);
}

void Tactics_Slide::OnFieldChange() {
  const LineUp& lineUp = tacticsField->lineUp();
  tacticsList->SetPlayerList(lineUp);
  formation->setText(Formations::nameOf(lineUp.formation()));
  const int now = lineUp.strength();
  const std::optional<int> before = std::exchange(strength_, now);
  if (!before) return strength->SetStrength(now);  // as the page opens
  strength->AnimateTeamStrength(*before, now);
  const auto& sounds = ConfigManager::Instance().soundConfig;
  (now > *before ? sounds.tacticsPlayerLineupStrengthIncreased : sounds.tacticsPresetTacticsClickedNotBetter).Play();
}

// --- Picking players up, and putting them down ---

void Tactics_Slide::FollowFinger() {
  if (pointer().touches().empty()) return;
  const Touch& finger = pointer().touches().front();
  const bool isLifted = finger.phase == Touch::Phase::Ended, isLost = finger.phase == Touch::Phase::Cancelled;
  if (isDragging_) {
    if (isLost) return DeselectPlayer();
    MoveFlyingMan(finger.position);
    if (isLifted) DropPlayer(finger);
  } else if (finger.phase == Touch::Phase::Began) {
    BeginPress(finger);
  } else if (isLifted || isLost) {
    press_.reset();
  } else if (press_ && gameClock().time() - press_->time > longPress) {
    PickPlayerToDrag(finger);
  }
}

void Tactics_Slide::BeginPress(const Touch& finger) {
  press_.reset();
  if (!IsCurrentSlide() || PageManager::Instance().IsCovered()) return;
  qint64 player = 0;
  if (const auto* row = pointer().itemUnder<TacticsPlayerRow>(finger.position)) player = row->player();
  if (const auto* place = pointer().itemUnder<FieldPositionBox>(finger.position)) {
    const LineUp::Player* there = tacticsField->lineUp().at(place->GetBoxPosition());
    if (there) player = there->id;
  }
  if (player) press_ = {gameClock().time(), finger.position, player};
}

/// A finger that has wandered off scrolls or swipes. It may come back.
void Tactics_Slide::PickPlayerToDrag(const Touch& finger) {
  constexpr double reach = 20;  // pixels
  const QPointF way = finger.position - press_->position;
  if (std::abs(way.x()) > reach || std::abs(way.y()) > reach) return;
  const qint64 player = std::exchange(press_, std::nullopt)->player;
  pointer().letGo();
  Pick(player);
  isDragging_ = true;
  tweens().cancel(*flyingMan);
  flyingMan->SetTexture(*tacticsField->lineUp().find(player));
  flyingMan->setActive(true);
  MoveFlyingMan(finger.position);
  home_ = flyingMan->localPosition();
}

void Tactics_Slide::MoveFlyingMan(QPointF position) {
  const QSizeF screen = stage().screenSize();
  flyingMan->setWorldPosition((position - QPointF(screen.width(), screen.height()) / 2) / stage().canvasScale());
}

void Tactics_Slide::DropPlayer(const Touch& finger) {
  const qint64 player = picked_;
  const auto* place = pointer().itemUnder<FieldPositionBox>(finger.position, flyingMan);
  const bool isTakenOff =
      pointer().itemUnder<Tactics_Sidebar>(finger.position, flyingMan) && tacticsField->lineUp().find(player)->onField;
  DeselectPlayer();
  if (isTakenOff) return tacticsField->RemovePlayerFromField(player);
  if (place && tacticsField->SetPlayerFieldBox(place->GetBoxPosition(), player)) return;
  ConfigManager::Instance().soundConfig.tacticsTabPlayerSelected.Play();
  flyingMan->setActive(true);  // back to where he came from
  tween::moveTo(*flyingMan, home_, 0.2).ease(ease::outCubic).onEnd([this] { flyingMan->setActive(false); });
}

void Tactics_Slide::Pick(qint64 player) {
  const LineUp::Player* picked = tacticsField->lineUp().find(player);
  if (!picked) return;
  picked_ = player;
  tacticsField->ShowPositions(player);
  tacticsList->setActive(false);
  sidebar->Show(*picked, gameClock().unscaledTime() - loadedAt_);
  PageManager::BlockSliding();
  ConfigManager::Instance().soundConfig.tacticsTabPlayerSelected.Play();
}

void Tactics_Slide::ClickPlace(LineUp::Position place) {
  if (const qint64 player = picked_) {
    DeselectPlayer();
    tacticsField->SetPlayerFieldBox(place, player);
    ConfigManager::Instance().soundConfig.tacticsTabPlayerTabPlayerDeselected.Play();
  } else if (const LineUp::Player* there = tacticsField->lineUp().at(place)) {
    Pick(there->id);
  }
}

void Tactics_Slide::DeselectPlayer() {
  picked_ = 0;
  isDragging_ = false;
  flyingMan->setActive(false);
  sidebar->setActive(false);
  tacticsList->setActive(true);
  tacticsField->HidePositions();
  PageManager::UnblockSliding();
}
