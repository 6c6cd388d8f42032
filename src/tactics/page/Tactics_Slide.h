#pragma once

#include "tactics/page/LineUpStrength.h"
#include "tactics/page/SliderEvents.h"
#include "tactics/page/TacticsPlayerList.h"
#include "tactics/page/TacticsReply.h"
#include "tactics/page/Tactics_Sidebar.h"
#include "tactics/pitch/TacticsField.h"
#include "ui/navigation/Slide.h"

/// The line-up: the pitch, the bench, and the players who are left. A player is dragged to a place, or tapped and then
/// the place; the strength of the eleven changes at once.
class Tactics_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Tactics_SlideBehaviour)
  WIDGET(TacticsField, tacticsField)
  WIDGET(TacticsPlayerList, tacticsList)
  WIDGET(SliderEvents, tacticsSlider)
  WIDGET(Tactics_Sidebar, sidebar)
  WIDGET(PhotoShootRequester, flyingMan)
  WIDGET(LineUpStrength, strength)
  WIDGET(Label, formation)
  WIDGET(MainButton, button_Refresh)

 public:
  static constexpr double longPress = 0.3;  // seconds

  explicit Tactics_Slide(QQuickItem* parent = nullptr) : Slide(parent) {}

  void OnData(const TacticsReply& reply);

 protected:
  void componentComplete() override;
  void onDisable() override;

 private:
  void OnFieldChange();

  // Picking players up, and putting them down.
  void FollowFinger();
  void BeginPress(const Touch& finger);
  void PickPlayerToDrag(const Touch& finger);
  void DropPlayer(const Touch& finger);
  void MoveFlyingMan(QPointF position);
  void Pick(qint64 player);
  void ClickPlace(LineUp::Position place);
  void DeselectPlayer();

  struct Press {
    double time;
    QPointF position;
    qint64 player;
  };
  std::optional<Press> press_;  // may become a long one
  qint64 picked_ = 0;
  bool isDragging_ = false;
  QPointF home_;  // where the dragged player was picked up
  double loadedAt_ = 0;
  std::optional<int> strength_;
};
