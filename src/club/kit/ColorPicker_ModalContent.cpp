#include "club/kit/ColorPicker_ModalContent.h"

#include "core/util/Colors.h"
#include "platform/Translations.h"
#include "presentation3d/model/ScriptForDefaultZarvoSelectionModel.h"

void ColorPicker_ModalContent::Set(const ColorPickerModal& asked) {
  const auto field = KitPart::of(asked.type).colours[std::size_t(asked.palletNum - 1)];
  title->setPlainText(text("Clubs/Color") + " " + QString::number(asked.palletNum));
  model->SetPlayer(ScriptForDefaultZarvoSelectionModel::Player(), "FP_Pose_00");
  model->setViewMode(KitPart::view(asked.type));
  model->SetShirtOnActivePlayer(asked.kit);

  picker->SetPrimaries({UtilityFunctions::HexToColor(asked.kit.shirt_color_1),
                        UtilityFunctions::HexToColor(asked.kit.shirt_color_2),
                        UtilityFunctions::HexToColor(asked.kit.shirt_color_3)});
  picker->SetColorPicker(UtilityFunctions::HexToColor(asked.kit.*field));
  const auto toHex = [](const QColor& colour) { return colour.name().mid(1).toUpper(); };
  picker->OnColor = [=, this, kit = asked.kit](const QColor& colour) mutable {
    kit.*field = toHex(colour);
    model->SetShirtOnActivePlayer(kit);
  };
  select->ButtonClick = [=, this, onColor = asked.onColor] {
    onColor(toHex(picker->color()));
    Close();
  };
}
