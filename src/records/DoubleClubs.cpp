#include "records/DoubleClubs.h"

#include "records/ReadAsFarAsPossible.h"

namespace Zarvo {

/// A club that can't be read can't be kept either.
static void read(const Json& json, OwnedClub& owned) {
  readAsFarAsPossible("One of two clubs:", [&] {
    const Members member(json);
    member("user_id", owned.userId);
    member.filled("club", owned.club);
    member("user_created", owned.userCreated);
    member("credits", owned.credits);
    member("players", owned.players);
  });
}

void read(const Json& json, DoubleClubs& clubs) {
  for (const auto& [key, club] : {std::pair("old", &clubs.found), {"new", &clubs.own}}) {
    const bool isTold = JsonUtilityFunctions::CheckIfJTokenExists(json, key);  // [] for an account without a club
    if (isTold) *club = recordFrom<OwnedClub>(json[key]);
  }
}

}  // namespace Zarvo
