#include "community/inbox/InboxCellView.h"

#include "core/util/DateAndTimeHelper.h"
#include "core/util/StaffMembers.h"
#include "platform/items/RichText.h"

void InboxCellView::SetData(const InboxMessage& message) {
  constexpr int shownOfText = 60;  // characters; the rest has no room
  isRead_ = message.isRead;
  isSelected_ = message.id == selected;
  isFromManager_ = message.isFrom(InboxMessage::Sender::Manager);
  Q_EMIT shown();
  profilePicture->setActive(isFromManager_);
  icon->setActive(!isFromManager_);
  if (isFromManager_) profilePicture->SetPicture(message.from);
  icon->setSprite(message.isFrom(InboxMessage::Sender::Staff)
                      ? UtilityFunctions::CheckAvailablePersonnelSprite(message.personnelType, true)
                      : "icons/news");
  subjectLineLabel->setPlainText(message.senderName());
  const QString text =
      message.isFrom(InboxMessage::Sender::Manager) ? message.content : RichText::withoutTags(message.text());
  messageContentLabel->setPlainText(text.left(shownOfText).simplified());
  messageTimeLabel->setText(
      DateAndTimeHelper::TimeConverter(message.time, DateAndTimeHelper::TimeConvertOptionsEnum::TimeToday));
}
