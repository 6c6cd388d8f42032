#pragma once

#include "ui/widgets/controls/MainButton.h"

/// The chest for "personal", "team" or "fan".
void claimFanReward(MainButton& button, const QString& type, int chestRarity);
