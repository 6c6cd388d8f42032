#include "first_steps/browser/CountryCellView.h"

#include "core/config/ConfigManager.h"

void CountryCellView::SetData(const CountryRow& row) {
  setObjectName(row.countryId);
  countryFlag->setSprite(ConfigManager::Instance().flagConfig.GetFlagSprite(row.countryId));
  countryName->setPlainText(row.countryName);
  isChosen_ = row.isChosen;
  Q_EMIT shown();
}
