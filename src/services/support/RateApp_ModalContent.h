#pragma once

#include "platform/items/InputField.h"
#include "platform/items/Slider.h"
#include "services/offers/DeltaDNA_Engage.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/StaffPortrait.h"
#include "ui/widgets/controls/MainButton.h"

/// The secretary asks how many stars the game deserves. Five lead to the store's page; with fewer she asks what could
/// be better. The answer, or none, decides when she may ask again.
class RateApp_ModalContent : public SceneItem, public ModalContent<Zarvo::DeltaDNA_Engage::RateAppModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(RateApp_ModalContentBehaviour)
  WIDGET(StaffPortrait, staffMember)
  WIDGET(MainButton, closeButton)
  WIDGET(SceneItem, rateView)
  WIDGET(Label, labelRateHeader)
  WIDGET(Slider, slider)  // over the stars
  WIDGET(QQuickItem, stars)
  WIDGET(Label, labelRateDescription)
  WIDGET(MainButton, buttonRateSubmit)
  WIDGET(SceneItem, submitView)
  WIDGET(InputField, inputField)
  WIDGET(MainButton, buttonSubmitConfirm)
  WIDGET(MainButton, buttonSubmitCancel)
  WIDGET(SceneItem, thanksView)
  WIDGET(MainButton, buttonThanksOkay)

 public:
  /// As they are stored.
  enum class Value { NOT_YET_RATED, STARS_ONE, STARS_TWO, STARS_THREE, STARS_FOUR, STARS_FIVE, CLOSED };

  void Set(const Zarvo::DeltaDNA_Engage::RateAppModal&) override;

 protected:
  void onDisable() override;

 private:
  int CurrentRating() const { return int(slider->value()) + 1; }
  void ShowRating();
  void SubmitRating();
  void SendComment();
  void Show(const SceneItem& view);

  bool hasSubmitted_ = false;
};
