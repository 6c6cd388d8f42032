#pragma once

#include "platform/Callback.h"
#include "tactics/presets/TacticsPresetFormation.h"
#include "tactics/presets/TacticsPresetLineUp.h"
#include "ui/lessons/TutorialHand.h"
#include "ui/modals/ModalContent.h"

/// Sets the whole team at once.
struct TacticsPresetModal {
  static constexpr auto modal = "TacticsPresetSelect_ModalContent";
  LineUp lineUp;                    // the present one
  Callback<const LineUp&> onApply;  // with the new one
};

/// Left the formation, right who plays in it. What isn't chosen stays as it is on the pitch.
class TacticsPresetSelect_ModalContent : public SceneItem, public ModalContent<TacticsPresetModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(TacticsPresetSelect_ModalContentBehaviour)
  WIDGET(QQuickItem, formations)
  WIDGET(QQuickItem, lineUps)
  WIDGET(Label, text_error)
  WIDGET(MainButton, applyButton)

 public:
  void Set(const TacticsPresetModal& opened) override;

 private:
  static constexpr int none = -1;

  void ShowFormations();
  void ShowLineUps();
  void ChooseFormation(int tile);
  void DeleteFormation(int tile);
  void ChooseLineUp(int choice);
  std::vector<qint64> SavedLineUp(int choice) const;
  void DeleteLineUp(int choice);
  void ApplyTactics();
  void ShowError(const char* term);
  void Teach();
  void KeepSquadTrue();

  TacticsPresetModal present_;
  std::vector<Formation> tiles_;  // the fixed ones, then the user's
  std::vector<TacticsPresetFormation*> formationTiles_;
  std::vector<TacticsPresetLineUp*> lineUpTiles_;  // the best available, then the user's
  TutorialHandController* hand_ = nullptr;
  int formation_ = none;
  int lineUp_ = none;
};
