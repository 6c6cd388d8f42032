#pragma once

#include "home/HubReply.h"
#include "platform/items/Label.h"
#include "platform/items/Picture.h"
#include "ui/widgets/clubs/ProfilePicture.h"
#include "ui/widgets/controls/MainButton.h"

/// The one thing that matters now: linking the account, else an achievement within reach, else the manager's level.
class HubPanel : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(HubPanelBehaviour)
  WIDGET(Picture, icon)
  WIDGET(Picture, border)
  WIDGET(ProfilePicture, managerPicture)
  WIDGET(Label, header)
  WIDGET(Label, description)
  WIDGET(MainButton, button)
  WIDGET(Picture, prize)
  WIDGET(Picture, currentLeague)  // on the way to a higher one
  WIDGET(Picture, goalLeague)
  Q_PROPERTY(double progress MEMBER progress_ NOTIFY changed)
  Q_PROPERTY(QString progressText MEMBER progressText_ NOTIFY changed)
  Q_PROPERTY(bool hasProgress MEMBER hasProgress_ NOTIFY changed)
  Q_PROPERTY(bool isReady MEMBER isReady_ NOTIFY changed)

 public:
  void show(const HubReply& reply);

 Q_SIGNALS:
  void changed();

 private:
  void renderFacebook();
  void renderAchievement(const HubReply::Achievement& achievement);
  void renderLeagues(const HubReply::Achievement& achievement);
  void renderManagerInfo(const HubReply::ManagerInfo& info);

  double progress_ = 0;
  QString progressText_;
  bool hasProgress_ = true;
  bool isReady_ = false;  // something waits to be taken
};
