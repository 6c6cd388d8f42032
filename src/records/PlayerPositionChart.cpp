#include "records/PlayerPositionChart.h"

#include <array>
#include <string_view>

// Each row is a type, each column a place: 3 suits him well, 2 fairly, 1 hardly, 0 not. Technical players get on
// further up the pitch, committed ones further back.
namespace {

using Row = std::string_view;
constexpr std::array<Row, 18> chart{
    // GK  DL DCL DC DCR DR  DML DMCL DMC DMCR DMR  ML MCL MC MCR MR  OML OMCL OMC OMCR OMR  FCL FC FCR
    "3 00000 00000 00000 00000 000",  // technical goalkeeper
    "3 00000 00000 00000 00000 000",  // powerful
    "3 00000 00000 00000 00000 000",  // committed
    "0 23332 12221 01110 00000 000",  // technical defender
    "0 23332 11111 00000 00000 000",  // powerful
    "0 23332 12221 00000 00000 000",  // committed
    "0 31113 31113 20002 10001 000",  // technical full-back
    "0 32223 21112 10001 00000 000",  // powerful
    "0 32223 31113 20002 00000 000",  // committed
    "0 00000 12221 23332 13331 000",  // technical midfielder
    "0 01110 13331 23332 12221 000",  // powerful
    "0 12221 23332 23332 11111 000",  // committed
    "0 00000 10001 31113 32223 111",  // technical winger
    "0 10001 20002 31113 31113 111",  // powerful
    "0 20002 30003 31113 21112 000",  // committed
    "0 00000 00000 01110 23332 333",  // technical forward
    "0 00000 00000 00000 12221 333",  // powerful
    "0 00000 00000 11111 22222 333",  // committed
};

/// Rows are written in the lines of a team.
constexpr std::size_t columnOf(int place) { return place == 1 ? 0 : 2 + (place - 2) + (place - 2) / 5; }
static_assert(std::ranges::all_of(chart, [](Row row) { return row.size() == columnOf(Zarvo::MatchPlayer::FCR) + 1; }));

}  // namespace

PlayerPositionChart::Suits PlayerPositionChart::HowWell(Zarvo::Player::PlayerType type,
                                                        Zarvo::MatchPlayer::FieldPositions place) {
  using Zarvo::MatchPlayer;
  if (place >= MatchPlayer::SUB1 && place <= MatchPlayer::SUB5) return Suits::Hardly;
  const auto row = std::size_t(type);
  if (row >= chart.size() || place < MatchPlayer::GK || place > MatchPlayer::FCR) return Suits::Not;
  return Suits(chart[row][columnOf(place)] - '0');
}
