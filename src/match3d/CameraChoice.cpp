#include "match3d/CameraChoice.h"

#include <QRandomGenerator>
#include <algorithm>
#include <array>
#include <ranges>

#include "account/StoredOf.h"
#include "match/clips/Attempt.h"
#include "match/clips/Verbs.h"
#include "match3d/RunningClip.h"

namespace {

int anyView() { return QRandomGenerator::global()->bounded(StoryBook::views); }

/// The one after the last that the user has seen of the scene, also in another match.
StoredOfUser<Json>& nextViews() {
  static StoredOfUser<Json> views{"next-views"};
  return views;
}

int nextViewOf(const QString& scene) {
  const Json views = nextViews();
  const auto next = views.find(scene.toStdString());
  return next == views.end() ? anyView() : next->get<int>();
}

void rememberView(const QString& scene, int view) {
  Json views = nextViews();
  views[scene.toStdString()] = (view + 1) % StoryBook::views;
  nextViews() = views;
}

constexpr qsizetype remembered = 4;  // kicks or misses that the next one doesn't look like

Story::CameraShot firstShotOf(const ClipAction& clip) { return clip.story().shots.front(); }

bool opensWithPortraitOf(qint64 person, const ClipAction& clip) {
  const Story::CameraShot first = firstShotOf(clip);
  const auto part = std::ranges::find(clip.cast, first.whom, &ClipPart::role);
  return first.isPortrait() && part != clip.cast.end() && part->player->id == person;
}

/// How the one who has missed shows that he is sorry; empty when nobody has.
QString sorrowIn(const ClipAction& clip) {
  constexpr std::array missed{MatchEffect::SHOTON, MatchEffect::SHOTOFF, MatchEffect::PENALTYMISS};
  if (std::ranges::count(missed, clip.ClipMatchAction.effect) == 0) return {};  // before its story is put together
  const Story story = clip.story();
  const std::optional<Attempt> attempt = lastAttempt(story);
  if (!attempt || attempt->isGoal) return {};
  const auto isSorrow = [&](const Story::Deed& deed) {
    return deed.who == "att1" && deed.at > attempt->at && verb(deed.verb).isLasting;
  };
  const auto sorrow = std::ranges::find_if(story.deeds, isSorrow);
  return sorrow == story.deeds.end() ? QString() : sorrow->verb;
}

/// A ball that is in the air flies on, and one that rests was put down meanwhile. Returns how many metres it still
/// leaps, if play just goes on.
float goOnFrom(const BallSeen& ball, const RunningClip* before, ClipAction& next) {
  const auto place = next.follows ? ball.last : ball.place;
  const StoryBook& book = StoryBook::Instance();
  if (!place || !book.hasBall(next.clipName) || book.isAnywhere(next.clipName)) return 0;
  if (next.staging.isKicked) {
    next.staging.isAcross = before->action().staging.isAcross;
    return 0;
  }
  const float way = next.playOnSideOf(*place);
  return next.follows && ball.place ? way : 0;
}

}  // namespace

CameraChoice::CameraChoice() : look_(anyView()) {}

CameraChoice::Kick CameraChoice::kickOf(const ClipAction& clip) {
  return {StoryBook::Instance().sceneOf(clip.clipName), firstShotOf(clip).camera};
}

void CameraChoice::choose(ClipAction& next, const BallSeen& ball, const RunningClip* before, bool isShootOut) {
  constexpr float near = 12;                                            // metres
  constexpr int cameras = StoryBook::views / 2, another = cameras + 1;  // on the same side
  const QString scene = StoryBook::Instance().sceneOf(next.clipName);
  int& view = next.staging.view;
  view = nextViewOf(scene);
  const bool isToRight = !isToLeft(next.clipName, next.staging);
  const bool playsToRight = next.isOfHome || isShootOut;  // there everybody shoots at one goal
  if (isToRight != playsToRight) view += cameras;         // with the same camera
  const qint64 alone = before ? before->portrayed() : 0;
  const auto isAloneAgain = [&] { return alone != 0 && opensWithPortraitOf(alone, next); };
  const auto looksLikeLastKicks = [&] {
    const auto last = kicks_ | std::views::reverse | std::views::take(remembered);
    return next.staging.isShootOut && std::ranges::count(last, firstShotOf(next).camera, &Kick::camera) > 0;
  };
  const auto isUnfit = [&] { return goOnFrom(ball, before, next) > near || isAloneAgain() || looksLikeLastKicks(); };
  if (sorrows_.contains(sorrowIn(next))) view += another;
  for (int camera = 0; camera < cameras && isUnfit(); ++camera) view += another;  // if none fits, it's the first again
  goOnFrom(ball, before, next);
  if (next.staging.isShootOut) next.staging.isAcross = std::ranges::count(kicks_, kickOf(next)) % 2 == 1;
  rememberView(scene, view);
  last_ = view;
}

void CameraChoice::remember(const ClipAction& clip) {
  if (clip.staging.isShootOut) kicks_.push_back(kickOf(clip));
  if (const QString sorrow = sorrowIn(clip); !sorrow.isEmpty()) sorrows_ << sorrow;
  if (sorrows_.size() > remembered) sorrows_.removeFirst();
}
