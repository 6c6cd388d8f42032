/*
 * Wraps a ColorPickerPanel in a window that passes the taken colour to the asker first and then
 * closes.
 */
#include "club/kit/ColorPicker_ModalContent.h"

#include "platform/Translations.h"

void ColorPicker_ModalContent::Set(const ColorPickerModal& asked) {
  title->setPlainText(text("Clubs/Color") + " " + QString::number(asked.palletNum));
  const auto take = [this, onColor = asked.onColor](const QString& colour) {
    onColor(colour);
    Close();
  };
  panel->SetData({*this, take}, asked.palletNum, asked.type, asked.kit);
}
