/*
 * Plays the film before a match and slides panels over it. play copies the clubs, starts the clips
 * and, beside them, a routine that brings the managers and then the line-ups by its own clock. The
 * end of one clip raises OnCaptainsMet; end fades out whatever is still on.
 */
#include "match_screens/opening/MatchIntro.h"

#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Mirror.h"

namespace {

/// Two panels of one kind, which wait outside at their clubs' sides.
void moveIn(SceneItem& home, SceneItem& away) {
  for (SceneItem* panel : {&home, &away}) {
    // The place where the panel stands is taken as its goal, so this must run before anything else
    // moves it. From -300 it starts at -750: the factor keeps the side.
    const double inside = panel->localPosition().x();
    panel->setLocalPosition({inside * 2.5, panel->localPosition().y()});
    panel->setActive(true);
    tween::moveXTo(*panel, inside, 0.8).ease(ease::outExpo);
  }
}

void moveOut(SceneItem& home, SceneItem& away) {
  for (SceneItem* panel : {&home, &away}) {
    tween::moveXTo(*panel, panel->localPosition().x() * 2.5, 0.5).ease(ease::inQuad).onEnd([panel] {
      panel->setActive(false);
    });
  }
}

}  // namespace

bool MatchIntro::isFor(const MatchController& controller) {
  static constexpr std::array unfilmed{MatchType::WorldTour, MatchType::EarlierWorldTour, MatchType::Ladder,
                                       MatchType::Friendly};
  constexpr std::size_t eleven = 11;
  const Zarvo::Match& match = controller.match;
  const auto& [home, away] = match.clubs;
  const bool isFirstMatch = controller.matchRunningType == MatchRunningType::TUTORIALMATCH;
  // The first match needs no setting for clips, but the other conditions hold for it too.
  return (isFirstMatch || match.settings->liveClipsOn) &&
         !std::ranges::count(unfilmed, controller.matchType.competition) && home.players.size() >= eleven &&
         away.players.size() >= eleven;
}

void MatchIntro::play(const Zarvo::MatchClubs& clubs) {
  clubs_ = clubs;
  setActive(true);
  homeManager->show(clubs_.home);
  awayManager->show(clubs_.away);
  homeLineUp->Show(clubs_.home);
  awayLineUp->Show(clubs_.away);
  rendertexture->show(clipViewer_);
  clipViewer_.OnClipComplete.add(*this, [this](const QString& clip) {
    if (clip == "intro3") OnCaptainsMet.raise();
  });
  // The first team walks in at the left. In Arabic the home club's name stands at the right.
  const auto& [left, right] = Mirror::isOn() ? std::tie(clubs_.away, clubs_.home) : std::tie(clubs_.home, clubs_.away);
  clipViewer_.PrepareSequenceData(introActions(left, right).front());
  clipViewer_.Play(true);
  frameLoop().start(*this, introduce());
}

Routine MatchIntro::introduce() {
  // The managers come at 1.7 seconds and leave at 4.7; the line-ups come at 5.1 and leave at 10.1.
  co_await seconds(1.7);
  moveIn(*homeManager, *awayManager);
  co_await seconds(3);
  moveOut(*homeManager, *awayManager);
  co_await seconds(0.4);
  moveIn(*homeLineUp, *awayLineUp);
  co_await seconds(5);
  moveOut(*homeLineUp, *awayLineUp);
}

void MatchIntro::end() {
  if (!isActive()) return;
  tween::fadeTo(*this, 0, 0.5).onEnd([this] {
    // Cleared only after the fade, so that the picture lasts until it can't be seen.
    clipViewer_.ClearData();
    setActive(false);
  });
}
