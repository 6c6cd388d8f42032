#include "match_screens/pitch/BoosterCards.h"

#include "core/sound/SoundConfig.h"
#include "platform/motion/ItemTween.h"
#include "tactics/lineup/LineUp.h"

using Zarvo::MatchBooster;

namespace {
constexpr double below = -400;                // where cards come from and go to
constexpr double quickly = 0.2, shown = 3.5;  // seconds
}  // namespace

void BoosterCards::OnData(MatchController& controller, MatchBoosters& boosters) {
  boosters_ = &boosters;
  constexpr std::array types{MatchBooster::DCARD, MatchBooster::MCARD, MatchBooster::ACARD};
  for (std::size_t i = 0; i < types.size(); ++i) {
    BoosterCard& card = *Cards()[i];
    card.SetCard(types[i]);
    card.OnTap = [this, &card] { Tap(card); };
    card.OnActivate = [this, &card, type = types[i]] { Activate(card, type); };
  }
  boosters.OnDeal.add(*this, [this] { Deal(); });
  boosters.OnWithdraw.add(*this, [this] { Lower(); });
  boosters.OnClear.add(*this, [this] {
    Lower();
    tween::moveYTo(*hand, below, quickly).ease(ease::inCubic).onEnd([this] { hand->setActive(false); });
  });
  boosters.OnBegin.add(*this, [this, &controller](const MatchBoosters::Running& booster) {
    if (!booster.isOld) Fly(booster.type, booster.club == controller.match.clubs.home.id);
  });
  eachFrame([this] { ShowWhatCanBePlayed(); });
  if (boosters.AreDealt()) Deal();
}

void BoosterCards::ShowWhatCanBePlayed() {
  hand->setOpacity(boosters_->CanPlay() || boosters_->IsPending() ? 1 : 0.5);
  for (BoosterCard* card : Cards()) card->activateButton->SetInteractable(boosters_->CanPlay());
}

void BoosterCards::Deal() {
  tweens().cancel(*hand);
  for (BoosterCard* card : Cards()) card->SetPending(false);
  hand->setActive(true);
  hand->setLocalPosition({0, below});
  tween::moveYTo(*hand, 0, quickly).ease(ease::outCubic);
}

void BoosterCards::Lower() {
  for (BoosterCard* card : Cards()) card->Raise(false);
}

void BoosterCards::Tap(BoosterCard& card) {
  if (!boosters_->CanPlay()) return;
  const bool isRaised = card.isRaised();
  Lower();
  card.Raise(!isRaised);
}

void BoosterCards::Activate(BoosterCard& card, MatchBooster type) {
  if (!boosters_->CanPlay()) return;
  card.SetPending(true);
  boosters_->Activate(type);
}

QColor BoosterCards::ShineOf(const Zarvo::MatchPlayer& player, qint64 club) const {
  constexpr std::array parts{Line::Defence, Line::Midfield, Line::Attack};
  const auto helps = [&](const MatchBoosters::Running& booster) {
    const Line part = parts[std::size_t(booster.type) - 1];
    return booster.club == club && lineOf(player.matchPositionEnum) == part;
  };
  const auto found = std::ranges::find_if(boosters_->RunningCards(), helps);
  return found == boosters_->RunningCards().end() ? QColor() : CardOf(found->type).colour;
}

void BoosterCards::Fly(MatchBooster type, bool isHome) {
  tweens().cancel(*flyer);
  flyerColour_ = CardOf(type).colour;
  burst->setStartColor(flyerColour_.lighter(115));
  Q_EMIT flyerChanged();
  flyerIcon->setSprite(BoosterCard::KindOf(type).icon);
  const double side = isHome ? -1 : 1;
  flyer->setActive(true);
  flyer->setTurn({});
  flyer->setLocalScale(0.4);
  flyer->setLocalPosition({side * width() / 3, below});
  // Beside what happens on the pitch.
  const QPointF shownAt(side * (width() / 2 - 150), 0), corner(side * (width() / 2 - 120), height() / 2 - 160);
  tween::moveTo(*flyer, shownAt, quickly).ease(ease::inCubic).onEnd([this, shownAt] { Sparkle(shownAt); });
  tween::scaleTo(*flyer, 0.6, quickly);
  tween::turnBy(*flyer, {0, -360, 0}, 1).delay(quickly / 2).repeat(3);
  tween::moveTo(*flyer, corner, 0.3).delay(shown);
  tween::scaleTo(*flyer, 0.15, 0.3).delay(shown).onEnd([this, corner] {
    flyer->setActive(false);
    Sparkle(corner);
  });
  sounds().matchBooster.Play();
}

void BoosterCards::Sparkle(QPointF place) {
  burst->setLocalPosition(place);
  burst->play();
}
