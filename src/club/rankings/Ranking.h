#pragma once

#include "club/rankings/RankingReply.h"

/// A ranking as far as it has been loaded.
class Ranking {
 public:
  static constexpr int pageSize = 20;

  /// The server is asked for one more than a page has, which tells whether the ranking goes on.
  void add(const RankingReply& page) {
    own_ = page.own;
    goesOn_ = int(page.clubs.size()) > pageSize;
    for (std::size_t i = 0; i < std::min<std::size_t>(pageSize, page.clubs.size()); ++i) {
      // A club that has lost a place since the last page was loaded comes again.
      const Zarvo::Club& club = page.clubs[i];
      if (std::ranges::count(clubs_, club.id, &Zarvo::Club::id) == 0) clubs_.push_back(club);
    }
  }

  const std::vector<Zarvo::Club>& clubs() const { return clubs_; }
  bool goesOn() const { return goesOn_; }

  /// The user's club, as long as it isn't among the others. It has no place in another country's ranking.
  std::optional<Zarvo::Club> ownBelow(qint64 ownClub, const QString& country) const {
    const bool belongs = own_ && own_->id == ownClub && (country.isEmpty() || own_->country == country);
    return belongs && !std::ranges::count(clubs_, ownClub, &Zarvo::Club::id) ? own_ : std::nullopt;
  }

 private:
  std::vector<Zarvo::Club> clubs_;
  std::optional<Zarvo::Club> own_;
  bool goesOn_ = false;
};
