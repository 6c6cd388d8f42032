#include "home/season/UntoldSeason.h"

#include "account/OwnClub.h"
#include "home/season/SeasonEvaluation_Modal.h"
#include "platform/device/Preferences.h"

namespace {

constexpr auto key = "season-untold";

struct Untold {
  qint64 club = 0;
  std::optional<SeasonEvaluation> season;
};

void read(const Json& json, Untold& kept) {
  const Members member(json);
  member("club", kept.club);
  member.ifReadable("season", kept.season);  // an older version of the game may have kept it
}

Untold kept() {
  QString problem;
  const auto json = JsonUtilityFunctions::parseObject(preferences().getText(key).toUtf8(), problem);
  return json ? recordFrom<Untold>(*json) : Untold();
}

}  // namespace

void UntoldSeason::keep(const Json& evaluation) {
  const Json kept{{"club", ownClub().id}, {"season", evaluation}};
  preferences().setText(key, QString::fromStdString(kept.dump()));
}

bool UntoldSeason::isWaiting() {
  const Untold untold = kept();
  return untold.season && untold.club == ownClub().id;
}

void UntoldSeason::end() { preferences().remove(key); }

void UntoldSeason::tell() { openModal(SeasonEvaluationModal{*kept().season}); }
