#pragma once

#include "platform/items/InputField.h"
#include "ui/modals/ClubModals.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/controls/MainButton.h"

/// What can be written about the club: its name and its short form, the stadium's name and its city, or the city alone.
class ClubInfoEdit_ModalContent : public SceneItem, public ModalContent<ClubInfoModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubInfoEdit_ModalContentBehaviour)
  WIDGET(ShirtPicture, shirt)
  WIDGET(InputField, inputField)
  WIDGET(InputField, secondaryInputField)
  WIDGET(Label, errorText)
  WIDGET(MainButton, buttonConfirm)
  WIDGET(MainButton, buttonCancel)
  Q_PROPERTY(QString header MEMBER header_ NOTIFY changed)  // terms
  Q_PROPERTY(QString firstHeader MEMBER firstHeader_ NOTIFY changed)
  Q_PROPERTY(QString secondaryHeader MEMBER secondaryHeader_ NOTIFY changed)
  Q_PROPERTY(int most MEMBER most_ NOTIFY changed)  // letters of each line
  Q_PROPERTY(int mostOfSecond MEMBER mostOfSecond_ NOTIFY changed)

 public:
  void Set(const ClubInfoModal& info) override;

 Q_SIGNALS:
  void changed();

 private:
  void Submit();

  ClubInfoModal info_;
  QString header_, firstHeader_, secondaryHeader_;
  int most_ = 0, mostOfSecond_ = 0;
};
