#pragma once

#include "competitions/league/ShownLeague.h"
#include "competitions/selector/SuperLeagueDivision.h"
#include "platform/items/InputField.h"
#include "platform/items/Picture.h"
#include "ui/effects/Motions.h"
#include "ui/modals/ModalContent.h"
#include "ui/widgets/controls/MainButton.h"

/// Leads to any table of the Super League.
struct SuperLeagueTableModal {
  static constexpr auto modal = "SuperLeagueTable_ModalContent";
  std::vector<SuperLeagueDivision> divisions;  // the highest one first
  ShownLeague shown;                           // chosen at first
};

/// All divisions, and the groups of the chosen one: as buttons, or by number where there are too many.
class SuperLeagueTable_ModalContent : public SceneItem, public ModalContent<SuperLeagueTableModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(SuperLeagueTable_ModalContentBehaviour)
  WIDGET(InputField, groupSearchInputField)
  WIDGET(Label, maxNumberLabel)
  WIDGET(ButtonShine, light)  // runs over the division that was chosen
  WIDGET(MainButton, updateLeagueSelection)
  Q_PROPERTY(int divisionCount READ divisionCount NOTIFY changed)
  Q_PROPERTY(int amountGroup READ amountGroup NOTIFY changed)
  Q_PROPERTY(bool isSearched READ isSearched NOTIFY changed)  // there are too many groups for buttons
  Q_PROPERTY(int selectedDivision MEMBER selectedDivision_ NOTIFY changed)
  Q_PROPERTY(int selectedGroup MEMBER selectedGroup_ NOTIFY changed)

 public:
  static constexpr int mostButtons = 32;

  void Set(const SuperLeagueTableModal& opened) override;

  /// By their place in the list, from 1 on.
  void SelectDivision(int number);
  void SelectGroup(int group);
  const SuperLeagueDivision& Division(int number) const { return opened_.divisions[std::size_t(number) - 1]; }

  int divisionCount() const { return int(opened_.divisions.size()); }
  int amountGroup() const { return divisionCount() > 0 ? Division(selectedDivision_).groups : 0; }
  bool isSearched() const { return amountGroup() > mostButtons; }

 Q_SIGNALS:
  void changed();

 private:
  void OnInputFieldEndEdit();
  void Confirm();

  SuperLeagueTableModal opened_{.divisions = {}, .shown = {}};
  int selectedDivision_ = 1;
  int selectedGroup_ = 1;
};

/// One of the divisions or groups to choose from.
class ModalButton : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(ModalButtonBehaviour)
  WIDGET(MainButton, button)
  WIDGET(Picture, badge)
  WIDGET(Label, level)
  Q_PROPERTY(SuperLeagueTable_ModalContent* choice MEMBER choice_ REQUIRED)
  Q_PROPERTY(int value MEMBER value_ NOTIFY changed REQUIRED)
  Q_PROPERTY(bool isDivision MEMBER isDivision_ NOTIFY changed)

 protected:
  void onStart() override;

 Q_SIGNALS:
  void changed();

 private:
  SuperLeagueTable_ModalContent* choice_ = nullptr;
  int value_ = 0;
  bool isDivision_ = false;
};
