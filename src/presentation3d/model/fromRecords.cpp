#include "presentation3d/model/fromRecords.h"

#include <algorithm>

#include "account/OwnClub.h"
#include "core/util/Colors.h"
#include "presentation3d/model/Builds.h"
#include "presentation3d/model/HeadShape.h"
#include "presentation3d/model/ScriptForDefaultZarvoSelectionModel.h"

namespace {

using UtilityFunctions::HexToColor;
using Face = Zarvo::PlayerAppearance::Face;
using Body = Zarvo::PlayerAppearance::Body;

constexpr std::array<const char*, skinColours> skins{"#F6D0AC", "#EDB48C", "#E0A277", "#C98B5E",
                                                     "#A8683F", "#8A5233", "#6B3F28", "#52301F"};
constexpr int beards = 5;

/// How far a weight of the server widens a joint: half a weight is the common figure.
template <class Record>
struct Widening {
  float Record::*weight;
  const char* joint;  // "*" stands for both sides
  float reach;        // at weight 1; as much less at weight 0
};

constexpr Widening<Body> bodyWidenings[]{{&Body::height, "Global", 0.05f},
                                         {&Body::feet, "*Foot", 0.08f},
                                         {&Body::hands, "*Hand", 0.12f},
                                         {&Body::gluteus, "*Gluteus", 0.12f},
                                         {&Body::forearms, "*ForeArmAdjust", 0.2f},
                                         {&Body::arms, "*ArmAdjust", 0.2f},
                                         {&Body::upper_legs, "*UpLegAdjust", 0.1f},
                                         {&Body::legs, "*LegAdjust", 0.12f},
                                         {&Body::shoulders, "*ShoulderAdjust", 0.12f},
                                         {&Body::lower_back, "LowerBackAdjust", 0.08f},
                                         {&Body::lower_back_belly, "LowerBackBelly", 0.15f},
                                         {&Body::spine, "SpineAdjust", 0.1f},
                                         {&Body::spine1, "Spine1Adjust", 0.08f},
                                         {&Body::neck, "NeckAdjust", 0.15f},
                                         {&Body::chest, "*OuterBreast", 0.12f}};

constexpr Widening<Face> faceWidenings[]{{&Face::head, "Head", 0.04f},
                                         {&Face::ears, "*EarAdjust", 0.2f},
                                         {&Face::nose_top, "NoseTopAdjust", 0.15f},
                                         {&Face::nose_mid, "NoseMiddleAdjust", 0.15f},
                                         {&Face::nose_base, "NoseBaseAdjust", 0.15f},
                                         {&Face::nose_sides, "*NoseAdjust", 0.2f},
                                         {&Face::lips_side, "LipsSuperiorAdjust", 0.12f},
                                         {&Face::lips_inf, "LipsInferiorAdjust", 0.12f},
                                         {&Face::maxilars, "*LowMaxilarAdjust", 0.06f}};

void widen(JointScales& scales, const QString& joint, float factor) { scales[joint] = scales.value(joint, 1) * factor; }

template <class Record, std::size_t count>
void widen(JointScales& scales, const Record& record, const Widening<Record> (&widenings)[count]) {
  for (const auto& [weight, name, reach] : widenings) {
    const QString joint = QString::fromLatin1(name);
    const float share = record.*weight > 0 ? std::min(record.*weight, 1.0f) : 0;  // also for what is no number
    const float factor = 1 + reach * (2 * share - 1);
    if (!joint.startsWith('*')) {
      widen(scales, joint, factor);
      continue;
    }
    for (const char* side : {"Left", "Right"}) widen(scales, side + joint.mid(1), factor);
  }
}

JointScales buildOf(int head) {
  const bool isWoman = head % 2 == 0;
  return isWoman ? slenderBody() : sturdyBody();
}

/// Numbers from 1; further ones begin anew, so that they still differ.
int styleOf(int number, int styles) { return (std::max(number, 1) - 1) % styles + 1; }

/// Style 0 leaves the choice to us: anything, but always the same for the same player.
int hairOf(const Zarvo::PlayerAppearance& record) {
  if (record.hair_style > 0) return std::min(record.hair_style, hairStyles);
  return 1 + int(qHash(record.hair_color + record.eye_color, 0) % hairStyles);
}

/// Nobody has white eyes or red hair because a colour is missing.
QColor colourOr(const QColor& natural, const QString& sent) {
  const bool isColour = QColor::isValidColor(sent.startsWith('#') ? sent : '#' + sent);
  return isColour ? HexToColor(sent) : natural;
}

const Zarvo::PlayerAppearance& looksOf(const Zarvo::Player& player) {
  return player.appearance ? *player.appearance : *ScriptForDefaultZarvoSelectionModel::Player().appearance;
}

Colours colours(const QString& first, const QString& second, const QString& third) {
  return {HexToColor(first), HexToColor(second), HexToColor(third)};
}

}  // namespace

Appearance toAppearance(const Zarvo::Player& player) {
  const Zarvo::PlayerAppearance& record = looksOf(player);
  Appearance appearance;
  appearance.head = std::clamp(record.head_type, 0, playerHeads - 1);
  appearance.hair = hairOf(record);
  if (record.has_hairBand) appearance.hairBand = std::clamp(record.band_type, 0, hairBands - 1);
  if (record.facial_hair > 0) appearance.beard = styleOf(record.facial_hair, beards);
  appearance.skin = QColor(skins[std::size_t(std::clamp(record.skin_color, 0, skinColours - 1))]);
  appearance.hairColour = colourOr(appearance.hairColour, record.hair_color);
  appearance.eyes = colourOr(appearance.eyes, record.eye_color);
  appearance.shape = buildOf(appearance.head);
  if (record.body) widen(appearance.shape, *record.body, bodyWidenings);
  if (record.face) widen(appearance.shape, *record.face, faceWidenings);
  return appearance;
}

/// A pattern's name ends in its number.
static int patternNumber(const QString& pattern) { return pattern.right(2).toInt(); }

Kit toKit(const std::optional<Zarvo::ClubKit>& worn) {
  const Zarvo::ClubKit record = worn.value_or(Zarvo::ClubKit::ReturnDefault());
  Kit kit;
  kit.shirtPattern = patternNumber(record.shirt_pattern);
  kit.shortsPattern = patternNumber(record.shorts_pattern);
  kit.socksPattern = patternNumber(record.socks_pattern);
  kit.shirt = colours(record.shirt_color_1, record.shirt_color_2, record.shirt_color_3);
  kit.shorts = colours(record.shorts_color_1, record.shorts_color_2, record.shorts_color_3);
  kit.socks = colours(record.socks_color_1, record.socks_color_2, record.socks_color_3);
  kit.hasPoloCollar = record.polo_collar;
  return kit;
}

Outfit toOutfit(const Zarvo::Player& player) {
  const Zarvo::PlayerAppearance& record = looksOf(player);
  Outfit outfit{.kit = toKit(record.kit ? *record.kit : ownKit())};
  outfit.isKeeper = player.isGoalkeeper;
  if (const auto& boots = record.boots) {
    outfit.kit.bootsPattern = boots->boots_pattern.toInt();
    outfit.kit.boots = colours(boots->boots_color_1, boots->boots_color_2, boots->boots_color_3);
  }
  if (const auto& gloves = record.gloves) {
    outfit.kit.gloves = colours(gloves->gloves_color_1, gloves->gloves_color_2, gloves->gloves_color_3);
  }
  return outfit;
}
