#include "match_screens/pre_match/MatchField.h"

#include <algorithm>

#include "account/OwnClub.h"
#include "core/sound/SoundConfig.h"
#include "core/sound/SoundManager.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"
#include "players/PlayerCard.h"
#include "tactics/pitch/PitchPlaces.h"

static const SoundConfig& sounds() { return SoundManager::Instance().soundConfig; }

void MatchField::componentComplete() {
  SceneItem::componentComplete();
  connect(innerField, &QQuickItem::widthChanged, this, &MatchField::PlacePlayers);
  connect(innerField, &QQuickItem::heightChanged, this, &MatchField::PlacePlayers);
}

static PitchPlaces::FieldStance stanceOf(const Zarvo::MatchClub& club) {
  using namespace PitchPlaces;
  const int mentality = club.matchData.mentality;
  return mentality >= CATENACCIO && mentality <= ALL_OUT ? FieldStance(mentality) : NORMAL;
}

void MatchField::InitField(const Zarvo::MatchClub& club) {
  for (const Place& place : std::exchange(places_, {})) place.box->destroy();
  const LineUp lineUp(club.players);
  const std::vector<const LineUp::Player*> starters = lineUp.starters();
  const auto canPlay = [](const LineUp::Player* player) { return player->status.canPlay(); };
  teamStrength = lineUp.strength();
  turnOnTacticsAlert =
      club.id == ownClub().id && (starters.size() < LineUp::mostStarters || !std::ranges::all_of(starters, canPlay));
  Q_EMIT alerted();

  const std::vector<LineUp::Position> formation = lineUp.formation();
  const std::vector<qint64> stars = lineUp.stars();
  for (const LineUp::Player* player : starters) {
    auto* box = copyTemplate<FieldPositionBox>("FieldPositionBox", innerField);
    if (!box) return;
    box->ShowPlayer(player, false);
    box->onClick = [id = player->id] { PlayerCard::GeneratePlayerCard3D(id); };
    const auto star = std::ranges::find(stars, player->id);
    if (star != stars.end()) box->playerbox->ActivateStar();
    const QPointF spot =
        PitchPlaces::spotOf(player->fieldPositionEnum, stanceOf(club), {formation.begin(), formation.end()});
    places_.push_back({box, spot, star == stars.end() ? -1 : int(star - stars.begin())});
    box->setZ(spot.y());  // nearer players hide those behind them
  }
  PlacePlayers();
}

void MatchField::ShowFacesOnly() {
  for (const Place& place : places_) place.box->playerbox->DisableForNextMatch();
}

void MatchField::PlacePlayers() {
  for (const Place& place : places_) place.box->setLocalPosition(positionOf(place));
}

QPointF MatchField::positionOf(const Place& place) const {
  return PitchPlaces::onPitch(place.spot, innerField->size());
}

void MatchField::MoveObjectsIn(bool fromLeft) {
  if (std::exchange(hasEntered_, true)) return;
  constexpr std::array stage{QPointF(0, 110), QPointF(-150, -70), QPointF(150, -70)};
  constexpr double large = 1.9, othersComeAt = 1.6;
  sounds().preMatchThreeBestPlayersAppear.Play();
  for (const Place& place : places_) {
    FieldPositionBox& box = *place.box;
    box.setOpacity(0);
    if (place.star < 0) {
      tween::fadeTo(box, 1, 0.25).delay(othersComeAt + 0.4 * (1 - place.spot.y()));
      continue;
    }
    const double turn = 0.1 * place.star;
    const QPointF shown = stage[std::size_t(place.star)];
    box.setLocalScale(large);
    box.setLocalPosition({fromLeft ? -500.0 : 500.0, shown.y()});
    tween::fadeTo(box, 1, 0.1).delay(0.2 + turn);
    tween::moveTo(box, shown, 0.3).ease(ease::outCubic).delay(0.2 + turn);
    tween::moveTo(box, positionOf(place), 0.3).ease(ease::outCubic).delay(othersComeAt + 2 * turn);
    tween::scaleTo(box, 1, 0.3).ease(ease::inQuad).delay(othersComeAt + 2 * turn).onEnd([&box] {
      sounds().preMatchPlayersGetPlacedOnField.Play();
      box.playerbox->PreMatchSpawnEffect();
    });
  }
}
