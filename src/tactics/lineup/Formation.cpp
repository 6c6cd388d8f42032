/*
 * Turns formations into text and back: read and write handle a list of places with commas between
 * them, while nameOf counts the players of each line.
 */
#include "tactics/lineup/Formation.h"

#include "core/util/EnumUtils.h"

using Player = LineUp::Player;

const std::vector<Formation>& Formations::fixed() {
  static const std::vector<Formation> all{
      read("gk,dl,dcl,dcr,dr,ml,mcl,mcr,mr,fcl,fcr"),
      read("gk,dl,dcl,dcr,dr,dmcl,mcl,mcr,oml,omr,fc"),
      read("gk,dl,dcl,dcr,dr,dmcl,dmcr,ml,mr,omcl,fc"),
      read("gk,dcl,dc,dcr,dml,dmr,mcl,mcr,omcl,fcl,fcr"),
  };
  return all;
}

QString Formations::nameOf(const Formation& formation) {
  constexpr std::array ends{Player::DR, Player::DMR, Player::MR, Player::OMR, Player::FCR};  // of the lines
  std::array<int, ends.size()> counts{};
  for (const LineUp::Position position : formation) {
    if (position == Player::GK || position > Player::FCR) continue;
    // The first end that doesn't come before the position tells its line, so the enumeration must
    // run line by line from the back. For gk,dcl,dc,dcr,dml,dmr,mcl,mcr,omcl,fcl,fcr the counts
    // are 3, 2, 2, 1, 2 and the name is 3-2-2-1-2.
    ++counts[std::ranges::lower_bound(ends, position) - ends.begin()];
  }
  QStringList parts;
  for (const int count : counts) {
    if (count > 0) parts.append(QString::number(count));
  }
  constexpr QChar fromLeft(0x200E);  // in every language
  return parts.isEmpty() ? QString() : fromLeft + parts.join('-');
}

Formation Formations::read(const QString& text) {
  Formation formation;
  for (const QString& name : text.split(',', Qt::SkipEmptyParts)) {
    const auto position = UtilityFunctions::EnumUtils::Parse<LineUp::Position>(name);
    if (position) formation.push_back(*position);
  }
  return formation;
}

QString Formations::write(const Formation& formation) {
  QString text;
  // The comma after the last name does no harm, as read skips empty parts.
  for (const LineUp::Position position : formation) text += UtilityFunctions::EnumUtils::NameOf(position) + ',';
  return text;
}
