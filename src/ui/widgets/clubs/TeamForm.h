#pragma once

#include "records/Club.h"
#include "ui/widgets/clubs/FormBox.h"

/// How a club's last matches ended, the oldest first. What is long ago fades.
class TeamForm : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TeamFormBehaviour)
  WIDGET(QQuickItem, boxes)
  Q_PROPERTY(int limit MEMBER limit)
  Q_PROPERTY(QString formString MEMBER formString)

 public:
  /// A letter for each match, such as "wwdlw"; only the newest have room.
  void ShowForm(const QString& form);
  void ShowForm(const Zarvo::Club::Club_form& form);

  int limit = 10;
  QString formString;  // shown from the start

 protected:
  void onStart() override;
};
