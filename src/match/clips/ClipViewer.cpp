#include "match/clips/ClipViewer.h"

#include <QRandomGenerator>
#include <algorithm>
#include <ranges>

#include "match/clips/Recast.h"
#include "platform/motion/FrameLoop.h"

constexpr double comesDown = 1.9;  // seconds after a cross: one has seen who has got the ball

/// Up to five of them. If that one is among them he comes first.
static std::array<qint64, 5> someOf(const Zarvo::MatchClub& club, qint64 first = 0) {
  std::vector<qint64> fielders;
  for (const Zarvo::MatchPlayer& player : club.players) {
    if (isFielder(player)) fielders.push_back(player.id);
  }
  std::ranges::shuffle(fielders, *QRandomGenerator::global());
  std::ranges::partition(fielders, [=](qint64 fielder) { return fielder == first; });
  std::array<qint64, 5> some{};
  std::copy_n(fielders.begin(), std::min(some.size(), fielders.size()), some.begin());
  return some;
}

bool ClipViewer::PrepareSequenceData(const MatchActions& actions) {
  ClearData();
  std::optional<bool> isHomeOnBall;
  if (const auto ball = BallZone::toldBy(ball_)) isHomeOnBall = ball->isHomeNext();
  for (const MatchAction& action : actions) {
    const QString before = clips_.empty() ? QString() : clips_.back().clipName;
    if (CanShow(action)) clips_.emplace_back(action, clubs_, before, isHomeOnBall);
    if (const auto ball = BallZone::toldBy(action.fieldhl)) isHomeOnBall = ball->isHome;
  }
  return !clips_.empty();
}

void ClipViewer::Play(bool noNames) {
  noNames_ = noNames;
  frameLoop().start(*this, PlayAll());
}

void ClipViewer::ClearData() {
  frameLoop().stopRoutines(*this);
  current_ = nullptr;
  readUntil_ = never;
  clips_.clear();
}

/// Those whose scenes are none of the last ones, and of them the ones shown least. Rare ones come only once.
static QStringList newOf(QStringList clips, const QStringList& shown, qsizetype last = 5) {
  const auto timesOf = [&](const QString& clip) { return shown.count(StoryBook::Instance().sceneOf(clip)); };
  const QStringList before = shown.last(std::min(shown.size(), last));
  clips.removeIf([&](const QString& clip) {
    const bool isRare = !StoryBook::Instance().rarityOf(clip).isEmpty();
    return before.contains(StoryBook::Instance().sceneOf(clip)) || (isRare && timesOf(clip) > 0);
  });
  if (clips.isEmpty()) return clips;
  const auto least = std::ranges::min(clips | std::views::transform(timesOf));
  clips.removeIf([&](const QString& clip) { return timesOf(clip) > least; });
  return clips;
}

static QString oneOf(const QStringList& clips) { return clips[QRandomGenerator::global()->bounded(clips.size())]; }

/// "quiet1" and so on. No event shows their scenes, or one might be seen twice running.
static QStringList numbered(const QString& name) {
  QStringList clips;
  const auto next = [&] { return name + QString::number(clips.size() + 1); };
  while (StoryBook::Instance().has(next())) clips << next();
  return clips;
}

void ClipViewer::GiveBall(bool toHome) {
  constexpr int nearest = 4;  // one zone more would tell of a shot
  const int depth = BallZone::toldBy(ball_).value_or(BallZone()).depthFor(toHome);
  ball_ = BallZone{toHome, std::min(depth, nearest)}.name();
}

constexpr auto allForward = "quiet_late4";

/// What may come when nothing is told. Nobody stops play again right after a stop, nor plays the ball out for a team-
/// mate when it's nearly over. A club in a hurry has no time to be tired.
static QStringList quietAfter(const QStringList& shown, bool isLate, bool isInHurry, bool isEnding) {
  static const QStringList own = numbered("quiet"), tired = numbered("quiet_late");
  const QStringList late = isInHurry ? QStringList{allForward} : tired;
  const auto stops = [](const QString& scene) { return StoryBook::Instance().isBallDead(scene); };
  const auto isPlayedOut = [](const QString& clip) {
    const StoryBook& book = StoryBook::Instance();
    return book.nextOf(book.sceneOf(clip)).contains("quiet_return");
  };
  QStringList clips = isLate ? own + late : own;
  if (isEnding) clips.removeIf(isPlayedOut);
  constexpr qsizetype awhile = 6;  // scenes, whoever has stopped play in them
  if (std::ranges::any_of(shown.last(std::min(shown.size(), awhile)), stops)) {
    clips.removeIf([&](const QString& clip) { return stops(StoryBook::Instance().sceneOf(clip)); });
  }
  return clips;
}

/// After a chance somebody may have run away with the ball: nobody begins with it before his own goal then.
static bool hasLeftBox(const BallSeen& ball, const QString& scene) {
  constexpr float near = 21;  // metres from the goal line
  return ball.place && !StoryBook::Instance().isBallDead(scene) &&
         std::min(ball.place->x(), pitchLength - ball.place->x()) > near;
}

ClipAction ClipViewer::QuietPlay(const QStringList& shown, const BallSeen& seen) const {
  const BallZone ball = BallZone::toldBy(ball_).value_or(BallZone());
  const StoryBook& book = StoryBook::Instance();
  const QString before = book.lastOnPitch(shown);
  const QStringList begun = hasLeftBox(seen, before) ? QStringList() : book.nextOf(before),
                    unseen = newOf(begun, shown);
  const QStringList next = unseen.isEmpty() ? begun : unseen;
  // What is begun follows a shot: those defend who have the ball now, whatever was told meanwhile.
  const bool isHomeAttack = next.isEmpty() == ball.isHomeNext();
  const Zarvo::MatchClub &attackers = isHomeAttack ? clubs_.home : clubs_.away,
                         &defenders = isHomeAttack ? clubs_.away : clubs_.home;
  const bool isInHurry = leader_ ? leader_ != &attackers : isEnding_;  // or nobody wins
  MatchAction play;
  play.fieldhl = ball_;
  play.vid.att = someOf(attackers, seen.holder);
  play.vid.def = someOf(defenders, seen.holder);
  play.vid.goalkeeper = keeperOf(defenders);
  float leap = 0;
  const auto playOf = [&](const QString& id) {
    play.vid.id = id;
    ClipAction clip{play, clubs_};
    clip.follows = !next.isEmpty();
    if (const auto place = clip.follows ? seen.last : seen.place) leap = clip.playAt(*place, clubs_);
    return clip;
  };
  QStringList quiet = quietAfter(shown, isLate_, isInHurry, isEnding_);
  // What waits already begins with who has the ball.
  if (current_) quiet.removeIf([&](const QString& clip) { return book.isLost(clip); });
  QStringList choices = next.isEmpty() ? newOf(quiet, shown) : next;
  std::ranges::shuffle(choices, *QRandomGenerator::global());
  const bool isAnswer = isLate_ && isInHurry && !shown.isEmpty() && shown.last() == "kickoff";
  if (isAnswer) choices.prepend(allForward);  // straight from the middle to the other goal
  ClipAction clip = playOf(choices.takeFirst());
  clip.staging.isShortRestart = book.isBallDead(before);
  constexpr float near = 12;  // metres
  constexpr int tries = 5;    // else one would wait for it
  float least = leap;
  for (int i = 0; !clip.staging.isShortRestart && i < tries && least > near && !choices.isEmpty(); ++i) {
    const ClipAction other = playOf(choices.takeFirst());  // rather where the ball is
    if (leap < least) clip = other, least = leap;
  }
  clip.staging.isLate = isLate_ && !isInHurry;
  if (clip.staging.isShortRestart) clip.clipLenght = clip.story().length();
  return clip;
}

ClipAction ClipViewer::Greeting(const Zarvo::MatchClub* winner, const QStringList& shown,
                                const MatchAction& before) const {
  static const QStringList pauses{"thank_stands", "quiet_rest1", "quiet_rest2", "quiet_rest3"};
  MatchAction joy;
  joy.vid.id = winner ? QStringLiteral("player_celebrate%1").arg(QRandomGenerator::global()->bounded(1, 11))
                      : oneOf(newOf(pauses, shown, pauses.size() - 1));
  const bool isHomeFirst = winner != &clubs_.away;
  joy.vid.att = someOf(isHomeFirst ? clubs_.home : clubs_.away);
  joy.vid.def = someOf(isHomeFirst ? clubs_.away : clubs_.home);
  if (winner && winner->FindPlayer(before.vid.att.front())) joy.vid.att = before.vid.att;
  return {joy, clubs_};
}

ClipAction ClipViewer::AfterKick(const MatchAction& kick, const QStringList& shown) const {
  static const QStringList scored = numbered("quiet_scored"), saved = numbered("quiet_saved");
  constexpr int kicks = 3;  // after which one saw something else
  MatchAction wait;
  wait.vid = kick.vid;
  const QStringList& all = kick.effect == MatchEffect::GOAL ? scored : saved;
  const QStringList unseen = newOf(all, shown, 2 * kicks);
  wait.vid.id = oneOf(unseen.isEmpty() ? newOf(all, shown, all.size() - 1) : unseen);  // the next kick may be late
  return {wait, clubs_};
}

ClipAction ClipViewer::CurrentClipFrom(const BallSeen& ball) const {
  ClipAction clip = *current_;
  clip.comeFrom(ball, clubs_);
  return clip;
}

bool ClipViewer::IsLostBy(qint64 holder) const {
  const Zarvo::MatchPlayer* player = clubs_.FindPlayer(holder);
  if (!player || player->isGoalkeeper) return false;
  const bool isBegunByHome = current_->isOfHome != StoryBook::Instance().winsBall(current_->clipName);
  return (clubs_.home.FindPlayer(holder) != nullptr) != isBegunByHome;
}

bool ClipViewer::IsWhistleNext() const {
  const MatchEffect next = HasNext() ? (current_ + 1)->ClipMatchAction.effect : MatchEffect::NONE;
  return next == MatchEffect::HALFTIME || next == MatchEffect::REFBLOW;
}

bool ClipViewer::IsToldOf(qint64 player) const {
  return std::ranges::any_of(clips_, [=](const ClipAction& clip) {
    return clip.names(player) || std::ranges::count(clip.ClipMatchAction.vid.att, player) > 0;
  });
}

void ClipViewer::CastAsSeen(ClipAction& clip, const BallSeen& before) const {
  const qint64 first = clip.ClipMatchAction.vid.att.front(), passer = clip.staging.isFar ? 0 : before.holder;
  recast(clip, before, clubs_, [&](qint64 player) {
    return player == first || player == passer || (!clip.staging.isShortRestart && IsToldOf(player));
  });
}

double ClipViewer::LineDueAt() const {
  const bool isOn = current_ && readUntil_ == never;  // else it still waits
  return isOn ? startedAt_ + current_->clipLenght + current_->textStart : -never;
}

double ClipViewer::Position() const { return gameClock().time() - startedAt_; }

Routine ClipViewer::PlayAll() {
  for (const ClipAction& clip : clips_) co_await PlayOne(clip);
  ClearData();
  OnSequenceComplete.raise();
}

Routine ClipViewer::PlayOne(const ClipAction& clip) {
  current_ = &clip;
  const bool isNewScene = clip.ClipMatchAction.text.isEmpty() && !clip.playsOn;  // it would take the eyes off the line
  const double untilLine = isNewScene ? 0 : clip.clipLenght + clip.textStart;
  readUntil_ = readAt_ - untilLine;
  const auto isDue = [this] { return gameClock().hasReached(NextStartsAt() - soon); };
  do {
    co_await until(isDue);
    OnClipDue.raise();
  } while (!isDue());
  co_await until([&] { return gameClock().hasReached(NextStartsAt()); });
  readUntil_ = never;
  startedAt_ = gameClock().time();
  OnClipStarted.raise(clip.clipName);

  struct Cue {
    double at;
    Event<const ClipAction&>* event;
  };
  std::array cues{Cue{clip.textStart, &OnClipTextStart}, Cue{clip.sound1Start, &OnClipSound1Start},
                  Cue{clip.sound2Start, &OnClipSound2Start}};
  std::ranges::stable_sort(cues, {}, &Cue::at);
  const double end = startedAt_ + clip.clipLenght;
  const bool isLast = &clip == &clips_.back();  // else the next one shows where the ball comes down
  if (isLast && StoryBook::Instance().isCrossed(clip.clipName)) HoldUntil(end + comesDown);
  for (const Cue& cue : cues) {
    co_await until([&] { return gameClock().hasReached(end + cue.at); });
    cue.event->raise(clip);
    const bool isLine = cue.event == &OnClipTextStart && !clip.ClipMatchAction.text.isEmpty();
    if (isLine) readAt_ = gameClock().time() + MatchPace::skimmedIn;
  }
  co_await until([&] { return gameClock().hasReached(end); });
  OnClipComplete.raise(clip.clipName);
}
