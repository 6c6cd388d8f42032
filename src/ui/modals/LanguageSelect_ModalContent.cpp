#include "ui/modals/LanguageSelect_ModalContent.h"

#include "account/DataManager.h"
#include "core/config/Config.h"
#include "core/config/ConfigManager.h"
#include "core/net/APICallManager.h"
#include "platform/Translations.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/PageManager.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

namespace {

constexpr double rowHeight = 75;

const QStringList& supported() {
  return Config::GAME == Config::GAMES::ZARVO ? DataManager::currentLanguagesZarvo : DataManager::currentLanguagesZYK;
}

}  // namespace

void LanguageSelect_ModalContent::Set(const PageOptions& arguments) {
  scroller->AddKind<LanguageRow>("Cells/LanguageButton", rowHeight);
  closeButton->ButtonClick = [] { Modal::Instance().Hide(); };
  if (arguments.Data())
    Render(Language::CreateList(*arguments.Data()));
  else
    LoadData();
}

void LanguageSelect_ModalContent::LoadData() {
  PageManager::ShowLoadingOverlay();
  APICallManager::Instance().Get({}, "user/get-languages", {*this, [this](const Json& reply) { OnData(reply); }});
}

void LanguageSelect_ModalContent::OnData(const Json& reply) {
  PageManager::HideLoadingOverlay();
  if (CheckIfJTokenExists(reply, "data", "languages")) Render(Language::CreateList(reply["data"]["languages"]));
}

void LanguageSelect_ModalContent::Render(std::vector<Language> languages) {
  std::erase_if(languages, [](const Language& language) { return !supported().contains(language.suffix); });
  Scroller::Rows rows;
  for (std::size_t i = 0; i < languages.size(); i += 2) {
    auto row = std::make_shared<LanguageRow>();
    row->languages.assign(languages.begin() + i, languages.begin() + std::min(i + 2, languages.size()));
    row->choose = [this](const Language& language) {
      if (OnLanguage) OnLanguage(language);
    };
    rows.push_back(std::move(row));
  }
  scroller->SetRows(std::move(rows));
}

void LanguageButton::SetData(const LanguageRow& row) {
  setButton(*buttonLeft, row.languages[0], row);
  buttonRight->setActive(row.languages.size() > 1);
  if (row.languages.size() > 1) setButton(*buttonRight, row.languages[1], row);
}

void LanguageButton::setButton(FlagButton& button, const LocalizeHelper::Language& language, const LanguageRow& row) {
  button.flag->setSprite(ConfigManager::Instance().flagConfig.GetFlagSprite(language.country));
  button.labelText->setPlainText(language.name);
  button.SetSelected(language.suffix == translations().language());
  button.ButtonClick = [&button, language, choose = row.choose] {
    button.SetSelected(true);
    choose(language);
  };
}
