/*
 * Supplies the translated name of the free offers page.
 */
#include "shop/offers/Offers_Page.h"

#include "platform/Translations.h"

QString Offers_Page::GetPageName() const { return translations().text("Game/Offers/Free Offers"); }
