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
    BoosterCard& card = *cards()[i];
    card.SetCard(types[i]);
    card.OnTap = [this, &card] { tap(card); };
    card.OnActivate = [this, &card, type = types[i]] { activate(card, type); };
  }
  boosters.OnDeal.add(*this, [this] { deal(); });
  boosters.OnWithdraw.add(*this, [this] { lower(); });
  boosters.OnClear.add(*this, [this] {
    lower();
    tween::moveYTo(*hand, below, quickly).ease(ease::inCubic).onEnd([this] { hand->setActive(false); });
  });
  boosters.OnBegin.add(*this, [this, &controller](const MatchBoosters::Running& booster) {
    if (!booster.isOld) fly(booster.type, booster.club == controller.match.clubs.home.id);
  });
  eachFrame([this] { hand->setOpacity(boosters_->canPlay() || boosters_->isPending() ? 1 : 0.5); });
  if (boosters.areDealt()) deal();
}

void BoosterCards::deal() {
  tweens().cancel(*hand);
  for (BoosterCard* card : cards()) card->SetPending(false);
  hand->setActive(true);
  hand->setLocalPosition({0, below});
  tween::moveYTo(*hand, 0, quickly).ease(ease::outCubic);
}

void BoosterCards::lower() {
  for (BoosterCard* card : cards()) card->Raise(false);
}

void BoosterCards::tap(BoosterCard& card) {
  if (!boosters_->canPlay()) return;
  const bool isRaised = card.isRaised();
  lower();
  card.Raise(!isRaised);
}

void BoosterCards::activate(BoosterCard& card, MatchBooster type) {
  if (!boosters_->canPlay()) return;
  card.SetPending(true);
  boosters_->Activate(type);
}

QColor BoosterCards::shineOf(const Zarvo::MatchPlayer& player, qint64 club) const {
  constexpr std::array parts{Line::Defence, Line::Midfield, Line::Attack};
  const auto helps = [&](const MatchBoosters::Running& booster) {
    const Line part = parts[std::size_t(booster.type) - 1];
    return booster.club == club && lineOf(player.matchPositionEnum) == part;
  };
  const auto found = std::ranges::find_if(boosters_->running(), helps);
  return found == boosters_->running().end() ? QColor() : cardOf(found->type).colour;
}

void BoosterCards::fly(MatchBooster type, bool isHome) {
  tweens().cancel(*flyer);
  flyerColour_ = cardOf(type).colour;
  burst->SetStartColor(flyerColour_.lighter(115));
  Q_EMIT flyerChanged();
  flyerIcon->setSprite(BoosterCard::kindOf(type).icon);
  const double side = isHome ? -1 : 1;
  flyer->setActive(true);
  flyer->setTurn({});
  flyer->setLocalScale(0.4);
  flyer->setLocalPosition({side * width() / 3, below});
  // Beside what happens on the pitch.
  const QPointF shownAt(side * (width() / 2 - 150), 0), corner(side * (width() / 2 - 120), height() / 2 - 160);
  tween::moveTo(*flyer, shownAt, quickly).ease(ease::inCubic).onEnd([this, shownAt] { sparkle(shownAt); });
  tween::scaleTo(*flyer, 0.6, quickly);
  tween::turnBy(*flyer, {0, -360, 0}, 1).delay(quickly / 2).repeat(3);
  tween::moveTo(*flyer, corner, 0.3).delay(shown);
  tween::scaleTo(*flyer, 0.15, 0.3).delay(shown).onEnd([this, corner] {
    flyer->setActive(false);
    sparkle(corner);
  });
  sounds().matchBooster.Play();
}

void BoosterCards::sparkle(QPointF place) {
  burst->setLocalPosition(place);
  burst->Play();
}
