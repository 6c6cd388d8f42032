#include "ui/navigation/PageConfig.h"

#include <algorithm>

#include "platform/Templates.h"

namespace PageConfig {
namespace {

using BG = BackgroundConfig::Backgrounds;

/// Each screen adds its row here, in the order of the states.
std::vector<PageUIDefinition>& table() {
  static std::vector<PageUIDefinition> rows{
      {PageState::Page_Connecting, "Connecting_Page", BG::CONNECTING, false},
      {PageState::Page_Landing_Page, "LandingPage_Page", BG::LANDING},
      {PageState::Page_ManagerHub, "ManagerHub_Page", BG::STADIUM_DEFAULT},
      {PageState::Page_Server_Select, "ServerSelect_Page", BG::CONNECTING, false},
  };
  return rows;
}

}  // namespace

std::span<const PageUIDefinition> pages() { return table(); }

const PageUIDefinition* GetPageUIDefinition(PageState state) {
  const auto row =
      std::find_if(table().begin(), table().end(), [=](const auto& page) { return page.pageState == state; });
  return row == table().end() ? nullptr : &*row;
}

void PreLoadPagePrefabs(const std::vector<PageState>& states) {
  for (const PageState state : states) {
    if (const PageUIDefinition* page = GetPageUIDefinition(state)) loadTemplate(QString("Pages/") + page->loadPath);
  }
}

void AddPage(const PageUIDefinition& page) { table().push_back(page); }

}  // namespace PageConfig
