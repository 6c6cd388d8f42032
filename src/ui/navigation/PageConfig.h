#pragma once

#include <span>
#include <vector>

#include "core/config/ConfigManager.h"
#include "core/config/PageState.h"

/// One row of the page table: what makes the page of a state.
struct PageUIDefinition {
  PageState pageState;
  const char* loadPath;  // the template below "Pages/"
  BackgroundConfig::Backgrounds background = BackgroundConfig::Backgrounds::STADIUM_DEFAULT;
  bool showTopAppBar = true;
};

namespace PageConfig {

std::span<const PageUIDefinition> pages();

/// None for a state that has no page yet.
const PageUIDefinition* GetPageUIDefinition(PageState state);

/// Loads templates ahead of their first show.
void PreLoadPagePrefabs(const std::vector<PageState>& states);

/// For tests: this page is shown for its state, whether the table has another or none.
void AddPage(const PageUIDefinition& page);
void RemoveAddedPages();

}  // namespace PageConfig
