#include "match/clips/Recast.h"

#include <algorithm>
#include <ranges>
#include <set>

#include "match/clips/Chase.h"
#include "match/clips/Track.h"

namespace {

constexpr float far = 12;  // metres

/// A player for a part.
struct Choice {
  ClipPart* part;
  const Zarvo::MatchPlayer* player;
  float leap;  // metres that he would seem to have made
};

/// Whether he chased the player on the ball, however far the cut takes the two of them.
bool hasRunAfter(const Zarvo::Player& player, const BallSeen& before) {
  const auto seen = before.people.constFind(player.id);
  return seen != before.people.cend() && (*seen - before.people.value(before.holder)).length() < far;
}

void takeNearest(std::vector<Choice> choices, std::set<const Zarvo::Player*> taken) {
  std::set<const ClipPart*> given;
  std::ranges::stable_sort(choices, {}, &Choice::leap);
  for (const auto& [part, player, leap] : choices) {
    if (given.contains(part) || !taken.insert(player).second) continue;
    given.insert(part);
    part->player = player;
  }
}

}  // namespace

void recast(ClipAction& clip, const BallSeen& before, const Zarvo::MatchClubs& clubs,
            const std::function<bool(qint64 player)>& isNeeded) {
  const Story story = clip.story();
  if (!before.place || !story.hasBall) return;
  const QHash<QString, Track> tracks = tracksOf(story);
  const Story told = StoryBook::Instance().written(clip.clipName);
  const QString chaser = clip.staging.isChased ? chaserIn(told, clip.staging.isFree) : QString();
  const QVector2D ball = clip.staging.isFar ? QVector2D() : clip.firstBall() - *before.place;
  std::vector<Choice> choices;
  std::set<const Zarvo::Player*> taken;
  for (ClipPart& part : clip.cast) {
    const bool isOfTeam = part.club != 0 && (part.role.startsWith("att") || part.role.startsWith("def"));
    const bool isStillAfterHim = part.role == chaser && hasRunAfter(*part.player, before);
    if (!isOfTeam || isNeeded(part.player->id) || isStillAfterHim) {
      taken.insert(part.player);
      continue;
    }
    const QVector2D place = story.inPicture(tracks[part.role][moment(story.start)]) - ball;
    const Zarvo::MatchClub& club = part.club == clubs.home.id ? clubs.home : clubs.away;
    for (const Zarvo::MatchPlayer& player : club.players | std::views::filter(isFielder)) {
      const auto seen = before.people.constFind(player.id);
      const float unseen = &player == part.player ? far - 1 : isNeeded(player.id) ? 2 * far : far;
      choices.push_back({&part, &player, seen == before.people.cend() ? unseen : (*seen - place).length()});
    }
  }
  takeNearest(std::move(choices), std::move(taken));
}
