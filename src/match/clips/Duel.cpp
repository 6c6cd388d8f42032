#include "match/clips/Duel.h"

#include <algorithm>

#include "match/clips/Track.h"

namespace {

constexpr double won = 1;  // the second of a duel in which the winner has the ball

/// He has it before he does something with it, and before one sees something else.
double timeToWin(const Story& story) {
  double time = 0.85;
  for (const Story::Deed& deed : story.deeds) {
    if (deed.who == story.ballOwner) time = std::min(time, deed.at - 0.35);
  }
  for (const Story::CameraShot& shot : story.shots) {
    if (shot.from > 0) time = std::min(time, shot.from - 0.2);
  }
  return time;
}

/// What comes before the winner has the ball goes along with him. It's cut off where there is no time for it.
Story begunWith(const Story& duel, Story story) {
  const QString winner = story.ballOwner;
  const double at = timeToWin(story), later = at - won;
  const Track track = tracksOf(story)[winner];
  const auto attackers = countOf(story, "att") - 1, defenders = countOf(story, "def");
  const auto nameOf = [&](const QString& who) {
    const auto before = who.startsWith("att") ? attackers : defenders;
    return who == "att1" ? winner : who.first(3) + QString::number(before + who.mid(3).toInt());
  };
  for (const auto& [who, place] : duel.people) {
    const QVector2D away = trackOf(who, place, duel.ways)[moment(-later)];
    if (who != "att1") story.people.emplace_back(nameOf(who), track.front() + away);
  }
  for (const Story::Way& way : duel.ways) {
    const double from = std::max(0.0, way.from + later), to = way.to + later;
    const QVector2D place = track[moment(std::min(at, to))] + way.place;
    if (to > 0) story.ways.push_back({nameOf(way.who), from, to, place, way.isFacingBall});
  }
  for (Story::Deed deed : duel.deeds) {
    deed.who = nameOf(deed.who);
    deed.at += later;
    story.deeds.push_back(deed);
  }
  const QString next = story.shots.size() > 1 ? story.shots[1].camera : QString();
  const auto isOther = [&](const Story::CameraShot& shot) { return shot.camera != next; };
  story.shots.front() = {0, std::ranges::find_if(duel.shots, isOther)->camera, winner};
  story.ballOwner = nameOf(duel.ballOwner);
  story.start = 0;
  return story;
}

/// One sees who has the ball before he loses it.
bool isSeen(const Story& duel, const Story& story) {
  constexpr double glance = 0.18;
  return std::ranges::min(duel.deeds, {}, &Story::Deed::at).at + timeToWin(story) - won > glance;
}

/// How near those who have come for the duel get to others, and to the winner after it.
float freedomIn(const Story& duel, const Story& story) {
  constexpr double over = 0.5;
  constexpr QVector2D far(1e3f, 0);
  QHash<QString, Track> others = tracksOf(story), all = tracksOf(duel);
  std::fill_n(others[story.ballOwner].begin(), moment(timeToWin(story) + over), far);
  float free = 1e9f;
  for (const auto& [who, start] : duel.people) {
    if (!others.contains(who)) free = std::min(free, freedomOf(all[who], others));
  }
  return free;
}

}  // namespace

void winBall(Story& story, const std::vector<Story>& duels, std::size_t time) {
  constexpr float room = 0.8f;  // metres
  std::vector<Story> ways;
  for (std::size_t i = 0; i < duels.size(); ++i) {
    const Story& duel = duels[(time + i) % duels.size()];
    if (isSeen(duel, story)) ways.push_back(begunWith(duel, story));
  }
  if (ways.empty()) return;
  const auto freedom = [&](const Story& way) { return std::min(room * room, freedomIn(way, story)); };
  story = *std::ranges::max_element(ways, {}, freedom);
}
