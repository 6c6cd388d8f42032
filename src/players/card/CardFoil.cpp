/*
 * Repaints the whole picture whenever rarity or tilt changes: a repeating gradient is shifted by
 * the tilt, then cut to the drawing that belongs to the rarity.
 */
#include "players/card/CardFoil.h"

#include <QPainter>

#include "core/config/ConfigManager.h"
#include "platform/items/Pictures.h"
#include "platform/scene/Look.h"

static constexpr QSize pixels{220, 310};  // light is soft: it needs no more

CardFoil::CardFoil(QQuickItem* parent) : Picture(parent) {
  connect(this, &CardFoil::lightChanged, this, &CardFoil::light);
}

void CardFoil::light() {
  constexpr double distancePerDegree = 9;
  constexpr double bandWidth = 130;
  const PlayerCardRarityTier tier = ConfigManager::Instance().playerCardConfig.playerCardRarityTier(rarity_);
  const auto shine = [&](double hue, double strength) {
    QColor colour = rarity_ == 6 ? QColor::fromHsvF(float(hue), 0.5F, 1) : Look::white();
    colour.setAlphaF(float(strength * tier.frameFoilStrengthTier));
    return colour;
  };

  QLinearGradient bands(0, 0, bandWidth, bandWidth * 0.6);
  bands.setSpread(QGradient::RepeatSpread);
  // Both end stops are fully transparent, so the repeated bands join without a visible edge.
  bands.setStops({{0, shine(0, 0)},
                  {0.35, shine(0.15, 0.1)},
                  {0.5, shine(0.5, 0.8)},
                  {0.55, shine(0.6, 0.3)},
                  {0.65, shine(0.8, 0.5)},
                  {1, shine(1, 0)}});

  QImage picture(pixels, QImage::Format_ARGB32_Premultiplied);
  picture.fill(Qt::transparent);
  QPainter painter(&picture);
  // A tilt of 10 degrees moves the bands by 90 pixels. As the gradient repeats, the picture stays
  // covered at any tilt.
  painter.setBrushOrigin(QPointF(tilt_ * distancePerDegree, 0));
  painter.fillRect(picture.rect(), bands);
  // From here on drawing only masks: the bands keep their colours and remain as far as the drawing
  // is opaque.
  painter.setCompositionMode(QPainter::CompositionMode_DestinationIn);
  painter.drawImage(0, 0, Pictures::draw(QStringLiteral("cards/foil%1").arg(rarity_), {.size = pixels}));
  painter.end();
  setImage(picture);
}
