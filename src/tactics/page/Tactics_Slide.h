#pragma once

#include "tactics/lessons/LineUpLesson.h"
#include "tactics/lessons/NewPlayerLesson.h"
#include "tactics/page/LineUpStrength.h"
#include "tactics/page/SliderEvents.h"
#include "tactics/page/TacticsPlayerList.h"
#include "tactics/page/TacticsReply.h"
#include "tactics/page/Tactics_Sidebar.h"
#include "tactics/pitch/FlyingMan.h"
#include "tactics/pitch/TacticsField.h"
#include "ui/navigation/PageHold.h"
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
  WIDGET(FlyingMan, flyingMan)
  WIDGET(LineUpStrength, strength)
  WIDGET(Label, formation)
  WIDGET(MainButton, button_Refresh)
  WIDGET(SceneItem, autosetImg)  // while a team takes its places
  WIDGET(Label, autosetFormation)
  Q_PROPERTY(bool isReady READ isReady NOTIFY lineUpChanged)

 public:
  QString GetSlideName() const override { return {}; }
  void OnData(const TacticsReply& reply);
  /// What has happened to the players meanwhile, and who has stepped in for them. False while the user changes his
  /// team.
  bool Refresh(const TacticsReply& reply);
  /// Whether the team could play as it is.
  bool isReady() const { return tacticsField && tacticsField->GetLineUp().isReady(); }
  /// Nothing is selected any more; the player stays in his place.
  void DeselectPlayer();
  void EndNewPlayerLesson();

 Q_SIGNALS:
  void lineUpChanged();
  void lineUpEnters();  // as the page opens

 protected:
  void componentComplete() override;
  void onDisable() override;

 private:
  void OnFieldChange();
  void ChangeStrength(int before, int now, LessonGain lesson);
  LessonGain GainNow() const;
  void SetTeam();
  void TellFormation(const LineUp& lineUp);
  void OnPlayerTrained(const Zarvo::Player& trained);
  /// A picked player stays picked, unless he has left the club.
  void ShowAnew(LineUp lineUp);

  // Picking players up, and putting them down.
  const LineUp::Player* PlayerAt(QPointF finger) const;
  void Pick(qint64 player, bool isDragged = false);
  bool Select(qint64 player, bool isDragged = false);  // without a sound; false when he isn't there
  bool DropPlayer(qint64 player, QPointF finger);
  void ClickPlace(LineUp::Position place);

  qint64 picked_ = 0;
  PageHold pageHold_;    // as long as somebody is picked
  qint64 loadedAt_ = 0;  // Unix time
  std::optional<int> strength_;
  bool strengthLineUpShownOnce_ = false;

  LineUpLesson lineUpLesson_;
  NewPlayerLesson newPlayerLesson_;
  qint64 newPlayer_ = 0;  // of the lesson
};
