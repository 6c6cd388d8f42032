/*
 * Binds a button to a page by properties alone, so that a template needs no class of its own for
 * it. The click is bound when the item is enabled, and the page and its options are put together
 * only when it comes.
 */
#pragma once

#include <QVariantMap>

#include "core/config/PageState.h"
#include "core/util/EnumUtils.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/controls/MainButton.h"

/// Has a button of a template open a page:
///
///     AddRedirectCallback { button: toTheCup; redirectPage: "Page_Tournaments"; pageOptions: ({ slide: "cup" }) }
class AddRedirectCallback : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  WIDGET(MainButton, button)
  Q_PROPERTY(QString redirectPage MEMBER redirectPage_ REQUIRED)
  Q_PROPERTY(QVariantMap pageOptions MEMBER pageOptions_)
  Q_PROPERTY(bool blockClick MEMBER blockClick_)

 protected:
  void onEnable() override {
    // A blocked button is disabled and gets no action.
    if (blockClick_) return button->SetInteractable(false);
    button->ButtonClick = [this] {
      PageOptions options;
      for (auto option = pageOptions_.cbegin(); option != pageOptions_.cend(); ++option) {
        // Options travel as text: a 3 in the template arrives as "3".
        options.Add(option.key(), option.value().toString());
      }
      const auto page = UtilityFunctions::EnumUtils::ParseNotNull<PageState>(redirectPage_);
      PageManager::Instance().ShowPage(page, options);
    };
  }

 private:
  QString redirectPage_;
  QVariantMap pageOptions_;
  bool blockClick_ = false;
};
