/*
 * Holds the parts of the look that change or are computed: the club's colours, the width class of
 * the screen, colours chosen by value, and fonts. One instance serves both C++ and QML. wear() and
 * fitTo() change it and raise the signals on which bindings read the derived values again.
 */
#include "platform/scene/Look.h"

#include <QQmlEngine>
#include <algorithm>

#include "platform/items/Fonts.h"
#include "platform/scene/isLegible.h"

Look& Look::Instance() {
  static Look instance;
  return instance;
}

Look* Look::create(QQmlEngine*, QJSEngine*) {
  // The instance is a static object, so the QML engine must not take it over and delete it.
  QQmlEngine::setObjectOwnership(&Instance(), QQmlEngine::CppOwnership);
  return &Instance();
}

void Look::wear(const QColor& first, const QColor& second) {
  Instance().club_ = first;
  Instance().clubSecond_ = second;
  // Raised after both colours are set, so no binding sees a new first colour with an old second
  // one.
  Q_EMIT Instance().clubChanged();
}

void Look::fitTo(QSizeF canvas) {
  constexpr double widest = 1400;
  Instance().isWide_ = canvas.width() > widest;
  Q_EMIT Instance().screenChanged();
}

QColor Look::clubDeep() {
  const QColor ground = club();
  // Only caps the lightness: 0.5 becomes 0.22, while 0.1 stays.
  constexpr float deepest = 0.22F;
  // Greys have no hue and report -1, which fromHslF does not accept.
  return QColor::fromHslF(std::max(0.0F, ground.hslHueF()), ground.hslSaturationF(),
                          std::min(ground.lightnessF(), deepest));
}

QColor Look::inkOn(const QColor& ground) {
  for (const QColor& text : {white(), ink()}) {
    if (isLegible(text, ground)) return text;
  }
  return Qt::black;  // on a few colours between the two
}

QColor Look::skill(int value) {
  // Each limit belongs to the step above it: 24 is still the first colour, 25 the second.
  if (value < 25) return 0xB23A48;
  if (value < 50) return 0xE0792B;
  if (value < 100) return 0xF2CE3D;
  if (value < 150) return 0x62CF58;
  return 0x3CC8F5;
}

const QList<QColor>& Look::qualities() {
  static const QList<QColor> colours{0x5C707A, 0xDB3236, 0xFFB020, 0x35AEF2, 0x9448E8};
  return colours;
}

const QList<QColor>& Look::rarities() {
  static const QList<QColor> colours{0x9DB0B8, 0x7BD98A, 0x7CC0FF, 0x8CF3E6, 0xDCA6FF, 0xFFD54A, 0xFF8AD0};
  return colours;
}

const QList<QColor>& Look::rarityLights() {
  static const QList<QColor> colours{0x9DB0B8, 0x7BD98A, 0x3F95FF, 0x1FD6CC, 0xA855FF, 0xFF8A14, 0xFF3D9A};
  return colours;
}

const QList<QColor>& Look::rarityDeeps() {
  static const QList<QColor> colours{0x22313A, 0x0E3229, 0x0A2658, 0x06323D, 0x260B52, 0x4F2802, 0x12062A};
  return colours;
}

const QList<QColor>& Look::mentalities() {
  // Entry 0 is a transparent filler, so that the values 1 to 7 serve directly as indexes.
  static const QList<QColor> colours{Qt::transparent, 0x2C6FE0, 0x2F93E8, 0x33B6D6,
                                     0x58C95A,        0xE9C23A, 0xF08A2C, 0xDB3236};
  return colours;
}

const QList<QColor>& Look::suits() {
  static const QList<QColor> colours{0xD42F3A, 0xFF9A3C, 0xFFE14D, 0x58E04F};
  return colours;
}

QFont Look::face(bool isBlack, int size) {
  QFont font = isBlack ? Fonts::title() : Fonts::text();
  font.setPixelSize(size);
  return font;
}
