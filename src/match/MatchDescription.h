#pragma once

#include "records/MatchType.h"

/// What is played, for the match bar: "League - Matchday 5".
QString describeMatch(const MatchType& type, const Json& tournament);
/// The same for the scripted match of the tutorial.
QString describeTutorialMatch();

namespace ZarvoHelper {

/// "q1/8", "final", "2"; empty for an unknown round.
QString SetCupRoundHeader(const QString& round);
QString SetChampionsLeagueHeader(const QString& stage, int knockoutRound);

}  // namespace ZarvoHelper
