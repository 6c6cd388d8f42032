#pragma once

#include "core/net/APICallManager.h"

/// What a manager can do to another one: challenge, befriend, block. One request at a time; who asks hears how it
/// ended.
class ClubRelations : public Owner {
 public:
  /// With the match that both play now.
  void Challenge(qint64 club, std::function<void(qint64 match)> onMatch);
  void SetFriend(qint64 user, bool isFriend, std::function<void()> onDone);
  void SetBlocked(qint64 user, bool isBlocked, std::function<void()> onDone);

 private:
  void ask(const QString& path, const QString& field, qint64 id,
           std::function<void(const APICallManager::Json&)> onDone,
           std::function<bool(const QString& error)> explains = {});
};
