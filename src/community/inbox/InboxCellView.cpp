/*
 * Fills one row of the inbox list from a message, according to whether staff, a manager or the
 * game sent it. SetData sets the flags that the scene reads, then the picture, the sender, the
 * beginning of the text and the time.
 */
#include "community/inbox/InboxCellView.h"

#include <QRegularExpression>

#include "core/util/DateAndTimeHelper.h"
#include "core/util/StaffMembers.h"
#include "platform/items/RichText.h"

/// Of the staff's markup the coins remain: they say what a present is.
static QString beginningOf(const InboxMessage& message) {
  // Removes "<b>" and "</b>" but leaves a tag that begins with "<sprite".
  static const QRegularExpression otherTags("<(?!sprite)[^<>]*>");
  if (message.isFrom(InboxMessage::Sender::Staff)) return message.text().remove(otherTags).simplified();
  constexpr int shown = 60;  // characters; the rest has no room
  // A manager's content is taken raw, since text() has already made it plain and the last step
  // would do so twice.
  const bool isPlain = message.isFrom(InboxMessage::Sender::Manager);
  const QString text = isPlain ? message.content : RichText::withoutTags(message.text());
  // Cut first and made plain afterwards, so that the cut cannot fall inside an escaped character.
  return RichText::plain(text.left(shown).simplified());
}

void InboxCellView::SetData(const InboxMessage& message) {
  isRead_ = message.isRead;
  // Compared only here, so a row shows a new selection when its data is set again.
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
  messageContentLabel->setText(beginningOf(message));
  messageTimeLabel->setText(
      DateAndTimeHelper::TimeConverter(message.time, DateAndTimeHelper::TimeConvertOptionsEnum::TimeToday));
}
