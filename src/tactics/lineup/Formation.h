#pragma once

#include "tactics/lineup/LineUp.h"

/// Eleven places, such as those of a 4-4-2. On the device it is kept as "GK,DL,DCL,...,".
using Formation = std::vector<LineUp::Position>;

namespace Formations {

/// Those that everybody can choose.
const std::vector<Formation>& fixed();

/// Players in each line from defence to attack: "4-1-2-2-1".
QString nameOf(const Formation& formation);

/// Names that are no place are left out.
Formation read(const QString& text);
QString write(const Formation& formation);

}  // namespace Formations
