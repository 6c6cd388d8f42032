/*
 * Plays a song line by line. Every frame moves the balls by the time since the line began; leaving
 * the zone or a tap settles a ball's result, and the text is then coloured anew. When the last
 * ball is through, the line's hits are added up and the next line begins, or the share of hits is
 * reported. Words, lanes and results belong together by index.
 */
#include "squad/chant/MotivationHitSystem.h"

#include "platform/items/RichText.h"
#include "platform/motion/FrameLoop.h"
#include "squad/chant/MotivationSongs.h"

using Result = MotivationNoteBalls::Result;

namespace {
constexpr double rollTime = 5, betweenBalls = 1, betweenLines = 0.5;  // seconds
constexpr double laneLength = 15, zoneMiddle = 13;                    // from the far end
constexpr std::array zoneLengths{1.2, 0.9, 0.75};                     // of each line
}  // namespace

void MotivationHitSystem::componentComplete() {
  SceneItem::componentComplete();
  int lane = 0;
  // Each closure keeps its own copy of the index, counted in the order of Lanes(), which is also
  // the order of the words.
  for (MotivationNoteBalls* ball : Lanes()) ball->OnTap = [this, lane = lane++] { LaneClicked(lane); };
  eachFrame([this] { Roll(); });
}

void MotivationHitSystem::onStart() {
  if (song_.isEmpty()) Begin(MotivationSongs::GenerateSongToChant());
}

std::vector<MotivationNoteBalls*> MotivationHitSystem::Lanes() const {
  std::vector<MotivationNoteBalls*> found;
  for (QQuickItem* item : hitBoxBalls->childItems()) {
    if (auto* lane = qobject_cast<MotivationNoteBalls*>(item)) found.push_back(lane);
  }
  return found;
}

// For the first line (13 - 1.2 / 2) / 15 is about 0.827, and the zone ends at 0.907. The remainder
// keeps the index valid after the last line.
double MotivationHitSystem::zoneBegins() const {
  return (zoneMiddle - zoneLengths[std::size_t(line_) % zoneLengths.size()] / 2) / laneLength;
}

double MotivationHitSystem::zoneEnds() const { return 2 * zoneMiddle / laneLength - zoneBegins(); }

void MotivationHitSystem::Begin(const QStringList& song) {
  song_ = song;
  line_ = hits_ = wordsOfSong_ = 0;
  BeginLine();
}

void MotivationHitSystem::BeginLine() {
  words_ = song_[line_].split(' ');
  time_ = 0;
  int lane = 0;
  for (MotivationNoteBalls* ball : Lanes()) {
    ball->setActive(lane++ < words_.size());
    ball->result = Result::Open;
  }
  ShowWords();
  Q_EMIT lineBegan();
}

void MotivationHitSystem::Roll() {
  if (words_.isEmpty()) return;
  time_ += gameClock().deltaTime();
  double started = 0;
  for (MotivationNoteBalls* ball : Lanes()) {
    const bool wasInZone = IsInZone(*ball);
    // Balls start a second apart: at 4 seconds the third has rolled for 2 of its 5, so its way is
    // 0.4.
    ball->way = std::clamp((time_ - started) / rollTime, 0.0, 1.0);
    started += betweenBalls;
    Q_EMIT ball->rolled();
    if (!wasInZone || IsInZone(*ball) || ball->result != Result::Open) continue;
    ball->result = Result::Missed;
    ShowWords();
  }
  // Four words take 5 + 3 + 0.5 seconds.
  if (time_ > rollTime + betweenBalls * double(words_.size() - 1) + betweenLines) EndLine();
}

void MotivationHitSystem::LaneClicked(int lane) {
  if (lane < 0 || lane >= words_.size()) return;
  MotivationNoteBalls& ball = *Lanes()[std::size_t(lane)];
  ball.result = IsInZone(ball) ? Result::Hit : Result::Missed;
  ShowWords();
}

void MotivationHitSystem::EndLine() {
  for (const MotivationNoteBalls* ball : Lanes()) hits_ += ball->isActive() && ball->result == Result::Hit;
  wordsOfSong_ += int(words_.size());
  if (++line_ < song_.size()) return BeginLine();
  // Empty words stop Roll and turn taps away. This comes before the callback, so that a song begun
  // there keeps its words.
  words_.clear();
  if (OnSongEnd) OnSongEnd(double(hits_) / wordsOfSong_);
}

void MotivationHitSystem::ShowWords() {
  QStringList shown;
  const auto balls = Lanes();
  for (int i = 0; i < words_.size(); ++i) {
    const QString word = RichText::plain(words_[i]);
    const Result result = balls[std::size_t(i)]->result;
    shown.append(result == Result::Open  ? word
                 : result == Result::Hit ? "<color=green>" + word + "</color>"
                                         : "<color=red>" + word + "</color>");
  }
  songText->setText(shown.join(' '));
}
