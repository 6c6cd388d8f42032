#include "stadium/facilities/ClubStadium_Slide.h"

#include "account/DataManager.h"
#include "core/util/Replies.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Mirror.h"
#include "platform/scene/Stage.h"
#include "platform/scene/childrenOf.h"
#include "stadium/choice/StadiumEditModal.h"
#include "stadium/facilities/UpgradeNotes.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/ModalContent.h"
#include "ui/navigation/PageManager.h"

namespace {

constexpr double gap = 2;  // between labels

bool covers(const SceneItem& one, const SceneItem& other) {
  const QPointF away = one.localPosition() - other.localPosition();
  return std::abs(away.x()) < (one.width() + other.width()) / 2 &&
         std::abs(away.y()) < (one.height() + other.height()) / 2;
}

/// Moves a label that is covered by something at the right edge: to its left or towards the middle, whichever is
/// nearer.
void makeWay(SceneItem& label, const SceneItem& other) {
  if (!covers(label, other)) return;
  const QPointF away = label.localPosition() - other.localPosition();
  const double up = other.localPosition().y() < 0 ? 1 : -1;
  const double left = (label.width() + other.width()) / 2 + away.x() + gap;
  const double aside = (label.height() + other.height()) / 2 - up * away.y() + gap;
  label.setLocalPosition(label.localPosition() + (left < aside ? QPointF(-left, 0) : QPointF(0, up * aside)));
}

}  // namespace

StadiumFacilityObject* ClubStadium_Slide::LabelOf(UpgradeType facility) const {
  return childrenOf<StadiumFacilityObject>(*labels).at(std::size_t(facility));
}

void ClubStadium_Slide::componentComplete() {
  Slide::componentComplete();
  for (int i = 0; i < upgradeTypes; ++i) {
    LabelOf(UpgradeType(i))->ButtonClick = [this, i] { Open(UpgradeType(i)); };
  }
  cameraControls->drive(view->camera);
  view->OnDrawn.add(*this, [this] { PlaceLabels(); });
  banner->buttonEdit->ButtonClick = [this] { ShowEditStadiumModal(); };
  buttonReload->ButtonClick = [] { PageManager::Instance().ReloadPage(); };
  buttonToggleControls->ButtonClick = [this] { ToggleCameraButtons(); };
  panel->buttonClose->ButtonClick = [this] {
    if (isFacilityShowing_) ToggleLayout();  // it's seen until it has slid away
  };
  panel->buttonFullscreen->ButtonClick = [this] { ToggleFullscreenLayout(); };
  panel->buttonUpgrade->ButtonClick = [this] {
    panel->buttonUpgrade->SetBusy(true);
    builders_.UpgradeFacility(ConvertUpgradeTypeToString(panel->Type()), stadiumData_.of(panel->Type()).upgrade_cost,
                              {{"bypass_stadium_lvl", "true"}});
  };
  panel->buttonSkip->ButtonClick = [this] {
    panel->buttonSkip->SetBusy(true);
    builders_.SkipUpgrade(ConvertUpgradeTypeToString(panel->Type()),
                          stadiumData_.of(panel->Type()).instant_upgrade_cost);
  };
  // It is celebrated here, not in the list.
  builders_.OnCame.add(*this, [](const QString&) { UpgradeNotes::facility = ""; });
  builders_.OnAnswered.add(*this, [this] { RefreshData(); });
  stage().resized.add(*this, [this] { FitPanel(); });
  mainCountdown->OnCountdownUpdate.add(*this, [this](double) { ShowTimeLeft(); });
}

void ClubStadium_Slide::OnShow() {
  welcomeToStadium();
  LoadData();
}

void ClubStadium_Slide::onDisable() {
  if (isFacilityShowing_) ToggleLayout();
  topBar().SetTopBarBlocking(false);
  Slide::onDisable();
}

// --- What the server tells ---

void ClubStadium_Slide::LoadData() {
  waiting->Load<StadiumReply>([this](const StadiumReply& reply) { view->world() ? Refresh(reply) : ParseData(reply); });
}

/// Keeps the world and an open panel, unless the builders have finished.
void ClubStadium_Slide::Refresh(const StadiumReply& reply) {
  if (stadiumData_.upgrading() && !reply.upgrading()) return PageManager::Instance().ReloadPage();
  SetupCurrentValues(reply);
  if (isFacilityShowing_) panel->UpdateSlideoverObject(panel->Type(), stadiumData_);
  UpgradeCheck();
}

/// If this fails, too, LoadData() shows the reason and "Try again".
void ClubStadium_Slide::RefreshData() {
  const auto onReply = [this](const Json& reply) {
    const auto stadium = dataIn<StadiumReply>(reply);
    stadium ? Refresh(*stadium) : LoadData();
  };
  APICallManager::Instance().Ask({StadiumReply::call}, {*this, onReply},
                                 {*this, [this](const QString&) { LoadData(); }});
}

void ClubStadium_Slide::ParseData(const StadiumReply& reply) {
  if (isFacilityShowing_) ToggleLayout();
  controls->setActive(reply.appearance.has_value());
  if (!reply.appearance) {
    stadiumData_.appearance = StadiumAppearance();
    return SetupFirstVisit(FirstVisit::Send);
  }
  SetupCurrentValues(reply);
  controls->setOpacity(0);
  StadiumWorld::build(*this, levelsOf(reply), lookOf(reply.appearance),
                      [this](std::shared_ptr<StadiumWorld> world) { ShowWorld(std::move(world)); });
}

void ClubStadium_Slide::ShowWorld(std::shared_ptr<StadiumWorld> world) {
  view->camera.LoadLastCameraPosition();
  view->camera.LoadPrefabs();
  view->show(std::move(world));
  tween::fadeTo(*controls, 1, 0.2).delay(0.2);
  UpgradeCheck();
}

/// Boosts that the reply doesn't name stay as they were.
void ClubStadium_Slide::SetupCurrentValues(const StadiumReply& reply) {
  const Boosts before = stadiumData_.boosts;
  stadiumData_ = reply;
  for (std::size_t i = 0; i < boostKinds; ++i) {
    if (!stadiumData_.boosts[i]) stadiumData_.boosts[i] = before[i];
  }
  banner->show(stadiumData_.boosts);
  for (int i = 0; i < upgradeTypes; ++i) {
    const UpgradeType facility = UpgradeType(i);
    LabelOf(facility)->Show(facility, reply.of(facility));
    LabelOf(facility)->setActive(reply.facilities && reply.isDue(facility));
  }
}

/// A label hangs where its facility is in the picture, at the sides outwards, so that the pitch stays in sight. When
/// the facility can be seen, the whole label can, too.
void ClubStadium_Slide::PlaceLabel(StadiumFacilityObject& label, QPointF place, double lowest) const {
  constexpr double side = 60;
  const bool isInSight = std::abs(place.x()) < width() / 2 && place.y() > -height() / 2;
  place.rx() += std::clamp(place.x() / side, -1.0, 1.0) * (label.width() - label.height()) / 2;
  if (isInSight) {
    const double outermost = (width() - label.width()) / 2 - Look::edge();
    const double highest = (height() - label.height()) / 2 - Look::topBar() - gap;
    place = {std::clamp(place.x(), -outermost, outermost), std::clamp(place.y(), lowest, highest)};
  }
  label.setLocalPosition(place);
  for (const SceneItem* control : std::array<const SceneItem*, 3>{cameraControls, buttonReload, buttonToggleControls}) {
    makeWay(label, *control);
  }
}

/// One that would cover another moves away from the middle, but not below the banner.
void ClubStadium_Slide::PlaceLabels() {
  std::vector<StadiumFacilityObject*> all = childrenOf<StadiumFacilityObject>(*labels);
  const double lowest = height() / 2 - banner->y() + all.front()->height() / 2 + gap;
  for (std::size_t i = 0; i < all.size(); ++i) PlaceLabel(*all[i], view->placeOf(UpgradeType(i)), lowest);
  std::erase_if(all, [](const StadiumFacilityObject* label) { return !label->isVisible(); });
  if (all.empty()) return;
  const auto heightOf = [](const SceneItem* item) { return item->localPosition().y(); };
  std::ranges::sort(all, {}, heightOf);
  const double middle = heightOf(all[all.size() / 2]);
  std::ranges::stable_sort(all, {}, [&](const auto* label) { return std::abs(heightOf(label) - middle); });
  std::vector<const SceneItem*> placed{cameraControls};
  for (StadiumFacilityObject* label : all) {
    double way = heightOf(label) < middle ? -1 : 1;
    const auto next = [&] {
      return std::ranges::find_if(placed, [&](const SceneItem* other) { return covers(*label, *other); });
    };
    for (auto other = next(); other != placed.end(); other = next()) {
      const double step = (label->height() + (*other)->height()) / 2 + gap;
      if (heightOf(*other) - step < lowest) way = 1;
      label->setLocalPosition({label->localPosition().x(), heightOf(*other) + way * step});
    }
    placed.push_back(label);
  }
}

void ClubStadium_Slide::ShowEditStadiumModal() {
  openModal(StadiumEditModal{.appearance = stadiumData_.appearance.value_or(StadiumAppearance()),
                             .OnChangeVisuals = [] { PageManager::Instance().ReloadPage(); }});
}

/// At the first visit the default appearance is sent. Only if the server refuses it the manager has to choose.
void ClubStadium_Slide::SetupFirstVisit(FirstVisit step) {
  StadiumAppearance& chosen = *stadiumData_.appearance;
  choicePanel->setActive(step != FirstVisit::Send);
  if (step == FirstVisit::Environment) {
    choice->askForEnvironment(chosen, [this](int number) {
      stadiumData_.appearance->environment = number;
      SetupFirstVisit(FirstVisit::Roof);
    });
  } else if (step == FirstVisit::Roof) {
    choice->askForRoof(chosen, [this](int number) {
      stadiumData_.appearance->grade = number;
      SetupFirstVisit(FirstVisit::Send);
    });
  } else {
    placeOrder(
        {.call = {"club/set-stadium-appearance",
                  {{"environment", QString::number(chosen.environment)}, {"grade", QString::number(chosen.grade)}}},
         .ifLost = Order::setAgain,
         .blocksTaps = true,
         .onGranted = {*this, [] { PageManager::Instance().ReloadPage(); }},
         .onRefused = {*this, [this](const Order::Refusal&) { SetupFirstVisit(FirstVisit::Environment); }}});
  }
}

// --- The panel ---

void ClubStadium_Slide::Open(UpgradeType facility) {
  if (!view->world()) return;  // the signs are hidden until the world is loaded
  panel->UpdateSlideoverObject(facility, stadiumData_);
  panel->picture->show(view->world(), view->world()->nearTo(facility));
  ShowTimeLeft();
  if (!isFacilityShowing_) ToggleLayout();
}

/// Its middle, seen from the right edge of the screen.
double ClubStadium_Slide::PlaceOfPanel() const {
  const double aside = panel->width() / 2;
  if (!isFacilityShowing_) return aside + 80;
  return showInternalFacilityFullscreen_ ? aside : -Look::edge() - aside;
}

/// Opens it or closes it. What has a house of its own is looked at from near by.
void ClubStadium_Slide::ToggleLayout() {
  const double closed = PlaceOfPanel();
  isFacilityShowing_ = !isFacilityShowing_;
  ShowControls(!isFacilityShowing_, 0.35);
  buttonToggleControls->setActive(!isFacilityShowing_);
  topBar().buttonBack->setActive(!isFacilityShowing_);
  panel->buttonFullscreen->setActive(isInternal(panel->Type()));
  tweens().cancel(*panel);
  if (isFacilityShowing_) {
    panel->setActive(true);
    panel->setLocalPosition({closed, panel->localPosition().y()});
    tween::moveXTo(*panel, PlaceOfPanel(), 0.5).ease(ease::outExpo);
    LookAtFacility();
  } else {
    showInternalFacilityFullscreen_ = false;
    tween::moveXTo(*panel, PlaceOfPanel(), 0.25).ease(ease::outExpo).onEnd([this] { panel->setActive(false); });
    view->camera.LookBack();
  }
}

/// In another window it stands elsewhere.
void ClubStadium_Slide::FitPanel() {
  if (!isFacilityShowing_) return;
  tweens().cancel(*panel);
  panel->setLocalPosition({PlaceOfPanel(), panel->localPosition().y()});
  LookAtFacility();
}

/// What is looked at stands in the middle of the room that the panel leaves.
void ClubStadium_Slide::LookAtFacility() {
  const double covered = showInternalFacilityFullscreen_ ? 0 : panel->width();
  const QVector3D belowItsSign(0, 17, 0);
  const bool isNear = isInternal(panel->Type());
  const QVector3D place = isNear ? view->world()->placeOf(panel->Type()) - belowItsSign : QVector3D();
  const double side = Mirror::isOn() ? -1 : 1;  // on which the panel lies
  view->camera.LookAt(place, side * covered / 2 / height(), isNear);
}

/// The panel steps aside, but for the button that brings it back.
void ClubStadium_Slide::ToggleFullscreenLayout() {
  if (tweens().isRunning(*panel)) return;
  showInternalFacilityFullscreen_ = !showInternalFacilityFullscreen_;
  tween::moveXTo(*panel, PlaceOfPanel(), showInternalFacilityFullscreen_ ? 0.65 : 0.15).ease(ease::outExpo);
  LookAtFacility();
}

void ClubStadium_Slide::ShowControls(bool isShown, double seconds) {
  controls->blocksTaps = isShown;
  tweens().cancel(*controls);
  tween::fadeTo(*controls, isShown ? 1 : 0, seconds);
}

void ClubStadium_Slide::ToggleCameraButtons() {
  if (tweens().isRunning(*controls)) return;
  ShowControls(controls->opacity() == 0, 0.5);
}
