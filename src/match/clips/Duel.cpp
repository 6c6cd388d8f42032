#include "match/clips/Duel.h"

#include <algorithm>

#include "match/clips/Track.h"

namespace {

constexpr double won = 1;  // second: one has seen who had the ball

/// The winner runs at the opponent, from the side to which he will go on, and turns with the ball.
void comeAt(Story& story, const QString& winner, QVector2D away) {
  constexpr double comes = won - 0.05, turn = 0.25;  // seconds
  const QVector2D there = trackIn(story, winner)[moment(won)];
  std::erase_if(story.ways, [&](const Story::Way& way) { return way.who == winner && way.to <= won; });
  for (Story::Way& way : story.ways) {
    if (way.who == winner && way.from < won) way.from = won + std::min(turn, (way.to - won) / 4);
  }
  story.startOf(winner) = there + away;
  addWay(story.ways, {winner, 0, comes, there, false});
}

/// The loser runs after the winner, or stays behind in a calm scene.
void pursue(Story& story, const QString& loser, const QString& winner, bool isCalm) {
  constexpr double steady = 1.8, runs = 2.4;  // seconds
  constexpr float enough = 1.5f;              // metres
  const QVector2D way = trackIn(story, winner)[moment(steady + runs)] - trackIn(story, loser).back();
  const auto behind = [=](float aside, float metres) { return way + QVector2D(aside, metres); };
  const std::vector<QVector2D> places{behind(-1, 2.4f), behind(1, 2.4f), behind(0, 4)}, stays{{0, 3}};
  runOn(story, loser, steady, runs, isCalm ? stays : places, enough);
}

/// Plays the duel where the story's first player gets the ball.
Story begunWith(const Story& duel, Story story, bool isCalm) {
  constexpr double over = 1.6, runs = 2.4;  // seconds
  constexpr float enough = 1.5f;            // metres
  const QString winner = story.ballOwner;
  const QVector2D there = trackIn(story, winner)[moment(won)];
  const auto attackers = countOf(story, "att") - 1, defenders = countOf(story, "def");
  // Those who come for the duel get the next free numbers.
  const auto nameOf = [&](const QString& who) {
    const auto before = who.startsWith("att") ? attackers : defenders;
    return who == "att1" ? winner : who.first(3) + QString::number(before + who.mid(3).toInt());
  };
  for (const auto& [who, away] : duel.people) {
    if (who == "att1")
      comeAt(story, winner, away);
    else
      story.people.emplace_back(nameOf(who), there + away);
  }
  for (Story::Way way : duel.ways) {
    way.who = nameOf(way.who);
    way.place += there;
    story.ways.push_back(way);
  }
  for (Story::Deed deed : duel.deeds) {
    deed.who = nameOf(deed.who);
    story.deeds.push_back(deed);
  }
  const auto isNew = [&](const auto& shot) { return story.shots.size() < 2 || shot.camera != story.shots[1].camera; };
  const bool isSeenAnyway = story.shots.front().whom == "play";
  const auto another = std::ranges::find_if(duel.shots, isNew);
  if (!isSeenAnyway) story.shots.front() = {0, another == duel.shots.end() ? "follow" : another->camera, winner};
  story.ballOwner = nameOf(duel.ballOwner);
  runOn(story, nameOf("att2"), over, runs, {{0, -8}, {5, -6}, {-5, -6}, {8, 0}, {-8, 0}}, enough);
  pursue(story, nameOf("def1"), winner, isCalm);
  return story;
}

/// How near the winner and those who have come for the duel get to anybody else until it's over.
float freedomIn(const Story& duel, const Story& story) {
  constexpr double turned = 0.3, over = 0.8;  // seconds after he has won it
  constexpr QVector2D far(1e3f, 0);
  const auto until = [=](double end, Track track) {
    std::fill(track.begin() + std::ptrdiff_t(moment(end)), track.end(), far);
    return track;
  };
  const QHash<QString, Track> all = tracksOf(duel);
  QHash<QString, Track> others = tracksOf(story);
  others.remove(story.ballOwner);
  float free = freedomOf(until(won + turned, all[story.ballOwner]), others);
  others.insert(story.ballOwner, until(won + over, all[story.ballOwner]));
  for (const auto& [who, start] : duel.people) {
    if (others.contains(who)) continue;
    free = std::min(free, freedomOf(all[who], others));
    others.insert(who, until(won + over, all[who]));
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
  constexpr float room = 1;  // metres
  awaitDuel(story);
  std::vector<Story> choices;
  for (std::size_t i = 0; i < duels.size(); ++i) {
    choices.push_back(begunWith(duels[(which + i) % duels.size()], story, isCalm));
  }
  const auto freedom = [&](const Story& choice) { return std::min(room * room, freedomIn(choice, story)); };
  story = *std::ranges::max_element(choices, {}, freedom);
}
