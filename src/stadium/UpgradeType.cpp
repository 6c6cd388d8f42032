/*
 * Turns the numbers of facilities, roofs and surroundings into server names, translation terms and
 * display texts, and server names back into facilities. Facilities go through one table whose
 * index is the enum's number; find() guards the way into it, so a number out of range ends in a
 * fallback instead of a read past the table. Roofs and surroundings count from 1 and go through
 * choice().
 */
#include "stadium/UpgradeType.h"

#include <algorithm>
#include <array>

#include "platform/Translations.h"

namespace {

struct Names {
  const char* wire;
  const char* term;
  bool isInternal;
};

/// In the order of the numbers.
constexpr std::array<Names, upgradeTypes> names{{{"roof", "Roof", false},
                                                 {"seats", "Seats", false},
                                                 {"food", "Food & Drinks", true},
                                                 {"toilets", "Toilets", true},
                                                 {"parking", "Parking", false},
                                                 {"merchandise", "Merchandise Store", true},
                                                 {"vipbooth", "VIP Booth", true},
                                                 {"pitch", "Pitch", false},
                                                 {"floodlight", "Floodlights", false},
                                                 {"medicalcenter", "Medical Center", true}}};

// The result points into the constant table, so it stays valid; null stands for a number outside 0
// to 9, which callers have to check.
const Names* find(UpgradeType facility) {
  const int number = int(facility);
  return number >= 0 && number < upgradeTypes ? &names[std::size_t(number)] : nullptr;
}

/// The choice that such a number stands for, or what is missing.
template <std::size_t count>
QString choice(const std::array<const char*, count>& terms, int number) {
  // With three terms, number 3 takes index 2, while 0 and 4 give "missing", which isn't
  // translated.
  const bool isKnown = number >= 1 && number <= int(count);
  return isKnown ? text(terms[std::size_t(number - 1)]) : QString("missing");
}

}  // namespace

QString ConvertUpgradeTypeToString(UpgradeType facility) {
  const Names* known = find(facility);
  return known ? known->wire : "";
}

UpgradeType ConvertStringToUpgradeType(const QString& name) {
  const auto known = std::ranges::find_if(names, [&](const Names& one) { return name == one.wire; });
  // The distance from the start of the table is the enum's number: "parking" is found at index 4.
  // As an unknown name gives ROOF as well, callers can't tell the two apart.
  return known == names.end() ? UpgradeType::ROOF : UpgradeType(known - names.begin());
}

QString Geti2lString(UpgradeType facility, bool description) {
  const Names* known = find(facility);
  // The medical center gives "Clubs/Stadium/Medical Center", with "_text" added for its
  // description. An unknown number leaves just the prefix.
  return QString("Clubs/Stadium/") + (known ? known->term : "") + (known && description ? "_text" : "");
}

QString nameOf(UpgradeType facility) { return text(Geti2lString(facility)); }

QString nameOf(ROOF_TYPE roof) {
  return choice(std::array{"Clubs/Stadium/Curvy", "Clubs/Stadium/Rounded", "Clubs/Stadium/Classic"}, int(roof));
}

QString nameOf(ENVIRONMENT_TYPE surroundings) {
  return choice(std::array{"Clubs/Stadium/Northern", "Clubs/Stadium/Southern", "Clubs/Stadium/Countryside"},
                int(surroundings));
}

bool isInternal(UpgradeType facility) {
  const Names* known = find(facility);
  return known && known->isInternal;
}

QColor GetFacilityImageColor(int level) {
  if (level == 0) return {237, 28, 36};
  // Limits belong to the lower band: 5 is still orange, 6 is yellow and 11 is green.
  if (level <= 5) return {255, 126, 0};
  if (level <= 10) return {255, 200, 0};
  return {3, 168, 64};
}
