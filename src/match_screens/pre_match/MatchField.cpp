#include "match_screens/pre_match/MatchField.h"

#include <algorithm>

#include "core/config/ConfigManager.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"

void MatchFieldPlayer::Show(const Zarvo::MatchPlayer& player, bool isStar) {
  face->SetTexture(player);
  playerName->setPlainText(player.name.lastName.isEmpty() ? player.name.shortName : player.name.lastName);
  value->setText(QString::number(LineUp::valueOf(player)));
  quality_ = Look::qualities()[LineUp::qualityOf(player.fieldPositionEnum)];
  isOut_ = !player.status.canPlay();
  sign->setSprite(player.status.injury > 0 ? "icons/matchInjury"
                  : player.status.red > 0  ? "icons/matchRed"
                  : isStar                 ? "icons/matchMom"
                                           : "");
  Q_EMIT shown();
}

void MatchField::InitField(const Zarvo::MatchClub& club) {
  for (const Place& place : std::exchange(places_, {})) place.player->destroy();
  const LineUp::Players starters = LineUp::startersOf(club.players);
  const std::vector<qint64> stars = LineUp::starsOf(starters);
  for (const Zarvo::MatchPlayer& player : starters) {
    auto* token = copyTemplate<MatchFieldPlayer>("Widgets/MatchFieldPlayer", innerField);
    if (!token) return;
    const auto star = std::ranges::find(stars, player.id);
    token->Show(player, star != stars.end());
    places_.push_back({token, LineUp::spotOf(player.fieldPositionEnum, club.matchData.mentality),
                       star == stars.end() ? -1 : int(star - stars.begin())});
  }
  // Whoever stands nearer hides those behind him.
  for (const Place& place : places_) place.player->setZ(place.spot.y());
  PlacePlayers();
}

QPointF MatchField::positionOf(const Place& place) const {
  const double low = place.spot.y();
  const double narrowing = 0.74 + 0.26 * low;  // the far end is smaller
  return {place.spot.x() * width() / 2 * narrowing, (0.5 - low) * height()};
}

void MatchField::PlacePlayers() {
  for (const Place& place : places_) place.player->setLocalPosition(positionOf(place));
}

void MatchField::componentComplete() {
  SceneItem::componentComplete();
  connect(innerField, &QQuickItem::widthChanged, this, &MatchField::PlacePlayers);
  connect(innerField, &QQuickItem::heightChanged, this, &MatchField::PlacePlayers);
}

void MatchField::MoveObjectsIn(bool fromLeft) {
  if (std::exchange(hasEntered_, true)) return;
  constexpr std::array stage{QPointF(0, 110), QPointF(-150, -70), QPointF(150, -70)};
  constexpr double large = 1.9, othersComeAt = 1.6;
  ConfigManager::Instance().soundConfig.preMatchThreeBestPlayersAppear.Play();
  for (const Place& place : places_) {
    MatchFieldPlayer& player = *place.player;
    player.setOpacity(0);
    if (place.star < 0) {
      tween::fadeTo(player, 1, 0.25).delay(othersComeAt + 0.4 * (1 - place.spot.y()));
      continue;
    }
    const double turn = 0.1 * place.star;
    const QPointF shown = stage[std::size_t(place.star)];
    player.setLocalScale(large);
    player.setLocalPosition({fromLeft ? -500.0 : 500.0, shown.y()});
    tween::fadeTo(player, 1, 0.1).delay(0.2 + turn);
    tween::moveTo(player, shown, 0.3).ease(ease::outCubic).delay(0.2 + turn);
    tween::moveTo(player, positionOf(place), 0.3).ease(ease::outCubic).delay(othersComeAt + 2 * turn);
    tween::scaleTo(player, 1, 0.3).ease(ease::inQuad).delay(othersComeAt + 2 * turn).onEnd([] {
      ConfigManager::Instance().soundConfig.preMatchPlayersGetPlacedOnField.Play();
    });
  }
}
