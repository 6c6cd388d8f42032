#pragma once

#include "tactics/pitch/FieldPositionBox.h"
#include "tactics/pitch/PitchPlaces.h"

/// A pitch with a line-up, and its bench. What it shows is always its line-up, and what the user changes in it goes to
/// the game server at once.
class TacticsField : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(TacticsFieldBehaviour)
  WIDGET(SceneItem, fieldInner)
  WIDGET(SceneItem, fieldBench)

 public:
  using FieldStance = PitchPlaces::FieldStance;

  std::function<void()> OnFieldChange;
  /// Called with the player who was placed, and the one who stood there before; 0 for nobody.
  std::function<void(qint64, qint64)> OnPlayerChange;
  std::function<void(LineUp::Position)> OnPositionClickedOnField;

  /// In a running match nothing is sent: there, changes are orders.
  void InitField(LineUp lineUp, bool isLiveMatch);
  const LineUp& GetLineUp() const { return lineUp_; }

  /// Places, swaps or refuses; false when nothing has changed.
  bool SetPlayerFieldBox(LineUp::Position place, qint64 player);
  void RemovePlayerFromField(qint64 player);
  /// The old team leaves to the side, and the new one comes in. Does nothing while another team is on its way.
  void RefreshField(const LineUp& lineUp);

  void SetFieldStance(int stance);
  /// Shows where a picked player may go, and how well it would suit him.
  void ShowPositions(qint64 picked);
  void HidePositions();

  FieldPositionBox* At(LineUp::Position place) const;

 protected:
  void componentComplete() override;

 private:
  void Show();
  void LayOut(bool isAnimated);
  void SlideIn();

  LineUp lineUp_;
  std::vector<FieldPositionBox*> fieldPositions_;
  FieldStance stance_ = PitchPlaces::NORMAL;
  bool liveMatch_ = false;
  bool isRefreshing_ = false;
};
