#pragma once

#include "competitions/tour/prizes/SeasonReward.h"
#include "core/util/Numbers.h"
#include "records/Club.h"
#include "ui/widgets/lists/Scroller.h"

/// A place in the ranking of the ladder or of the world tour.
struct LadderRanksScrollerData : ScrollerData {
  Zarvo::Club club;
  int rankPosition = 0;
  double clubRating = 0;
  std::optional<SeasonReward> reward;  // at the end of the season

  QString shownRating() const { return UtilityFunctions::FormatExactly(clubRating, 1); }
};

/// "tournament/get-ladder" and "world-tour/get-ranks"
struct LadderRanksReply {
  struct OwnRanks {
    int global = 0, country = 0, franchise = 0, division = 0;
  };

  std::optional<OwnRanks> ownRanks;             // not on every page of the list
  std::vector<LadderRanksScrollerData> ranks;   // the places that were asked for
  std::vector<LadderRanksScrollerData> around;  // the club's own and its neighbours
  int currentSeason = 0;
  bool hasSeasonTabs = false;
  std::optional<qint64> seasonEnd;  // Unix time
};

void read(const Json& json, LadderRanksReply& reply);

/// A ranking as far as it has been loaded. A user far down first sees the best three, and himself among his
/// neighbours; then it goes on from the top, with him below, until his own place is reached.
class LadderRanking {
 public:
  using Row = LadderRanksScrollerData;
  static constexpr std::size_t pageSize = 20;

  /// The next page; the server is asked for one more than that, which tells whether the ranking goes on.
  void add(const LadderRanksReply& page, int ownRank);
  /// False when the next places have to be loaded first.
  bool showMore();

  std::vector<Row> top() const;
  std::vector<Row> below(qint64 ownClub) const;
  bool goesOn() const { return goesOn_ || isShort_; }
  std::size_t loaded() const { return loaded_; }

 private:
  std::vector<Row> rows_, around_;
  std::size_t loaded_ = 0;  // places, also of clubs that have moved meanwhile
  bool goesOn_ = false;
  bool isShort_ = false;
};
