#include "match/MatchProgress.h"

using Zarvo::MatchPlayer;

void MatchProgress::Begin(Zarvo::Match played, qint64 ownClub) {
  match = std::move(played);
  ownClub_ = ownClub;
  clubsAtKickOff_ = match.clubs;
  Restart();
  SetAllTold();
}

void MatchProgress::Restart() {
  match.clubs = clubsAtKickOff_;
  for (Zarvo::MatchClub* club : {&match.clubs.home, &match.clubs.away}) {
    for (MatchPlayer& player : club->players) player.matchEvents->clear();
  }
  matchStats = {{match.clubs.home.id, {}}, {match.clubs.away.id, {}}};
  matchEvents.clear();
  kicks_.clear();
  scores_.clear();
  subs = 3;
}

MatchProgress::MatchStats* MatchProgress::StatsOf(qint64 club) {
  const auto found = matchStats.find(club);
  return found == matchStats.end() ? nullptr : &found->second;
}

bool MatchProgress::Count(const MatchMinute& minute) {
  const std::vector<Report::MinuteEvent>* events = minute.eventsIn(match.report);
  if (!events || scores_.count(minute)) return false;
  std::vector<QString>& scores = scores_[minute];
  for (const Report::MinuteEvent& event : *events) {
    Count(event, minute);
    scores.push_back(Score());
    untold_[minute].push_back(event.parameters.empty() ? nullptr : Now());
  }
  return true;
}

std::shared_ptr<const MatchStanding> MatchProgress::Now() const {
  MatchStanding now{.clubs = matchStats, .tactics = {}, .players = {}, .kicks = kicks_, .subs = subs};
  for (const Zarvo::MatchClub* club : {&match.clubs.home, &match.clubs.away}) {
    now.tactics[club->id] = club->matchData;
    for (const MatchPlayer& player : club->players) {
      now.players[player.id] = {player.matchPositionEnum, *player.matchEvents, player.subbedOut};
    }
  }
  return std::make_shared<const MatchStanding>(std::move(now));
}

std::vector<MatchPlayer> MatchProgress::ToldTeamOf(const Zarvo::MatchClub& club) const {
  std::vector<MatchPlayer> team = club.players;
  for (MatchPlayer& player : team) {
    const MatchStanding::Player& told = told_->players.at(player.id);
    player.matchPositionEnum = told.place;
    player.subbedOut = told.hasLeft;
  }
  return team;
}

bool MatchProgress::IsTeamTold() const {
  return std::ranges::all_of(MyTeam().players, [this](const MatchPlayer& player) {
    return told_->players.at(player.id).place == player.matchPositionEnum;
  });
}

std::shared_ptr<const MatchStanding> MatchProgress::NewsOf(const MatchMinute& minute, std::size_t event) const {
  const auto found = untold_.find(minute);
  return found == untold_.end() ? nullptr : found->second.at(event);
}

void MatchProgress::SetAllTold() {
  untold_.clear();
  told_ = Now();
}

QString MatchProgress::Score() const {
  const auto statsOf = [this](const Zarvo::MatchClub& club) {
    const auto stats = matchStats.find(club.id);
    return stats == matchStats.end() ? MatchStats() : stats->second;
  };
  const MatchStats home = statsOf(match.clubs.home), away = statsOf(match.clubs.away);
  // A line never breaks inside a score, nor behind its hyphen.
  const auto write = [](int one, int other) { return QStringLiteral("%1\u00A0-\u2060\u00A0%2").arg(one).arg(other); };
  const QString goals = write(home.goals, away.goals);
  if (home.kicksScored + away.kicksScored == 0) return goals;
  return goals + "\u00A0(" + write(home.kicksScored, away.kicksScored) + ")";
}

const Zarvo::MatchClub* MatchProgress::Leader() const {
  const auto& [home, away] = match.clubs;
  const MatchStats &host = matchStats.at(home.id), &guest = matchStats.at(away.id);
  const int lead = Zarvo::leadOf({host.goals, guest.goals}, {host.kicksScored, guest.kicksScored}, firstLeg);
  return lead == 0 ? nullptr : lead > 0 ? &home : &away;
}

/// Small talk is over when it's said.
static bool isWorthARow(const Zarvo::MatchReport::MinuteEvent& event) {
  if (!event.parameters.empty()) return true;
  if (event.name == "small_talk" || event.minuteContent.empty()) return false;
  const auto& texts = event.minuteContent.front().texts;
  return !texts.empty() && !texts.front().text.isEmpty();
}

void MatchProgress::Count(const Report::MinuteEvent& event, const MatchMinute& minute) {
  MatchEvent row{
      .club = event.club, .min = minute.number, .text = event.minuteContent, .isInShootOut = minute.isInShootOut()};
  for (const Report::Parameters& change : event.parameters) {
    if (change.boost && IsOwn(change.boost->team)) boostUsed = true;
    if (change.shot) Count(*change.shot, minute, row);
    CountCard(MatchIcon::YELLOW, change.yellow, minute, row);
    CountCard(MatchIcon::YELLOWRED, change.yellow_red, minute, row);
    CountCard(MatchIcon::RED, change.red, minute, row);
    if (change.sub) Count(*change.sub, row);
    if (change.tacticalChange) Count(*change.tacticalChange);
    if (change.player_change) Count(*change.player_change);
  }
  row.score = Score();
  if (isWorthARow(event)) matchEvents[minute].push_back(std::move(row));
}

void MatchProgress::Settle(const QString& result) {
  const std::optional<Zarvo::Sides<int>> goals = Zarvo::goalsOf(result);
  if (!goals) return;
  const auto& [home, away] = match.clubs;
  for (const auto& [club, scored] : {std::pair(home.id, goals->home), std::pair(away.id, goals->away)}) {
    MatchStats& stats = matchStats[club];
    stats.goals = scored;
    stats.shotsOnTarget = std::max(stats.shotsOnTarget, stats.goals);
    stats.shots = std::max(stats.shots, stats.shotsOnTarget);
  }
}

void MatchProgress::Count(const Report::Shot& shot, const MatchMinute& minute, MatchEvent& row) {
  MatchStats* stats = StatsOf(shot.team);
  if (!stats) return;
  MatchPlayer* shooter = match.clubs.FindPlayer(shot.player);
  const bool isOnTarget = shot.goal || shot.target == "on";
  if (minute.isInShootOut()) {
    stats->kicksScored += shot.goal;
    kicks_.push_back({shot.team == match.clubs.home.id, shot.goal});
    row.eventIcon1 = shot.goal ? MatchIcon::PENALTY : MatchIcon::PENALTYMISS;
    row.playerName1 = shooter ? shooter->name.fullName : QString();
    row.player1 = shooter;
    return;
  }
  ++stats->shots;
  stats->shotsOnTarget += isOnTarget;
  stats->setPieces += shot.setPiece;
  stats->penalty += shot.penalty;

  if (shot.goal) {
    ++stats->goals;
    stats->scoredPlayers.emplace(minute, shot);
    if (shooter) shooter->matchEvents->push_back(MatchIcon::GOAL);
    row.eventIcon1 = shot.penalty ? MatchIcon::PENALTY : MatchIcon::GOAL;
  } else {
    row.eventIcon1 = shot.penalty ? MatchIcon::PENALTYMISS : isOnTarget ? MatchIcon::SHOTON : MatchIcon::SHOTOFF;
  }
  if (shot.player > 0) row.playerName1 = shooter ? shooter->name.fullName : "player not found";
  row.player1 = shooter;
  if (shot.assist > 0) {
    const MatchPlayer* helper = match.clubs.FindPlayer(shot.assist);
    row.playerName2 = helper ? "(" + helper->name.fullName + ")" : "";
    row.eventIcon2 = MatchIcon::NONE;
  }
}

void MatchProgress::CountCard(MatchIcon card, qint64 id, const MatchMinute& minute, MatchEvent& row) {
  MatchPlayer* player = id > 0 ? match.clubs.FindPlayer(id) : nullptr;
  if (!player) return;
  MatchStats& stats = matchStats[match.clubs.FindPlayerClubId(id)];
  const bool isSentOff = card != MatchIcon::YELLOW;
  if (card != MatchIcon::RED) ++stats.yellowCards;
  if (isSentOff) {
    ++stats.redCards;
    stats.redCardPlayers.emplace(minute, player->name.lastName);
    player->matchPositionEnum = MatchPlayer::NONE;
  }
  player->matchEvents->push_back(card);
  row.eventIcon1 = card;
  row.eventIcon2 = MatchIcon::NONE;
  row.playerName1 = isSentOff ? player->name.lastName : player->name.fullName;
  row.player1 = player;
  if (card == MatchIcon::RED) row.playerName2.clear();
}

void MatchProgress::Count(const Report::Sub& substitution, MatchEvent& row) {
  MatchPlayer* injured = match.clubs.FindPlayer(substitution.injury);
  MatchPlayer* leaving = match.clubs.FindPlayer(substitution.player_out);
  MatchPlayer* coming = match.clubs.FindPlayer(substitution.player_in);
  if (injured) {
    injured->matchEvents->push_back(MatchIcon::INJURY);
    row.playerName1 = injured->name.fullName;
    row.player1 = injured;
    row.eventIcon1 = MatchIcon::INJURY;
    row.playerName2 = coming ? coming->name.fullName : "";
    row.eventIcon2 = coming ? MatchIcon::SUBIN : MatchIcon::SUBOUT;
    if (substitution.player_in < 1) injured->matchPositionEnum = MatchPlayer::SUBOUT;
  }
  if (!coming || !leaving) return;
  if (!injured) {
    row.playerName1 = coming->name.fullName;
    row.player1 = coming;
    row.eventIcon1 = MatchIcon::SUBIN;
    row.playerName2 = leaving->name.fullName;
    row.eventIcon2 = MatchIcon::SUBOUT;
  }
  coming->matchEvents->push_back(MatchIcon::SUBIN);
  leaving->matchEvents->push_back(MatchIcon::SUBOUT);
  std::swap(coming->matchPositionEnum, leaving->matchPositionEnum);
  leaving->subbedOut = true;
  if (IsOwn(*coming)) --subs;
}

void MatchProgress::Count(const Report::TacticalChange& change) {
  Zarvo::MatchClub& club = change.team == match.clubs.home.id ? match.clubs.home : match.clubs.away;
  if (change.style > 0) club.matchData.attackingStyle = change.style;
  if (change.mentality > 0) club.matchData.mentality = change.mentality;
  if (change.focus > 0) club.matchData.focus = change.focus;
}

void MatchProgress::Count(const Report::PlayerChange& change) {
  MatchPlayer* player = match.clubs.FindPlayer(change.player);
  if (!player) return;
  player->matchPositionEnum = MatchPlayer::FieldPositionFromCode(change.position);
}
