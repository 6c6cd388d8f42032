/*
 * Lets the manager plan moves and tactics for a running match and sends them together. Moves are
 * made at once in the field's own line-up and noted in moves_, while tactics gather in wanted_;
 * the match itself changes only through Submit(). Nearly every step ends in LeadOn(), which
 * decides whether the submit button can be pressed. When the match moves away from what the plan
 * was based on, Follow() has the modal closed and opened anew.
 */
#include "match_screens/live_tactics/LiveTactics_ModalContent.h"

#include "account/OwnClub.h"
#include "core/sound/SoundConfig.h"
#include "core/util/LocalizeHelper.h"
#include "ui/modals/Messages.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/LoadingSpinner.h"
#include "ui/navigation/PageManager.h"

namespace {

/// Every player where one has seen him last.
std::vector<LineUp::Player> standing(const MatchController& match) {
  std::vector<LineUp::Player> players = match.ToldTeamOf(match.MyTeam());
  // The line-up built from this goes by fieldPositionEnum, so the place in the match is written
  // over it, in a copy.
  for (LineUp::Player& player : players) player.fieldPositionEnum = player.matchPositionEnum;
  return players;
}

bool isSameTeam(const std::vector<LineUp::Player>& before, const std::vector<LineUp::Player>& now) {
  // Compares places pair by pair, so both lists must hold the players in the same order. Lists of
  // different length count as different.
  return std::ranges::equal(before, now, {}, &LineUp::Player::fieldPositionEnum, &LineUp::Player::fieldPositionEnum);
}

std::vector<QString> namesOf(QString (*nameOf)(int), int count) {
  std::vector<QString> names;
  for (int value = 1; value <= count; ++value) names.push_back(nameOf(value));
  return names;
}

}  // namespace

void LiveTactics_ModalContent::Set(const LiveTacticsModal& opened) {
  opened_ = opened;
  MatchController& match = *opened.match;
  const Zarvo::MatchClub& club = match.MyTeam();
  // Starts equal to what is played now, so that ordersFor() finds no tactic to order until one is
  // changed.
  wanted_ = club.matchData;
  bar->SetMatchBar(match, *opened.commentary);
  // Replaces the bar's own action, which would go back a page instead of closing the modal.
  bar->buttonBack->ButtonClick = [this] { Close(); };
  Follow(match);

  tacticsField->OnPlayerChange = [this](qint64 moved, qint64 displaced) { RecordMove(moved, displaced); };
  tacticsField->OnPositionClickedOnField = [this](LineUp::Position place) { ClickPlace(place); };
  flyingMan->playerAt = [this](QPointF finger) {
    const auto* place = pointer().itemUnder<FieldPositionBox>(finger);
    return place ? PlayerAt(place->GetBoxPosition()) : nullptr;
  };
  flyingMan->onPick = [this](qint64 player) { Pick(player); };
  flyingMan->onLetGo = [this] { Deselect(); };
  flyingMan->onDrop = [this](qint64 player, QPointF finger) {
    const auto* place = pointer().itemUnder<FieldPositionBox>(finger);
    return place && tacticsField->SetPlayerFieldBox(place->GetBoxPosition(), player);
  };
  tacticsField->InitField(LineUp(standing(match), {.substitutions = match.Told().subs}), true);
  strength->SetStrength(tacticsField->GetLineUp().strength());
  // The lambda keeps the last strength between calls, so each animation starts where the one
  // before ended. It is set after InitField() because it needs the first strength to begin with.
  tacticsField->OnFieldChange = [this, last = tacticsField->GetLineUp().strength()]() mutable {
    const int now = tacticsField->GetLineUp().strength();
    strength->AnimateTeamStrength(std::exchange(last, now), now);
  };

  tacticsSlider->OnStance = [this](int mentality) { tacticsField->SetFieldStance(mentality); };
  tacticsSlider->OnChange = [this](int mentality) {
    wanted_.mentality = mentality;
    ShowChanges();
  };
  tacticsSlider->SetUpSlider(true);
  tacticsSlider->StartSliderValue(wanted_.mentality);
  atackingStyle->ButtonClick = [this] {
    ChooseTactic(*atackingStyle, &Tactics::attackingStyle, namesOf(LocalizeHelper::AttackingStyle, 6));
  };
  focusSide->ButtonClick = [this] { ChooseTactic(*focusSide, &Tactics::focus, namesOf(LocalizeHelper::FocusSide, 4)); };
  refreshButton->ButtonClick = [this] { Refresh(false); };
  submit->ButtonClick = [this] {
    // A player taken off without a substitute leaves the team one short, so this is confirmed
    // before it is sent.
    const bool isShort = std::ranges::any_of(moves_, &LiveOrder::isHalf);
    if (!isShort) return Submit();
    ModalConfig::PopConfirmModal("Matches/LiveTactics/Undermanned", {*this, [this] { Submit(); }});
  };

  int number = 0;
  for (PlayerChangeRow* row : liveTacticList->findChildren<PlayerChangeRow*>()) row->SetEmpty(++number);
  ShowTactics();
  ShowChanges();
  constexpr double noticeStays = 2.5;  // seconds
  resetPanel->setActive(opened.wasReset);
  tween::after(*this, noticeStays, [this] { resetPanel->setActive(false); });
}

/// What is planned is dropped when the team stands or plays differently by now, be it by an order from another device,
/// or when the match can no longer be changed.
void LiveTactics_ModalContent::Follow(MatchController& match) {
  const Zarvo::MatchClub& club = match.MyTeam();
  // The snapshot is taken once, at the opening, and never renewed. A change passed over while a
  // question is open is therefore still found the next time OnTold fires.
  match.OnTold.add(*this, [this, &match, &club, before = standing(match), tactics = club.matchData] {
    // A question is open: the change waits for the answer.
    const bool isAsked = Modal::Instance().CurrentContent() != this;
    const bool isAsBefore = club.matchData == tactics && isSameTeam(before, standing(match));
    if (IsOpen() && !isAsked && !isSent_ && !isAsBefore) Refresh(true);
  });
  match.OnConnectionLost.add(*this, [this](bool isLost) {
    if (isLost) Close();
  });
  for (Event<>* end : {&match.OnOrdersOver, &match.OnPenaltiesStarted, &match.OnEndMatch}) {
    end->add(*this, [this] { Close(); });
  }
  PageManager::Instance().OnPageLeave.add(*this, [this] { Close(); });
}

void LiveTactics_ModalContent::Refresh(bool wasReset) {
  // Copied before closing, so that the next modal gets the same match, commentary and teacher.
  // Only wasReset differs: it shows the notice if the match forced this, but not after a tap on
  // the refresh button.
  LiveTacticsModal anew = opened_;
  anew.wasReset = wasReset;
  Close();
  openModal(anew);
}

void LiveTactics_ModalContent::Submit() {
  // Keeps Follow() from taking the effect of these very orders for a foreign change and opening
  // the modal again.
  isSent_ = true;
  LoadingSpinner& overlay = *PageManager::Instance().loadingSpinner;
  const int wait = overlay.ShowUntilHidden();
  overlay.OnAbort = {*this, [this] { Close(); }};  // or he could send them a second time
  const auto orders = ordersFor(moves_, opened_.match->MyTeam().matchData, wanted_);
  // The modal may be closed by the end of the match before the answer comes.
  opened_.match->GiveOrders(orders, {PageManager::Instance(), [wait, content = QPointer(this)](bool) {
                                       // The answer belongs to the PageManager and not to the
                                       // modal, so the spinner's wait ends even if the modal is
                                       // gone. QPointer is null in that case.
                                       PageManager::Instance().loadingSpinner->EndWait(wait);
                                       if (content) content->Close();
                                     }});
}

// --- What is planned ---

void LiveTactics_ModalContent::ShowTactics(const MainButton* open) {
  constexpr double aside = 0.45;  // opacity
  atackingStyle->SetLabel(LocalizeHelper::AttackingStyle(wanted_.attackingStyle));
  focusSide->SetLabel(LocalizeHelper::FocusSide(wanted_.focus));
  for (MainButton* button : {atackingStyle, focusSide}) {
    button->SetButtonColor(button == open ? MainButton::ButtonColors::White : MainButton::ButtonColors::Black);
    button->parentItem()->setOpacity(open && button != open ? aside : 1);
  }
}

/// The choices stand in the place of the moves. A second tap on the button brings these back.
void LiveTactics_ModalContent::ChooseTactic(const MainButton& button, int Tactics::*tactic,
                                            const std::vector<QString>& names) {
  // One panel serves both tactics, so its handler is set anew before each opening; the member
  // pointer says which field of wanted_ is written.
  tacticsChangePanel->OnChange = [this, tactic](int value) {
    wanted_.*tactic = value;
    liveTacticList->setActive(true);
    ShowTactics();
    ShowChanges();
  };
  // False means that the same button was tapped again. With the styles open, a tap on the focus
  // button gives other names, so the panel stays open and shows those.
  const bool isOpen = tacticsChangePanel->Toggle(names, wanted_.*tactic);
  liveTacticList->setActive(!isOpen);
  ShowTactics(isOpen ? &button : nullptr);
}

void LiveTactics_ModalContent::RecordMove(qint64 moved, qint64 displaced) {
  const LiveOrder move = LiveOrder::after(tacticsField->GetLineUp(), moved, displaced);
  // A substitute may come for somebody who has left already: that is one change.
  const auto isFirstHalf = [&](const LiveOrder& one) { return one.isHalf() && one.player1.id == move.player1.id; };
  // If 230 has gone off alone and 290 then comes for him, the half order is overwritten and keeps
  // its row. Anything else is added at the end.
  auto place = std::ranges::find_if(moves_, isFirstHalf);
  if (place == moves_.end()) place = moves_.emplace(place);
  *place = move;
  // Rows and moves share their index, so there must be at least as many rows as moves that can be
  // made.
  liveTacticList->findChildren<PlayerChangeRow*>().at(place - moves_.begin())->SetRow(move);
  ShowChanges();
}

void LiveTactics_ModalContent::ShowChanges() {
  constexpr double spent = 0.6;  // opacity
  // Dereferenced unchecked: the line-up must have been built with LineUp::Changes, as Set() does.
  const auto [moves, substitutions] = *tacticsField->GetLineUp().changesLeft();
  movementsLeftText->setText(QStringLiteral("%1/%2").arg(moves).arg(LineUp::Changes().moves));
  movementsLeftText->setColor(moves == 0 ? Look::danger() : Look::white());
  subsLeftTextValue->setText(QString::number(substitutions));
  subsLeftTextValue->setColor(substitutions == 0 ? Look::danger() : Look::white());
  tacticsField->fieldInner->setOpacity(moves == 0 ? spent : 1);
  // The bench also dims when the moves have run out, even if substitutions are left.
  tacticsField->fieldBench->setOpacity(moves == 0 || substitutions == 0 ? spent : 1);
  LeadOn();
}

void LiveTactics_ModalContent::LeadOn() {
  if (!IsOpen()) return;  // a player who was being carried is put down
  const bool hasOrders = !ordersFor(moves_, opened_.match->MyTeam().matchData, wanted_).empty();
  // While the manager is being taught, the teacher's answer alone decides, whether or not there
  // are orders.
  submit->SetInteractable(opened_.teach ? opened_.teach(*this) : hasOrders);
}

// --- Picking players up, and putting them down ---

const LineUp::Player* LiveTactics_ModalContent::PlayerAt(LineUp::Position place) const {
  const LineUp& lineUp = tacticsField->GetLineUp();
  const LineUp::Player* player = lineUp.at(place);
  // His own place does not count. A player who could go nowhere else is treated as if nobody stood
  // there, so he cannot be picked up.
  const auto isOpen = [&](LineUp::Position to) { return to != place && lineUp.mayStand(player->id, to); };
  return player && std::ranges::any_of(LineUp::places(), isOpen) ? player : nullptr;
}

void LiveTactics_ModalContent::Pick(qint64 player) {
  picked_ = player;
  tacticsField->ShowPositions(player);
  LeadOn();
  sounds().tacticsTabPlayerSelected.Play();
}

void LiveTactics_ModalContent::ClickPlace(LineUp::Position place) {
  // Copied first, because Deselect() sets picked_ to 0, which stands for nobody. The first tap
  // picks a player up, and the next one puts him down wherever it lands.
  if (const qint64 player = picked_) {
    Deselect();
    tacticsField->SetPlayerFieldBox(place, player);
    sounds().tacticsTabPlayerTabPlayerDeselected.Play();
  } else if (const LineUp::Player* there = PlayerAt(place)) {
    Pick(there->id);
  }
}

void LiveTactics_ModalContent::Deselect() {
  picked_ = 0;
  tacticsField->HidePositions();
  LeadOn();
}
