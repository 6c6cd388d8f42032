/*
 * Turns a club's line-up into player boxes on its half of the pitch and brings them from the dark
 * into the light. InitField() measures the eleven and, when something visible differs, has
 * ShowPlayers() rebuild places_, the list that placing, lighting and entrance all walk.
 * MoveObjectsIn() then fades most boxes in and flies cards to the stars' places, while ShowFaces()
 * lights everybody at once. Both set isLit_, which keeps the entrance from running twice and a
 * later rebuild from falling back into the dark.
 */
#include "match_screens/pre_match/MatchField.h"

#include <algorithm>

#include "account/OwnClub.h"
#include "core/sound/SoundConfig.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"
#include "players/PlayerCard.h"
#include "players/small/PlayerCardController2D.h"

static constexpr double othersComeAt = 1.6;  // seconds

// Places are worked out from the size of innerField, so each change of it moves the boxes again.
void MatchField::componentComplete() {
  SceneItem::componentComplete();
  connect(innerField, &QQuickItem::widthChanged, this, &MatchField::PlacePlayers);
  connect(innerField, &QQuickItem::heightChanged, this, &MatchField::PlacePlayers);
}

// The mentality is a plain number; one outside the known range falls back to NORMAL instead of
// becoming a stance that doesn't exist.
static PitchPlaces::FieldStance stanceOf(const Zarvo::MatchClub& club) {
  using namespace PitchPlaces;
  const int mentality = club.matchData.mentality;
  return mentality >= CATENACCIO && mentality <= ALL_OUT ? FieldStance(mentality) : NORMAL;
}

// Order counts too: the same players in another sequence are a change and lead to new boxes.
static bool isSameTeam(const LineUp& before, const LineUp& now) {
  const auto seen = [](const LineUp::Player* player) {
    const LineUp::Position place = player->fieldPositionEnum;
    return std::tuple(player->id, place, qualityIn(lineOf(place), *player), player->status.canPlay());
  };
  return std::ranges::equal(before.starters(), now.starters(), {}, seen, seen);
}

void MatchField::InitField(const Zarvo::MatchClub& club) {
  const LineUp before = std::exchange(lineUp_, LineUp(club.players));
  const PitchPlaces::FieldStance stanceBefore = std::exchange(stance_, stanceOf(club));
  teamStrength = lineUp_.strength();
  turnOnTacticsAlert = club.id == ownClub().id && !lineUp_.isReady();
  if (stance_ != stanceBefore || !isSameTeam(before, lineUp_)) ShowPlayers();
}

void MatchField::ShowPlayers() {
  // New boxes take over the light of the old ones, such as 0.3 in the dark. The very first ones
  // start at 0, unseen.
  const double light = isLit_ ? 1 : places_.empty() ? 0 : places_.front().box->opacity();
  for (const Place& place : std::exchange(places_, {})) place.box->destroy();
  const std::vector<LineUp::Position> formation = lineUp_.formation();
  const std::vector<qint64> stars = lineUp_.stars();
  for (const LineUp::Player* player : lineUp_.starters()) {
    auto* box = copyTemplate<FieldPositionBox>("FieldPositionBox", innerField);
    if (!box) return;
    box->ShowPlayer(player, false);
    box->onClick = [id = player->id] { PlayerCard::GeneratePlayerCard3D(id); };
    const auto star = std::ranges::find(stars, player->id);
    if (star != stars.end()) box->playerbox->ActivateStar(star == stars.begin());
    const QPointF spot = PitchPlaces::spotOf(player->fieldPositionEnum, stance_, {formation.begin(), formation.end()});
    places_.push_back({box, player->id, spot, star == stars.end() ? -1 : int(star - stars.begin())});
    box->setOpacity(light);
    box->setZ(-spot.y());  // names, which stand below the faces, lie over the heads before them
  }
  PlacePlayers();
  Q_EMIT changed();
}

void MatchField::ShowInTheDark() {
  for (const Place& place : places_) place.box->setOpacity(0.3);
}

void MatchField::ShowFaces() {
  isLit_ = true;
  for (const Place& place : places_) {
    place.box->setOpacity(1);
    place.box->playerbox->ShowFaceOnly();
  }
  Q_EMIT changed();
}

void MatchField::PlacePlayers() {
  for (const Place& place : places_) place.box->setLocalPosition(PositionOf(place));
}

QPointF MatchField::PositionOf(const Place& place) const {
  return PitchPlaces::onPitch(place.spot, innerField->size());
}

void MatchField::MoveObjectsIn(bool fromLeft) {
  if (std::exchange(isLit_, true)) return;
  Q_EMIT changed();
  sounds().preMatchThreeBestPlayersAppear.Play();
  for (const Place& place : places_) {
    // The others come row by row: a spot with y = 1 starts at 1.6 s, one with y = 0 at 2.0 s.
    if (place.star < 0)
      tween::fadeTo(*place.box, 1, 0.25).delay(othersComeAt + 0.4 * (1 - place.spot.y()));
    else
      PresentStar(place, fromLeft);
  }
}

/// A player comes on his card, which flies to his place.
void MatchField::PresentStar(const Place& place, bool fromLeft) {
  constexpr std::array stage{QPointF(0, 118), QPointF(-176, -104), QPointF(176, -104)};
  constexpr double size = 0.78, flight = 0.3;
  // The cards follow each other: the best one comes at 0.2 s and leaves at 1.6 s, the third at 0.4
  // s and 2.0 s.
  const double comes = 0.2 + 0.1 * place.star, leaves = othersComeAt + 0.2 * place.star;
  const QPointF shown = stage[std::size_t(place.star)];
  PlayerCardController2D* card =
      PlayerCard::GeneratePlayerCard2D(fromLeft ? -600 : 600, shown.y(), size, *this, *lineUp_.find(place.player));
  if (!card) return;
  card->ToggleCollider(false);
  card->setZ(2);
  card->setOpacity(0);
  tween::fadeTo(*card, 1, 0.1).delay(comes);
  tween::moveTo(*card, shown, flight).ease(ease::outCubic).delay(comes);
  tween::moveTo(*card, PositionOf(place), flight).ease(ease::outCubic).delay(leaves);
  tween::turnBy(*card, {0, 0, 400}, 0.2).delay(leaves);
  // A rebuild may destroy the box while its card is in the air, so the box is held by a QPointer
  // and the card goes first, whatever became of it.
  tween::scaleTo(*card, 0, flight).ease(ease::inQuad).delay(leaves).onEnd([card, box = QPointer(place.box)] {
    card->destroy();
    if (!box) return;
    sounds().preMatchPlayersGetPlacedOnField.Play();
    box->setOpacity(1);
    box->setLocalScale(0.5);
    tween::scaleTo(*box, 1, flight).ease(ease::outBack);
    box->playerbox->PreMatchSpawnEffect();
  });
}
