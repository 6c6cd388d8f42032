#include "core/util/EnumUtils.h"
#include "platform/Translations.h"
#include "testing/Play.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"

/// Opens every page that there is. Whatever a page leaves in the log fails the walk: a warning of its template, an
/// unfilled widget, an exception, a missing picture; and so does a text without a translation.
TEST_F(Play, TheWalkThroughEveryPage) {
  QStringList missingTerms;
  const QObject thisWalk;
  QObject::connect(&translations(), &Translations::termMissing, &thisWalk,
                   [&](const QString& term) { missingTerms.append(term); });

  for (const PageUIDefinition& page : PageConfig::pages()) {
    SCOPED_TRACE(qPrintable(UtilityFunctions::EnumUtils::nameOf(page.pageState)));
    PageManager& pages = PageManager::Instance();
    pages.ShowPage(page.pageState);
    EXPECT_TRUE(passUntil([&] { return pages.CurrentPage && pages.CurrentPage->pageState == page.pageState; }));
    pass(1);
    look();
    for (const QString& problem : takeLog()) ADD_FAILURE() << qPrintable(problem);
    Modal_Staff::Instance().Reset();  // the landing page greets
  }
  EXPECT_EQ(missingTerms, QStringList());
}
