#include "records/InvitableFriend.h"

#include "core/util/OGUtil.h"

namespace Zarvo {

void read(const Json& json, InvitableFriend& invitable) {
  try {
    const Members member(json);
    member("id", invitable.id);
    member("name", invitable.name);
    if (Json picture; member.filled("picture", picture)) {
      const Members within(picture);
      within("data", "url", invitable.url);
    }
  } catch (const std::exception& error) {
    OGUtil::LogError("Construct Invitable Friend error", error.what());
  }
}

std::vector<InvitableFriend> InvitableFriend::FriendsFromToken(const Json& json) {
  return recordsFrom<InvitableFriend>(json);
}

}  // namespace Zarvo
