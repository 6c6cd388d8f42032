#pragma once

#include "community/inbox/InboxMessage.h"
#include "platform/items/Label.h"
#include "ui/widgets/clubs/ProfilePicture.h"

/// The messages of a day follow it.
struct InboxDay : ScrollerData {
  explicit InboxDay(QString said) : name(std::move(said)) {}
  QString name;
};

class InboxDayCellView : public CellView, public ScrollerCellView<InboxDay> {
  Q_OBJECT
  QML_NAMED_ELEMENT(InboxDayCellViewBehaviour)
  WIDGET(Label, dateHeader)

 public:
  void SetData(const InboxDay& day) override { dateHeader->setText(day.name); }
};

/// A message in the list: who wrote when, and how it begins.
class InboxCellView : public CellView, public ScrollerCellView<InboxMessage> {
  Q_OBJECT
  QML_NAMED_ELEMENT(InboxCellViewBehaviour)
  WIDGET(Picture, icon)  // of the staff, or of the game's news
  WIDGET(ProfilePicture, profilePicture)
  WIDGET(Label, subjectLineLabel)
  WIDGET(Label, messageContentLabel)
  WIDGET(Label, messageTimeLabel)
  Q_PROPERTY(bool isRead MEMBER isRead_ NOTIFY shown)
  Q_PROPERTY(bool isSelected MEMBER isSelected_ NOTIFY shown)
  Q_PROPERTY(bool isFromManager MEMBER isFromManager_ NOTIFY shown)

 public:
  void SetData(const InboxMessage& message) override;

  static inline int selected = 0;  // the id of the message that is being read

 Q_SIGNALS:
  void shown();

 private:
  bool isRead_ = true, isSelected_ = false, isFromManager_ = false;
};
