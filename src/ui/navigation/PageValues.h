#pragma once

#include "core/config/PageState.h"
#include "core/util/Json.h"

// What pages are told that several rooms lead to. The names are those that messages from outside use.

/// The club that a page is about: the user's own without one.
struct ClubPage {
  qint64 club = 0;
  QString onlySlide = {};  // "Staff", for example: without the others
};

inline void read(const Json& json, ClubPage& told) {
  const Members member(json);
  member.ifReadable("club_id", told.club);
  member.ifReadable("club_slide", told.onlySlide);
}

struct MatchPage {
  qint64 match = 0;
  bool isFirst = false;            // on which a new manager learns: a story that the server knows nothing of
  std::optional<Json> known = {};  // what the server has just told of it: saves a question, once
};

inline void read(const Json& json, MatchPage& told) { Members{json}.ifReadable("matchId", told.match); }

/// The pages that are told it.
inline bool isAboutMatch(PageState page) {
  using enum PageState;
  return page == Page_MatchRedirect || page == Page_PreMatch || page == Page_MatchCenter;
}

/// The league that a page is about: that of the user's club without a division.
struct LeaguePage {
  std::optional<int> division = {};
  QString type = {};  // as the server writes it: "ll", "sl" or "pd"
  int group = 0;
  bool isPremierDivision = false;
  qint64 club = 0;  // without a division: the league that this one plays in
};

inline void read(const Json& json, LeaguePage& told) {
  const Members member(json);
  member.ifReadable("division_num", told.division);
  member.ifReadable("division_type", told.type);
  member.ifReadable("group", told.group);
  member.ifReadable("forced_pd", told.isPremierDivision);
  member.ifReadable("club_id", told.club);
}

/// The inbox, open at one of its messages.
struct InboxPage {
  int message = 0;
};

inline void read(const Json& json, InboxPage& told) { Members{json}.ifReadable("message_id", told.message); }

struct LadderPage {
  std::optional<int> pointsGained = {};  // in the match that the user comes from
};

struct WorldTourPage {
  bool isFirst = false;     // the user has not started it yet
  bool startsNext = false;  // begins the tour of the next country
};

inline void read(const Json& json, WorldTourPage& told) {
  const Members member(json);
  member.ifReadable("first_world_tour", told.isFirst);
  member.ifReadable("world_tour_is_started", told.startsNext);
}

/// Rankings of clubs, managers or fans: of one country, or of the world.
struct RankingPage {
  QString country = {};
  qint64 franchise = 0;
  bool isOfManagers = false;
};

inline void read(const Json& json, RankingPage& told) {
  const Members member(json);
  QString kind;
  member.ifReadable("info_type", kind);
  member.ifReadable("sort_type", told.country);
  member.ifReadable("franchise_id", told.franchise);
  told.isOfManagers = kind == "manager_reputation";
}

/// The fans of a real club: those that the user belongs to without one.
struct FansPage {
  qint64 franchise = 0;
  QString name = {};
};

inline void read(const Json& json, FansPage& told) {
  const Members member(json);
  member.ifReadable("franchise_id", told.franchise);
  member.ifReadable("club_name", told.name);
}

/// A message to write.
struct ComposePage {
  qint64 user = 0;
  qint64 club = 0;
  QString to = {};       // "manager / club"
  QString answers = {};  // the message that it answers
};

inline void read(const Json& json, ComposePage& told) {
  const Members member(json);
  member.ifReadable("player_id", told.user);
  member.ifReadable("club_id", told.club);
  member.ifReadable("club_name", told.to);
  member.ifReadable("answers", told.answers);
}
