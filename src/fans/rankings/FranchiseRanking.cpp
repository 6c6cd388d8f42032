#include "fans/rankings/FranchiseRanking.h"

void FranchiseRanking::add(const FranchisesReply& page) {
  const auto isHere = [this](const Zarvo::Franchise& one) {
    return std::ranges::count(franchises_, one.id, &Zarvo::Franchise::id) > 0;
  };
  for (std::size_t i = 0; i < std::min<std::size_t>(page.franchises.size(), resultsPerLoad); ++i) {
    // A club that has lost a place since the last page was loaded comes again.
    const Zarvo::Franchise& franchise = page.franchises[i];
    if (franchise.active && !isHere(franchise)) franchises_.push_back(franchise);
  }
  own_ = page.own;
  goesOn_ = int(page.franchises.size()) > resultsPerLoad;
  offset_ += resultsPerLoad;
}

std::optional<Zarvo::Franchise> FranchiseRanking::ownBelow(const QString& country) const {
  const bool belongs = own_ && own_->active && (country.isEmpty() || own_->country == country);
  return belongs && !std::ranges::count(franchises_, own_->id, &Zarvo::Franchise::id) ? own_ : std::nullopt;
}
