/*
 * Shows one numbered colour of a kit part as a swatch, telling the bindings once it has been
 * stored.
 */
#include "club/kit/KitColour.h"

#include "core/util/Colors.h"
#include "platform/Translations.h"

void KitColour::set(int number, const QString& colour) {
  swatch_ = UtilityFunctions::HexToColor(colour);
  labelText->setPlainText(text("Clubs/Color") + " " + QString::number(number));
  Q_EMIT swatchChanged();
}
