#include "ui/chrome/MenuEntry.h"

#include "core/config/PageState.h"
#include "core/util/EnumUtils.h"

namespace EnumUtils = UtilityFunctions::EnumUtils;

QString MenuEntry::pageName() const { return EnumUtils::NameOf(page); }

void MenuEntry::setPageName(const QString& name) { page = EnumUtils::ParseNotNull<PageState>(name); }
