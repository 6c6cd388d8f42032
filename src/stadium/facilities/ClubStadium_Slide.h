#pragma once

#include "stadium/choice/StadiumChoice.h"
#include "stadium/facilities/Builders.h"
#include "stadium/facilities/FacilityPanel.h"
#include "stadium/facilities/StadiumBanner.h"
#include "stadium/facilities/StadiumFacilityObject.h"
#include "stadium/facilities/UpgradeDone.h"
#include "stadium/world/CameraControls.h"
#include "stadium/world/StadiumView.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Countdown.h"
#include "ui/widgets/Waiting.h"

/// The club's stadium, a world to look at. Over each of its ten facilities hangs a sign; a tap on it tells what the
/// facility brings, and sends the builders. They do one upgrade at a time, and when they have finished it is
/// celebrated, at the next visit at the latest.
class ClubStadium_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ClubStadium_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(StadiumView, view)
  WIDGET(SceneItem, controls)  // all that lies over the world while no facility is open
  WIDGET(SceneItem, labels)    // a StadiumFacilityObject for each
  WIDGET(CameraControls, cameraControls)
  WIDGET(StadiumBanner, banner)
  WIDGET(MainButton, buttonToggleControls)
  WIDGET(MainButton, buttonReload)
  WIDGET(FacilityPanel, panel)
  WIDGET(Countdown, mainCountdown)
  WIDGET(UpgradeDone, upgradeDoneBanner)
  WIDGET(SceneItem, choicePanel)
  WIDGET(StadiumChoice, choice)

 public:
  const StadiumReply& Stadium() const { return stadiumData_; }
  StadiumFacilityObject* LabelOf(UpgradeType facility) const;
  /// A tap on its sign.
  void Open(UpgradeType facility);
  bool IsPanelOpen() const { return isFacilityShowing_; }

 protected:
  void componentComplete() override;
  void OnShow() override;
  void onDisable() override;

 private:
  void LoadData();
  void RefreshData();
  void Refresh(const StadiumReply& reply);
  void ParseData(const StadiumReply& reply);
  void SetupCurrentValues(const StadiumReply& reply);
  void ShowWorld(std::shared_ptr<StadiumWorld> world);
  void PlaceLabels();
  void PlaceLabel(StadiumFacilityObject& label, QPointF place, double lowest) const;
  void ShowEditStadiumModal();

  enum class FirstVisit { Environment, Roof, Send };
  void SetupFirstVisit(FirstVisit step);

  // The panel, and what makes room for it.
  double PlaceOfPanel() const;
  void ToggleLayout();
  void FitPanel();
  void LookAtFacility();
  void ToggleFullscreenLayout();
  void ToggleCameraButtons();
  void ShowControls(bool isShown, double seconds);

  // Upgrades: ClubStadium_Slide_upgrades.cpp
  void UpgradeCheck();
  void SetTimerSeconds(double seconds);
  void ShowTimeLeft();
  void UpgradeCompletedAnimation(const Boosts& before);

  StadiumReply stadiumData_;
  Builders builders_;
  bool isFacilityShowing_ = false;
  bool showInternalFacilityFullscreen_ = false;
};
