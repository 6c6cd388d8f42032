#pragma once

#include "core/util/Json.h"

namespace Zarvo {

/// How a club dresses. Colours are hexadecimal texts, patterns the names of the player model's textures.
struct ClubKit {
  static constexpr auto white = "FFFFFF";
  static constexpr auto plainPattern = "FPlayer_Color_PT00";

  QString shirt_color_1, shirt_color_2, shirt_color_3, shirt_pattern;
  bool polo_collar = false;
  QString shorts_color_1, shorts_color_2, shorts_color_3, shorts_pattern;
  QString socks_color_1, socks_color_2, socks_color_3, socks_pattern;
  QString single_color;                // of the whole club
  QString two_colors_1, two_colors_2;  // a banner's ground and text
  bool keeper = false;

  /// All white: what a club without a kit wears.
  static ClubKit CreateDefault();
  static ClubKit ReturnDefault() { return CreateDefault(); }
  /// Starts from the white kit; what cannot be read stays white.
  static ClubKit FromJToken(const Json& json);

  /// The form in which club creation sends it.
  Json ToJson() const;
};

struct FullClubKit {
  std::optional<ClubKit> primary, secondary, keeper;
};

void read(const Json& json, ClubKit& kit);
void read(const Json& json, FullClubKit& kits);

}  // namespace Zarvo
