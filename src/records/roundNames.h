#pragma once

#include <QString>

/// The round that a cup's code stands for: 1 is the final. Empty for an unknown one.
QString cupRoundName(int code);
/// Of the league, from 1.
QString matchDayName(int day);
