#pragma once

#include <vector>

#include "core/config/ConfigManager.h"
#include "core/config/PageState.h"

/// One row of the page table: what makes the page of a state.
struct PageUIDefinition {
  PageState pageState;
  /// The template of the page's slide; or that of a whole page, whose name ends in "Page", where there is more than a
  /// slide. None for a state that has no page.
  const char* loadPath = nullptr;
  const char* title = "";  // terms, such as "Clubs/Club - Clubs/Stats"; without any the slide tells its name
  BackgroundConfig::Backgrounds background = BackgroundConfig::Backgrounds::STADIUM_DEFAULT;
  bool showTopAppBar = true;

  bool isSlide() const { return !QByteArrayView(loadPath).endsWith("Page"); }
};

namespace PageConfig {

/// The rows that have a page.
const std::vector<PageUIDefinition>& Pages();

/// None for a state that has no page yet.
const PageUIDefinition* GetPageUIDefinition(PageState state);

/// In the user's language.
QString TitleOf(const PageUIDefinition& page);

/// Loads templates ahead of their first show.
void PreLoadPagePrefabs(const std::vector<PageState>& states);

/// For tests: this page is shown for its state, whether the table has another or none.
void AddPage(const PageUIDefinition& page);
void RemoveAddedPages();

}  // namespace PageConfig
