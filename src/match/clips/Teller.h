#pragma once

#include "match/clips/Story.h"

/// What scenes.txt tells with these lines.
Story told(const std::vector<QStringList>& lines, bool isMirrored);
/// Puts the clip's own words where the scene has braces, and takes this view's of several ("rail|over").
QStringList filled(const QStringList& line, const QHash<QString, QString>& own, int view);
/// What comes after "either" and each "or" is told in turns, and what is before them always.
std::vector<QStringList> toldIn(int view, const std::vector<QStringList>& lines);
