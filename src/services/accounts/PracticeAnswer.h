#pragma once

#include <algorithm>
#include <array>

#include "core/config/Config.h"

/// How a practice account answers: the setting by that name, or whatever a test says.
enum class PracticeAnswer { Success, Cancel, Failure, Absence };

inline PracticeAnswer practiceAnswer(const QString& setting) {
  static constexpr std::array names{"success", "cancel", "failure", "absence"};
  const auto found = std::find(names.begin(), names.end(), Config::Setting(setting, names.front()));
  return found == names.end() ? PracticeAnswer::Success : PracticeAnswer(found - names.begin());
}
