#include "app/UntoldMatch.h"

#include "account/OwnClub.h"
#include "core/net/APICallManager.h"
#include "platform/device/Preferences.h"
#include "records/Match.h"

namespace {

constexpr auto key = "match-untold";

std::optional<PostMatchModal> resultIn(const Json& reply) {
  if (!JsonUtilityFunctions::CheckIfJTokenExists(reply, "data", "match")) return {};
  const Members data(reply["data"]);
  bool isLive = false;
  data("is_live", isLive);
  if (isLive) return {};
  const Zarvo::Match match = Zarvo::Match::MatchFromToken(reply["data"]["match"]);
  const qint64 own = ownClub().id;
  const bool isOwn = match.clubs.home.id == own || match.clubs.away.id == own;
  if (!isOwn) UntoldMatch::end();  // somebody else has signed in since
  if (!isOwn || !match.postMatch) return {};
  MatchType type;
  data("match_type", type);
  return PostMatchModal{.earned = *match.postMatch, .clubs = match.clubs, .isLadder = type.is(MatchType::Ladder)};
}

}  // namespace

void UntoldMatch::begin(qint64 match) { preferences().setText(key, QString::number(match)); }

bool UntoldMatch::isWaiting() { return preferences().has(key); }

bool UntoldMatch::isWaiting(qint64 match) { return preferences().getText(key) == QString::number(match); }

void UntoldMatch::end() { preferences().remove(key); }

void UntoldMatch::ask(const Callback<const std::optional<PostMatchModal>&>& onResult) {
  APICallManager::Instance().Ask(
      {"match/get-match-info", {{"match_id", preferences().getText(key)}}},
      onResult.with<const Json&>([onResult](const Json& reply) { onResult(resultIn(reply)); }),
      onResult.with<const QString&>([onResult](const QString&) { onResult({}); }));
}
