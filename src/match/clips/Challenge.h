#pragma once

struct Story;

/// After the clip's end an opponent comes at the player on the ball, and doesn't get it.
void challenge(Story& story, double end);
