/*
 * Turns two stored numbers into wishes, and wishes into the codes and translation terms that go
 * with them. Each number is an index into its table, where entry 0 means no wish. stored() checks
 * the range on reading, while the four lookups index without a check, so playerType must lie in 0
 * to 3 and position in 0 to 4.
 */
#include "academy/search/YouthWishes.h"

#include <array>

#include "account/DataManager.h"
#include "account/Stored.h"
#include "account/Unlocked.h"

namespace {

StoredInt storedType{"YouthSearchPlayer"};
StoredInt storedPosition{"YouthSearchPosition"};

struct Wish {
  const char *code, *term;
};
constexpr std::array types{Wish{"", "Players/Player Type"}, Wish{"tec", "Players/Technical"},
                           Wish{"com", "Players/Committed"}, Wish{"phy", "Players/Powerful"}};
constexpr std::array positions{Wish{"", "Players/Headers/Position"}, Wish{"g", "Players/Tactics/Subs/Goalkeeper"},
                               Wish{"d", "Players/Tactics/Subs/Defender"}, Wish{"m", "Players/Tactics/Subs/Midfielder"},
                               Wish{"a", "Players/Tactics/Subs/Forward"}};

/// A stored number that stands for no wish counts as none.
template <std::size_t size>
int known(int stored, const std::array<Wish, size> &) {
  // A stored 4 is a forward among the five positions, but lies past the end of the four types,
  // where it becomes 0.
  return stored >= 0 && stored < int(size) ? stored : 0;
}

}  // namespace

YouthWishes YouthWishes::stored() {
  if (!Unlocked::youthWishes) return {};  // without that coach the user has no button to change them
  return {known(storedType, types), known(storedPosition, positions)};
}

void YouthWishes::store() const {
  storedType = playerType;
  storedPosition = position;
}

QString YouthWishes::style() const { return types[std::size_t(playerType)].code; }
QString YouthWishes::positionCode() const { return positions[std::size_t(position)].code; }
QString YouthWishes::typeTerm() const { return types[std::size_t(playerType)].term; }
QString YouthWishes::positionTerm() const { return positions[std::size_t(position)].term; }
