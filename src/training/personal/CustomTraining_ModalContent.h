#pragma once

#include "platform/Callback.h"
#include "records/Player.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/Tabs.h"

/// What a player works at from now on.
struct CustomTrainingModal {
  static constexpr auto modal = "CustomTraining_ModalContent";
  Zarvo::Player player;
  Callback<const Zarvo::Player::CustomTraining&> onChanged;
};

/// Three choices, of which goalkeepers have only the first, and one skill above all.
class CustomTraining_ModalContent : public SceneItem, public ModalContent<CustomTrainingModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(CustomTraining_ModalContentBehaviour)
  WIDGET(Label, focus1Header)
  WIDGET(Label, focus2Header)
  WIDGET(Label, focus3Header)
  WIDGET(Tabs, f1)
  WIDGET(Tabs, f2)
  WIDGET(Tabs, f3)
  WIDGET(QQuickItem, skills)  // a button for each
  WIDGET(MainButton, updateButton)

 public:
  void Set(const CustomTrainingModal& asked) override;

 private:
  void ShowSkills();
  void Send();

  CustomTrainingModal asked_;
  int specialistSkill_ = 1;
};
