#pragma once

#include "club/staff/PersonnelReply.h"

/// What a member of the staff brings, in words.
namespace StaffPerks {

/// In general: "better team training".
QString traitOf(int role);
/// At a level from 1 on, as a sentence and as a mere figure: "Better team training: 5%", "5%".
QString sentence(const PersonnelObject& member, int level);
QString figure(const PersonnelObject& member, int level);
/// The level that brings something else, too; 0 without one.
int starOf(int role);

}  // namespace StaffPerks
