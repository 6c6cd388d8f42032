#pragma once

#include <QRegularExpression>
#include <map>

#include "match/clips/StoryBook.h"
#include "match/clips/staged.h"
#include "match3d/MovingClip.h"
#include "match3d/play/Pitch.h"
#include "testing/Play.h"

constexpr double step = 0.1;  // seconds from one look at a clip to the next

/// For tests: a clip and its story. A moment that is looked at again isn't made again.
class SeenClip : public MovingClip {
 public:
  explicit SeenClip(const QString& name, const Staging& staging = {})
      : MovingClip(name, staging), story(staged(name, staging)) {}
  /// The same, but who has the ball hits it there, or an opponent does who wins it just before.
  SeenClip(const std::shared_ptr<const SeenClip>& before, double kickedAt, QVector2D place, bool isOnGround,
           const std::optional<Steal>& steal = {})
      : MovingClip(before, kickedAt, place, isOnGround, steal), story(before->story) {}

  const Story story;

  const Moment& at(double seconds) const {
    const auto [moment, isNew] = moments_.try_emplace(seconds);
    if (isNew) moment->second = MovingClip::at(seconds);
    return moment->second;
  }
  void forgetMoments() const { moments_.clear(); }
  /// When one sees what happens then in the story.
  double timeOf(double storySeconds) const { return story.shownTime(storySeconds) - story.shownTime(story.start); }

  /// Where he is among the people of each moment, and of the story.
  std::size_t numberOf(const QString& who) const {
    const auto person = std::ranges::find(story.people, who, &std::pair<QString, QVector2D>::first);
    return std::size_t(person - story.people.begin());
  }
  bool has(const QString& who) const { return numberOf(who) < story.people.size(); }
  const Person& personAt(const QString& who, double seconds) const { return at(seconds).people.at(numberOf(who)); }

 private:
  mutable std::map<double, Moment> moments_;
};

/// Each clip through all its cameras, and on the whole pitch. The other half of the views is the same the other way
/// round. The tests share the clips: to make one takes longer than most of them look at it.
inline void watchAll(const std::function<void(const SeenClip& clip)>& watch, const QRegularExpression& which = {}) {
  static std::map<std::tuple<QString, int, int>, SeenClip> clips;
  for (const QString& name : StoryBook::Instance().clips().filter(which)) {
    for (int view = 0; view < StoryBook::views / 2; ++view) {
      for (const int depth : {0, view + 1}) {
        SCOPED_TRACE(QStringLiteral("%1, view %2, depth %3").arg(name).arg(view).arg(depth).toStdString());
        const Staging staging{.view = view, .depth = depth};
        const SeenClip& clip = clips.try_emplace({name, view, depth}, name, staging).first->second;
        watch(clip);
        clip.forgetMoments();
      }
    }
  }
}

inline QVector3D feet(const MovingClip::Person& person) {
  return person.standing.map(QVector3D(person.stance.shift.x(), 0, person.stance.shift.y()));
}

inline QVector3D placeOf(const QString& joint, const MovingClip::Person& person) {
  const Skeleton& skeleton = actorSkeleton();
  return person.standing.map(skeleton.placeOf(joint, skeleton.moves(person.stance, {})));
}

inline bool isInPicture(const Camera& camera, QVector3D place, QSize pixels = {1280, 720}) {
  const QVector4D seen = camera.projection(pixels) * QVector4D(place, 1);
  return seen.w() > 0 && std::abs(seen.x()) < seen.w() && std::abs(seen.y()) < seen.w();
}

inline bool isInGoal(const std::optional<QVector3D>& ball) {
  return ball && ball->z() < 0 && std::abs(ball->x()) < goalWidth / 2 && ball->y() < goalHeight;
}

/// Somebody stands between the camera and a place. Who is there himself, or has the ball at his feet, may turn his
/// back.
inline bool isHidden(const MovingClip::Moment& now, QVector3D place) {
  constexpr float body = 0.25f, beside = 0.6f;  // metres
  return std::ranges::any_of(now.people, [&](const MovingClip::Person& person) {
    const QVector3D way = place - now.camera.eye;
    const QVector3D chest = (feet(person) + person.crown) / 2;
    const float along = QVector3D::dotProduct(chest - now.camera.eye, way) / way.lengthSquared();
    const QVector3D passes = now.camera.eye + way * along - chest;
    return !person.isInTheWay && along > 0 && (1 - along) * way.length() > beside &&
           std::hypot(passes.x(), passes.z()) < body && std::abs(passes.y()) < 0.9f;
  });
}

inline void expectApart(const SeenClip& clip, double seconds) {
  constexpr float head = 0.34f, body = 0.55f;  // metres
  const auto& people = clip.at(seconds).people;
  for (std::size_t i = 0; i < people.size(); ++i) {
    for (std::size_t j = 0; j < i; ++j) {
      const bool isApart = (people[i].crown - people[j].crown).length() > head;
      EXPECT_TRUE(isApart && (feet(people[i]) - feet(people[j])).length() > body)
          << clip.story.people[i].first.toStdString() << " and " << clip.story.people[j].first.toStdString() << " at "
          << seconds;
    }
  }
}

using Limb = std::pair<const char*, const char*>;  // from joint to joint
inline const std::vector<Limb> trunkAndLegs{
    {"Hips", "Head"}, {"Hips", "LeftLeg"}, {"Hips", "RightLeg"}, {"LeftLeg", "LeftToe"}, {"RightLeg", "RightToe"}};

inline std::vector<QVector3D> placesAlong(const std::vector<Limb>& limbs, const MovingClip::Person& person) {
  const auto moves = actorSkeleton().moves(person.stance, {});
  const auto place = [&](const char* joint) { return person.standing.map(actorSkeleton().placeOf(joint, moves)); };
  std::vector<QVector3D> places;
  for (const auto& [from, to] : limbs) {
    const QVector3D start = place(from), way = place(to) - start;
    for (const float part : {0.0f, 0.25f, 0.5f, 0.75f, 1.0f}) places.push_back(start + way * part);
  }
  return places;
}
