/*
 * Gives the button of a section its label and icon from a fixed table, and a colour that tells
 * whether the section is open or holds an offer. SetActive may be called again at each change of
 * section, until the button is disabled.
 */
#include "shop/counter/ShopTab.h"

#include <map>

#include "platform/Translations.h"

namespace {

struct Sign {
  const char *term, *icon;
};

// A type without a row, such as NONE, makes at() throw, so a new section with a sign needs a row
// here.
const Sign& signOf(ShopSection::SectionType type) {
  static const std::map<ShopSection::SectionType, Sign> signs{
      {ShopSection::FIRST, {"Game/Shop/Starter pack", "icons/star"}},
      {ShopSection::PRE_CREDITS, {"", "icons/ball"}},  // named after its pack
      {ShopSection::CREDITS, {"Game/Shop/shoptab", "text/12"}},
      {ShopSection::BUNDLES, {"Game/Shop/bundlestab", "shop/credits5"}},
      {ShopSection::LOYALTY, {"Game/Shop/loyaltytab", "shop/loyalty"}},
      {ShopSection::CASH, {"Game/Shop/cashtab", "text/03"}},
      {ShopSection::PLAYERS, {"Game/Shop/playerstab", "icons/squad"}},
      {ShopSection::SPECIAL, {"Game/Shop/specialtab", "shop/gift"}}};
  return signs.at(type);
}

}  // namespace

void ShopTab::SetShopTab(ShopSection::SectionType type, const QString& name) {
  const Sign& sign = signOf(type);
  SetLabel(*sign.term ? text(sign.term) : name);
  icon_ = sign.icon;
  Q_EMIT changed();
}

void ShopTab::SetActive(bool isCurrent, bool hasOffer) {
  // A disabled sign keeps the colour and width that it had.
  if (!IsInteractable()) return;
  isExpanded_ = isCurrent;
  SetButtonColor(isCurrent ? ButtonColors::White : hasOffer ? ButtonColors::Orange : ButtonColors::Black);
  Q_EMIT changed();
}

void ShopTab::DisableButtonClick() { SetInteractable(false); }
