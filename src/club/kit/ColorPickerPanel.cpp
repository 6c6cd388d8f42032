/*
 * Sets up the choice of one kit colour: the model wears a copy of the kit that changes with the
 * picker, and the button hands over the final colour as hex.
 */
#include "club/kit/ColorPickerPanel.h"

#include "core/util/Colors.h"
#include "presentation3d/model/ScriptForDefaultZarvoSelectionModel.h"

void ColorPickerPanel::SetData(const Callback<const QString&>& onColor, int palletNum, KIT_PANEL_TYPE type,
                               const Zarvo::ClubKit& worn) {
  using UtilityFunctions::HexToColor;
  // Colours are counted from 1 and the array from 0, so colour 3 is at index 2; 0 is not allowed.
  const auto field = KitPart::of(type).colours[std::size_t(palletNum - 1)];
  model->SetPlayer(ScriptForDefaultZarvoSelectionModel::Player(), "FP_Pose_00");
  model->setViewMode(KitPart::view(type));
  model->SetShirtOnActivePlayer(worn);

  picker->SetPrimaries(
      {HexToColor(worn.shirt_color_1), HexToColor(worn.shirt_color_2), HexToColor(worn.shirt_color_3)});
  picker->SetColorPicker(HexToColor(worn.*field));
  // The kit keeps its hex without the sign and in capitals: "#ff9800" becomes "FF9800".
  const auto toHex = [](const QColor& colour) { return colour.name().mid(1).toUpper(); };
  picker->OnColor = [=, this, kit = worn](const QColor& colour) mutable {
    kit.*field = toHex(colour);
    model->SetShirtOnActivePlayer(kit);
  };
  select->ButtonClick = [=, this] { onColor(toHex(picker->color())); };
}
