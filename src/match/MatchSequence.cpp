#include "match/MatchSequence.h"

#include <algorithm>

#include "match/clips/ClipSounds.h"
#include "platform/motion/FrameLoop.h"

constexpr int tired = 75, nearlyOver = 87;  // minutes

MatchSequence::MatchSequence(MatchController& controller)
    : clipViewer(controller.match.clubs), controller_(controller) {
  controller.OnMatchSequenceMin.add(*this,
                                    [this](const std::vector<MatchActions>& minute) { OnMatchSequenceMin(minute); });
  controller.OnMatchAction.add(*this, [this](const MatchAction& action) { clipViewer.SetBall(action.fieldhl); });
  controller.OnNewMinute.add(*this, [this, &controller] {
    const int minute = controller.currentMinute;
    const bool isEnding = minute >= nearlyOver && controller.matchState <= MatchState::INJURYTIME;
    clipViewer.SetLate(minute >= tired, controller.Leader(), isEnding);
  });
  controller.OnForceEndLiveMin.add(*this, [this] { OnForceEndLiveMin(); });
  controller.OnMatchSlideCatchup.add(*this, [this] { Forget(); });
  controller.OnEndMatch.add(*this, [this] { Forget(); });

  clipViewer.OnClipTextStart.add(*this, [this](const ClipAction& clip) { Tell(clip.ClipMatchAction); });
  const auto isHomeEvent = [&controller](const ClipAction& clip) {
    return clip.ClipMatchAction.actionClub == controller.match.clubs.home.id;
  };
  clipViewer.OnClipSound1Start.add(*this, [&controller, isHomeEvent](const ClipAction& clip) {
    playClipSound(controller, clip.sound1, clip.sound1Volume, isHomeEvent(clip));
  });
  clipViewer.OnClipSound2Start.add(*this, [&controller, isHomeEvent](const ClipAction& clip) {
    playClipSound(controller, clip.sound2, clip.sound2Volume, isHomeEvent(clip));
  });
  clipViewer.OnClipComplete.add(*this, [this](const QString& clip) {
    const bool isOthersTurn = clipViewer.HasNext();  // his face would stay while somebody else shoots
    if (clip == "kickoff" || isOthersTurn) controller_.OnMatchTextClearAction.raise();
  });
}

/// The board and the managers have their moment while the ball is out: before a goal kick, not after it.
static void showBesideFirst(MatchActions& actions) {
  const StoryBook& book = StoryBook::Instance();
  for (std::size_t i = 2; i < actions.size(); ++i) {
    MatchAction& restart = actions[i - 1];
    const QString before = book.sceneOf(actions[i - 2].vid.id);
    const bool isRestart = restart.text.isEmpty() && book.isRestart(restart.vid.id, before);
    const bool isOut = isRestart && !book.isFreeKickNext(before);
    if (isOut && book.isBesidePitch(actions[i].vid.id)) std::swap(restart, actions[i]);
  }
}

void MatchSequence::OnMatchSequenceMin(const std::vector<MatchActions>& minute) {
  // Lines of the last minute that were not shown yet come first; those without words are dropped.
  actions_.erase(actions_.begin(), actions_.begin() + std::ptrdiff_t(told_));
  std::erase_if(actions_, [](const MatchAction& action) { return action.text.isEmpty(); });
  told_ = 0;
  late_ = actions_.size();
  for (const MatchActions& event : minute) actions_.insert(actions_.end(), event.begin(), event.end());
  showBesideFirst(actions_);
  frameLoop().stopRoutines(*this);
  clipViewer.ClearData();
  frameLoop().start(*this, RunMatchActionsFromHere());
}

void MatchSequence::OnForceEndLiveMin() {
  frameLoop().stopRoutines(*this);
  lineDueAt_ = clipViewer.LineDueAt();
  clipViewer.ClearData();
  controller_.EndSequence();
}

void MatchSequence::Forget() {
  OnForceEndLiveMin();
  actions_.clear();
  told_ = 0;
}

void MatchSequence::Tell(const MatchAction& action) {
  ++told_;
  controller_.Tell(action);
}

Routine MatchSequence::RunMatchActionsFromHere() {
  while (told_ < actions_.size()) {
    const auto next = actions_.begin() + std::ptrdiff_t(told_);
    const bool isLate = told_ < late_;
    if (isLate || !ClipViewer::CanShow(*next)) {
      const MatchPace pace = controller_.Pace();
      const double wait = isLate ? pace.secondsAfterClip() : pace.secondsInSequence(*next);
      // One may still see what it tells of.
      if (isLate) co_await until([this] { return gameClock().hasReached(lineDueAt_); });
      Tell(*next);
      co_await seconds(wait);
      controller_.OnMatchTextClearAction.raise();
      continue;
    }
    const auto end = std::find_if_not(next, actions_.end(), ClipViewer::CanShow);
    clipViewer.PrepareSequenceData({next, end});
    clipViewer.Play(false);
    co_await until([this] { return !clipViewer.CurrentClip(); });
    if (!actions_[told_ - 1].text.isEmpty()) co_await seconds(controller_.Pace().secondsAfterClip());
  }
  controller_.EndSequence();
  controller_.OnMatchTextClearAction.raise();
}
