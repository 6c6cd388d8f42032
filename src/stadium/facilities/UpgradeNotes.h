#pragma once

#include "account/Stored.h"

/// What is being built, and what it will bring, until it has been celebrated. The device remembers it.
namespace UpgradeNotes {

inline StoredText facility{"StadiumDataTypeInProgress"};

struct Gain {
  StoredText boost;  // a number
  StoredFloat value;
};
inline std::array gains{Gain{StoredText("StadiumDataBoostType1"), StoredFloat("StadiumDataBoostValue1")},
                        Gain{StoredText("StadiumDataBoostType2"), StoredFloat("StadiumDataBoostValue2")}};

}  // namespace UpgradeNotes
