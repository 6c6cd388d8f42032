#pragma once

#include "platform/items/Label.h"
#include "ui/widgets/clubs/ProfilePicture.h"
#include "ui/widgets/clubs/ShirtPicture.h"

/// The person who writes a message or gets it: somebody of the staff from the waist up, another manager with his club's
/// shirt, or the game itself.
class Sender : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SenderBehaviour)
  WIDGET(Picture, personnelPicture)
  WIDGET(Picture, news)
  WIDGET(SceneItem, manager)
  WIDGET(ProfilePicture, playerPicture)
  WIDGET(ShirtPicture, shirt)
  WIDGET(Label, messageFromName)
  WIDGET(Label, messageFromClubName)
  Q_PROPERTY(QColor colour MEMBER colour_ NOTIFY changed)  // of his plate

 public:
  void showStaff(int personnelType);
  void showManager(const QString& userId, const QString& name, const QString& club,
                   const std::optional<Zarvo::ClubKit>& kit);
  void showNews(const QString& subject);

 Q_SIGNALS:
  void changed();

 private:
  void show(const SceneItem& one, const QString& name, const QString& club, const QColor& colour);

  QColor colour_ = Look::white();
};
