#pragma once

#include <functional>
#include <map>
#include <optional>

#include "core/net/Refusals.h"
#include "practice_server/network/Http.h"
#include "practice_server/world/World.h"

class LiveFeed;

/// Which function answers which path. To add an endpoint, write one short function in the file of its feature and name
/// it in that file's list:
///
///     Json deleteQuest(World& world, User& user, const Request& request) {
///     ...; return data; }
///
/// What it returns is the reply's "data". To refuse, throw an Error with its word of the table.
struct Error {
  RefusalWord refusal;
  Json data = {};   // told all the same
  Json limit = {};  // which has been reached, where the client tells it
};

using Endpoint = std::function<Json(World&, User& user, const Request&)>;
using Endpoints = std::map<QString, Endpoint>;

Endpoints accountEndpoints();
Endpoints achievementEndpoints();
Endpoints bankEndpoints();
Endpoints chestEndpoints();
Endpoints clubEndpoints();
Endpoints clubHistoryEndpoints();
Endpoints competitionEndpoints();
Endpoints earlierTourEndpoints();
Endpoints fanEndpoints();
Endpoints fileEndpoints();
Endpoints financeEndpoints();
Endpoints firstMatchEndpoints(LiveFeed& feed);
Endpoints friendEndpoints();
Endpoints giftEndpoints();
Endpoints homeEndpoints();
Endpoints inboxEndpoints();
Endpoints ladderEndpoints();
Endpoints leagueEndpoints();
Endpoints linkedAccountEndpoints();
Endpoints matchEndpoints(LiveFeed& feed);
Endpoints nextMatchEndpoints();
Endpoints offerEndpoints();
Endpoints onboardingEndpoints();
Endpoints promoCodeEndpoints();
Endpoints questEndpoints();
Endpoints rankingEndpoints();
Endpoints settingsEndpoints();
Endpoints shopEndpoints();
Endpoints squadEndpoints();
Endpoints staffEndpoints();
Endpoints tacticsEndpoints();
Endpoints trainingEndpoints();
Endpoints transferEndpoints();
Endpoints worldTourEndpoints();
Endpoints youthEndpoints();

/// The matches that a club is playing, as every reply tells of them.
Json liveMatchesOf(LiveFeed& feed, qint64 club);

/// What waits for the user, as every reply tells his menu: a 1 for new mail, for example.
Json menuOf(const World& world, const User& user);

/// The user is here. The board counts his days, and welcomes him back with a gift when he has missed a season.
void noteVisit(World& world, User& user);

/// What is asked for as a file, not as JSON: pictures, and everything of the content server.
std::optional<Answer> answerWithFile(World& world, const Request& request);

/// Whatever a client may ask.
Endpoints allEndpoints(LiveFeed& feed);

/// Answers as the game server does: "data" or "error", and in every reply how the user stands.
class Router {
 public:
  Router(World& world, LiveFeed& feed);
  /// Whatever goes wrong with a request ends here: it is refused, and the log tells why.
  Answer answer(const Request& request);

 private:
  Answer answerTo(const Request& request);
  Json userBlock(User& user);

  World& world_;
  LiveFeed& feed_;
  Endpoints endpoints_;
};
