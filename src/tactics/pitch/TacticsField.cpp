/*
 * Keeps a line-up and one box for each of its places, and draws the second from the first. A
 * change goes into lineUp_, is passed on to the saver, and then Show fills the boxes, clears the
 * marks of a pick and tells the owner through OnFieldChange. Whatever alters which places are
 * active ends in LayOut, because the places in the middle of a row move with the number shown. A
 * whole new team takes a longer way: RefreshField sends the old one aside, and SlideIn shows the
 * new one afterwards.
 */
#include "tactics/pitch/TacticsField.h"

#include <ranges>

#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"
#include "records/PlayerPositionChart.h"
#include "tactics/lineup/LineUpSaver.h"

namespace {

constexpr double slideSeconds = 0.26;  // of players whose row moves
constexpr double leaveSeconds = 0.3;   // of a team that makes room for another
constexpr double aside = 500;          // units that it moves
constexpr double largeFaces = 1.12;    // as long as nobody stands in another one's light

/// Whether two players would hide each other's names.
bool isCrowded(const std::vector<QPointF>& spots) {
  constexpr double rowHeight = 118, besideEachOther = 116, behindEachOther = 70;
  for (std::size_t i = 0; i < spots.size(); ++i) {
    for (std::size_t j = 0; j < i; ++j) {
      const QPointF way = spots[i] - spots[j];
      // Less than about 39 units of height apart counts as one row. There, two players 100 apart
      // are crowded (100 < 116); with 60 units of height between them they aren't, as 70 is then
      // enough.
      const bool isSameRow = std::abs(way.y()) < rowHeight / 3;
      const double room = isSameRow ? besideEachOther : behindEachOther;
      if (std::abs(way.x()) < room && std::abs(way.y()) < rowHeight) return true;
    }
  }
  return false;
}

}  // namespace

void TacticsField::componentComplete() {
  SceneItem::componentComplete();
  // Names stand below the faces: those further up the pitch lie over the heads before them.
  for (const LineUp::Position position : LineUp::places() | std::views::reverse) {
    auto* place =
        copyTemplate<FieldPositionBox>("FieldPositionBox", LineUp::isBench(position) ? fieldBench : fieldInner);
    if (!place) return;
    place->SetBoxPosition(position);
    place->setActive(false);
    place->onClick = [this, position] {
      if (OnPositionClickedOnField) OnPositionClickedOnField(position);
    };
    fieldPositions_.push_back(place);
  }
  // Spots are worked out from the size of these areas, so a new size makes the old ones wrong.
  for (const SceneItem* area : {fieldInner, fieldBench}) {
    connect(area, &QQuickItem::widthChanged, this, [this] { LayOut(false); });
    connect(area, &QQuickItem::heightChanged, this, [this] { LayOut(false); });
  }
  LayOut(false);
}

FieldPositionBox* TacticsField::At(LineUp::Position position) const {
  const auto found = std::ranges::find(fieldPositions_, position, &FieldPositionBox::GetBoxPosition);
  return found == fieldPositions_.end() ? nullptr : *found;
}

void TacticsField::InitField(LineUp lineUp, bool isLiveMatch) {
  lineUp_ = std::move(lineUp);
  liveMatch_ = isLiveMatch;
  Show();
  // Show has just started the places sliding; this cancels the slides and puts them down at once.
  LayOut(false);
}

bool TacticsField::SetPlayerFieldBox(LineUp::Position place, qint64 player) {
  // A refusal returns before anybody is told or anything is saved. Otherwise displaced goes to
  // both the owner and the saver, since a swap moves two players.
  const auto [isDone, displaced] = lineUp_.place(player, place);
  if (!isDone) return false;
  if (OnPlayerChange) OnPlayerChange(player, displaced);
  if (!liveMatch_) LineUpSaver::Instance().SetPlayerPosition(lineUp_, player, displaced);
  Show();
  return true;
}

void TacticsField::RemovePlayerFromField(qint64 player) {
  lineUp_.remove(player);
  if (!liveMatch_) LineUpSaver::Instance().SetPlayerPosition(lineUp_, player);
  Show();
}

void TacticsField::RefreshField(const LineUp& lineUp) {
  if (isRefreshing_) return;
  isRefreshing_ = true;
  // From here GetLineUp gives the new team, while the boxes show the old one until SlideIn.
  lineUp_ = lineUp;
  LineUpSaver::Instance().SetAllPositions(lineUp_);
  for (const FieldPositionBox* place : fieldPositions_) {
    if (!place->playerbox) continue;
    // The player box moves within its place, and LayOut moves the place itself, so the two can run
    // side by side.
    tween::moveXTo(*place->playerbox, -aside, leaveSeconds);
    tween::fadeTo(*place->playerbox, 0, 0.1).delay(0.1);
  }
  tween::after(*this, leaveSeconds, [this] { SlideIn(); });
}

void TacticsField::SlideIn() {
  isRefreshing_ = false;
  // Has to come before the loop: it makes the boxes for places that are taken for the first time,
  // and the loop passes over places without one.
  Show();
  for (const FieldPositionBox* place : fieldPositions_) {
    if (!place->playerbox) continue;
    TacticsPlayerBox& player = *place->playerbox;
    player.setLocalPosition({-aside, player.localPosition().y()});  // also where nobody has stood before
    player.setOpacity(0);
    tween::moveXTo(player, 0, leaveSeconds).delay(0.1);
    tween::fadeTo(player, 1, 0.1).delay(0.1);
  }
}

void TacticsField::Show() {
  const std::vector<qint64> stars = lineUp_.stars();
  for (FieldPositionBox* place : fieldPositions_) {
    const LineUp::Player* player = lineUp_.at(place->GetBoxPosition());
    place->ShowPlayer(player, liveMatch_);
    // An empty place may have no player box at all, so the star must not be touched.
    if (!player) continue;
    const bool isStar = std::ranges::count(stars, player->id) > 0;
    isStar ? place->playerbox->ActivateStar() : place->playerbox->DeactivateStar();
  }
  HidePositions();
  if (OnFieldChange) OnFieldChange();
}

void TacticsField::ShowPositions(qint64 picked) {
  const LineUp::Player* player = lineUp_.find(picked);
  // An unknown player leaves the marks as they are.
  if (!player) return;
  for (FieldPositionBox* place : fieldPositions_) {
    const LineUp::Position position = place->GetBoxPosition();
    const bool isOpen = lineUp_.mayStand(picked, position);
    const auto suits = PlayerPositionChart::HowWell(player->type_int, position);
    // Taken places stay visible even where he may not go; empty ones appear only if they are open
    // to him.
    place->setActive(isOpen || place->boxSet());
    // Asked first, so that his own place gets the white circle whether or not it counts as open.
    if (player->fieldPositionEnum == position)
      place->SelectedCircle();
    else if (isOpen)
      place->ColoredCircle(Look::suits().at(int(suits)));
    else
      place->NormalCircle();
  }
  LayOut(true);
}

void TacticsField::HidePositions() {
  for (FieldPositionBox* place : fieldPositions_) {
    place->setActive(place->boxSet());
    place->NormalCircle();
  }
  LayOut(true);
}

void TacticsField::SetFieldStance(int stance) {
  // spotOf takes its table row from stance - 1, so only 1 to 7 may be stored; anything else keeps
  // the present stance.
  if (stance < PitchPlaces::CATENACCIO || stance > PitchPlaces::ALL_OUT) return;
  stance_ = FieldStance(stance);
  LayOut(true);
}

void TacticsField::LayOut(bool isAnimated) {
  std::set<LineUp::Position> shown;
  for (const FieldPositionBox* place : fieldPositions_) {
    if (place->isActive()) shown.insert(place->GetBoxPosition());
  }
  // spots runs parallel to fieldPositions_: each place, hidden or not, must add exactly one entry,
  // or the loop below would move the wrong boxes. taken holds only the visible ones on the pitch,
  // which decide the size of the faces.
  std::vector<QPointF> spots, taken;
  for (const FieldPositionBox* place : fieldPositions_) {
    const LineUp::Position position = place->GetBoxPosition();
    if (LineUp::isBench(position)) {
      constexpr int places = 5;
      // Five equal slots, each place in the middle of its own: the first lies at 0.4 of the
      // bench's height, the third at 0, the fifth at -0.4.
      spots.emplace_back(0, fieldBench->height() * (0.5 - (position - LineUp::Player::SUB1 + 0.5) / places));
      continue;
    }
    spots.push_back(PitchPlaces::onPitch(PitchPlaces::spotOf(position, stance_, shown), fieldInner->size()));
    if (place->isActive()) taken.push_back(spots.back());
  }
  const double scale = isCrowded(taken) ? 1 : largeFaces;
  for (std::size_t i = 0; i < spots.size(); ++i) {
    FieldPositionBox& place = *fieldPositions_[i];
    const double placeScale = place.parentItem() == fieldInner ? scale : 1;
    // An earlier slide that is still running would otherwise drag the place away from its new
    // spot.
    tweens().cancel(place);
    if (isAnimated) {
      tween::moveTo(place, spots[i], slideSeconds).ease(ease::outQuad);
      tween::scaleTo(place, placeScale, slideSeconds).ease(ease::outQuad);
    } else {
      place.setLocalPosition(spots[i]);
      place.setLocalScale(placeScale);
    }
  }
}
