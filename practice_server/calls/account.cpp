// The login and the account.

#include <QDateTime>

#include "practice_server/calls/Forms.h"
#include "practice_server/world/Cups.h"
#include "practice_server/world/Matches.h"

namespace {

// Finds the account by the token of the request, not by the User that is passed in, and makes one
// when there is none.
Json connect(World& world, User&, const Request& request) {
  const QString token = request["token"];
  if (token.isEmpty()) throw Error{"auth_failed"};
  // Has to be settled before addUser, after which the token would be known.
  const bool isNew = !world.user(token);
  User& user = isNew ? world.addUser(token) : *world.user(token);
  Json data{{"new_user", isNew},
            {"new_club", isNew},
            {"staff", {1, 2, 3, 4, 5, 6}},  // every club begins with them
            {"user", user.profile},
            {"sl_enabled", true}};
  // Without a club the client gets what it needs to choose one. A new account that was given a
  // club at once goes the other way.
  if (!user.hasClub()) {
    data["signup_version"] = int(world.signup);
    data.update(franchiseList(world));
  } else {
    data["club"] = ownClubCard(world, user);
    // noteVisit sets this after a long absence. It is read here and not cleared.
    if (user.visits.isBack) data["welcome_back_reward"] = {"chest"};
    // Takes the place of the six from above, with those that the club really has.
    data["staff"] = hiredStaff(world.clubOf(user));
  }
  return data;
}

Json getLanguages(World&, User&, const Request&) { return {{"languages", languagesOnOffer()}}; }

Json setLanguage(World&, User& user, const Request& request) {
  // Kept as the client writes it, such as "gr-GR"; localeOf translates it when a QLocale is
  // needed.
  user.profile.language = request["language"].toStdString();
  return {{"success", true}};
}

Json deleteUser(World& world, User& user, const Request& request) {
  // The order matters: leaving the club and finding the image both need the user, and erasing the
  // account destroys him. After that the reference must not be used.
  world.leaveClub(user);
  world.images().erase(std::to_string(user.profile.id));
  world.users().erase(request["token"].toStdString());
  return {{"success", true}};
}

/// The first match is over, and won: no other device begins with it again.
Json startRetention(World& world, User& user, const Request&) {
  // exchange sets the mark and tells what it was, so a repeated call adds no second win. The mark
  // is set even when the user has no club.
  if (!std::exchange(user.profile.hasPlayedFirstMatch, true) && user.hasClub()) {
    // Called for its effect, not its cards: the quests have to be under way before the win is
    // added.
    questCards(world, user);  // it counts for the first ones
    ++world.clubOf(user).deeds["wins"];
  }
  user.firstMatch = {};
  return {{"success", true}};
}

/// When the user's next league match opens.
qint64 nextMatchDay(const World& world, const User& user) {
  const Match* next = Matches::nextOf(world, user.club(), Match::League);
  // With no league match ahead, the start of the next round stands for it.
  return world.startOf(next ? next->round : world.round() + 1);
}

/// The help speaks of the next match, of the next final, and of the day on which the season ends.
Json pageAssistant(World& world, User& user, const Request&) {
  // Gives the local time of the machine that the server runs on, not that of the user.
  const auto local = [](qint64 unixTime) { return QDateTime::fromSecsSinceEpoch(unixTime); };
  const auto clockAt = [local](qint64 unixTime) { return local(unixTime).toString("HH:mm").toStdString(); };
  const QLocale language = localeOf(user);
  // Belongs to no fixture list: it carries just the type and the round that kickOffOf is asked
  // about.
  const Match nextFinal{.type = Match::Cup, .round = Cups::nextFinal(world)};
  // From 1 for Monday to 7 for Sunday, as dayName counts them too.
  const int weekday = local(world.endOfSeason()).date().dayOfWeek();
  return {{"replace",
           {{"[sllow]", "sl4"},
            {"[sllowplus1]", "sl3"},
            {"[kickofftime]", clockAt(nextMatchDay(world, user))},
            {"[finalkickofftime]", clockAt(Matches::kickOffOf(world, nextFinal))},
            {"[day]", language.dayName(weekday).toStdString()},
            {"[maxskillsum]", "2000"}}}};
}

}  // namespace

// Needs a user who has a club, since it writes to that club.
void noteVisit(World& world, User& user) {
  const qint64 season = qint64(Rules::roundsInSeason) * world.roundLength();
  User::Visits& visits = user.visits;
  // Compares with the last visit before the next line overwrites it. On the first visit there is
  // none, so the absence is 0. An absence of exactly one season counts.
  if (world.now() - visits.last.value_or(world.now()) >= season) visits.isBack = true;
  visits.last = world.now();
  world.clubOf(user).lastVisit = world.round();
  if (!world.clubOf(user).history.empty()) user.profile.hasDoneTutorial = true;  // a season teaches everything
  const int today = Season::dayOf(world);
  // Counts days with a visit, not days in a row: visits on days 3, 3 and 5 add two.
  if (std::exchange(visits.lastDay, today) != today) ++visits.days;
  countGiftDay(world, user);
}

// Ties the paths to their handlers, which can't be reached from elsewhere by name. Paths with
// accept get a plain success, and what they send is not looked at.
Endpoints accountEndpoints() {
  return {{"public/connect", connect},
          {"public/log-app-start", accept},
          {"public/log-error", accept},
          {"public/send-delta-event", accept},
          {"delta-dna/send-event", accept},
          {"user/get-resume", accept},
          {"user/session-info", accept},
          {"user/register-campaign", accept},
          {"tutorial/start-tutorial-retention", startRetention},
          {"user/get-languages", getLanguages},
          {"user/set-language", setLanguage},
          {"user/delete-user", deleteUser},
          {"user/get-page-assistant", pageAssistant}};
}
