#include "home/season/UntoldSeason.h"

#include "account/OwnClub.h"
#include "core/util/StaffMembers.h"
#include "home/season/SeasonEvaluation_Modal.h"
#include "platform/Translations.h"
#include "platform/device/Preferences.h"
#include "ui/modals/ShopModals.h"
#include "ui/modals/StaffModal_ModalContent.h"

namespace {

constexpr auto key = "season-untold";

struct Untold {
  qint64 club = 0;
  std::optional<SeasonEvaluation> season;
  Json rewards = Json::array();
};

void read(const Json& json, Untold& kept) {
  const Members member(json);
  member("club", kept.club);
  member.ifReadable("season", kept.season);  // an older version of the game may have kept it
  member("rewards", kept.rewards);
}

Untold kept() {
  QString problem;
  const auto json = JsonUtilityFunctions::parseObject(preferences().getText(key).toUtf8(), problem);
  return json ? recordFrom<Untold>(*json) : Untold();
}

void keepAs(const char* what, const Json& told) {
  const Json kept{{"club", ownClub().id}, {what, told}};
  preferences().setText(key, QString::fromStdString(kept.dump()));
}

}  // namespace

void UntoldSeason::keep(const Json& evaluation) { keepAs("season", evaluation); }

void UntoldSeason::keepRewards(const Json& rewards) {
  if (!rewards.empty()) keepAs("rewards", rewards);
}

bool UntoldSeason::isWaiting() {
  const Untold untold = kept();
  return untold.club == ownClub().id && (untold.season || !untold.rewards.empty());
}

void UntoldSeason::end() { preferences().remove(key); }

void UntoldSeason::tell() {
  const Untold untold = kept();
  if (untold.season) return openModal(SeasonEvaluationModal{*untold.season});
  static const Owner client;
  openModal(staffNews(StaffMembers::SECRETARY, text("Game/Orders/Worked")), {client, [rewards = untold.rewards] {
                                                                               end();
                                                                               openModal(RewardsModal{.data = rewards});
                                                                             }});
}
