#pragma once

#include <QString>
#include <functional>
#include <map>
#include <vector>

#include "practice_server/Dice.h"
#include "practice_server/Rules.h"
#include "practice_server/Saved.h"

/// How good somebody is in attack, midfield, defence and goal.
struct SkillSum {
  int attack = 1, midfield = 1, defence = 1, goal = 0;

  bool isKeeper() const { return goal > 0; }
  int best() const { return std::max({attack, midfield, defence, goal}); }
  static void members(auto&& each, auto& self) {
    each("a", self.attack), each("m", self.midfield), each("d", self.defence), each("g", self.goal);
  }
};

struct Player {
  qint64 id = 0;                  // name, face and character follow from it
  std::string place;              // where he plays best, such as "dcl"
  std::string position = "none";  // in the line-up: a place, "sub1" or "none"
  int born = 0;                   // round of the world
  std::array<int, 10> skills{};
  int experience = 0;  // matches played
  int fitAgain = 0;    // round in which an injury is over
  int ban = 0;         // matches to miss
  int yellows = 0;     // since the last ban
  struct Season {
    int matches = 0, goals = 0, assists = 0, cards = 0, mom = 0;
    double ratings = 0;  // their sum
    static void members(auto&& each, auto& self) {
      each("matches", self.matches), each("goals", self.goals), each("assists", self.assists);
      each("cards", self.cards), each("mom", self.mom), each("ratings", self.ratings);
    }
  } season;
  Json more = Json::object();  // what only some have, such as a custom training

  bool isKeeper() const { return place == "gk"; }
  static void members(auto&& each, auto& self) {
    each("id", self.id), each("place", self.place), each("position", self.position), each("born", self.born);
    each("skills", self.skills), each("experience", self.experience), each("fitAgain", self.fitAgain);
    each("ban", self.ban), each("yellows", self.yellows), each("season", self.season), each("more", self.more);
  }
};

/// What a club took in and spent, by where it came from.
enum Account { Stadium, Sponsor, TvMoney, PrizeMoney, Maintenance, Wages, CashInjections, TransferIn, TransferOut };
struct Books {
  using Page = std::array<qint64, TransferOut + 1>;
  Page today{}, yesterday{}, season{}, lastSeason{};
  static void members(auto&& each, auto& self) {
    each("today", self.today), each("yesterday", self.yesterday);
    each("season", self.season), each("lastSeason", self.lastSeason);
  }
};

struct Club {
  Json card;  // who it is, as the client is told: "id", "name", "kit" ...
  int league = 0;
  bool isManaged = false;  // by a user
  std::vector<Player> squad;
  qint64 cash = 0;
  Books books;
  Json tactics = Json::object();
  struct Tally {
    int won = 0, drawn = 0, lost = 0, goals = 0, against = 0;
    int points() const { return 3 * won + drawn; }
    int played() const { return won + drawn + lost; }
    static void members(auto&& each, auto& self) {
      each("won", self.won), each("drawn", self.drawn), each("lost", self.lost);
      each("goals", self.goals), each("against", self.against);
    }
  } tally;                       // of the league's season
  std::vector<int> form;         // the last five matches: 3, 1 or 0 points
  int experience = 0;            // the manager's
  Json history = Json::array();  // a row for each season

  qint64 id() const { return card["id"]; }
  static void members(auto&& each, auto& self) {
    each("card", self.card), each("league", self.league), each("isManaged", self.isManaged);
    each("squad", self.squad), each("cash", self.cash), each("books", self.books), each("tactics", self.tactics);
    each("tally", self.tally), each("form", self.form), each("experience", self.experience);
    each("history", self.history);
  }
};

/// Who goes into a match, and how.
struct Team {
  struct Man {
    qint64 id = 0;
    std::string place;
    SkillSum skill;
  };
  qint64 club = 0;
  int mentality = 4, style = 1, focus = 1;
  std::vector<Man> men = {};
};

struct Match {
  qint64 id = 0;
  int home = 0, away = 0;  // clubs by number
  std::string type;        // "l" league, "c" cup, "f" friendly
  int round = 0;           // of the world
  int stage = 0;           // round of the competition, from 1
  int homeScore = -1, awayScore = -1;
  bool isPrepared = false;
  bool isLive = false;     // while it is told; nobody remembers after a restart
  qint64 tickets = 0;      // what its visitors paid
  std::string teams = {};  // both, packed: with them it can be played again in the same way
  std::string told = {};   // for a match with a manager's orders that isn't enough, so it is kept as it was told

  bool isPlayed() const { return homeScore >= 0; }
  bool has(int club) const { return home == club || away == club; }
  static void members(auto&& each, auto& self) {
    each("id", self.id), each("home", self.home), each("away", self.away), each("type", self.type);
    each("round", self.round), each("stage", self.stage), each("homeScore", self.homeScore);
    each("awayScore", self.awayScore), each("isPrepared", self.isPrepared), each("tickets", self.tickets);
    each("teams", self.teams), each("told", self.told);
  }
};

/// The small world that is played in: clubs in leagues, their players, and who manages them. It goes on by itself, a
/// round every few minutes, and every account sees the same one. Season.h tells what a round brings.
class World {
 public:
  struct Options {
    unsigned seed = 1;                   // the same seed and the same deeds make the same world
    QString file = {};                   // without one it lives only as long as the program
    int roundLength = 300;               // seconds
    std::function<qint64()> clock = {};  // Unix time; the system's when there is none
  };
  explicit World(Options options);
  ~World();

  /// Everything that is kept. Copied as it is, and written by another thread.
  struct State {
    Dice dice;
    int round = 0;            // since the world began
    qint64 roundStarted = 0;  // Unix time
    qint64 ahead = 0;         // seconds that tests have skipped
    qint64 lastId = 0;
    std::vector<Club> clubs;
    std::vector<Match> matches;                 // of this season
    std::map<std::string, Json> users;          // by login token
    std::map<std::string, std::string> images;  // that users have uploaded, by user id
    static void members(auto&& each, auto& self) {
      each("dice", self.dice.state), each("round", self.round), each("roundStarted", self.roundStarted);
      each("ahead", self.ahead), each("lastId", self.lastId), each("clubs", self.clubs);
      each("matches", self.matches), each("users", self.users), each("images", self.images);
    }
  };
  const State& state() const { return state_; }
  std::vector<Club>& clubs() { return state_.clubs; }
  const std::vector<Club>& clubs() const { return state_.clubs; }
  std::vector<Match>& matches() { return state_.matches; }
  const std::vector<Match>& matches() const { return state_.matches; }
  std::map<std::string, Json>& users() { return state_.users; }
  std::map<std::string, std::string>& images() { return state_.images; }
  Dice& dice() { return state_.dice; }
  qint64 newId() { return ++state_.lastId; }

  int round() const { return state_.round; }
  int season() const { return state_.round / Rules::roundsInSeason; }
  int roundOfSeason() const { return state_.round % Rules::roundsInSeason; }
  int roundLength() const { return options_.roundLength; }
  qint64 now() const;
  qint64 startOf(int round) const { return state_.roundStarted + qint64(round - state_.round) * options_.roundLength; }

  /// Plays at most one round that is due. A world that was left alone for longer than a season missed the rest.
  void live();
  /// As if so much time had passed: plays whatever is due.
  void skip(qint64 seconds);
  void skipDays(int days) { skip(qint64(days) * Rules::roundsInDay * options_.roundLength); }

  /// The account of a login token, or none.
  Json* user(const QString& token);
  Json& addUser(const QString& token);
  /// A new account gets a club at once. Without this it chooses or founds one itself.
  bool givesClubs = true;
  void giveClub(Json& user);
  static bool hasClub(const Json& user) { return user.contains("club"); }
  Club& clubOf(const Json& user) { return clubs()[user.at("club").get<std::size_t>()]; }
  Club* findClub(qint64 id);

  /// Writes the world whole or not at all, while the game goes on.
  void save();

 private:
  void read();
  void make();
  bool isRoundOver() const { return now() >= startOf(state_.round + 1); }

  Options options_;
  State state_;
  class Saver;
  std::unique_ptr<Saver> saver_;
};

/// Money comes and goes only here, so that the books add up.
void pay(Club& club, Account account, qint64 amount);
void pay(Json& credits, qint64 amount);

/// A club as its manager sees it, and as matches and fixtures show it.
Json clubCard(const World& world, const Club& club);
Json teamInfo(const Club& club);
Json managerLevel(const Club& club);
