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

/// One sees who has the ball before he loses it.
bool isSeen(const Story& duel, double wonAt) {
  constexpr double glance = 0.18;
  return std::ranges::min(duel.deeds, {}, &Story::Deed::at).at - won + wonAt > glance;
}

/// The others go along with the winner until he has the ball. What there is no time for was before the beginning.
Story begunWith(const Story& duel, double wonAt, Story story) {
  const double later = wonAt - won;
  const QString winner = story.ballOwner;
  const Track track = tracksOf(story)[winner];
  const auto attackers = countOf(story, "att") - 1, defenders = countOf(story, "def");
  const auto nameOf = [&](const QString& who) {
    const auto before = who.startsWith("att") ? attackers : defenders;
    return who == "att1" ? winner : who.first(3) + QString::number(before + who.mid(3).toInt());
  };
  for (const auto& [who, start] : duel.people) {
    const QVector2D away = trackOf(who, start, duel.ways)[moment(-later)];
    story.people.emplace_back(nameOf(who), track.front() + away);
  }
  for (const Story::Way& way : duel.ways) {
    const double from = std::max(0.0, way.from + later), to = way.to + later;
    const QVector2D place = track[moment(std::min(wonAt, to))] + way.place;
    if (to > 0) story.ways.push_back({nameOf(way.who), from, to, place, way.isFacingBall});
  }
  for (Story::Deed deed : duel.deeds) {
    deed.who = nameOf(deed.who);
    deed.at += later;
    story.deeds.push_back(deed);
  }
  const auto isNew = [&](const auto& shot) { return story.shots.size() < 2 || shot.camera != story.shots[1].camera; };
  const bool isSeenAnyway = story.shots.front().whom == "play";
  if (!isSeenAnyway) story.shots.front() = {0, std::ranges::find_if(duel.shots, isNew)->camera, winner};
  story.ballOwner = nameOf(duel.ballOwner);
  story.start = 0;
  return story;
}

/// How near those who have come for the duel get to anybody else, and to the winner when it's over.
float freedomIn(const Story& duel, double wonAt, const Story& story) {
  constexpr double over = 0.5;
  constexpr QVector2D far(1e3f, 0);
  const QHash<QString, Track> all = tracksOf(duel);
  QHash<QString, Track> others = tracksOf(story);
  std::fill_n(others[story.ballOwner].begin(), moment(wonAt + over), far);
  float free = 1e9f;
  for (const auto& [who, start] : duel.people) {
    if (!others.contains(who)) free = std::min(free, freedomOf(all[who], others));
  }
  return free;
}

}  // namespace

void winBall(Story& story, const std::vector<Story>& duels, std::size_t which) {
  constexpr float room = 0.8f;  // metres
  const double wonAt = timeToWin(story);
  std::vector<Story> choices;
  for (std::size_t i = 0; i < duels.size(); ++i) {
    const Story& duel = duels[(which + i) % duels.size()];
    if (isSeen(duel, wonAt)) choices.push_back(begunWith(duel, wonAt, story));
  }
  const auto freedom = [&](const Story& choice) { return std::min(room * room, freedomIn(choice, wonAt, story)); };
  if (!choices.empty()) story = *std::ranges::max_element(choices, {}, freedom);
}
