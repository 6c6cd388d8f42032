#pragma once

#include "core/util/LocalizeHelper.h"
#include "ui/modals/ModalConfig.h"
#include "ui/widgets/FlagButton.h"
#include "ui/widgets/Scroller.h"

/// The languages that the server offers and this game knows, two in a row. The content only tells which one was
/// chosen; ModalConfig::PopLanguageSelect applies the choice.
class LanguageSelect_ModalContent : public ModalContent {
  Q_OBJECT
  QML_NAMED_ELEMENT(LanguageSelect_ModalContentBehaviour)
  WIDGET(Scroller, scroller)
  WIDGET(MainButton, closeButton)

 public:
  using Language = LocalizeHelper::Language;

  explicit LanguageSelect_ModalContent(QQuickItem* parent = nullptr) : ModalContent(parent) {}

  /// "languages" may hold the server's list; otherwise it is asked for.
  void Set(const PageOptions& arguments) override;

  std::function<void(const Language&)> OnLanguage;

 private:
  using Json = PageOptions::Json;

  void LoadData();
  void OnData(const Json& reply);
  void Render(std::vector<Language> languages);
};

struct LanguageRow : ScrollerData {
  std::vector<LocalizeHelper::Language> languages;  // one or two
  std::function<void(const LocalizeHelper::Language&)> choose;
};

class LanguageButton : public ScrollerCellView<LanguageRow> {
  Q_OBJECT
  QML_NAMED_ELEMENT(LanguageButtonBehaviour)
  WIDGET(FlagButton, buttonLeft)
  WIDGET(FlagButton, buttonRight)

 public:
  using ScrollerCellView::ScrollerCellView;

 protected:
  void SetData(const LanguageRow& row) override;

 private:
  static void setButton(FlagButton& button, const LocalizeHelper::Language& language, const LanguageRow& row);
};
