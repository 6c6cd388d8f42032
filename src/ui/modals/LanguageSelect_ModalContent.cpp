/*
 * Shows languages as pairs of flag buttons and hands the chosen one to the caller's callback.
 * Set() takes the offered list or asks the server, and ShowData() filters it and builds the rows.
 * Each row carries a function that leads from the button back to the modal, which reports the
 * language and closes. chooseLanguage() uses this to change the client's own language.
 */
#include "ui/modals/LanguageSelect_ModalContent.h"

#include "account/ChosenLanguage.h"
#include "core/config/Config.h"
#include "core/config/ConfigManager.h"
#include "core/net/APICallManager.h"
#include "core/util/LocalizeHelper.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"

namespace {

struct LanguagesReply {
  std::vector<LocalizeHelper::Language> languages;
};

void read(const Json& json, LanguagesReply& reply) {
  reply.languages = LocalizeHelper::Language::CreateList(json.at("languages"));
}

void changeTo(const LocalizeHelper::Language& language) {
  // Choosing the present language again costs neither a message nor a reload.
  if (language.suffix != translations().language()) {
    ChosenLanguage::tell(language.suffix);
    // Must come before the reload, which would otherwise fill the page with the old language
    // again.
    translations().setLanguage(language.suffix);
    PageManager::Instance().ReloadPage();  // most of its texts were put together when it was filled
  }
}

}  // namespace

void chooseLanguage() { openModal(LanguageSelectModal{.onLanguage = changeTo}); }

void LanguageSelect_ModalContent::Set(const LanguageSelectModal& choice) {
  scroller->AddKind<LanguageButton>();
  OnLanguage = choice.onLanguage;
  if (!choice.offered.empty()) {
    // Nothing is loaded in this case, so the content has to be shown by hand.
    waiting->ShowContent();
    return ShowData(choice.offered);
  }
  waiting->LoadOnce<LanguagesReply>({.path = "user/get-languages", .isGet = true},
                                    [this](const LanguagesReply& reply) { ShowData(reply.languages); });
}

void LanguageSelect_ModalContent::ShowData(std::vector<Language> languages) {
  // The list may hold languages that this game doesn't know. They go before rows are formed, so
  // that no gaps arise in the pairs.
  std::erase_if(languages,
                [](const Language& language) { return !LocalizeHelper::OwnLanguages().contains(language.suffix); });
  const auto now = std::ranges::find(languages, translations().language(), &Language::suffix);
  // Two languages share a row, so index 5 is in row 2. If the present language isn't in the list,
  // the first row is taken.
  const int chosenRow = now == languages.end() ? 0 : int(now - languages.begin()) / 2;
  Scroller::Rows rows;
  for (std::size_t i = 0; i < languages.size(); i += 2) {
    auto row = std::make_shared<LanguageRow>();
    // The end is capped for an odd number: five languages give rows of two, two and one.
    row->languages.assign(languages.begin() + i, languages.begin() + std::min(i + 2, languages.size()));
    row->choose = [this](const Language& language) {
      // The callback runs while the modal is still open; closing comes last.
      OnLanguage(language);
      Close();
    };
    rows.push_back(std::move(row));
  }
  scroller->SetRowsAround(chosenRow, std::move(rows));
}

void LanguageButton::SetData(const LanguageRow& row) {
  SetButton(*buttonLeft, row.languages[0], row);
  // Set in both directions, so a cell that showed a single language gets its right button back
  // with a full row. The left one relies on a row never being empty.
  buttonRight->setActive(row.languages.size() > 1);
  if (row.languages.size() > 1) SetButton(*buttonRight, row.languages[1], row);
}

void LanguageButton::SetButton(FlagButton& button, const LocalizeHelper::Language& language, const LanguageRow& row) {
  button.flag->setSprite(ConfigManager::Instance().flagConfig.GetFlagSprite(language.country));
  button.labelText->setPlainText(language.name);
  button.SetSelected(language.suffix == translations().language());
  // Language and function are copied, so a click doesn't depend on the row that was passed in. The
  // button is captured by reference, which holds because the function belongs to it.
  button.ButtonClick = [&button, language, choose = row.choose] {
    button.SetSelected(true);
    choose(language);
  };
}
