/*
 * Lets the user pick a formation and the players for it, and hands the resulting line-up to
 * onApply. Set builds the tiles, and taps on them change formation_ and lineUp_, which stay none
 * until something is chosen. The Show methods then redraw the tiles from these two and the stored
 * presets. Tapping an empty place stores what is on the pitch at once, without waiting for the
 * apply button. The caller learns of the new line-up only in ApplyTactics, since setUp works on a
 * copy.
 */
#include "tactics/presets/TacticsPresetSelect_ModalContent.h"

#include "core/util/Replies.h"
#include "platform/Translations.h"
#include "platform/device/Preferences.h"
#include "platform/scene/Templates.h"
#include "tactics/lineup/BestTeam.h"
#include "tactics/page/TacticsReply.h"
#include "tactics/presets/SavedPresets.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/lessons/closeInLesson.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

// The user's formations follow the fixed ones in tiles_, so tile minus this number is the place in
// SavedPresets: with 10 fixed ones, tile 11 would be place 1.
const int fixedFormations = int(Formations::fixed().size());
// First among the line-up tiles, so choice 1 is place 0 in SavedPresets and choice 3 is place 2.
constexpr int bestAvailable = 0;
// How many ids a line-up must have to be stored or applied: a full set of starters and five more.
constexpr std::size_t wholeTeam = LineUp::mostStarters + 5;

/// How the line-up would look.
LineUp setUp(LineUp lineUp, const Formation& formation, const std::vector<qint64>& players) {
  // For the best available team the list of players is empty, for a stored line-up it holds the
  // ids.
  BestTeam::set(lineUp, formation, players);
  return lineUp;
}

}  // namespace

void TacticsPresetSelect_ModalContent::Set(const TacticsPresetModal& opened) {
  present_ = opened;
  tiles_ = Formations::fixed();
  for (int place = 0; place < SavedPresets::places; ++place) tiles_.push_back(SavedPresets::formation(place));
  for (int tile = 0; tile < int(tiles_.size()); ++tile) {
    auto* made =
        formationTiles_.emplace_back(copyTemplate<TacticsPresetFormation>("TacticsPresetFormation", formations));
    // The tap keeps the index and not the formation, because an empty tile gets its formation only
    // later.
    made->onClick = [this, tile] { ChooseFormation(tile); };
    made->deleteButton->ButtonClick = [this, tile] { DeleteFormation(tile); };
  }
  for (int choice = 0; choice <= SavedPresets::places; ++choice) {
    auto* made = lineUpTiles_.emplace_back(copyTemplate<TacticsPresetLineUp>("TacticsPresetLineUp", lineUps));
    made->onClick = [this, choice] { ChooseLineUp(choice); };
    made->deleteButton->ButtonClick = [this, choice] { DeleteLineUp(choice); };
  }
  applyButton->ButtonClick = [this] { ApplyTactics(); };
  ShowFormations();
  ShowLineUps();
  // Needs the tiles made above, since it takes the first of them and closes the others.
  Teach();
  KeepSquadTrue();
}

/// A round may end meanwhile: a player who was hurt in it doesn't play.
void TacticsPresetSelect_ModalContent::KeepSquadTrue() {
  const auto refresh = [this](const TacticsReply& now) -> DueIn {
    // Only the squad is replaced, the user's choices stay. Stored line-ups are checked against the
    // new squad when they are drawn again.
    present_.lineUp = LineUp(now.players);
    ShowLineUps();
    return {};
  };
  refreshWhenDue(*this, {TacticsReply::call}, dataTo<TacticsReply>(refresh));
}

/// The first time one thing after the other can be tapped: the first formation, the best players, and the button.
void TacticsPresetSelect_ModalContent::Teach() {
  if (isDone(TutorialEvent::TACTICS_PRESET_SAVED)) return;
  // Follows from the two choices alone, so no step has to be counted, and every call finds the
  // right item again.
  SceneItem* next = formation_ == none ? formationTiles_.front()
                    : lineUp_ == none  ? static_cast<SceneItem*>(lineUpTiles_[bestAvailable])
                                       : applyButton;
  std::vector<SceneItem*> all(formationTiles_.begin(), formationTiles_.end());
  all.insert(all.end(), lineUpTiles_.begin(), lineUpTiles_.end());
  all.push_back(applyButton);
  for (SceneItem* one : all) closeInLesson(*one, one != next);
  // Made once, then only moved by later calls.
  if (!hand_) hand_ = copyTemplate<TutorialHandController>("Effects/TutorialHandController", this);
  if (hand_) hand_->PointBeside(*next);
}

void TacticsPresetSelect_ModalContent::ShowFormations() {
  text_error->setText({});
  for (int tile = 0; tile < int(tiles_.size()); ++tile) {
    const bool isChosen = tile == formation_;
    // Only the chosen tile can be deleted, and only if it is the user's. That is why
    // DeleteFormation may reset formation_ without comparing.
    formationTiles_[tile]->SetFormation(tiles_[tile], isChosen, isChosen && tile >= fixedFormations);
  }
}

void TacticsPresetSelect_ModalContent::ShowLineUps() {
  text_error->setText({});
  // All line-ups are pictured in this one formation, whichever is chosen at the left; ApplyTactics
  // uses the chosen one.
  const Formation& usual = Formations::fixed().front();
  lineUpTiles_[bestAvailable]->show(TacticsPresetLineUp::Filled, text("Matches/Preset/Best available"),
                                    lineUp_ == bestAvailable);
  lineUpTiles_[bestAvailable]->showPlayers(setUp(present_.lineUp, usual, {}));
  lineUpTiles_[bestAvailable]->deleteButton->setActive(false);
  // An empty place is open if the one before it is filled, and the first one in any case. With 1
  // and 2 empty and 3 filled, 1 is Empty and 2 is Locked.
  bool isOpen = true;
  for (int choice = 1; choice <= SavedPresets::places; ++choice) {
    TacticsPresetLineUp& tile = *lineUpTiles_[choice];
    const std::vector<qint64> players = SavedLineUp(choice);
    const bool isFilled = !players.empty();
    tile.deleteButton->setActive(isFilled);
    if (isFilled) {
      const QString name = text("Matches/Preset/Saved lineup");
      tile.show(TacticsPresetLineUp::Filled, QString(name).replace("[letter]", QString::number(choice)),
                lineUp_ == choice);
      tile.showPlayers(setUp(present_.lineUp, usual, players));
    } else {
      tile.show(isOpen ? TacticsPresetLineUp::Empty : TacticsPresetLineUp::Locked, text("Matches/Preset/Save lineup"),
                false);
    }
    isOpen = isFilled;
  }
}

/// An empty place takes the formation on the pitch.
void TacticsPresetSelect_ModalContent::ChooseFormation(int tile) {
  if (tiles_[tile].empty()) {
    const Formation formation = present_.lineUp.formation();
    // Returns before the tile or formation_ changes, so the former choice stays.
    if (formation.size() != LineUp::mostStarters) return ShowError("Matches/Preset/errortxt_formationsave");
    tiles_[tile] = formation;
    SavedPresets::keepFormation(tile - fixedFormations, formation);
  }
  formation_ = tile;
  ShowFormations();
  Teach();
}

void TacticsPresetSelect_ModalContent::DeleteFormation(int tile) {
  tiles_[tile].clear();
  SavedPresets::keepFormation(tile - fixedFormations, {});
  formation_ = none;
  ShowFormations();
}

void TacticsPresetSelect_ModalContent::ChooseLineUp(int choice) {
  // Ids of another club count as empty here, so a tap on that place replaces them with the present
  // line-up.
  if (choice != bestAvailable && SavedLineUp(choice).empty()) {
    const std::vector<qint64> players = present_.lineUp.ids();
    if (players.size() != wholeTeam) return ShowError("Matches/Preset/errortxt_lineupsave");
    SavedPresets::keepLineUp(choice - 1, players);
  }
  lineUp_ = choice;
  ShowLineUps();
  Teach();
}

/// None when nobody in it plays here: it was another club's.
std::vector<qint64> TacticsPresetSelect_ModalContent::SavedLineUp(int choice) const {
  const std::vector<qint64> players = SavedPresets::lineUp(choice - 1);
  // One known player is enough, and the list is returned whole, with the ids that the squad no
  // longer has.
  const bool isOurs = std::ranges::any_of(players, [this](qint64 player) { return present_.lineUp.find(player); });
  return isOurs ? players : std::vector<qint64>();
}

void TacticsPresetSelect_ModalContent::DeleteLineUp(int choice) {
  SavedPresets::keepLineUp(choice - 1, {});
  // A line-up can be deleted without being chosen, so the choice is dropped only if it was this
  // one.
  if (lineUp_ == choice) lineUp_ = none;
  ShowLineUps();
}

void TacticsPresetSelect_ModalContent::ApplyTactics() {
  const Formation formation = formation_ == none ? present_.lineUp.formation() : tiles_[formation_];
  const std::vector<qint64> players = lineUp_ == none            ? present_.lineUp.ids()
                                      : lineUp_ == bestAvailable ? std::vector<qint64>()
                                                                 : SavedLineUp(lineUp_);
  // The best team comes as an empty list, which the count would turn down, so it is let through by
  // its choice.
  const bool isWhole = lineUp_ == bestAvailable || players.size() == wholeTeam;
  // Checked before anything is kept or applied: after an error the modal stays open with the same
  // choices.
  if (!isWhole || formation.size() != LineUp::mostStarters) return ShowError("Matches/Preset/errortxt_applyerror");

  if (formation_ != none) preferences().setInt("lastUsedFormaion", formation_);
  // With neither side chosen, a complete team just closes the modal and onApply isn't called.
  if (formation_ != none || lineUp_ != none) present_.onApply(setUp(present_.lineUp, formation, players));
  Close();
}

void TacticsPresetSelect_ModalContent::ShowError(const char* term) { text_error->setTerm(term); }
