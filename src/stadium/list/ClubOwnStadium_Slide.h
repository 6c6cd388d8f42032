#pragma once

#include "stadium/facilities/Builders.h"
#include "stadium/facilities/StadiumBanner.h"
#include "stadium/facilities/UpgradeDone.h"
#include "stadium/list/UpgradeInfoBox.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/Waiting.h"

/// The stadium's facilities as a list. Only links of the server lead here.
class ClubOwnStadium_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubOwnStadium_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(StadiumPicture, currStadiumImg)
  WIDGET(SceneItem, nextStadium)
  WIDGET(StadiumPicture, nextStadiumImg)
  WIDGET(Label, nextLevelHeader)
  WIDGET(Scroller, scroller)
  WIDGET(UpgradeInfoBox, infoBox)
  WIDGET(StadiumBanner, banner)
  WIDGET(Countdown, countdownObj)
  WIDGET(UpgradeDone, upgradeDoneBanner)

 protected:
  void componentComplete() override;
  void OnShow() override;
  void onDisable() override;

 private:
  void LoadData();
  void ShowStadium(const StadiumListReply& reply);
  void ShowWorld(std::shared_ptr<StadiumWorld> world);
  void Choose(const QString& type);
  /// Also brings its row into sight.
  void GoTo(const QString& type);
  void ShowNextLevel();
  void ShowCountdown();
  /// Remembers what the upgrade brings, until it is celebrated.
  void OnCame(const QString& type);
  void CelebrateFinished();

  StadiumListReply stadium_;
  std::shared_ptr<StadiumWorld> world_;
  QString chosen_;
  Builders builders_;
};
