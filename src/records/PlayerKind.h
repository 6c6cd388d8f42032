#pragma once

#include <QString>

/// A player's rarity and type in words.
namespace ZarvoHelper {

/// Common 0 to Mythical 6; others count as the nearest. LocalizeHelper::GetRarityName counts from 1.
QString GetPlayerRarityName(int rarity);

/// The term of a player type, 0 to 17: three kinds for each of six places on the field.
QString GetPlayerTypeI2LKey(int playerType);

}  // namespace ZarvoHelper
