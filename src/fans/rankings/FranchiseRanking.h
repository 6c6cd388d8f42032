#pragma once

#include "records/Franchise.h"

/// "club/get-fan-league-standings"
struct FranchisesReply {
  std::vector<Zarvo::Franchise> franchises;
  std::optional<Zarvo::Franchise> own;
  std::vector<QString> countries;  // that can be chosen
};

inline void read(const Json& json, FranchisesReply& reply) {
  const Members member(json);
  member("franchises", reply.franchises);
  member.filled("own", reply.own);
  member("countries", reply.countries);
}

/// The ranking of the great clubs by their fans, as far as it has been loaded. Those without fans are left out.
class FranchiseRanking {
 public:
  static constexpr int resultsPerLoad = 20;

  /// The server is asked for one more than a page has, which tells whether the ranking goes on.
  void add(const FranchisesReply& page);

  const std::vector<Zarvo::Franchise>& franchises() const { return franchises_; }
  const std::optional<Zarvo::Franchise>& own() const { return own_; }
  bool goesOn() const { return goesOn_; }
  int offset() const { return offset_; }  // of the next page
  /// The user's, as long as it isn't among the others. It has no place in another country's ranking.
  std::optional<Zarvo::Franchise> ownBelow(const QString& country) const;

 private:
  std::vector<Zarvo::Franchise> franchises_;
  std::optional<Zarvo::Franchise> own_;
  int offset_ = 0;
  bool goesOn_ = false;
};
