#pragma once

#include "core/net/APICallManager.h"

/// What a manager can do to another one: challenge, befriend, block. Who asks hears when it is done.
class ClubRelations : public Owner {
 public:
  /// Calls back with the match that both clubs play now.
  void challenge(qint64 club, std::function<void(qint64 match)> onMatch);
  void setFriend(qint64 user, bool isFriend, std::function<void()> onDone);
  void setBlocked(qint64 user, bool isBlocked, std::function<void()> onDone);

 private:
  void setRelation(const QString& path, qint64 user, std::function<void()> onDone);
};
