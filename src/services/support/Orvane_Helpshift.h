#pragma once

#include <QtQml/qqmlregistration.h>

#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"

/// Help for users: the questions that everybody asks, with their answers, and the way to our support. Where there is a
/// support site (SUPPORT_URL), its pages take their place.
namespace Orvane_Helpshift {

/// Names the user who asks from now on: the support site is told with each page that he opens.
void Login(qint64 userId, const QString& clubName);
void ShowHelp();

}  // namespace Orvane_Helpshift

struct HelpPageModal {
  static constexpr auto modal = "HelpPage";
};

class HelpPage : public SceneItem, public ModalContent<HelpPageModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(HelpPageBehaviour)
  WIDGET(MainButton, closeButton)
  WIDGET(Label, paymentsContact)

 public:
  void Set(const HelpPageModal&) override;
};
