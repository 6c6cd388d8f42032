#include "tactics/pitch/PitchPlaces.h"

#include <array>

#include "platform/scene/Mirror.h"

namespace {

using Player = LineUp::Player;

struct Row {
  LineUp::Position left, right;  // the outermost places
};
constexpr std::array rows{Row{Player::GK, Player::GK}, Row{Player::DL, Player::DR},   Row{Player::DML, Player::DMR},
                          Row{Player::ML, Player::MR}, Row{Player::OML, Player::OMR}, Row{Player::FCL, Player::FCR}};

/// How far each row stands from the own goal line, on a pitch of that length; in attack the middle hangs back. The
/// keeper leaves room for the names of those before him.
constexpr double pitchLength = 637;
struct Stance {
  std::array<double, rows.size()> distance;
  double middleBehind;
};
constexpr std::array stances{Stance{{52, 156, 255, 354, 453, 552.5}, 0}, Stance{{52, 156, 257, 358, 458.5, 559}, 0},
                             Stance{{52, 156, 259, 362, 464, 565.5}, 0}, Stance{{52, 156, 260, 364, 468, 572}, 0},
                             Stance{{52, 169, 273, 377, 481, 572}, 13},  Stance{{54, 182, 286, 390, 494, 578.5}, 19.5},
                             Stance{{56, 208, 312, 416, 520, 585}, 39}};

constexpr double flank = 0.82;
constexpr double pair = 0.27, trio = 0.38;  // how far they stand from the middle

bool isFlank(LineUp::Position place, const Row& row) {
  return row.right - row.left == 4 && (place == row.left || place == row.right);
}

double across(LineUp::Position place, const Row& row, std::set<LineUp::Position> shown) {
  if (isFlank(place, row)) return place == row.left ? -flank : flank;
  shown.insert(place);
  std::vector<LineUp::Position> middle;
  for (const LineUp::Position other : shown) {
    if (other >= row.left && other <= row.right && !isFlank(other, row)) middle.push_back(other);
  }
  const auto number = std::ranges::find(middle, place) - middle.begin();
  if (middle.size() == 2) return number == 0 ? -pair : pair;
  return middle.size() == 3 ? (number - 1) * trio : 0;
}

}  // namespace

QPointF PitchPlaces::spotOf(LineUp::Position place, FieldStance stance, const std::set<LineUp::Position>& shown) {
  const auto row = std::ranges::find_if(rows, [place](const Row& row) { return place <= row.right; });
  if (row == rows.end() || stance < CATENACCIO || stance > ALL_OUT) return {};
  const auto& [distance, middleBehind] = stances[stance - 1];
  const std::size_t number = row - rows.begin();
  const bool hangsBack = number > 0 && number < rows.size() - 1 && !isFlank(place, *row);
  const int side = Mirror::isOn() ? -1 : 1;  // a left-back stays left in every language
  return {side * across(place, *row, shown), 1 - (distance[number] - (hangsBack ? middleBehind : 0)) / pitchLength};
}

QPointF PitchPlaces::onPitch(QPointF spot, QSizeF pitch) {
  constexpr double farEnd = 0.74;  // its width as a share of the near one's
  const double narrowing = farEnd + (1 - farEnd) * spot.y();
  return {narrowing * spot.x() * pitch.width() / 2, pitch.height() * (0.5 - spot.y())};
}
