#include "stadium/choice/StadiumEdit_ModalContent.h"

#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "core/net/APICallManager.h"
#include "core/util/UtilityFunctions.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"

using JsonUtilityFunctions::CheckIfJTokenExists;

void StadiumEdit_ModalContent::Set(const StadiumEditModal& opened) {
  opened_ = opened;
  StadiumAppearance& look = opened_.appearance;
  nameField->setText(DataManager::Instance().Club.stadium);
  cityField->setText(DataManager::Instance().Club.city);
  buttonRoofType->SetLabel(nameOf(ROOF_TYPE(look.grade)));
  buttonEnvironment->SetLabel(nameOf(ENVIRONMENT_TYPE(look.environment)));
  buttonMainColor->setProperty("chip", look.color1);
  buttonSecondaryColor->setProperty("chip", look.color2);

  buttonConfirm->ButtonClick = [this] { SubmitData(); };
  for (InputField* field : {nameField, cityField}) field->onSubmit.set(*this, [this] { SubmitData(); });
  for (MainButton* button : {buttonClose, buttonCancel}) button->ButtonClick = [] { Modal::Instance().Hide(); };
  const auto choose = [this](int StadiumAppearance::*part) {
    return [this, part](int number) {
      opened_.appearance.*part = number;
      SubmitDataVisuals();
    };
  };
  buttonRoofType->ButtonClick = [this, choose] {
    selectionScreen->AskForRoof(opened_.appearance, choose(&StadiumAppearance::grade));
    show(View::Selection);
  };
  buttonEnvironment->ButtonClick = [this, choose] {
    selectionScreen->AskForEnvironment(opened_.appearance, choose(&StadiumAppearance::environment));
    show(View::Selection);
  };
  buttonMainColor->ButtonClick = [this] { EditColor(&StadiumAppearance::color1); };
  buttonSecondaryColor->ButtonClick = [this] { EditColor(&StadiumAppearance::color2); };
  show(View::Main);
}

/// The cross leads back from a choice, and closes the modal from its main view.
void StadiumEdit_ModalContent::show(View view) {
  const bool isMain = view == View::Main;
  mainView->setActive(isMain);
  buttonConfirm->setActive(isMain);
  buttonCancel->setActive(isMain);
  selectionScreen->setActive(view == View::Selection);
  colorPanel->setActive(view == View::Colour);
  buttonClose->ButtonClick = [this, isMain] { isMain ? Modal::Instance().Hide() : show(View::Main); };
}

void StadiumEdit_ModalContent::EditColor(QColor StadiumAppearance::*colour) {
  const StadiumAppearance& look = opened_.appearance;
  colorPicker->SetPrimaries({look.color1, look.color2, Look::club()});
  colorPicker->SetColorPicker(look.*colour);
  buttonConfirmColor->ButtonClick = [this, colour] {
    opened_.appearance.*colour = colorPicker->color();
    SubmitDataVisuals();
  };
  show(View::Colour);
}

void StadiumEdit_ModalContent::SubmitData() {
  const auto isTooShort = [](const InputField* field) {
    return field->text().trimmed().isEmpty() || field->text().size() < 2;
  };
  mistake_ = isTooShort(nameField) || isTooShort(cityField) ? translations().text("Clubs/Minimum 2 characters") : "";
  Q_EMIT changed();
  if (!mistake_.isEmpty()) return;
  send({{"club_id", QString::number(DataManager::Instance().CLUBID)},
        {"stadium", UtilityFunctions::FirstCharToUpper(nameField->text())},
        {"city", UtilityFunctions::FirstCharToUpper(cityField->text())}},
       "club/set-stadium-name", [onChange = opened_.OnChangeName](const Json& data) {
         takeOwnClub(data);
         if (onChange) onChange();
       });
}

void StadiumEdit_ModalContent::SubmitDataVisuals() {
  const StadiumAppearance& look = opened_.appearance;
  const auto hex = [](const QColor& colour) { return colour.name().toUpper(); };
  send({{"environment", QString::number(look.environment)},
        {"grade", QString::number(look.grade)},
        {"color1", hex(look.color1)},
        {"color2", hex(look.color2)}},
       "club/set-stadium-appearance", [onChange = opened_.OnChangeVisuals](const Json&) {
         if (onChange) onChange();
       });
}

void StadiumEdit_ModalContent::send(const Http::Fields& fields, const QString& path,
                                    std::function<void(const Json& data)> onDone) {
  if (isSending_) return;
  isSending_ = true;
  PageManager::ShowLoadingOverlay();
  const auto onReply = [onDone](const Json& reply) {
    PageManager::HideLoadingOverlay();
    Modal::Instance().Hide();
    const bool isRefused = CheckIfJTokenExists(reply, "error") || !CheckIfJTokenExists(reply, "data");
    isRefused ? ModalConfig::PopFailure() : onDone(reply.at("data"));
  };
  const auto onFail = [](const QString& told) {
    PageManager::HideLoadingOverlay();
    Modal::Instance().Hide();
    if (told.isEmpty()) ModalConfig::PopFailure();
  };
  APICallManager::Instance().Post(fields, path, {*this, onReply}, {*this, onFail});
}
