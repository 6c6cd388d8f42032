/*
 * Turns the JSON of a player's looks into a PlayerAppearance. The public read hands the object to
 * fill, which takes the plain values first and then the nested parts, each through its own reader
 * above. The keys are spelled here and nowhere else, so a renamed field needs its text left as it
 * is.
 */
#include "records/PlayerAppearance.h"

#include "records/ReadAsFarAsPossible.h"

namespace Zarvo {

static void read(const Json& json, PlayerAppearance::Face& face) {
  const Members member(json);
  member("head", face.head);
  member("ears", face.ears);
  member("nose_top", face.nose_top);
  member("nose_mid", face.nose_mid);
  member("nose_base", face.nose_base);
  member("nose_sides", face.nose_sides);
  member("lips_side", face.lips_side);
  member("lips_inf", face.lips_inf);
  member("maxilars", face.maxilars);
}

static void read(const Json& json, PlayerAppearance::Body& body) {
  const Members member(json);
  member("feet", body.feet);
  member("hands", body.hands);
  member("gluteus", body.gluteus);
  member("forearms", body.forearms);
  member("arms", body.arms);
  member("upper_legs", body.upper_legs);
  member("legs", body.legs);
  member("shoulders", body.shoulders);
  member("lower_back", body.lower_back);
  member("lower_back_belly", body.lower_back_belly);
  member("spine", body.spine);
  member("spine1", body.spine1);
  member("neck", body.neck);
  member("height", body.height);
  member("chest", body.chest);
}

// Gloves and boots share the same four keys, and only the enclosing object tells them apart.
static void read(const Json& json, PlayerAppearance::Gloves& gloves) {
  const Members member(json);
  member("color1", gloves.gloves_color_1);
  member("color2", gloves.gloves_color_2);
  member("color3", gloves.gloves_color_3);
  member("pattern", gloves.gloves_pattern);
}

static void read(const Json& json, PlayerAppearance::Boots& boots) {
  const Members member(json);
  member("color1", boots.boots_color_1);
  member("color2", boots.boots_color_2);
  member("color3", boots.boots_color_3);
  member("pattern", boots.boots_pattern);
}

// The order matters when something fails: members after the failing one keep their defaults. The
// kit comes last, so a kit that cannot be read costs nothing else.
static void fill(const Json& json, PlayerAppearance& appearance) {
  const Members member(json);
  member("skin_color", appearance.skin_color);
  member("hair_color", appearance.hair_color);
  member("eye_color", appearance.eye_color);
  member("hair_style", appearance.hair_style);
  member("facial_hair", appearance.facial_hair);
  member("head_type", appearance.head_type);
  // Being told is what counts, not the value: a hair_band of 0 still sets has_hairBand, with band
  // type 0.
  appearance.has_hairBand = member("hair_band", appearance.band_type);
  member("face", appearance.face);
  member("body", appearance.body);
  member("gloves", appearance.gloves);
  member("boots", appearance.boots);
  member("kit", appearance.kit);
}

// The guard surrounds the whole of fill, so what was already stored in appearance survives an
// error.
void read(const Json& json, PlayerAppearance& appearance) {
  readAsFarAsPossible("Construct appearance error", [&] { fill(json, appearance); });
}

PlayerAppearance PlayerAppearance::FromJToken(const Json& json) { return recordFrom<PlayerAppearance>(json); }

}  // namespace Zarvo
