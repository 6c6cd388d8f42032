#pragma once

#include "account/DataManager.h"
#include "platform/items/RichText.h"
#include "platform/scene/Look.h"
#include "records/clubColour.h"

/// Two clubs of one team have the same name: there, the user's own is marked.
inline bool isMarked(const Zarvo::Club& club, const Zarvo::Club& other) {
  return club.franchiseId != 0 && club.franchiseId == other.franchiseId &&
         club.userId == DataManager::Instance().USERID;
}

/// The user's own stands behind a sign.
inline QString managerOf(const Zarvo::Club& club, const Zarvo::Club& other) {
  return (isMarked(club, other) ? "<sprite=10 tint=2> " : "") + RichText::plain(club.managerName);
}

/// Of a club's name on its own colour.
inline QColor nameColourOf(const Zarvo::Club& club, const Zarvo::Club& other) {
  const QColor ink = Look::inkOn(colourOf(club));
  return isMarked(club, other) && ink == Look::white() ? Look::own() : ink;
}
