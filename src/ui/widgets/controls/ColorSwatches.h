#pragma once

#include <QtQml/qqmlregistration.h>

#include <QColor>
#include <QObject>
#include <array>

#include "core/config/Config.h"

/// Colours by name, for templates (ColorSwatches.TextWhite) and code. The look of the screens is in
/// platform/scene/Look.h.
class ColorSwatches : public QObject {
  Q_OBJECT
  QML_ELEMENT
  QML_SINGLETON

#define SWATCH(name, red, green, blue, alpha) \
  Q_PROPERTY(QColor name READ name CONSTANT)  \
 public:                                      \
  static QColor name() { return QColor(red, green, blue, alpha); }

  SWATCH(TextWhite, 255, 255, 255, 255)
  SWATCH(TextBlack, 51, 51, 51, 255)
  SWATCH(TextRed, 193, 39, 45, 255)
  SWATCH(TextBlue, 22, 190, 238, 255)
  SWATCH(TextPurple, 140, 55, 174, 255)
  SWATCH(TextOrange, 255, 153, 0, 255)
  SWATCH(TextGreen, 140, 198, 63, 255)
  SWATCH(TextSubtleOnLight, 128, 128, 128, 255)
  SWATCH(TextSubtleOnDark, 153, 153, 153, 255)
  SWATCH(TextCashGreen, 57, 181, 74, 255)
  SWATCH(BGWhite, 255, 255, 255, 191)
  SWATCH(BGWhiteZebra, 222, 222, 222, 198)
  SWATCH(BGWhiteLowAlpha, 255, 255, 255, 26)
  SWATCH(BGWhiteZebraDarkOverlay, 0, 0, 0, 25)
  SWATCH(BGWhiteHighlightRow, 210, 105, 255, 191)
  SWATCH(BGDark, 0, 0, 0, 178)
  SWATCH(BGDarkZebra, 36, 36, 36, 186)
  SWATCH(BGDarkZebraLightOverlay, 255, 255, 255, 25)
  SWATCH(BGDarkHighlightRow, 86, 0, 120, 191)
  SWATCH(BGZarvoYellow, 221, 184, 12, 255)
  SWATCH(BGCashGreen, 131, 183, 92, 255)
  SWATCH(BGSignatureYellow, 232, 217, 170, 255)
  SWATCH(BGSignatureYellowLight, 237, 225, 187, 255)
  SWATCH(Transparent, 255, 255, 255, 0)
  SWATCH(BGGreen, 131, 183, 92, 200)
  SWATCH(BGGreenLowAlpha, 131, 183, 92, 60)
  SWATCH(BGRed, 217, 72, 0, 200)
  SWATCH(BGRedReal, 217, 0, 0, 200)
  SWATCH(BGWhiteFullAlpha, 255, 255, 255, 255)
  SWATCH(BGRedFullAlpha, 217, 72, 0, 255)
  SWATCH(BGOrangeFullAlpha, 255, 153, 0, 255)
  SWATCH(BGYellowFullAlpha, 255, 214, 41, 255)
  SWATCH(BGYellowLowAlpha, 255, 214, 41, 60)
  SWATCH(BGGreenFullAlpha, 131, 183, 92, 255)
  SWATCH(BGDarkGreenFullAlpha, 77, 144, 31, 255)
  SWATCH(BGDkGray, 105, 105, 105, 255)
  SWATCH(BGDkDarkGray, 44, 44, 44, 255)
  SWATCH(BGPurple, 140, 55, 174, 255)
  SWATCH(FavPosGk, 58, 153, 41, 255)
  SWATCH(FavPosF, 226, 54, 14, 255)
  SWATCH(FavPosD, 36, 121, 198, 255)
  SWATCH(FavPosM, 224, 204, 16, 255)
  SWATCH(FavPosSide, 102, 102, 102, 255)
  SWATCH(DotActive, 22, 190, 238, 255)
  SWATCH(DotInactive, 255, 255, 255, 80)
  SWATCH(DotHighlight, 238, 104, 39, 255)
  SWATCH(TransferBoughtBG, 99, 198, 68, 191)
  SWATCH(TransferLostBG, 187, 50, 50, 191)
  SWATCH(TopBarSlideMarker, 255, 255, 255, 255)
  SWATCH(TopBarSlideMarkerActive, 63, 169, 245, 255)
  SWATCH(MatchYellowCardBG, 255, 255, 0, 255)
  SWATCH(MatchRedCardBG, 255, 0, 0, 255)
  SWATCH(AttackingRed, 244, 27, 27, 255)
  SWATCH(MidfieldingYellow, 255, 173, 0, 255)
  SWATCH(GoalkeepingPurple, 97, 47, 255, 255)
  SWATCH(GoalkeepingPurpleDescription, 171, 145, 255, 255)
#undef SWATCH

  Q_PROPERTY(QColor DefendingBlue READ DefendingBlue CONSTANT)

 public:
  static QColor DefendingBlue() {
    return Config::GAME == Config::GAMES::ZARVO ? QColor(0, 203, 255) : QColor(9, 208, 9);
  }

  // Those that a text picks by number.
  enum TextColorPresets {
    DEFAULT_WHITE,
    BLACK,
    YELLOW,
    RED,
    GREEN,
    GREY,
    LIGHTGREY,
    BLUE,
    DRIBBLE_GAME_BLUE,
    DRIBBLE_GAME_PULSE,
    LIGHTERGREY
  };
  Q_ENUM(TextColorPresets)

  /// White for a number that there isn't.
  Q_INVOKABLE static QColor GetTextColor(int preset) {
    const bool isOne = preset >= 0 && preset < int(colorPreSets.size());
    return colorPreSets[std::size_t(isOne ? preset : DEFAULT_WHITE)].color;
  }
  /// By their numbers.
  static QStringList ColorPreSetNames() {
    QStringList names;
    for (const ColorPreSetTMP& preset : colorPreSets) names += preset.colorName;
    return names;
  }
  Q_PROPERTY(QStringList ColorPreSetNames READ ColorPreSetNames CONSTANT)

 private:
  struct ColorPreSetTMP {
    const char* colorName;
    QColor color;
  };
  static constexpr std::array colorPreSets{
      ColorPreSetTMP{"0. Default White", {255, 255, 255}},
      ColorPreSetTMP{"1. Black", {0, 0, 0}},
      ColorPreSetTMP{"2. Yellow", {255, 255, 55}},
      ColorPreSetTMP{"3. Red", {255, 0, 0}},
      ColorPreSetTMP{"4. Green", {0, 255, 0}},
      ColorPreSetTMP{"5. Grey", {100, 100, 100}},
      ColorPreSetTMP{"6. Light Grey", {165, 165, 165}},
      ColorPreSetTMP{"7. Blue", {76, 124, 186}},
      ColorPreSetTMP{"8. Dribble_Game_Blue", {41, 169, 224}},
      ColorPreSetTMP{"9. Dribble_Game_Pulse", {255, 188, 70}},
      ColorPreSetTMP{"10 Ligther Grey", {210, 210, 210}},
  };
};
