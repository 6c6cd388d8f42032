/*
 * Lets a member of the staff say something in a window, and decides what follows when he has gone.
 * Set fills in the words and buttons and starts the entrance. Close only starts the way out: the
 * end of its last tween calls the virtual DisableStaffModal, which really closes the window and
 * then leads to a page or tries again. Advice that would open behind the menu is put off until the
 * page is uncovered, and news can be stored as JSON and read back.
 */
#include "ui/modals/StaffModal_ModalContent.h"

#include "core/config/PageState.h"
#include "core/net/APICallManager.h"
#include "core/sound/SoundConfig.h"
#include "core/util/Json.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"
#include "ui/chrome/BurgerMenu.h"
#include "ui/lessons/TutorialHand.h"
#include "ui/modals/Modal.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/whenUncovered.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

// The frame has no resting place here, because AnimationIn takes that from where the frame stands.
constexpr double memberPlace = -28;  // y
constexpr double memberAway = -800;
constexpr double frameAway = 1500;

}  // namespace

// The flag is set before the signal, so that whoever listens reads the new value. Without a
// speaker the portrait is hidden and keeps its old picture.
void StaffSpeech::ShowSpeaker(int personnelType) {
  hasSpeaker_ = personnelType != StaffMembers::NONE;
  Q_EMIT speakerChanged();
  staffMember->setActive(hasSpeaker_);
  if (hasSpeaker_) staffMember->show(personnelType);
}

// Must be called while the frame stands at its resting place, since its x is read here as the
// target before it is moved away. The speaker arrives after 0.2 + 0.3 = 0.5 seconds, the frame
// after 0.4 + 0.3 = 0.7.
void StaffSpeech::AnimationIn() {
  sounds().generalOpenStaffModal.Play();
  staffMember->setLocalPosition({staffMember->localPosition().x(), memberAway});
  staffMember->setOpacity(0);
  const QPointF framePlace = frames->localPosition();
  frames->setLocalPosition({frameAway, framePlace.y()});
  frames->setOpacity(0);
  tween::moveYTo(*staffMember, memberPlace, 0.3).delay(0.2).ease(ease::outCubic);
  tween::fadeTo(*staffMember, 1, 0.2).delay(0.2).ease(ease::outCubic);
  tween::moveXTo(*frames, framePlace.x(), 0.3).delay(0.4).ease(ease::outCubic);
  tween::fadeTo(*frames, 1, 0.3).delay(0.4).ease(ease::outCubic);
}

// The entrance may still be running, and its tweens would pull against these. The frame is gone
// after 0.2 seconds and the speaker after 0.1 + 0.2 = 0.3, so the window is closed at the end of
// his fade, the last to finish.
void StaffSpeech::Close() {
  sounds().generalClose.Play();
  tweens().cancel(*frames);
  tweens().cancel(*staffMember);
  tween::moveXTo(*frames, frameAway, 0.2).ease(ease::outCubic);
  tween::fadeTo(*frames, 0, 0.2).ease(ease::outCubic);
  tween::moveYTo(*staffMember, memberAway, 0.2).delay(0.1).ease(ease::outCubic);
  tween::fadeTo(*staffMember, 0, 0.2).delay(0.1).ease(ease::outCubic).onEnd([this] { DisableStaffModal(); });
}

// The answer is a key for the translation, whereas the main text is shown as it is given.
StaffModal staffNews(int personnelType, const QString& mainText, const char* answer) {
  return {.personnelType = personnelType, .mainText = mainText, .buttonText = text(answer), .isNews = true};
}

// The page is stored as its number, so renumbering PageState would make news stored earlier lead
// elsewhere. The callbacks and the button pointed at are left out.
Json toJson(const StaffNews& told) {
  return {{"speaker", told.personnelType},           {"words", told.mainText.toStdString()},
          {"answer", told.buttonText.toStdString()}, {"page", int(told.pageStateLink)},
          {"options", toJson(told.pageOptions)},     {"slide", told.slideNumber}};
}

// The keys must be those of toJson. Being news is not stored but set at the end, as it holds for
// whatever is read here.
void read(const Json& json, StaffNews& told) {
  const Members member(json);
  member("speaker", told.personnelType);
  member("words", told.mainText);
  member("answer", told.buttonText);
  int page = 0;
  member("page", page);
  told.pageStateLink = PageState(page);
  member("options", told.pageOptions);
  member("slide", told.slideNumber);
  told.isNews = true;
}

// False as long as there is no page, so after a true answer CurrentPage can be dereferenced, as
// openModal does.
bool isBehindMenu() {
  const PageManager& pages = PageManager::Instance();
  return pages.CurrentPage && pages.burgerMenu->MenuIsOpen();
}

// The explicit template argument picks the general openModal; without it this overload would call
// itself. The lambda does call this overload, so the menu is checked again then, and it holds
// copies because the message may be gone by that time.
void openModal(const StaffModal& message, Callback<> onClosed) {
  if (message.isNews || !isBehindMenu()) return openModal<StaffModal>(message, std::move(onClosed));
  whenUncovered(*PageManager::Instance().CurrentPage, [=] { openModal(message, onClosed); });
}

void StaffModal_ModalContent::Set(const StaffModal& message) {
  message_ = message;
  mainLabel->setText(message.mainText);
  mainButton->SetLabel(message.buttonText);
  // The action of the answer runs at once, but the page it leads to waits until the speaker has
  // slid away. The flag tells DisableStaffModal that there was an answer.
  mainButton->ButtonClick = [this] {
    message_.onAnswer();
    isAnswered_ = true;
    Close();
  };
  ShowSpeaker(message.personnelType);
  AnimationIn();
  if (message.pointsAt) PointAt(*message.pointsAt);
}

// Lays a double of the page's button over it within this window, with the same look, label and
// place.
void StaffModal_ModalContent::PointAt(MainButton& button) {
  wayOn->setActive(true);
  wayOn->setKind(button.kind());
  wayOn->SetLabel(button.labelText->text());
  wayOn->setProperty("icon", button.property("icon"));
  // This doesn't count as an answer: isAnswered_ stays false, so the message's own page link is
  // not followed on top of what the button does.
  wayOn->ButtonClick = [this, button = QPointer(&button)] {
    Close();
    if (button) button->ButtonClick();  // its page may have gone
  };
  mainButton->setKind("plain");
  auto* hand = copyTemplate<TutorialHandController>("Effects/TutorialHandController", wayOn);
  if (hand) hand->PointBeside(*wayOn);
  eachFrame([this, button = QPointer(&button)] {  // the window may change
    if (!button) return;
    wayOn->setSize(button->size());
    wayOn->setWorldPosition(button->worldPosition());
  });
}

// The callback comes first, while the words still stand in their place. The double of the page's
// button vanishes at once.
void StaffModal_ModalContent::Close() {
  message_.onLeaving(*mainLabel);
  wayOn->setActive(false);
  StaffSpeech::Close();
}

// Closes first and opens the page afterwards. Page_Empty means that the answer leads nowhere.
void StaffModal_ModalContent::DisableStaffModal() {
  StaffSpeech::DisableStaffModal();
  if (isAnswered_ && message_.pageStateLink != PageState::Page_Empty) {
    PageManager::Instance().ShowPage(message_.pageStateLink, message_.pageOptions, true, message_.slideNumber);
  }
}

// One callback shared by all these windows, so it can be set before any of them exists.
Callback<>& StaffModalNoButton_ModalContent::RetryWasClicked() {
  static Callback<> retry;
  return retry;
}

// The flag must be set before IsAboutServer is asked. A closed club doesn't come back when the
// server answers, so only maintenance starts the repeated question.
void StaffModalNoButton_ModalContent::Set(const StaffRetryModal& notice) {
  oldClubDeleted_ = notice.clubDeleted;
  mainLabel->setText(notice.mainText);
  retryButton->SetLabel(text(notice.clubDeleted ? "Misc/Buttons/Okay" : "Game/Retry"));
  retryButton->ButtonClick = [this] { Close(); };
  ShowSpeaker(notice.personnelType);
  AnimationIn();
  constexpr double pause = 20;  // seconds between two questions
  if (IsAboutServer()) tween::every(*this, pause, pause, [this] { AskServer(); });
}

void StaffModalNoButton_ModalContent::AskServer() {
  // Any answer shows that the maintenance is over. This call needs no login and changes nothing.
  APICallManager::Instance().Ask({"public/get-random-manager-name"}, {*this, [this](const Json&) { Close(); }});
}

/// The page isn't opened anew: the user may be writing on it.
void StaffModalNoButton_ModalContent::DisableStaffModal() {
  StaffSpeech::DisableStaffModal();
  if (oldClubDeleted_) return;
  PageManager& pages = PageManager::Instance();
  const bool isConnecting = pages.CurrentPageState == PageState::Page_Connecting;
  // On the connecting page nothing has been loaded yet that could be refreshed, so its own retry
  // takes over.
  if (isConnecting) return RetryWasClicked()();
  // Only places that failed load again; one that is still loading would otherwise ask twice.
  for (Waiting* place : pages.findChildren<Waiting*>()) {
    if (place->stage() == Waiting::Stage::Failed) place->Reload();
  }
  outageIsOver();
}
