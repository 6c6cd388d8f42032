/*
 * Knows where a kit keeps the pattern and colours of each part and which patterns suit it, and
 * dresses a kit at random with that. The lookups use KIT_PANEL_TYPE as an index, so their arrays
 * must keep the order shirt, shorts, socks. shuffledKit draws three colours that differ clearly
 * and writes them through the member pointers of KitPart::of.
 */
#include "club/kit/KitPart.h"

#include <QColor>
#include <QRandomGenerator>
#include <cmath>
#include <set>

#include "core/util/Colors.h"

namespace {

using Fields = Zarvo::ClubKit;

constexpr int patternCount = 88;

QStringList patternsWithout(const std::set<int>& excluded) {
  QStringList names;
  for (int number = 0; number < patternCount; ++number) {
    // Numbers run from 0 to 87 and are padded to two digits, so 5 gives FPlayer_Color_PT05.
    if (!excluded.contains(number)) names.append(QStringLiteral("FPlayer_Color_PT%1").arg(number, 2, 10, QChar('0')));
  }
  return names;
}

template <class List>
const auto& anyOf(const List& list) {
  // The upper bound is not drawn itself, so the index stays inside the list, which must not be
  // empty.
  return list[QRandomGenerator::global()->bounded(int(std::size(list)))];
}

/// A founder's colours tint every page of his from then on, and his players stand on the pitch.
bool isAsThePitch(const QColor& colour) {
  const int hue = colour.hslHue();
  // Greens from hue 76 to 164 count, unless they are nearly grey. A true grey has hue -1 and
  // passes.
  return hue > 75 && hue < 165 && colour.hslSaturationF() > 0.25F;
}

bool areAlike(const QColor& one, const QColor& other) {
  constexpr double clearly = 0.6;
  // The distance in RGB: #FF0000 and #A80000 are about 0.34 apart and alike, #FF0000 and #0011C6
  // about 1.27 and not.
  return std::hypot(one.redF() - other.redF(), one.greenF() - other.greenF(), one.blueF() - other.blueF()) < clearly;
}

QString otherColour(const QStringList& taken) {
  QString colour;
  // Draws again until the colour is neither like the pitch nor like a taken one; with nothing
  // taken only the pitch counts.
  do {
    colour = ColorUtil::GetRandomSaturatedColor();
  } while (isAsThePitch(QColor(colour)) ||
           std::ranges::any_of(taken, [&](const QString& one) { return areAlike(QColor(one), QColor(colour)); }));
  return colour;
}

/// Every second time one of the colours that most clubs wear.
QString firstColour() {
  // Repeats are weights: red stands here 3 times in 15, so it is a fifth of the draws from this
  // list.
  static constexpr std::array usual{"#FF0000", "#FF0000", "#FF0000", "#A80000", "#FFFFFF",
                                    "#000000", "#0011C6", "#0011C6", "#0011C6", "#5991FF",
                                    "#5991FF", "#FFE200", "#FFE200", "#FF00E2", "#FF98FB"};
  return QRandomGenerator::global()->bounded(2) ? QString(anyOf(usual)) : otherColour({});
}

}  // namespace

const KitPart& KitPart::of(KIT_PANEL_TYPE type) {
  static const std::array parts{
      KitPart{&Fields::shirt_pattern, {&Fields::shirt_color_1, &Fields::shirt_color_2, &Fields::shirt_color_3}},
      KitPart{&Fields::shorts_pattern, {&Fields::shorts_color_1, &Fields::shorts_color_2, &Fields::shorts_color_3}},
      KitPart{&Fields::socks_pattern, {&Fields::socks_color_1, &Fields::socks_color_2, &Fields::socks_color_3}}};
  return parts[std::size_t(type)];
}

const QStringList& KitPart::patterns(KIT_PANEL_TYPE type) {
  // Of the 88 patterns this leaves 83 for shirts, 67 for shorts and 65 for socks.
  static const std::array patterns{
      patternsWithout({36, 39, 43, 70, 72}),
      patternsWithout({5, 10, 11, 24, 34, 36, 39, 43, 68, 71, 73, 77, 79, 80, 81, 82, 83, 84, 85, 86, 87}),
      patternsWithout({6, 22, 25, 31, 36, 37, 39, 41, 43, 47, 70, 76, 77, 78, 79, 80, 81, 82, 83, 84, 85, 86, 87})};
  return patterns[std::size_t(type)];
}

PhotoShootRequester::ViewModes KitPart::view(KIT_PANEL_TYPE type) {
  static constexpr std::array views{PhotoShootRequester::SHIRT, PhotoShootRequester::SHORTS,
                                    PhotoShootRequester::SOCKS};
  return views[std::size_t(type)];
}

Zarvo::ClubKit shuffledKit(Zarvo::ClubKit kit) {
  // Drawn from left to right, since each colour has to keep away from those before it.
  const QString first = firstColour(), second = otherColour({first}), third = otherColour({first, second});
  const auto dress = [&kit](KIT_PANEL_TYPE type, const std::array<QString, 3>& colours) {
    const KitPart& part = KitPart::of(type);
    kit.*part.pattern = anyOf(KitPart::patterns(type));
    for (std::size_t i = 0; i < colours.size(); ++i) kit.*part.colours[i] = colours[i];
  };
  dress(KIT_PANEL_TYPE::SHIRT, {first, second, third});
  // The same three colours moved on by one, so the main colour of shorts and socks is the shirt's
  // second.
  dress(KIT_PANEL_TYPE::SHORTS, {second, third, first});
  dress(KIT_PANEL_TYPE::SOCKS, {second, third, first});
  return kit;
}
