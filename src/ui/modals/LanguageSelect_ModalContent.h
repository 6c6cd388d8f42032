#pragma once

#include "core/util/LocalizeHelper.h"
#include "platform/Callback.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/controls/FlagButton.h"
#include "ui/widgets/lists/Scroller.h"

/// Lets the user choose the client's language, and changes to it.
void chooseLanguage();

/// The languages that the server offers and this game knows, two in a row.
struct LanguageSelectModal {
  static constexpr auto modal = "LanguageSelect_ModalContent";
  Callback<const LocalizeHelper::Language&> onLanguage;
  std::vector<LocalizeHelper::Language> offered = {};  // asked for when there are none
};

class LanguageSelect_ModalContent : public SceneItem, public ModalContent<LanguageSelectModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(LanguageSelect_ModalContentBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Scroller, scroller)

 public:
  using Language = LocalizeHelper::Language;

  void Set(const LanguageSelectModal& choice) override;

  Callback<const Language&> OnLanguage;

 private:
  void ShowData(std::vector<Language> languages);
};

struct LanguageRow : ScrollerData {
  std::vector<LocalizeHelper::Language> languages;  // one or two
  std::function<void(const LocalizeHelper::Language&)> choose;
};

class LanguageButton : public CellView, public ScrollerCellView<LanguageRow> {
  Q_OBJECT
  QML_NAMED_ELEMENT(LanguageButtonBehaviour)
  WIDGET(FlagButton, buttonLeft)
  WIDGET(FlagButton, buttonRight)

 public:
  void SetData(const LanguageRow& row) override;

 private:
  static void SetButton(FlagButton& button, const LocalizeHelper::Language& language, const LanguageRow& row);
};
