#include "records/User.h"

#include "records/readName.h"

namespace Zarvo {

void read(const Json& json, User& user) {
  const Members member(json);
  member("id", user.id);
  readName(member, "name", user.managerName);
  member("picture", user.picture);
  member("credits", user.credits);
  member("language", user.language);
  member("language_unity", user.translationLanguage);
  member("facebook_id", user.facebookId);
  member("google_play", user.googlePlay);
  member("starter_pack_purchased", user.hasPurchasedStarterPack);
  member("tutorial_done", user.hasCompletedTutorial);
  member("retention_day1_received", user.hasGottenRetentionRewards);
  member("retention_started", user.hasStartedRetentionFlow);
  member("created", user.userCreated);
}

}  // namespace Zarvo
