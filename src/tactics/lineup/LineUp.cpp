/*
 * Keeps each player's place in his own record and works everything else out from there: who
 * starts, who sits on the bench, how strong the team is. Changes of place end in stand, which
 * keeps the fields of a record in step. Before a match, place asks mayStand, which looks after the
 * limit of eleven; once changesLeft_ is set, mayChange decides instead, and moves, substitutions
 * and gaps are counted as well. Lines and ranges are found by comparing places, so they depend on
 * the order of the enumeration.
 */
#include "tactics/lineup/LineUp.h"

#include <algorithm>
#include <numeric>

#include "core/util/EnumUtils.h"

using Player = LineUp::Player;
using Position = LineUp::Position;

const std::vector<Position>& LineUp::places() {
  static const std::vector<Position> all{
      Player::FCL,  Player::FCR,  Player::FC,   Player::OML,  Player::OMCL, Player::OMCR, Player::OMR,
      Player::ML,   Player::MCL,  Player::MCR,  Player::MC,   Player::MR,   Player::DML,  Player::DMCL,
      Player::DMCR, Player::DMR,  Player::DL,   Player::DCL,  Player::DCR,  Player::DC,   Player::DR,
      Player::GK,   Player::SUB1, Player::SUB2, Player::SUB3, Player::SUB4, Player::SUB5};
  return all;
}

LineUp::LineUp(std::vector<Player> squad) : squad_(std::move(squad)) {
  std::vector<Position> wanted;
  // Everybody is taken off first, so that at and starters see just those who have been placed
  // again. When two players want the same place, the earlier one in the squad gets it.
  for (Player& player : squad_) {
    wanted.push_back(player.fieldPositionEnum);
    stand(player, Player::NONE);
  }
  for (std::size_t i = 0; i < squad_.size(); ++i) {
    const bool exists = std::ranges::count(places(), wanted[i]) > 0;
    if (exists && !at(wanted[i]) && mayStand(squad_[i].id, wanted[i])) stand(squad_[i], wanted[i]);
  }
}

const Player* LineUp::find(qint64 player) const {
  const auto found = std::ranges::find(squad_, player, &Player::id);
  return found == squad_.end() ? nullptr : &*found;
}

Player* LineUp::get(qint64 player) {
  const Player* found = find(player);
  return found ? &squad_[found - squad_.data()] : nullptr;
}

const Player* LineUp::at(Position position) const {
  const auto found = std::ranges::find(squad_, position, &Player::fieldPositionEnum);
  // Many players may share NONE, so it counts as a place where nobody stands.
  return position == Player::NONE || found == squad_.end() ? nullptr : &*found;
}

std::vector<const Player*> LineUp::between(Position first, Position last) const {
  std::vector<const Player*> found;
  for (const Player& player : squad_) {
    if (player.fieldPositionEnum >= first && player.fieldPositionEnum <= last) found.push_back(&player);
  }
  std::ranges::sort(found, {}, &Player::fieldPositionEnum);
  return found;
}

std::vector<const Player*> LineUp::starters() const { return between(Player::GK, Player::FCR); }
std::vector<const Player*> LineUp::bench() const { return between(Player::SUB1, Player::SUB5); }

bool LineUp::mayStand(qint64 player, Position position) const {
  const Player* who = find(player);
  if (!who || std::ranges::count(places(), position) == 0) return false;
  if (changesLeft_) return mayChange(*who, position);
  const bool isStarter = who->onField && !isBench(who->fieldPositionEnum);
  // A starter who moves, or a player who takes another's place, doesn't raise the number of
  // starters. Only somebody from outside or from the bench who wants a free place on the pitch
  // needs room among the eleven.
  return isStarter || isBench(position) || at(position) || starters().size() < mostStarters;
}

/// In a running match: a substitute comes for somebody, and nobody comes back.
bool LineUp::mayChange(const Player& player, Position position) const {
  const Player* other = at(position);
  const bool comesIn = isBench(player.fieldPositionEnum), goesOut = isBench(position);
  // Filling a gap is allowed even with no moves or substitutions left.
  if (gapAt(position)) return comesIn && !player.subbedOut;  // counted when the other one left
  if (changesLeft_->moves == 0 || !player.onField || player.subbedOut || (other && other->subbedOut)) return false;
  // Two substitutes can't swap seats, and a substitute needs somebody to come on for, unless a gap
  // was left for him.
  if (comesIn && (goesOut || !other)) return false;
  // Two places on the pitch cost just a move; a change that involves the bench needs a
  // substitution too.
  return changesLeft_->substitutions > 0 || (!comesIn && !goesOut);
}

LineUp::Change LineUp::place(qint64 player, Position position) {
  Player* newcomer = get(player);
  // An unknown id is refused by mayStand, so newcomer is not null after this line.
  if (!mayStand(player, position) || newcomer->fieldPositionEnum == position) return {};
  const Position before = newcomer->fieldPositionEnum;
  const Gap* gap = gapAt(position);
  // Copied now, because the gap itself is erased below.
  const qint64 left = gap && isBench(before) ? gap->left : 0;
  Player* occupant = at(position) ? get(at(position)->id) : nullptr;
  if (occupant) stand(*occupant, before);
  stand(*newcomer, position);
  std::erase_if(gaps_, [=](const Gap& one) { return one.place == position; });
  if (left) return {true, left};
  // Counting comes after both have moved, since countChange tells by the new places who has gone
  // to the bench.
  if (changesLeft_) countChange(*newcomer, occupant);
  // The starter's old place stays open for a substitute. If he goes to an empty SUB3 with 5 moves
  // and 3 substitutions left, 4 and 2 remain; the one who then fills the gap costs nothing more.
  if (changesLeft_ && !occupant && isBench(position)) gaps_.push_back({before, player});
  return {true, occupant ? occupant->id : 0};
}

const LineUp::Gap* LineUp::gapAt(Position position) const {
  const auto found = std::ranges::find(gaps_, position, &Gap::place);
  return found == gaps_.end() ? nullptr : &*found;
}

void LineUp::countChange(Player& player, Player* displaced) {
  --changesLeft_->moves;
  // Whoever is on the bench after the change has just left the pitch, as swaps within the bench
  // are refused. So one exchange takes one substitution at most.
  for (Player* one : {&player, displaced}) {
    if (!one || !isBench(one->fieldPositionEnum)) continue;
    one->subbedOut = true;
    --changesLeft_->substitutions;
  }
}

void LineUp::remove(qint64 player) {
  if (Player* leaving = get(player)) stand(*leaving, Player::NONE);
}

void LineUp::clear() {
  for (Player& player : squad_) stand(player, Player::NONE);
}

void LineUp::stand(Player& player, Position position) {
  player.fieldPositionEnum = position;
  player.onField = position != Player::NONE;
  player.fieldPosition = player.onField ? UtilityFunctions::EnumUtils::NameOf(position).toLower() : QString();
}

int LineUp::strength() const {
  const auto all = starters();
  return std::accumulate(all.begin(), all.end(), 0, [](int sum, const Player* player) {
    return sum + qualityIn(lineOf(player->fieldPositionEnum), *player);
  });
}

bool LineUp::isReady() const {
  const auto all = starters();
  return all.size() == mostStarters &&
         std::ranges::all_of(all, [](const Player* player) { return player->status.canPlay(); });
}

std::vector<qint64> LineUp::stars() const {
  constexpr std::size_t most = 3;
  std::vector<const Player*> best = starters();
  std::erase_if(best, [](const Player* player) { return player->status.red > 0 || player->status.injury > 0; });
  // Players of equal skill keep the order of their places, from the own goal on.
  std::ranges::stable_sort(best, std::greater(), &Player::TopSkillValue);
  if (best.size() > most) best.resize(most);
  std::vector<qint64> stars;
  for (const Player* player : best) stars.push_back(player->id);
  return stars;
}

std::vector<Position> LineUp::formation() const {
  std::vector<Position> positions;
  for (const Player* player : starters()) positions.push_back(player->fieldPositionEnum);
  return positions;
}

std::vector<qint64> LineUp::ids() const {
  std::vector<qint64> ids;
  for (const Player* player : between(Player::GK, Player::SUB5)) ids.push_back(player->id);
  return ids;
}

Line lineOf(Position position) {
  // The keeper is tested first because the next test takes everything up to DR. What no test
  // catches is midfield, SUB3 and SUB4 included.
  if (position == Player::GK || position == Player::SUB1) return Line::Goal;
  if (position <= Player::DR || position == Player::SUB2) return Line::Defence;
  const bool isForward = position >= Player::FCL && position <= Player::FCR;
  return isForward || position == Player::SUB5 ? Line::Attack : Line::Midfield;
}

int qualityIn(Line line, const Zarvo::Player& player) {
  // The names are bound by the order in which skillSum declares its members, not by what they are
  // called there.
  const auto& [attack, midfield, defence, goal] = player.skillSum;
  switch (line) {
    case Line::Goal:
      return goal;
    case Line::Defence:
      return defence;
    case Line::Midfield:
      return midfield;
    case Line::Attack:
      return attack;
  }
  return 0;
}
