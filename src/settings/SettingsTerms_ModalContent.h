#pragma once

#include "platform/items/Label.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"

struct SettingsTermsModal {
  static constexpr auto modal = "SettingsTerms_ModalContent";
  enum Rules { Terms, Privacy } rules;
};

/// What the user has agreed to, and what happens with his data.
class SettingsTerms_ModalContent : public SceneItem, public ModalContent<SettingsTermsModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(SettingsTerms_ModalContentBehaviour)
  WIDGET(Label, textField)
  Q_PROPERTY(QString titleTerm MEMBER titleTerm_ NOTIFY changed)

 public:
  void Set(const SettingsTermsModal& opened) override;

 Q_SIGNALS:
  void changed();

 private:
  QString titleTerm_;
};
