#include "match/clips/ClipViewer.h"

#include <algorithm>

#include "platform/motion/FrameLoop.h"

ClipAction::ClipAction(const MatchAction& action, const Zarvo::MatchClubs& clubs)
    : ClipCues(StoryBook::Instance().cues(action.vid.id)),
      clipName(action.vid.id),
      clipLenght(StoryBook::Instance().lengthOf(clipName)),
      ClipMatchAction(action),
      cast(castOf(StoryBook::Instance().story(clipName), action, clubs)) {}

bool ClipViewer::PrepareSequenceData(const MatchActions& actions) {
  ClearData();
  for (std::size_t i = 0; i < actions.size(); ++i) {
    if (canShow(actions[i])) clips_.emplace_back(actions[i], clubs_).ClipMatchAction.indexer = int(i);
  }
  return !clips_.empty();
}

void ClipViewer::Play(bool noNames) {
  noNames_ = noNames;
  frameLoop().start(*this, playAll());
}

void ClipViewer::ClearData() {
  frameLoop().stopRoutines(*this);
  current_ = nullptr;
  clips_.clear();
}

double ClipViewer::position() const { return gameClock().time() - startedAt_; }

Routine ClipViewer::playAll() {
  for (const ClipAction& clip : clips_) co_await play(clip);
  ClearData();
  OnSequenceComplete.raise();
}

Routine ClipViewer::play(const ClipAction& clip) {
  current_ = &clip;
  startedAt_ = gameClock().time();
  if (clip.clipName.contains("manager")) noNames_ = true;
  OnClipStarted.raise(clip.clipName);

  struct Cue {
    double at;
    Event<const ClipAction&>* event;
  };
  std::array cues{Cue{clip.textStart, &OnClipTextStart}, Cue{clip.sound1Start, &OnClipSound1Start},
                  Cue{clip.sound2Start, &OnClipSound2Start}};
  std::ranges::stable_sort(cues, {}, &Cue::at);
  const double end = startedAt_ + clip.clipLenght;
  for (const Cue& cue : cues) {
    co_await until([&] { return gameClock().hasReached(end + cue.at); });
    cue.event->raise(clip);
  }
  co_await until([&] { return gameClock().hasReached(end); });
  OnClipComplete.raise(clip.clipName);
}
