#include "club/search/Report_ModalContent.h"

#include "core/net/APICallManager.h"

void Report_ModalContent::Set(const ReportModal& reported) {
  const Zarvo::Club& club = reported.club;
  const bool hasManager = !club.managerName.isEmpty();
  managerPicture->SetPicture(club.userId);
  reportedManager->setPlainText(hasManager ? club.managerName + ", " + club.name : club.name);
  for (MainButton* button : {cancel, close}) button->ButtonClick = [] { Modal::Instance().Hide(); };
  report->ButtonClick = [this, id = club.id] { PostReport(id); };
  inputField->onSubmit.add(*this, [this, id = club.id] { PostReport(id); });
  inputField->focus();
}

void Report_ModalContent::PostReport(qint64 club) {
  if (report->isBusy()) return;
  const QString reason = inputField->text();
  if (reason.trimmed().isEmpty()) return Modal::Instance().Hide();
  report->SetBusy(true);
  const auto onReply = [](const Json&) { Modal::Instance().Hide(); };
  const auto onFail = [this](const QString& told) {
    report->SetBusy(false);
    if (told.isEmpty()) ModalConfig::PopFailure();
  };
  APICallManager::Instance().PostNoRepost({{"message", reason}, {"club_id", QString::number(club)}}, "club/report-club",
                                          {*this, onReply}, {*this, onFail});
}
