#include "ui/chrome/BurgerMenu.h"

#include <array>

#include "account/DataManager.h"
#include "core/config/ConfigManager.h"
#include "core/util/UtilityFunctions.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Stage.h"
#include "ui/chrome/Alerts.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/modals/Messages.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/TutorialProgress.h"

using enum TutorialEvent;

namespace {

constexpr double dragThreshold = 0.01;  // of the screen's width, in one step

struct Entry {
  MainButton* BurgerMenu::*button;
  PageState page;
  const char* term = nullptr;  // else the template has it
  bool needsFirstMatch = false;
};
constexpr std::array entries{
    Entry{&BurgerMenu::buttonMenuSquad, PageState::Page_Squad, "Players/Squad"},
    Entry{&BurgerMenu::buttonMenuTraining, PageState::Page_Training_Redirect, "Players/Training/Training"},
    Entry{&BurgerMenu::buttonMenuNextMatch, PageState::Page_Next_Match, "Matches/NextMatch/NextMatch"},
    Entry{&BurgerMenu::buttonMenuClub, PageState::Page_Club_Own_Hub, "Clubs/My franchise"},
    Entry{&BurgerMenu::buttonMenuYouth, PageState::Page_Youth, "Players/Youth/YouthAcademy"},
    Entry{&BurgerMenu::buttonMenuTactics, PageState::Page_Tactics, "Players/Tactics/Tactics"},
    Entry{&BurgerMenu::buttonMenuFans, PageState::Page_Fan_Menu, "Clubs/FanSection/Fan Section", true},
    Entry{&BurgerMenu::buttonMenuTransfer, PageState::Page_Transfer, "Players/Transfer/Transfer"},
    Entry{&BurgerMenu::buttonMenuTournament, PageState::Page_Tournaments, "Tournaments/Tournaments", true},
    Entry{&BurgerMenu::buttonMenuSettings, PageState::Page_Settings},
    Entry{&BurgerMenu::buttonMenuInbox, PageState::Page_Inbox},
    Entry{&BurgerMenu::buttonMenuFriends, PageState::Page_Friends_Center},
    Entry{&BurgerMenu::buttonMenuHub, PageState::Page_ManagerHub},
};

}  // namespace

void BurgerMenu::componentComplete() {
  SceneItem::componentComplete();
  for (const Entry& entry : entries) {
    (this->*entry.button)->ButtonClick = [this, page = entry.page] { MenuNavigate(page); };
  }
  buttonMenuHelp->ButtonClick = [this] { OpenHelp ? OpenHelp() : ModalConfig::PopComingSoon(); };
  buttonMenu->ButtonClick = [this] { burgerMenuPanelOpen_ ? CloseMenuPanel(true) : OpenMenuPanel(); };
  buttonVoidSpaceClose->ButtonClick = [this] { CloseMenuPanel(true); };
  menuPanel->OnOnDrag = [this](const PointerEvent& event) {
    if (event.movement.x() > dragThreshold * stage().screenSize().width()) CloseMenuPanel(true);
  };
  menuPanel->setLocalPosition({width(), 0});
  menuPanel->setActive(false);
  HideLiveMatches();
  SetMainMenuButtonNames();
  connect(&translations(), &Translations::languageChanged, this, &BurgerMenu::SetMainMenuButtonNames);
  Alerts::Changed().add(*this, [this] { UpdateMenuButton(); });
  UpdateMenuButton();
}

void BurgerMenu::SetMainMenuButtonNames() {
  for (const Entry& entry : entries) {
    if (entry.term) (this->*entry.button)->SetLabel(translations().text(entry.term));
  }
  const QString club = RichText::plain(DataManager::Instance().CLUBNAMEMED);
  buttonMenuClub->SetLabel(translations().text("Clubs/My franchise").replace("[franchise_name_medium]", club));
}

// --- Open and closed ---

void BurgerMenu::OpenMenuPanel() {
  PageManager& pages = PageManager::Instance();
  PageManager::BlockSliding();
  pages.topAppBar->DisableTutorialArrow();
  pages.effectsLayer->setOpacity(0);
  SetMainMenuButtonNames();
  ShowClubColours();
  UpdateEntries();

  burgerMenuPanelOpen_ = true;
  menuIsClosing_ = false;
  menuPanel->setActive(true);
  tweens().cancel(*menuPanel);
  tween::moveXTo(*menuPanel, 0, 0.3).ease(ease::outExpo);
  ConfigManager::Instance().soundConfig.generalMainMenuOpen.Play();
  if (currentHasLiveMatches_) ShowLiveMatches();
}

void BurgerMenu::CloseMenuPanel(bool playSound) {
  PageManager& pages = PageManager::Instance();
  if (burgerMenuPanelOpen_ && !menuIsClosing_) {
    burgerMenuPanelOpen_ = false;
    menuIsClosing_ = true;
    tween::fadeTo(*liveMatchPanel, 0, 0.2).ease(ease::inQuart);
    tweens().cancel(*menuPanel);
    tween::moveXTo(*menuPanel, width(), 0.2).ease(ease::outQuad).onEnd([this, &pages] {
      menuPanel->setActive(false);
      menuIsClosing_ = false;
      PageManager::UnblockSliding();
      HideLiveMatches();
      pages.effectsLayer->setOpacity(1);
    });
    if (playSound) ConfigManager::Instance().soundConfig.generalMainMenuClose.Play();
  }
  if (pages.CurrentPageState == PageState::Page_Landing_Page) pages.topAppBar->ActivateTutorialArrow();
}

void BurgerMenu::ShowClubColours() {
  const DataManager& user = DataManager::Instance();
  photoForShirt->SetKit(user.CLUBKIT);
  squadOverlay_ = UtilityFunctions::HexToColor(user.CLUBKIT.single_color);
  fanSectionScarfLayerA_ = UtilityFunctions::HexToColor(user.FRANCHISEKIT.two_colors_1);
  fanSectionScarfLayerB_ = UtilityFunctions::HexToColor(user.FRANCHISEKIT.two_colors_2);
  Q_EMIT coloursChanged();
}

// Until the first lesson about tactics there is one way only.
void BurgerMenu::UpdateEntries() {
  const bool isFree =
      isDone(TACTICS_LONGPRESS_TUTORIAL_A) || isDone(TACTICS_LONGPRESS_TUTORIAL_B) || isDone(RETENTION_DAY1_ISON);
  const bool hasPlayed = isDone(FIRST_MATCH_DONE);
  for (const Entry& entry : entries) {
    MainButton* button = this->*entry.button;
    button->SetInteractable((isFree || button == buttonMenuTactics) && (hasPlayed || !entry.needsFirstMatch));
    const bool isHere = entry.page == PageManager::Instance().CurrentPageState;
    button->SetButtonColor(isHere ? MainButton::ButtonColors::White : MainButton::ButtonColors::Black);
  }
  buttonMenuHelp->SetInteractable(isFree);
  fanClubWeb->setActive(!hasPlayed);
  tournamentWeb->setActive(!hasPlayed);

  tweens().cancel(*tutorialArrow);
  tutorialArrow->setActive(!isFree);
  if (isFree) return;
  tutorialArrow->setWorldPosition(buttonMenuTactics->worldPosition() + QPointF(110, -56));
  tween::moveYTo(*tutorialArrow, tutorialArrow->localPosition().y() - 24, 0.5).pingPong();
}

// --- Where the entries lead ---

void BurgerMenu::MenuNavigate(PageState page) {
  PageManager::Instance().EndTutorialOnLeave();
  PageManager::Instance().ShowPage(page);
  CloseMenuPanel(true);
}

// --- What the menu button tells ---

void BurgerMenu::ShowNotifications() { Alerts::AlertHandler(); }

void BurgerMenu::UpdateMenuButton() {
  const bool calls = Alerts::CallForMenu();
  buttonMenu->SetButtonColor(tellsOfLiveMatches_ ? MainButton::ButtonColors::Orange : MainButton::ButtonColors::Blue);
  spinningBallIcon->setActive(tellsOfLiveMatches_);
  exclamationMark->setActive(calls && !tellsOfLiveMatches_);
  ExclamationAnimation(exclamationMark->isActive());
}

void BurgerMenu::ExclamationAnimation(bool shouldAnimate) {
  if (shouldAnimate == glowBall->isActive()) return;
  glowBall->setActive(shouldAnimate);
  tweens().cancel(*glowBall);
  tweens().cancel(*exclamationMark);
  exclamationMark->setLocalScale(1);
  if (!shouldAnimate) return;
  glowBall->setOpacity(1);
  tween::fadeTo(*glowBall, 0.1, 0.8).pingPong(Look::calls());
  tween::scaleTo(*exclamationMark, 1.15, 0.5).ease(ease::outBack).pingPong(Look::calls());
}

void BurgerMenu::LiveMatchNotif(bool hasLiveMatches, const Json& dataForMatches) {
  currentLiveMatchData_ = dataForMatches;
  currentHasLiveMatches_ = hasLiveMatches;
  if (!hasLiveMatches || PageManager::Instance().CurrentPageState == PageState::Page_MatchCenter) {
    return TurnLiveMatchOff();
  }
  tellsOfLiveMatches_ = true;
  UpdateMenuButton();
}

void BurgerMenu::TurnLiveMatchOff() {
  tellsOfLiveMatches_ = false;
  HideLiveMatches();
  UpdateMenuButton();
}

void BurgerMenu::ShowLiveMatches() {
  liveMatchPanel->setActive(true);
  tweens().cancel(*liveMatchPanel);
  tween::fadeTo(*liveMatchPanel, 1, 0.1).ease(ease::inQuart);
  liveMatchScroller->FillData(currentLiveMatchData_);
}

void BurgerMenu::HideLiveMatches() {
  tweens().cancel(*liveMatchPanel);
  liveMatchPanel->setOpacity(0);
  liveMatchPanel->setActive(false);
}
