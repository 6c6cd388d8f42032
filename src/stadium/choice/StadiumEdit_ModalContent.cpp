/*
 * Fills the form from the own club and the given appearance, and switches between the main view,
 * the choice of a roof or surroundings, and the colour picker. Names go out through SubmitData(),
 * a change of looks through SubmitDataVisuals(), which takes changed names along. A change is made
 * on a copy, so opened_.appearance keeps what Set() was given.
 */
#include "stadium/choice/StadiumEdit_ModalContent.h"

#include "account/OwnClub.h"
#include "club/identity/sendChange.h"
#include "core/util/Names.h"

void StadiumEdit_ModalContent::Set(const StadiumEditModal& opened) {
  opened_ = opened;
  StadiumAppearance& look = opened_.appearance;
  nameField->setText(ownClub().stadium);
  cityField->setText(ownClub().city);
  buttonRoofType->SetLabel(nameOf(ROOF_TYPE(look.grade)));
  buttonEnvironment->SetLabel(nameOf(ENVIRONMENT_TYPE(look.environment)));
  buttonMainColor->setProperty("chip", look.color1);
  buttonSecondaryColor->setProperty("chip", look.color2);
  showLook(*picture, look);

  buttonConfirm->ButtonClick = [this] { SubmitData(); };
  for (InputField* field : {nameField, cityField}) field->onSubmit.set(*this, [this] { SubmitData(); });
  buttonCancel->ButtonClick = [this] { Close(); };
  // Makes the handler for a choice: it puts the number into the given part and sends the result.
  // The buttons below keep a copy of this lambda, as it is local to Set().
  const auto choose = [this](int StadiumAppearance::*part) {
    return [this, part](int number) {
      StadiumAppearance wanted = opened_.appearance;
      wanted.*part = number;
      SubmitDataVisuals(wanted);
    };
  };
  buttonRoofType->ButtonClick = [this, choose] {
    selectionScreen->askForRoof(opened_.appearance, choose(&StadiumAppearance::grade));
    Show(View::Selection);
  };
  buttonEnvironment->ButtonClick = [this, choose] {
    selectionScreen->askForEnvironment(opened_.appearance, choose(&StadiumAppearance::environment));
    Show(View::Selection);
  };
  buttonMainColor->ButtonClick = [this] { EditColor(&StadiumAppearance::color1); };
  buttonSecondaryColor->ButtonClick = [this] { EditColor(&StadiumAppearance::color2); };
  Show(View::Main);
}

/// The cross leads back from a choice, and closes the modal from its main view.
void StadiumEdit_ModalContent::Show(View view) {
  const bool isMain = view == View::Main;
  mainView->setActive(isMain);
  buttonConfirm->setActive(isMain);
  buttonCancel->setActive(isMain);
  selectionScreen->setActive(view == View::Selection);
  colorPanel->setActive(view == View::Colour);
  // Bound anew at each change of view, as what the cross does depends on the view being shown.
  buttonClose->ButtonClick = [this, isMain] { isMain ? Close() : Show(View::Main); };
}

void StadiumEdit_ModalContent::EditColor(QColor StadiumAppearance::*colour) {
  const StadiumAppearance& look = opened_.appearance;
  // Reads the picker when it is called, not when it is made, so preview and confirmation both use
  // the colour of that moment.
  const auto painted = [this, colour] {
    StadiumAppearance wanted = opened_.appearance;
    wanted.*colour = colorPicker->color();
    return wanted;
  };
  colorPicker->OnColor = [this, painted](const QColor&) { showLook(*paintedPicture, painted()); };
  colorPicker->SetPrimaries({look.color1, look.color2, Look::club()});
  colorPicker->SetColorPicker(look.*colour);
  // Starts the preview from the present look, whether or not the picker has reported a colour by
  // now.
  showLook(*paintedPicture, look);
  buttonConfirmColor->ButtonClick = [this, painted] { SubmitDataVisuals(painted()); };
  Show(View::Colour);
}

bool StadiumEdit_ModalContent::HasNames() const {
  return std::ranges::all_of(std::array{nameField, cityField},
                             [](const InputField* field) { return field->name().size() >= 2; });
}

void StadiumEdit_ModalContent::SubmitData() {
  // Both names go out in one request, so one that is too short holds back the other as well.
  if (!HasNames()) return mistake->setTerm("Clubs/Minimum 2 characters");
  sendChange(*buttonConfirm, *mistake,
             {"club/set-stadium-name",
              {{"club_id", QString::number(ownClub().id)},
               {"stadium", UtilityFunctions::FirstCharToUpper(nameField->name())},
               {"city", UtilityFunctions::FirstCharToUpper(cityField->name())}}},
             [](const Json&) {});
}

void StadiumEdit_ModalContent::SubmitDataVisuals(const StadiumAppearance& wanted) {
  // QColor::name() gives "#rrggbb" in lower case and without alpha; what is sent is "#FF7E00", for
  // example.
  const auto hex = [](const QColor& colour) { return colour.name().toUpper(); };
  Show(View::Main);
  const bool isRenamed = nameField->name() != ownClub().stadium || cityField->name() != ownClub().city;
  // Names that are too short are left out here without a message, and the looks are still sent.
  if (isRenamed && HasNames()) SubmitData();  // this closes the form
  // All four values are sent though only one was chosen: a new roof 3 goes with the present
  // surroundings and colours.
  sendChange(*buttonConfirm, *mistake,
             {"club/set-stadium-appearance",
              {{"environment", QString::number(wanted.environment)},
               {"grade", QString::number(wanted.grade)},
               {"color1", hex(wanted.color1)},
               {"color2", hex(wanted.color2)}}},
             [onChange = opened_.OnChangeVisuals](const Json&) { onChange(); });
}
