#pragma once

#include <QString>

#include "platform/Owner.h"

/// What one hears to a clip, at its volume, when it has come to its first sound. Cheers and groans depend on whose clip
/// it is. What follows later ends with the match.
void playClipSound1(const Owner& match, const QString& clip, double volume, bool isOfHome);
/// The same for its second sound.
void playClipSound2(const QString& clip, double volume);
