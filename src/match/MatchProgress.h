#pragma once

#include "account/OwnClub.h"
#include "match/MatchStanding.h"

/// What a match has come to so far: the score, the rows of its report, who stands where. It is the same however one
/// follows the match, because each minute counts once and nothing else does.
class MatchProgress {
 public:
  using MatchIcon = Zarvo::MatchIcon;

  using MatchStats = ::MatchStats;

  /// A row of the report slide.
  struct MatchEvent {
    qint64 club = 0;
    int min = 0;
    MatchIcon eventIcon1 = MatchIcon::NONE, eventIcon2 = MatchIcon::NONE;
    QString playerName1 = {}, playerName2 = {};
    const Zarvo::MatchPlayer* player1 = nullptr;  // he belongs to the match
    std::vector<Zarvo::MatchReport::MinuteContent> text = {};
    QString score = {};  // after it, for FormatMatchText
    bool isInShootOut = false;
  };

  Zarvo::Match match;
  std::map<qint64, MatchStats> matchStats;  // by club
  std::map<MatchMinute, std::vector<MatchEvent>> matchEvents;

  MatchType matchType;
  /// In a second leg: the goals of the first one, by which club is at home today.
  std::optional<Zarvo::Sides<int>> firstLeg;

  /// What has been told of it so far: all that one may read while it is played. A minute counts as soon as it begins,
  /// long before its goal is seen.
  const MatchStanding& Told() const { return *told_; }
  /// A club's players as they stand by then.
  std::vector<Zarvo::MatchPlayer> ToldTeamOf(const Zarvo::MatchClub& club) const;
  /// Whether the user's team stands as he knows it.
  bool IsTeamTold() const;

  // What the user's club may still do.
  int subs = 3;
  bool boostUsed = false;

  bool IsMyTeamPlaying() const { return IsOwn(match.clubs.home.id) || IsOwn(match.clubs.away.id); }
  /// As long as it plays.
  const Zarvo::MatchClub& MyTeam() const { return IsOwn(match.clubs.home.id) ? match.clubs.home : match.clubs.away; }
  /// As it stands now, such as "1 - 0", or "0 - 0 (4 - 3)" on penalties.
  QString Score() const;
  /// The club that is ahead, over both legs and by kicks after a shoot-out; null when none is.
  const Zarvo::MatchClub* Leader() const;
  /// A tie that is level can't end: one of the two clubs has to go through.
  bool NeedsExtraTime() const { return (matchType.isKnockOut || firstLeg) && !Leader(); }

 protected:
  void Begin(Zarvo::Match played, qint64 ownClub);
  /// Back to the kick-off: the whole report is to be counted anew.
  void Restart();
  /// False when the minute has counted before.
  bool Count(const MatchMinute& minute);
  /// At the end the result counts that the server tells, such as "1-3": the minute of a goal may have been lost.
  void Settle(const QString& result);
  /// As it stood after that event of a minute that has counted.
  QString ScoreAfter(const MatchMinute& minute, std::size_t event) const { return scores_.at(minute).at(event); }
  /// What is known once that event has been told; null when it brings no news.
  std::shared_ptr<const MatchStanding> NewsOf(const MatchMinute& minute, std::size_t event) const;
  void SetTold(std::shared_ptr<const MatchStanding> told) { told_ = std::move(told); }
  /// Whatever has counted is known.
  void SetAllTold();

 private:
  using Report = Zarvo::MatchReport;

  bool IsOwn(qint64 club) const { return club == ownClub_; }
  bool IsOwn(const Zarvo::MatchPlayer& player) const { return IsOwn(match.clubs.FindPlayerClubId(player.id)); }
  MatchStats* StatsOf(qint64 club);
  std::shared_ptr<const MatchStanding> Now() const;

  void Count(const Report::MinuteEvent& event, const MatchMinute& minute);
  void Count(const Report::Shot& shot, const MatchMinute& minute, MatchEvent& row);
  void CountCard(MatchIcon card, qint64 player, const MatchMinute& minute, MatchEvent& row);
  void Count(const Report::Sub& substitution, MatchEvent& row);
  void Count(const Report::TacticalChange& change);
  void Count(const Report::PlayerChange& change);

  qint64 ownClub_ = 0;
  Zarvo::MatchClubs clubsAtKickOff_;
  std::vector<MatchStanding::Kick> kicks_;              // that have counted
  std::map<MatchMinute, std::vector<QString>> scores_;  // of the minutes that have counted, after each event
  std::shared_ptr<const MatchStanding> told_ = std::make_shared<MatchStanding>();
  std::map<MatchMinute, std::vector<std::shared_ptr<const MatchStanding>>> untold_;  // after each event
};
