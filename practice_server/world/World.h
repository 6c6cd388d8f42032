#pragma once

#include <QDeadlineTimer>
#include <QString>
#include <functional>

#include "practice_server/world/Dice.h"
#include "practice_server/world/User.h"

/// The small world that is played in: clubs in leagues, their players, and who manages them. It goes on by itself, a
/// round every few minutes, and every account sees the same one. Season.h tells what a round brings.
class World {
 public:
  /// What a new account finds: a club of its own, or the choice of a team to support, or the founding of a club.
  enum Signup { GivesClub, ChoosesTeam, FoundsClub };
  struct Options {
    unsigned seed = 1;      // the same seed and the same deeds make the same world
    QString file = {};      // without one it lives only as long as the program
    int roundLength = 300;  // seconds
    Signup signup = GivesClub;
    std::function<qint64()> clock = {};  // Unix time; the system's when there is none
  };
  explicit World(Options options);
  ~World();

  /// Everything that is kept. Copied as it is, and written by another thread.
  struct State {
    /// To be raised by a change after which older worlds can't be read: they are set aside. A new member isn't one.
    static constexpr int currentForm = 4;
    int form = currentForm;
    Dice dice;
    int round = 0;               // since the world began
    qint64 roundStarted = 0;     // Unix time
    std::vector<qint64> starts;  // the same of the last rounds, up to this one
    qint64 ahead = 0;            // seconds that tests have skipped
    qint64 lastId = lastIdBefore;
    qint64 lastUser = 0;  // who may have closed his account: nobody gets his id
    std::vector<Club> clubs;
    std::vector<Match> matches;                 // of this season
    std::vector<Transfer> transfers;            // the newest last
    std::vector<Retired> retired;               // the same
    std::vector<Json> franchises;               // teams that many clubs support
    std::map<std::string, User> users;          // by login token
    std::map<std::string, std::string> images;  // that users have uploaded, by user id
    static void members(auto&& each, auto& self) {
      each("form", self.form), each("dice", self.dice.state), each("round", self.round),
          each("roundStarted", self.roundStarted), each("starts", self.starts);
      each("ahead", self.ahead), each("lastId", self.lastId), each("lastUser", self.lastUser);
      each("clubs", self.clubs), each("matches", self.matches), each("transfers", self.transfers),
          each("retired", self.retired);
      each("franchises", self.franchises), each("users", self.users), each("images", self.images);
    }
  };
  std::vector<Club>& clubs() { return state_.clubs; }
  const std::vector<Club>& clubs() const { return state_.clubs; }
  std::vector<Match>& matches() { return state_.matches; }
  const std::vector<Match>& matches() const { return state_.matches; }
  std::map<std::string, User>& users() { return state_.users; }
  std::map<std::string, std::string>& images() { return state_.images; }
  std::vector<Transfer>& transfers() { return state_.transfers; }
  const std::vector<Transfer>& transfers() const { return state_.transfers; }
  std::vector<Retired>& retired() { return state_.retired; }
  const std::vector<Json>& franchises() const { return state_.franchises; }
  Dice& dice() { return state_.dice; }
  qint64 newId() { return ++state_.lastId; }
  /// Whether there has ever been something with this id, be it gone by now.
  bool hasGivenOut(qint64 id) const { return id > lastIdBefore && id <= state_.lastId; }

  int round() const { return state_.round; }
  int season() const { return state_.round / Rules::roundsInSeason; }
  int seasonNumber() const { return Rules::seasonsBefore + 1 + season(); }  // as the client is told
  int day() const { return state_.round / Rules::roundsInDay; }             // since the world began
  int roundOfSeason() const { return state_.round % Rules::roundsInSeason; }
  int roundLength() const { return options_.roundLength; }
  /// While it catches up on rounds that nobody saw, the time at which the one that is played ended.
  qint64 now() const;
  qint64 startOf(int round) const { return state_.roundStarted + qint64(round - state_.round) * options_.roundLength; }
  /// What a device's clock says, in the time of this world, which tests may have turned ahead.
  qint64 timeAt(qint64 unixTime) const { return unixTime + state_.ahead; }
  /// The round in which something has happened on a device. What is older than two seasons counts as that old.
  int roundAt(qint64 unixTime) const;
  qint64 endOfDay() const { return startOf((day() + 1) * Rules::roundsInDay); }
  qint64 endOfSeason() const { return startOf((season() + 1) * Rules::roundsInSeason); }

  bool isRoundOver() const { return now() >= startOf(state_.round + 1); }
  /// To be called again and again: plays at most one round that is due. A world that was left alone for longer than a
  /// season missed the rest.
  void live();
  /// To be called instead of live() while somebody watches a match: the end of the round is put off until he has seen
  /// it.
  void wait();
  /// As if so much time had passed: plays whatever is due.
  void skip(qint64 seconds);
  void skipDays(int days) { skip(qint64(days) * Rules::roundsInDay * options_.roundLength); }

  /// The account of a login token, or none.
  User* user(const QString& token);
  User& addUser(const QString& token);
  Signup signup;  // for the accounts to come
  void giveClub(User& user, bool isFounder = false);
  /// The computer manages it from now on.
  void leaveClub(User& user);
  Club& clubOf(const User& user) { return clubs()[std::size_t(user.club())]; }
  const Club& clubOf(const User& user) const { return clubs()[std::size_t(user.club())]; }
  Club* findClub(qint64 id);
  const Club* findClub(qint64 id) const { return const_cast<World*>(this)->findClub(id); }
  int numberOf(const Club& club) const { return int(&club - state_.clubs.data()); }

  /// Something is new.
  void touch() { isTouched_ = true; }
  /// Writes what is new, whole or not at all, while the game goes on. Not often: a world has tens of megabytes.
  void keep();
  /// Returns once it is written. What somebody has paid for must outlast whatever comes next.
  void keepNow();

 private:
  static constexpr qint64 lastIdBefore = 43'000'000'000;  // those of the real server don't fit 32 bits either

  void read();
  void make();
  void setBack(qint64 seconds);
  void save();

  Options options_;
  State state_;
  qint64 lastLook_ = 0;               // when it was last told to live or to wait
  std::optional<qint64> roundEnded_;  // while what follows from it happens
  bool isTouched_ = false;
  QDeadlineTimer nextSave_;
  class Saver;
  std::unique_ptr<Saver> saver_;
};

/// Money comes and goes only here, so that the books add up.
void pay(Club& club, Account account, qint64 amount);
/// The user's team may go to this training camp once, whenever he likes.
void winCamp(World& world, User& user, int camp);
