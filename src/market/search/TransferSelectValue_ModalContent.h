#pragma once

#include "platform/Callback.h"
#include "ui/lessons/TutorialHand.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/ChoiceButton.h"

/// One thing that a new player must bring. A tap sets it; of player types there may be any number.
struct TransferSelectValueModal {
  static constexpr auto modal = "TransferSelectValue_ModalContent";

  enum SelectionType { VALUE, AGE, PRICE, RARITY, PLAYER_TYPE };

  SelectionType type;
  QString title;
  QStringList captions = {};  // of the buttons; rarities and types have their own
  int marked = -1;            // the button that stands for the present choice
  int skillCap = 0;           // skills from here on are locked; 0 for none
  int onlySkill = 0;          // the one that a lesson asks for; 0 without one
  bool isGoalkeeper = false;
  std::optional<std::vector<int>> types = {};  // chosen before; otherwise every type is ticked
  Callback<int> OnValue = {};
  Callback<const std::vector<int>&> OnValueList = {};
};

class TransferSelectValue_ModalContent : public SceneItem, public ModalContent<TransferSelectValueModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(TransferSelectValue_ModalContentBehaviour)
  WIDGET(QQuickItem, figures)  // hold the buttons
  WIDGET(QQuickItem, rarities)
  WIDGET(QQuickItem, playerTypes)
  WIDGET(MainButton, savePlayerType)
  Q_PROPERTY(bool areSkills READ areSkills NOTIFY opened)
  Q_PROPERTY(bool areRarities READ areRarities NOTIFY opened)
  Q_PROPERTY(bool areTypes READ areTypes NOTIFY opened)
  Q_PROPERTY(QString title READ title NOTIFY opened)
  Q_PROPERTY(QStringList captions READ captions NOTIFY opened)
  Q_PROPERTY(bool isGoalkeeper READ isGoalkeeper NOTIFY opened)

 public:
  void Set(const TransferSelectValueModal& asked) override;

  bool areSkills() const { return AsksFor(TransferSelectValueModal::VALUE); }
  bool areRarities() const { return AsksFor(TransferSelectValueModal::RARITY); }
  bool areTypes() const { return AsksFor(TransferSelectValueModal::PLAYER_TYPE); }
  QString title() const { return asked_ ? asked_->title : QString(); }
  QStringList captions() const { return asked_ ? asked_->captions : QStringList(); }
  bool isGoalkeeper() const { return asked_ && asked_->isGoalkeeper; }
  /// The buttons that are shown, in their order.
  std::vector<ChoiceButton*> Buttons() const;

 Q_SIGNALS:
  void opened();

 private:
  bool AsksFor(TransferSelectValueModal::SelectionType type) const { return asked_ && asked_->type == type; }
  void ButtonsSetup();
  void LockSkills();
  void LeaveOnly(int skill);
  void TickTypes();
  void PlayerTypeSaving();
  void CloseModal();
  /// The types of outfield players follow those of goalkeepers.
  int FirstType() const { return isGoalkeeper() ? 0 : 3; }

  std::optional<TransferSelectValueModal> asked_;
  TutorialHand hand_;
};
