#include "club/search/Report_ModalContent.h"

#include "core/util/LocalizeHelper.h"
#include "ui/orders/Order.h"

void Report_ModalContent::Set(const ReportModal& reported) {
  const Zarvo::Club& club = reported.club;
  const bool hasManager = !club.managerName.isEmpty();
  managerPicture->SetPicture(club.userId);
  reportedManager->setPlainText(hasManager ? LocalizeHelper::Listed({club.managerName, club.name}) : club.name);
  cancel->ButtonClick = [this] { Close(); };
  report->ButtonClick = [this, id = club.id] { PostReport(id); };
  report->SetInteractable(false);  // until the user says what has happened
  inputField->onChanged.add(*this,
                            [this](const QString& written) { report->SetInteractable(!written.trimmed().isEmpty()); });
  inputField->onSubmit.add(*this, [this, id = club.id] { PostReport(id); });
  inputField->focus();
}

void Report_ModalContent::PostReport(qint64 club) {
  const QString reason = inputField->text();
  if (reason.trimmed().isEmpty()) return Close();
  placeOrder({.call = {"club/report-club", {{"message", reason}, {"club_id", QString::number(club)}}},
              .ifLost = Order::sendAgain,
              .button = report,
              .onGranted = {*this, [this] { Close(); }}});
}
