#pragma once

#include "ui/navigation/Slide.h"
#include "ui/widgets/clubs/TeamFigures.h"
#include "ui/widgets/controls/MainButton.h"

/// The way to every competition. Clubs above the normal leagues find the Super League in the first place, and the
/// Masters League, which isn't open yet, where others find the Super League.
class Tournaments_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Tournaments_SlideBehaviour)
  WIDGET(TeamFigures, team)
  WIDGET(Label, clubLabel)
  WIDGET(SceneItem, starElement)
  WIDGET(SceneItem, fadeParent)
  WIDGET(SceneItem, frameHolder)
  WIDGET(MainButton, buttonLeague)
  WIDGET(MainButton, buttonCup)
  WIDGET(MainButton, buttonChampions)
  WIDGET(MainButton, buttonLadder)
  WIDGET(MainButton, buttonFixtures)
  WIDGET(MainButton, buttonSuperLeague)
  WIDGET(MainButton, buttonMasterLeague)
  WIDGET(SceneItem, comingSoonObj)

 protected:
  void OnShow() override;

 private:
  void ShowLeagues();
  void BindWays();
  void SlideIn();
  void StarShine();
};
