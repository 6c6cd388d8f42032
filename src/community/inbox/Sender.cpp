/*
 * Shows who stands beside a message. The three public ways fill in their own picture first and
 * then meet in show, which hides the other two, writes both lines and announces the colour.
 */
#include "community/inbox/Sender.h"

#include "core/util/StaffMembers.h"
#include "platform/Translations.h"

void Sender::show(const SceneItem& one, const QString& name, const QString& club, const QColor& colour) {
  for (SceneItem* each : {static_cast<SceneItem*>(personnelPicture), static_cast<SceneItem*>(news), manager}) {
    // Compared by address: the item passed in must be one of these three, or none is shown.
    each->setActive(each == &one);
  }
  messageFromName->setPlainText(name);
  messageFromClubName->setPlainText(club);
  colour_ = colour;
  Q_EMIT changed();
}

void Sender::showStaff(int personnelType) {
  personnelPicture->setSprite(UtilityFunctions::CheckAvailablePersonnelSprite(personnelType, false));
  show(*personnelPicture, UtilityFunctions::CheckAvailablePersonnelTitel(personnelType), text("Users/Inbox/Your club"),
       Look::white());
}

void Sender::showManager(const QString& userId, const QString& name, const QString& club,
                         const std::optional<Zarvo::ClubKit>& kit) {
  playerPicture->SetPicture(userId);
  // Hidden without a kit, or the last manager's shirt would remain.
  shirt->setActive(kit.has_value());
  if (kit) shirt->setKit(*kit);
  show(*manager, name, club, Look::reward());
}

// The subject takes the place of the name, and the club's line is emptied.
void Sender::showNews(const QString& subject) { show(*news, subject, {}, Look::white()); }
