#include "ui/chrome/MenuPanel.h"

#include <algorithm>

#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "core/util/Colors.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "platform/motion/ItemTween.h"
#include "ui/lessons/TutorialHand.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/navigation/PageManager.h"

using enum TutorialEvent;

const MenuEntry& MenuPanel::entryTo(PageState page) const {
  const QList<MenuEntry*> entries = allEntries();
  return **std::ranges::find(entries, page, &MenuEntry::page);
}

void MenuPanel::showClub() {
  const QString club = RichText::plain(ownClub().nameMed);
  entryTo(PageState::Page_Club_Own_Hub)
      .button->SetLabel(text("Clubs/My franchise").replace("[franchise_name_medium]", club));
  photoForShirt->setKit(ownKit());
  squadOverlay_ = UtilityFunctions::HexToColor(ownKit().single_color);
  fanSectionScarfLayerA_ = UtilityFunctions::HexToColor(ownFranchiseKit().two_colors_1);
  fanSectionScarfLayerB_ = UtilityFunctions::HexToColor(ownFranchiseKit().two_colors_2);
  Q_EMIT coloursChanged();
}

/// Until the first lesson about tactics there is one way only; then a hand shows the one to the first match.
void MenuPanel::updateEntries() {
  const bool isFree =
      isDone(TACTICS_LONGPRESS_TUTORIAL_A) || isDone(TACTICS_LONGPRESS_TUTORIAL_B) || isDone(RETENTION_DAY1_ISON);
  const bool hasPlayed = isDone(FIRST_MATCH_DONE);
  for (MenuEntry* entry : allEntries()) {
    entry->unlock(hasPlayed);
    entry->button->SetInteractable((isFree || entry->page == PageState::Page_Tactics) && !entry->isLocked());
    const bool isHere = entry->page == PageManager::Instance().CurrentPageState;
    entry->button->SetButtonColor(isHere ? MainButton::ButtonColors::White : MainButton::ButtonColors::Black);
  }
  buttonMenuHelp->SetInteractable(isFree);

  tutorialArrow->setActive(!isFree || !hasPlayed);
  if (!tutorialArrow->isActive()) return;
  MainButton& next = *entryTo(isFree ? PageState::Page_Next_Match : PageState::Page_Tactics).button;
  next.setKind("go");
  tutorialArrow->PointAt(next, {next.width() / 2 + 6, 6 - next.height() / 2});  // its words stand at the left
}

void MenuPanel::showLiveMatches(const std::vector<Zarvo::LiveMatch>& matches) {
  liveMatchPanel->setActive(true);
  tweens().cancel(*liveMatchPanel);
  tween::fadeTo(*liveMatchPanel, 1, 0.1).ease(ease::inQuart);
  liveMatchScroller->showData(matches);
}

void MenuPanel::hideLiveMatches() {
  tweens().cancel(*liveMatchPanel);
  liveMatchPanel->setOpacity(0);
  liveMatchPanel->setActive(false);
}
