#include "club/overview/ClubRelations.h"

#include "core/util/Json.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"

void ClubRelations::ask(const QString& path, const QString& field, qint64 id, std::function<void(const Json&)> onDone,
                        std::function<bool(const QString&)> explains) {
  PageManager::ShowLoadingOverlay(true);
  const auto onReply = [=](const Json& reply) {
    PageManager::HideLoadingOverlay();
    if (QString error; Members(reply).ifReadable("error", error)) {
      if (!explains || !explains(error)) ModalConfig::PopFailure();
      return;
    }
    onDone(reply);
  };
  const auto onFail = [](const QString& told) {
    PageManager::HideLoadingOverlay();
    if (told.isEmpty()) ModalConfig::PopFailure();
  };
  APICallManager::Instance().PostNoRepost({{field, QString::number(id)}}, path, {*this, onReply}, {*this, onFail});
}

void ClubRelations::Challenge(qint64 club, std::function<void(qint64)> onMatch) {
  const auto explain = [](const QString&) {
    ModalConfig::PopStaffModal(StaffMembers::ASSISTANT_MANAGER,
                               translations().text("Staff/Staff_modals/Too many friendlies played"),
                               translations().text("Misc/Buttons/Okay"));
    return true;
  };
  const auto onDone = [onMatch](const Json& reply) {
    if (qint64 match = 0; Members(reply)("data", "match_id", match)) onMatch(match);
  };
  ask("match/create-friendly", "club_id", club, onDone, explain);
}

void ClubRelations::SetFriend(qint64 user, bool isFriend, std::function<void()> onDone) {
  ask(isFriend ? "user/add-friend" : "user/delete-friend", "user_id", user, [onDone](const Json&) { onDone(); });
}

void ClubRelations::SetBlocked(qint64 user, bool isBlocked, std::function<void()> onDone) {
  ask(isBlocked ? "user/block-user" : "user/unblock-user", "user_id", user, [onDone](const Json&) { onDone(); });
}
