#pragma once

#include "first_steps/StartBar.h"
#include "first_steps/browser/TeamSelectScrollerController.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"

/// The first screen of a new manager: he chooses the club that he takes over, gives his name, and is celebrated.
class TeamSelect_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(TeamSelect_SlideBehaviour)
  WIDGET(StartBar, bar)
  WIDGET(Waiting, waiting)
  WIDGET(TeamSelectScrollerController, lists)
  WIDGET(QQuickItem, players)  // PlayerModels in shirts of different clubs
  WIDGET(SceneItem, celebration)

 public:
  TeamSelect_Slide() { onlyRunOnShowOnce = false; }

 protected:
  void OnShow() override;

 private:
  void ShowData();
  void ShowPlayers();
  void ShowSelectionModal(const Zarvo::Franchise& franchise);
};
