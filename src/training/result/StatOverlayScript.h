#pragma once

#include "platform/motion/Routine.h"
#include "training/result/TrainedSquad.h"
#include "training/result/TrainingStar.h"
#include "ui/navigation/PageHold.h"
#include "ui/navigation/PageOverlay.h"

/// The show after every training of the whole team: what it gained counts up, the three who gained most get a visit
/// from the trainer, and a button leads on to the report. Until then there is no other way, so that button always
/// comes.
class StatOverlayScript : public SceneItem, public PageOverlay {
  Q_OBJECT
  QML_NAMED_ELEMENT(StatOverlayScriptBehaviour)
  WIDGET(SceneItem, movementHolder)  // trembles when a card lands
  WIDGET(SceneItem, totalGroup)
  WIDGET(Label, totalLabel)
  WIDGET(SceneItem, bonus)
  WIDGET(Label, bonusLabel)
  WIDGET(TrainingStar, best)
  WIDGET(TrainingStar, second)
  WIDGET(TrainingStar, third)
  WIDGET(MainButton, proceedButton)

 public:
  /// With the score of the dribbling game: from 100 up to 120 per cent.
  static void Open(const TrainedSquad& squad, int score);
  /// Leads on, as the button does, and nowhere until that is there.
  void GoBack() override;

 protected:
  void onEnable() override;
  void onDisable() override;

 private:
  void StartOverlay(const TrainedSquad& squad, int score);
  Routine Play();
  void ShowBonus();
  void CountTotal();
  void CountTo(int from, int to, double delay);
  void ShowStar(std::size_t number);
  void Explode();
  void ShowTutorialPrompt();
  void Proceed();

  std::vector<TrainingStar*> stars_;  // as many as have trained, three at most
  int total_ = 0;                     // without what the game has added
  int extraTotal_ = 0;
  int bonus_ = 0;  // per cent
  PageHold pageHold_;
};
