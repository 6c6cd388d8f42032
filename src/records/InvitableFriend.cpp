/*
 * Reads friends who can be invited, one by one or as a list, and keeps the id and name of one
 * whose picture fails.
 */
#include "records/InvitableFriend.h"

#include "records/ReadAsFarAsPossible.h"
#include "records/readName.h"

namespace Zarvo {

void read(const Json& json, InvitableFriend& invitable) {
  readAsFarAsPossible("Construct Invitable Friend error", [&] {
    const Members member(json);
    member("id", invitable.id);
    readName(member, "name", invitable.name);
    // Without a picture the url simply stays null.
    if (Json picture; member.filled("picture", picture)) {
      const Members within(picture);
      within("data", "url", invitable.url);
    }
  });
}

std::vector<InvitableFriend> InvitableFriend::FriendsFromToken(const Json& json) {
  return recordsFrom<InvitableFriend>(json);
}

}  // namespace Zarvo
