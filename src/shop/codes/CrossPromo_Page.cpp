#include "shop/codes/CrossPromo_Page.h"

#include "platform/Translations.h"

QString CrossPromo_Page::GetPageName() const { return translations().text("Game/Shop/playother"); }
