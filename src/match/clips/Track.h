#pragma once

#include <functional>

#include "match/clips/Story.h"

constexpr double trackLength = 6.4;  // seconds of movement planned for a story

/// Where somebody is, every tenth of a second.
using Track = std::array<QVector2D, 65>;

std::size_t moment(double seconds);
Track trackOf(const QString& who, QVector2D start, const std::vector<Story::Way>& ways);
Track trackIn(const Story& story, const QString& who);
QHash<QString, Track> tracksOf(const Story& story);
/// Whether he runs no faster than a human being, or than he was told to.
bool isRunnable(const Track& track, const Track& told = {});
/// How near somebody comes to others on his way, in square metres.
float freedomOf(const Track& own, const QHash<QString, Track>& others);
/// Of these places the first that leaves him so many metres of room on his way, or else the one that leaves most.
QVector2D freest(const std::vector<QVector2D>& places, float room, const QHash<QString, Track>& others,
                 const std::function<Track(QVector2D place)>& trackBy);

/// How many of a team a story tells of: "att" or "def".
std::ptrdiff_t countOf(const Story& story, const QString& team);

/// Lets somebody run on for so long, to the first of these places where there is room, or else where there is most.
/// Places are counted from where he is.
void runOn(Story& story, const QString& who, double from, double lasts, const std::vector<QVector2D>& places,
           float room);
/// Drops what he was told to do from then on, until another time.
void endWays(Story& story, const QString& who, double at, const Track& track, double until = trackLength);
/// Adds it before all that he does later.
void addWay(std::vector<Story::Way>& ways, const Story::Way& way);
