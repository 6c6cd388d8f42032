/*
 * Fills a tile from a country code: the flag and the translated name are both looked up by it.
 */
#include "first_steps/found_club/CountryTiles.h"

#include "core/config/ConfigManager.h"
#include "core/util/LocalizeHelper.h"

void CountryTile::SetData(const CountryChoice& country) {
  flag->setSprite(ConfigManager::Instance().flagConfig.GetFlagSprite(country.code));
  labelText->setPlainText(LocalizeHelper::CountryName(country.code));
  SetSelected(country.isChosen);
}
