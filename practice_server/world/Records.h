#pragma once

#include <QtGlobal>
#include <algorithm>
#include <map>
#include <vector>

#include "practice_server/world/Rules.h"
#include "practice_server/world/Saved.h"

// What the world consists of.

/// How good a player or a team is in attack, midfield, defence and goal.
struct SkillSum {
  int attack = 1, midfield = 1, defence = 1, goal = 0;

  bool isKeeper() const { return goal > 0; }
  int best() const { return std::max({attack, midfield, defence, goal}); }
  int all() const { return attack + midfield + defence + goal; }
  static void members(auto&& each, auto& self) {
    each("a", self.attack), each("m", self.midfield), each("d", self.defence), each("g", self.goal);
  }
};

/// Places by which the rules know somebody; the others say where on the pitch he stands, such as "dcl".
constexpr std::string_view goalPlace = "gk", noPlace = "none";

struct Player {
  qint64 id = 0;                  // name, face and character follow from it
  std::string place;              // where he plays best, such as "dcl"
  std::string position{noPlace};  // in the line-up, also "sub1"
  int born = 0;                   // round of the world
  std::array<int, 10> skills{};
  int experience = 0;   // matches played
  int fitAgain = 0;     // round in which an injury is over
  int ban = 0;          // matches to miss
  int yellows = 0;      // since the last ban
  int trainings = 0;    // in this round
  int listedUntil = 0;  // round until which his club offers him
  struct Season {
    int matches = 0, goals = 0, assists = 0, cards = 0, mom = 0;
    double ratings = 0;  // their sum
    static void members(auto&& each, auto& self) {
      each("matches", self.matches), each("goals", self.goals), each("assists", self.assists);
      each("cards", self.cards), each("mom", self.mom), each("ratings", self.ratings);
    }
  } season;
  struct Spell {
    qint64 club = 0;
    Season season = {};
    static void members(auto&& each, auto& self) { each("club", self.club), each("season", self.season); }
  };
  std::vector<Spell> spells;    // of this season, with clubs that he has left; the latest first
  Json career = Json::array();  // the seasons before this one, the same way round
  bool hasMadeName = false;     // somebody has paid for him
  Json more = Json::object();   // what only some have, such as a custom training

  bool isKeeper() const { return place == goalPlace; }
  static void members(auto&& each, auto& self) {
    each("id", self.id), each("place", self.place), each("position", self.position), each("born", self.born);
    each("skills", self.skills), each("experience", self.experience), each("fitAgain", self.fitAgain);
    each("ban", self.ban), each("yellows", self.yellows), each("trainings", self.trainings);
    each("listedUntil", self.listedUntil), each("season", self.season), each("spells", self.spells);
    each("career", self.career), each("hasMadeName", self.hasMadeName), each("more", self.more);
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

/// A club on its way round the world.
struct Tour {
  struct Leg {
    qint64 rival = 0, match = 0;
    std::string result = {};
    int points = 0;
    static void members(auto&& each, auto& self) {
      each("rival", self.rival), each("match", self.match), each("result", self.result), each("points", self.points);
    }
  };
  int number = 0;
  std::string country;
  std::vector<Leg> matches;
  int points = 0, seasonPoints = 0, lastSeasonPoints = 0;
  int claimed = 0;  // the last reward was for so many points
  int tickets = 5;
  qint64 startsAt = 0;                          // Unix time: until then the club is on its way
  int toLeague = 0;                             // matches that a new club still plays before it gets into its league
  int inLeagueSince = 0;                        // round
  qint64 packUntil = 0;                         // Unix time, of the globetrotter's pack
  int boughtForCash = 0, boughtForCredits = 0;  // tickets, today

  static constexpr int flightSeconds = 15;  // to the next country

  /// The match that isn't played yet; as many as there are when all are.
  std::size_t next() const { return std::size_t(std::ranges::find(matches, "", &Leg::result) - matches.begin()); }
  /// As many come for nothing, one every round. More of them can be bought.
  int roomForTickets(qint64 now) const { return packUntil > now ? Rules::mostTickets : Rules::freeTickets; }
  static void members(auto&& each, auto& self) {
    each("startsAt", self.startsAt), each("toLeague", self.toLeague);
    each("inLeagueSince", self.inLeagueSince);
    each("packUntil", self.packUntil), each("boughtForCash", self.boughtForCash);
    each("boughtForCredits", self.boughtForCredits);
    each("number", self.number), each("country", self.country), each("matches", self.matches);
    each("points", self.points), each("seasonPoints", self.seasonPoints), each("claimed", self.claimed);
    each("tickets", self.tickets), each("lastSeasonPoints", self.lastSeasonPoints);
  }
};

/// The earlier form: a country after the other, and a chest for the points of each.
struct EarlierTour {
  Tour country = {};             // the one that is being played
  std::vector<int> points = {};  // of those behind
  qint64 nextAt = 0;             // Unix time: the next tour begins
  static void members(auto&& each, auto& self) {
    each("country", self.country), each("points", self.points), each("nextAt", self.nextAt);
  }
};

/// The staff of a club; each of them makes something a little better.
enum StaffRole {
  President = 1,
  SportingDirector,
  FinancialDirector,
  AssistantManager,
  Physio,
  StadiumManager,
  YouthCoach,
  Secretary
};

struct Club {
  Json card;  // as the client is told: "id", "name", "kit" ...
  int league = 0;
  bool isManaged = false;  // by a user
  bool wasLeft = false;    // by a user: if he begins anew, he gets another one
  std::vector<Player> squad;
  qint64 cash = 0;
  Books books;
  Json tactics = Json::object();
  struct Tally {
    int won = 0, drawn = 0, lost = 0, goals = 0, against = 0;
    int points() const { return 3 * won + drawn; }
    int played() const { return won + drawn + lost; }
    auto standing() const { return std::tuple(points(), goals - against, goals); }
    void count(int own, int theirs) {
      ++(own > theirs ? won : own == theirs ? drawn : lost);
      goals += own;
      against += theirs;
    }
    static void members(auto&& each, auto& self) {
      each("won", self.won), each("drawn", self.drawn), each("lost", self.lost);
      each("goals", self.goals), each("against", self.against);
    }
  } tally;                           // of the league's season
  std::vector<int> form;             // the last five of the league: 3, 1 or 0 points
  int experience = 0;                // the manager's
  std::map<std::string, int> deeds;  // how often he has done what quests and achievements count
  struct Result {
    int own = 0, theirs = 0, rival = 0;  // a club by number
    qint64 time = 0;
    bool isOfLeague = true, isFriendly = false;
    static void members(auto&& each, auto& self) {
      each("own", self.own), each("theirs", self.theirs), each("rival", self.rival), each("time", self.time);
      each("isOfLeague", self.isOfLeague), each("isFriendly", self.isFriendly);
    }
  };
  std::vector<Result> results;   // the oldest first: all since a user has the club, of others the latest
  Json marks = Json::object();   // records that nothing else tells of any more
  Json history = Json::array();  // a row for each season
  Json evaluation;               // of the last one, until he has read it
  Json stadium = Json::object();
  struct Contract {
    int until = 0;  // round
    qint64 perRound = 0;
    int rounds = 0, credits = 0;  // as it was signed
    static void members(auto&& each, auto& self) {
      each("until", self.until), each("perRound", self.perRound);
      each("rounds", self.rounds), each("credits", self.credits);
    }
  } sponsor;
  std::array<int, Secretary + 1> staff{1, 1, 1, 1, 1, 1, 1, 1, 1};  // levels; 0 for a job that nobody has
  int nextStaff = 0;                                                // the round in which somebody new may be hired
  Tour tour;
  EarlierTour earlierTour;
  int ladder = Rules::ladderStart;
  int ladderMatches = 0;        // this season
  Json prizes = Json::array();  // of the ladder and the world tour, until he takes them
  std::vector<Json> messages;   // the oldest first
  struct Warnings {
    int wages = 0, cash = 0;  // rounds until which the financial director has said enough
    qint64 richest = 0;       // the most cash since he last saw it run out
    static void members(auto&& each, auto& self) {
      each("wages", self.wages), each("cash", self.cash), each("richest", self.richest);
    }
  } warnings;
  int friends = 0;                    // of the manager, from the social network
  bool isPromisedMidfielder = false;  // by its board, until he has come
  int lastVisit = 0;                  // of its manager: a round of the world
  std::map<std::string, int> heard;   // by him: lines and scenes, and in which of the matches told to him

  qint64 id() const { return card["id"]; }
  /// What a member of the staff makes better, in per cent.
  int boost(StaffRole role) const { return Rules::staffEffect[std::size_t(staff[role])]; }
  int boost(Rules::FriendBonus bonus) const { return friends > bonus ? Rules::friendsEffect[bonus] : 0; }
  /// A new club plays on its first tour for a place in a league. Until then others play there for it.
  bool isInLeague() const { return tour.toLeague == 0; }
  const char* leagueStatus() const { return isInLeague() ? "entered" : "not_entered"; }
  static void members(auto&& each, auto& self) {
    each("card", self.card), each("league", self.league), each("isManaged", self.isManaged);
    each("wasLeft", self.wasLeft);
    each("squad", self.squad), each("cash", self.cash), each("books", self.books), each("tactics", self.tactics);
    each("tally", self.tally), each("form", self.form), each("experience", self.experience);
    each("results", self.results), each("marks", self.marks);
    each("deeds", self.deeds), each("history", self.history), each("evaluation", self.evaluation);
    each("stadium", self.stadium), each("sponsor", self.sponsor), each("staff", self.staff),
        each("nextStaff", self.nextStaff), each("tour", self.tour), each("earlierTour", self.earlierTour);
    each("ladder", self.ladder), each("ladderMatches", self.ladderMatches), each("prizes", self.prizes),
        each("messages", self.messages), each("friends", self.friends), each("warnings", self.warnings);
    each("isPromisedMidfielder", self.isPromisedMidfielder), each("lastVisit", self.lastVisit);
    each("heard", self.heard);
  }
};

/// A club that has no league, or supports nobody, is in no such ranking itself.
inline bool isInScope(const Rules::Scope& scope, const Club& club, const Club& own) {
  if (scope.shared == std::string("league")) return club.league == own.league && club.isInLeague();
  return *scope.shared == 0 || (club.card[scope.shared] == own.card[scope.shared] && club.card[scope.shared] != 0);
}

/// The players of a club in a match, and their tactics.
struct Team {
  struct Man {
    qint64 id = 0;
    std::string place;
    SkillSum skill;
    int knowHow = 0;        // per mille by which his skills count for more
    std::string best = {};  // the place where he plays best
  };
  struct Taker {
    qint64 id = 0;  // 0 lets the team decide
    int skill = 0;
  };
  struct Takers {
    Taker penalty, freeKick, corner;
    qint64 captain = 0;
  };
  qint64 club = 0;
  int mentality = 4, style = 1, focus = 1;
  std::vector<Man> men = {};
  Takers takers = {};
  int lift = 0;  // by its crowd, in per cent
};

struct Match {
  enum class Type {
    Friendly,
    League,
    Cup,
    InternationalGroup,
    InternationalKnockout,
    InternationalFinal,
    Ladder,
    WorldTour,
    EarlierWorldTour
  };
  using enum Type;

  /// What a manager has ordered in the middle of a match.
  struct Order {
    int minute = 0;  // of all that were played
    qint64 club = 0;
    std::string command;  // "sub", "pos", "men", "att", "foc" or "boost_" with a line
    qint64 first = 0, second = 0;
    std::string place = {};
    static void members(auto&& each, auto& self) {
      each("minute", self.minute), each("club", self.club), each("command", self.command);
      each("first", self.first), each("second", self.second), each("place", self.place);
    }
  };

  qint64 id = 0;
  int home = 0, away = 0;  // clubs by number
  Type type = Friendly;
  int round = 0;  // of the world
  int stage = 0;  // match day of the league, or how many rounds of a cup are left
  int group = 0;
  int ladderGain = 0;
  int homeScore = -1, awayScore = -1;
  int homeKicks = 0, awayKicks = 0;  // scored in a penalty shoot-out
  bool isPrepared = false;
  bool leadsToLeague = false;  // with it a new club has earned its place
  bool isLive = false;         // while it is told
  qint64 ended = 0;            // Unix time
  qint64 tickets = 0;          // what its visitors paid
  std::string teams = {};      // both, packed: with them it can be played again in the same way
  std::string told = {};       // as somebody has followed it: with his orders, and in words that he hadn't heard lately

  std::vector<Order> orders = {};  // while it is live: the program may end without a word

  bool isPlayed() const { return homeScore >= 0; }
  bool has(int club) const { return home == club || away == club; }
  /// The international cup goes by the name of its groups.
  Type competition() const {
    return type == InternationalKnockout || type == InternationalFinal ? InternationalGroup : type;
  }
  int goalsOf(int club) const { return home == club ? homeScore : awayScore; }
  int goalsAgainst(int club) const { return home == club ? awayScore : homeScore; }
  /// Above 0 if the club has won, be it on penalties.
  int leadOf(int club) const {
    const int lead = homeKicks == awayKicks ? homeScore - awayScore : homeKicks - awayKicks;
    return home == club ? lead : -lead;
  }
  static void members(auto&& each, auto& self) {
    each("id", self.id), each("home", self.home), each("away", self.away), each("type", self.type);
    each("round", self.round), each("stage", self.stage), each("group", self.group), each("homeScore", self.homeScore);
    each("awayScore", self.awayScore), each("homeKicks", self.homeKicks), each("awayKicks", self.awayKicks);
    each("isPrepared", self.isPrepared), each("isLive", self.isLive), each("leadsToLeague", self.leadsToLeague),
        each("ended", self.ended), each("tickets", self.tickets), each("ladderGain", self.ladderGain);
    each("teams", self.teams), each("told", self.told), each("orders", self.orders);
  }
};

/// As the client and the world's file know them.
NLOHMANN_JSON_SERIALIZE_ENUM(Match::Type, {{Match::Friendly, "f"},
                                           {Match::League, "l"},
                                           {Match::Cup, "c"},
                                           {Match::InternationalGroup, "cl"},
                                           {Match::InternationalKnockout, "clknl"},
                                           {Match::InternationalFinal, "clf"},
                                           {Match::Ladder, "ld"},
                                           {Match::WorldTour, "wt2"},
                                           {Match::EarlierWorldTour, "wt"}})

/// A player who has ended his career, with his last club.
struct Retired {
  qint64 club = 0;
  Player player = {};
  static void members(auto&& each, auto& self) { each("club", self.club), each("player", self.player); }
};

struct Transfer {
  qint64 player = 0, from = 0, to = 0, price = 0, time = 0;
  static void members(auto&& each, auto& self) {
    each("player", self.player), each("from", self.from), each("to", self.to);
    each("price", self.price), each("time", self.time);
  }
};
