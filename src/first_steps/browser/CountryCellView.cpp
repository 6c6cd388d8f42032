/*
 * Draws a country in a cell that may have held another one before, and uses the object name to
 * remember which.
 */
#include "first_steps/browser/CountryCellView.h"

#include "core/config/ConfigManager.h"

void CountryCellView::SetData(const CountryRow& row) {
  const bool wasThere = objectName() == row.countryId;
  // A cell that merely scrolls in with the chosen country stays still; the effect needs the same
  // country and a turn from unchosen to chosen.
  if (wasThere && row.isChosen && !isChosen_) swooshEffect->goSwoosh();  // it was tapped just now
  setObjectName(row.countryId);
  countryFlag->setSprite(ConfigManager::Instance().flagConfig.GetFlagSprite(row.countryId));
  countryName->setPlainText(row.countryName);
  isChosen_ = row.isChosen;
  Q_EMIT shown();
}
