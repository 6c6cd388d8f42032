#pragma once

#include "records/ClubKit.h"

namespace Zarvo {

/// How a player looks in 3D. Shape weights go from 0 to 1, colours are hexadecimal texts.
struct PlayerAppearance {
  struct Face {
    float head = 0, ears = 0;
    float nose_top = 0, nose_mid = 0, nose_base = 0, nose_sides = 0;
    float lips_side = 0, lips_inf = 0;
    float maxilars = 0;
  };
  struct Body {
    float height = 0;
    float feet = 0, legs = 0, upper_legs = 0, gluteus = 0;
    float hands = 0, forearms = 0, arms = 0, shoulders = 0;
    float lower_back = 0, lower_back_belly = 0, spine = 0, spine1 = 0;
    float neck = 0, chest = 0;
  };
  struct Boots {
    QString boots_color_1, boots_color_2, boots_color_3, boots_pattern;
  };
  struct Gloves {
    QString gloves_color_1, gloves_color_2, gloves_color_3, gloves_pattern;
  };

  std::optional<ClubKit> kit;  // without one, the signed-in club's
  int skin_color = 0;
  QString eye_color, hair_color;
  int hair_style = 0;
  int facial_hair = 0;
  bool has_hairBand = false;
  int band_type = 0;
  int head_type = 0;
  std::optional<Face> face;
  std::optional<Body> body;
  std::optional<Boots> boots;
  std::optional<Gloves> gloves;

  /// An appearance that cannot be read to its end keeps what came before.
  static PlayerAppearance FromJToken(const Json& json);
};

void read(const Json& json, PlayerAppearance& appearance);

}  // namespace Zarvo
