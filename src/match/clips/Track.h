#pragma once

#include <functional>

#include "match/clips/Story.h"

constexpr double trackLength = 6.4;  // seconds; then one sees something else

/// Where somebody is, every tenth of a second.
using Track = std::array<QVector2D, 65>;

std::size_t moment(double seconds);
Track trackOf(const QString& who, QVector2D start, const std::vector<Story::Way>& ways);
Track trackIn(const Story& story, const QString& who);
QHash<QString, Track> tracksOf(const Story& story);
/// How near somebody comes to others on his way, in square metres.
float freedomOf(const Track& own, const QHash<QString, Track>& others);
/// Of these places the first that leaves him so many metres of room on his way, or else the one that leaves most.
QVector2D freest(const std::vector<QVector2D>& places, float room, const QHash<QString, Track>& others,
                 const std::function<Track(QVector2D place)>& trackBy);

/// How many of a team a story tells of: "att" or "def".
std::ptrdiff_t countOf(const Story& story, const QString& team);

/// Somebody runs after the others from then on, for so long: where there is room, as many metres from where he is.
void runOn(Story& story, const QString& who, double from, double lasts, const std::vector<QVector2D>& places,
           float room);
/// From then on somebody does something else, until he has what he was told to do later.
void endWays(Story& story, const QString& who, double at, const Track& track, double until = trackLength);
/// Before all that he does later.
void addWay(std::vector<Story::Way>& ways, const Story::Way& way);
