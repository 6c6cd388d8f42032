#pragma once

#include <QtQml/qqmlregistration.h>

#include "services/support/SupportDesk.h"
#include "ui/widgets/MainButton.h"

/// The questions that everybody asks, with their answers. Who has a support site opens that instead (SUPPORT_URL).
class PracticeSupport : public SupportDesk {
 public:
  void identify(qint64, const QString&) override {}
  void showHelp() override;
};

class HelpPage : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(HelpPageBehaviour)
  WIDGET(MainButton, closeButton)

 public:
  explicit HelpPage(QQuickItem* parent = nullptr) : SceneItem(parent) {}

 protected:
  void componentComplete() override;
};
