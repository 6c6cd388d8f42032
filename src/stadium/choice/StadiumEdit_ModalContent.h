#pragma once

#include "club/kit/ColorPicker.h"
#include "platform/items/InputField.h"
#include "stadium/choice/StadiumChoice.h"
#include "stadium/choice/StadiumEditModal.h"
#include "ui/modals/ModalContent.h"

/// The stadium's name and city, and how it looks. The names are sent together when they are confirmed; a roof, other
/// surroundings or a colour as soon as they are chosen.
class StadiumEdit_ModalContent : public SceneItem, public ModalContent<StadiumEditModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(StadiumEdit_ModalContentBehaviour)
  WIDGET(SceneItem, mainView)
  WIDGET(InputField, nameField)
  WIDGET(InputField, cityField)
  WIDGET(MainButton, buttonRoofType)
  WIDGET(MainButton, buttonEnvironment)
  WIDGET(ColorChip, buttonMainColor)
  WIDGET(ColorChip, buttonSecondaryColor)
  WIDGET(MainButton, buttonConfirm)
  WIDGET(MainButton, buttonCancel)
  WIDGET(MainButton, buttonClose)
  WIDGET(StadiumPicture, picture)
  WIDGET(StadiumChoice, selectionScreen)
  WIDGET(SceneItem, colorPanel)
  WIDGET(ColorPicker, colorPicker)
  WIDGET(StadiumPicture, paintedPicture)
  WIDGET(MainButton, buttonConfirmColor)
  WIDGET(Label, mistake)

 public:
  void Set(const StadiumEditModal& opened) override;

 private:
  enum class View { Main, Selection, Colour };
  void Show(View view);
  void EditColor(QColor StadiumAppearance::*colour);

  bool HasNames() const;
  void SubmitData();
  void SubmitDataVisuals(const StadiumAppearance& wanted);

  StadiumEditModal opened_;
};
