/*
 * Keeps a stored list of match ids and asks the server how one of them ended. begin adds an id and
 * end removes it; ask leaves it there, so whoever shows the result has to call end with the id in
 * untold.
 */
#include "app/UntoldMatch.h"

#include "account/StoredOf.h"
#include "core/net/APICallManager.h"
#include "core/net/Refusals.h"
#include "records/MatchReply.h"

namespace {

StoredOfClub<std::vector<qint64>> untold{"matches-untold"};

std::optional<PostMatchModal> resultIn(const Json& reply, qint64 id) {
  const auto told = recordFrom<Zarvo::MatchReply>(reply);
  // A match the server doesn't know is struck off here, or it would be asked about again and
  // again. One that is live or has no result yet stays in the list.
  if (told.error == RefusalWord("match_not_found")) UntoldMatch::end(id);
  if (!told.match || told.isLive.value_or(false) || !told.match->postMatch) return {};
  return PostMatchModal{.earned = *told.match->postMatch,
                        .clubs = told.match->clubs,
                        .isLadder = told.type.is(MatchType::Ladder),
                        .trophy = isFinal(told.type, told.tournament) ? told.type.picture() : "",
                        .firstLeg = Zarvo::goalsOf(told.firstLeg),
                        .untold = id};
}

}  // namespace

std::vector<qint64> UntoldMatch::all() { return untold; }

bool UntoldMatch::isWaiting(qint64 match) { return std::ranges::count(all(), match) > 0; }

void UntoldMatch::begin(qint64 match) {
  std::vector<qint64> matches = untold;
  // Beginning the same match twice leaves a single entry.
  if (!isWaiting(match)) matches.push_back(match);
  untold = matches;
}

void UntoldMatch::end(qint64 match) {
  std::vector<qint64> matches = untold;
  if (std::erase(matches, match) > 0) untold = matches;
}

void UntoldMatch::ask(qint64 match, const Callback<const std::optional<PostMatchModal>&>& onResult) {
  APICallManager::Instance().Ask(
      {"match/get-match-info", {{"match_id", QString::number(match)}}},
      onResult.with<const Json&>([onResult, match](const Json& reply) { onResult(resultIn(reply, match)); }),
      onResult.with<const QString&>([onResult](const QString&) { onResult({}); }));
}
