#pragma once

#include <QString>

class Owner;

/// Whether cues.txt may name it: one sound such as "cheers", two such as "cheers/boos", or "-" for none.
bool isClipSound(const QString& name);
/// Of two sounds the first one is for an event of the home club.
void playClipSound(const Owner& match, const QString& name, double volume, bool isOfHome);
