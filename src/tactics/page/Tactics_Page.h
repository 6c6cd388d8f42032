#pragma once

#include "tactics/page/Tactics_Slide.h"
#include "tactics/style/LaterStyle.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/widgets/Waiting.h"

/// Where the user sets his team for the matches to come: who plays, and how.
class Tactics_Page : public OrvanePage {
  Q_OBJECT
  QML_NAMED_ELEMENT(Tactics_PageBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(Tactics_Slide, tacticsSlide)
  WIDGET(LaterStyle, style)

 protected:
  void OnShow() override;

 private:
  void SaveAndLoad();
  void LoadData();
  void ShowFinalNotice(const TacticsReply& reply);

  bool hasSavedAgain_ = false;
};
