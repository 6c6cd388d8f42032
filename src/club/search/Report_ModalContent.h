#pragma once

#include "platform/items/InputField.h"
#include "platform/items/Label.h"
#include "records/Club.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/clubs/ProfilePicture.h"
#include "ui/widgets/controls/MainButton.h"

struct ReportModal {
  static constexpr auto modal = "Report_ModalContent";
  Zarvo::Club club;
};

/// Tells the game's makers that a manager should not go on like this, and why, if the user writes it.
class Report_ModalContent : public SceneItem, public ModalContent<ReportModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(Report_ModalContentBehaviour)
  WIDGET(ProfilePicture, managerPicture)
  WIDGET(Label, reportedManager)
  WIDGET(InputField, inputField)
  WIDGET(MainButton, report)
  WIDGET(MainButton, cancel)

 public:
  void Set(const ReportModal& reported) override;

 private:
  void PostReport(qint64 club);
};
