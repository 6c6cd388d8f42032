#include "match/clips/Duel.h"

#include <algorithm>

#include "match/clips/Track.h"

namespace {

constexpr double won = 1;  // second: one has seen who had the ball

/// The others go along with the winner until he has the ball.
Story begunWith(const Story& duel, Story story, bool isCalm) {
  constexpr double over = 2.2, runs = 2.4;  // seconds
  constexpr float enough = 1.5f;            // metres
  const QString winner = story.ballOwner;
  const Track track = tracksOf(story)[winner];
  const auto attackers = countOf(story, "att") - 1, defenders = countOf(story, "def");
  const auto nameOf = [&](const QString& who) {
    const auto before = who.startsWith("att") ? attackers : defenders;
    return who == "att1" ? winner : who.first(3) + QString::number(before + who.mid(3).toInt());
  };
  for (const auto& [who, away] : duel.people) story.people.emplace_back(nameOf(who), track.front() + away);
  for (Story::Way way : duel.ways) {
    way.who = nameOf(way.who);
    way.place += track[moment(std::min(won, way.to))];
    story.ways.push_back(way);
  }
  for (Story::Deed deed : duel.deeds) {
    deed.who = nameOf(deed.who);
    story.deeds.push_back(deed);
  }
  const auto isNew = [&](const auto& shot) { return story.shots.size() < 2 || shot.camera != story.shots[1].camera; };
  const bool isSeenAnyway = story.shots.front().whom == "play";
  if (!isSeenAnyway) story.shots.front() = {0, std::ranges::find_if(duel.shots, isNew)->camera, winner};
  story.ballOwner = nameOf(duel.ballOwner);
  static const std::vector<QVector2D> onward{{0, -8}, {5, -6}, {-5, -6}, {8, 0}, {-8, 0}}, behind{{0, 3}};
  for (const auto& [who, away] : duel.people) {
    const bool givesUp = isCalm && who.startsWith("def");
    runOn(story, nameOf(who), over, runs, givesUp ? behind : onward, enough);
  }
  return story;
}

/// How near those who have come for the duel get to anybody else, and to the winner and each other when it's over.
float freedomIn(const Story& duel, const Story& story) {
  constexpr double over = 0.5;
  constexpr QVector2D far(1e3f, 0);
  const auto afterDuel = [=](Track track) {
    std::fill_n(track.begin(), moment(won + over), far);
    return track;
  };
  const QHash<QString, Track> all = tracksOf(duel);
  QHash<QString, Track> others = tracksOf(story);
  others[story.ballOwner] = afterDuel(others[story.ballOwner]);
  float free = 1e9f;
  for (const auto& [who, start] : duel.people) {
    if (others.contains(who)) continue;
    free = std::min(free, freedomOf(all[who], others));
    others.insert(who, afterDuel(all[who]));
  }
  return free;
}

}  // namespace

double timeToWin(const Story& story) {
  double time = won;
  for (const Story::Deed& deed : story.deeds) {
    if (deed.who == story.ballOwner) time = std::min(time, deed.at - 0.35);
  }
  for (const Story::CameraShot& shot : story.shots) {
    if (shot.from > 0) time = std::min(time, shot.from - 0.2);
  }
  return time;
}

void awaitDuel(Story& story) {
  story.postpone(won - timeToWin(story));
  story.start = 0;
}

void winBall(Story& story, const std::vector<Story>& duels, std::size_t which, bool isCalm) {
  constexpr float room = 1.1f;  // metres
  awaitDuel(story);
  std::vector<Story> choices;
  for (std::size_t i = 0; i < duels.size(); ++i) {
    choices.push_back(begunWith(duels[(which + i) % duels.size()], story, isCalm));
  }
  const auto freedom = [&](const Story& choice) { return std::min(room * room, freedomIn(choice, story)); };
  story = *std::ranges::max_element(choices, {}, freedom);
}
