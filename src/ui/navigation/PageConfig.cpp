#include "ui/navigation/PageConfig.h"

#include <algorithm>
#include <map>

#include "core/config/PageState.h"
#include "platform/Translations.h"
#include "platform/scene/Templates.h"

namespace PageConfig {
namespace {

using BG = BackgroundConfig::Backgrounds;
using enum PageState;

constexpr PageUIDefinition table[]{
#define PAGE(...) {__VA_ARGS__},
#include "core/config/pages.def"
#undef PAGE
};

std::map<PageState, PageUIDefinition> added;

}  // namespace

const std::vector<PageUIDefinition>& Pages() {
  static const std::vector<PageUIDefinition> built = [] {
    std::vector<PageUIDefinition> rows;
    std::ranges::copy_if(table, std::back_inserter(rows), &PageUIDefinition::loadPath);
    return rows;
  }();
  return built;
}

const PageUIDefinition* GetPageUIDefinition(PageState state) {
  if (const auto page = added.find(state); page != added.end()) return &page->second;
  const auto row = std::size_t(state);
  return row < std::size(table) && table[row].loadPath ? &table[row] : nullptr;
}

QString TitleOf(const PageUIDefinition& page) {
  QStringList words = QString(page.title).split(" - ");
  for (QString& word : words) word = text(word);
  return words.join(" - ");
}

void PreLoadPagePrefabs(const std::vector<PageState>& states) {
  for (const PageState state : states) {
    if (const PageUIDefinition* page = GetPageUIDefinition(state)) loadTemplate(page->loadPath);
  }
}

void AddPage(const PageUIDefinition& page) { added.insert_or_assign(page.pageState, page); }
void RemoveAddedPages() { added.clear(); }

}  // namespace PageConfig
