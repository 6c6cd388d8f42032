#include "match_screens/pitch/BoosterCard.h"

const BoosterCard::Kind& BoosterCard::KindOf(MatchBooster booster) {
  static const std::map<MatchBooster, Kind> kinds{
      {MatchBooster::NONE, {"", ""}},
      {MatchBooster::DCARD, {"Players/Quality/Defense", "icons/defenceCard"}},
      {MatchBooster::MCARD, {"Players/Quality/Midfield", "icons/midCard"}},
      {MatchBooster::ACARD, {"Players/Quality/Attack", "icons/attackCard"}}};
  return kinds.at(booster);
}

void BoosterCard::SetCard(MatchBooster type) {
  const Kind& kind = KindOf(type);
  boosterGrapic->setSprite(kind.icon);
  cardTitle->setTerm(kind.term);
  activateButton->ButtonClick = [this] {
    if (OnActivate) OnActivate();
  };
  SetPending(false);
}

void BoosterCard::Raise(bool isRaised) {
  if (isRaised_ == isRaised) return;
  isRaised_ = isRaised;
  Q_EMIT raisedChanged();
}

void BoosterCard::SetPending(bool isPending) {
  activateButton->labelText->setTerm(isPending ? "Matches/Pending" : "Misc/Activate");
}
