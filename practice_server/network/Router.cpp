#include "practice_server/network/Router.h"

#include <QDebug>

namespace {

Answer json(const Json& reply, int status = 200) {
  return {status, "application/json", QByteArray::fromStdString(reply.dump())};
}

}  // namespace

Endpoints allEndpoints(LiveFeed& feed) {
  Endpoints all;
  for (const Endpoints& some :
       {accountEndpoints(),   achievementEndpoints(), bankEndpoints(),          chestEndpoints(),
        clubEndpoints(),      clubHistoryEndpoints(), competitionEndpoints(),   earlierTourEndpoints(),
        fanEndpoints(),       fileEndpoints(),        financeEndpoints(),       firstMatchEndpoints(feed),
        friendEndpoints(),    giftEndpoints(),        homeEndpoints(),          inboxEndpoints(),
        ladderEndpoints(),    leagueEndpoints(),      linkedAccountEndpoints(), matchEndpoints(feed),
        nextMatchEndpoints(), offerEndpoints(),       onboardingEndpoints(),    promoCodeEndpoints(),
        questEndpoints(),     rankingEndpoints(),     settingsEndpoints(),      shopEndpoints(),
        squadEndpoints(),     staffEndpoints(),       tacticsEndpoints(),       trainingEndpoints(),
        transferEndpoints(),  worldTourEndpoints(),   youthEndpoints()}) {
    all.insert(some.begin(), some.end());
  }
  return all;
}

Router::Router(World& world, LiveFeed& feed) : world_(world), feed_(feed), endpoints_(allEndpoints(feed)) {}

Json Router::userBlock(User& user) {
  Json block{{"credits", user.credits}, {"notifications", {{"menu", menuOf(world_, user)}}}};
  if (!user.hasClub()) return block;
  const Club& club = world_.clubOf(user);
  block["cash"] = club.cash;
  block["notifications"]["live_matches"] = liveMatchesOf(feed_, club.id());
  return block;
}

Answer Router::answer(const Request& request) {
  try {
    return answerTo(request);
  } catch (const std::exception& error) {
    qCritical("%s failed: %s", qPrintable(request.path), error.what());
    return json({{"error", "server_error"}}, 500);
  }
}

Answer Router::answerTo(const Request& request) {
  if (request.path == "/") return {204, "text/plain", {}};  // the client asks whether the server can be reached
  if (const auto file = answerWithFile(world_, request)) return *file;
  const QString path = request.path.section('/', 3);  // after "/api/v1/"
  const auto endpoint = endpoints_.find(path);
  if (!request.path.startsWith("/api/v1/") || endpoint == endpoints_.end()) {
    qInfo("no answer to %s", qPrintable(request.path));
    return json({{"error", "unknown_endpoint"}}, 404);
  }

  const QString token = request["token"];
  User* user = world_.user(token);
  const bool isPublic = path.startsWith("public/") || path.startsWith("delta-dna/");
  if (!user && !isPublic) return json({{"status", "403"}}, 403);

  if (user && user->hasClub()) noteVisit(world_, *user);

  User nobody;
  Json reply;
  try {
    reply["data"] = endpoint->second(world_, user ? *user : nobody, request);
  } catch (const Error& error) {
    const std::string word(error.refusal.word);
    reply["error"] = error.limit.is_null() ? Json(word) : Json{{word, error.limit}};
    if (!error.data.is_null()) reply["data"] = error.data;
  } catch (const std::exception&) {
    // Most calls are about the club that a new manager has yet to choose.
    if (!user || user->hasClub()) throw;
    return json({{"error", RefusalWord("no_club").word}});
  }
  if (User* known = world_.user(token)) reply["user"] = userBlock(*known);
  world_.touch();
  return json(reply);
}
