#pragma once

#include "account/OwnClub.h"
#include "core/net/APICallManager.h"
#include "ui/navigation/PageClub.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"

/// The club that the current page is about: the one that it was told, or the user's own.
namespace ShownClub {

/// As it was asked for: 0 stands for the user's own.
inline qint64 wish() { return PageManager::Instance().GetPageOptions().Get<ClubPage>().club; }
inline qint64 id() { return wish() ? wish() : ownClub().id; }
inline bool isOwn() { return PageClub::isOwn(); }

/// What the server is told.
inline APICallManager::Fields field() { return {{"club_id", QString::number(id())}}; }
inline APICallManager::Fields fieldOfWish() { return {{"club_id", QString::number(wish())}}; }

/// To another page about the same club.
inline void open(PageState page) { PageManager::Instance().ShowPage(page, ClubPage{.club = wish()}); }

}  // namespace ShownClub
