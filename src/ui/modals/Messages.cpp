/*
 * Turns the common messages of the game into modal values and opens them. Staff messages, shop
 * hints and errors each have a short function here, so callers need not know the modal types. Some
 * go through openModal() and others through openOnce(), and the missing-money functions open two
 * modals in a row.
 */
#include "ui/modals/Messages.h"

#include "core/config/Config.h"
#include "core/config/PageState.h"
#include "core/net/Refusals.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/ShopModals.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/modals/SystemMessages.h"
#include "ui/navigation/PageManager.h"

namespace ModalConfig {

void PopStaffModal(int personnelType, const QString& mainText, const QString& buttonText, PageState pageStateLink,
                   int slideNumber) {
  // Filled by position, so this depends on the order of the fields in StaffModal.
  openModal(StaffModal{personnelType, mainText, buttonText, pageStateLink, slideNumber});
}

void PopStaffModal(int personnelType, const QString& mainText) {
  // With three arguments this picks the overload with a page link, whose defaults mean no link and
  // slide 0.
  PopStaffModal(personnelType, mainText, text("Misc/Buttons/Okay"));
}

void PopStaffModal(int personnelType, const QString& mainText, const QString& buttonText, Action buttonClick) {
  // Fields are named here because the answer's function isn't next to the text; the page link and
  // slide keep their defaults.
  openModal(StaffModal{.personnelType = personnelType,
                       .mainText = mainText,
                       .buttonText = buttonText,
                       .onAnswer = std::move(buttonClick)});
}

/// A server under maintenance refuses every call, also those in the background: one notice tells of it.
void PopStaffModalNoButton(int personnelType, const QString& mainText, bool deletedOldClub) {
  const auto* open = Modal::Instance().Find<StaffModalNoButton_ModalContent>();
  // If a notice about the server is already open, only its words are replaced, so ten refused
  // calls still leave one modal. The message about a deleted club always opens its own, as its
  // answer does something else.
  if (open && open->IsAboutServer() && !deletedOldClub) return open->mainLabel->setText(mainText);
  openModal(StaffRetryModal{personnelType, mainText, deletedOldClub});
}

static void sayWhatIsMissing(const Reason& reason) { openOnce(staffNews(reason.speaker, text(reason.term))); }

void PopMissingCredits(const QString& call) {
  openModal(ShopModal{ShopSection::CREDITS});
  // The call's name goes along, so that the reason can differ between calls that fail for the same
  // lack of credits.
  sayWhatIsMissing(reasonFor("not_enough_credits", call));
}

void PopMissingCash(const QString& call) {
  openModal(CashInjectionModal{});
  sayWhatIsMissing(reasonFor("not_enough_cash", call));
}

void PopErrorMessage(const QString& error, bool addRedirect) {
  openOnce(MessageModal{.words = error, .leadsToNextMatch = addRedirect});
}

void PopFailure() {
  // Two separate terms, joined into two lines of one message.
  PopErrorMessage(text("Game/Error/Oops") + "\n" + text("Game/Error/An Error occured when loading"));
}

// The same value type serves several layouts: naming another modal replaces the usual one, and the
// words stay at their default.
void PopLostConnection() { openOnce(MessageModal{.modal = "LostConnectionError_ModalContent"}); }
void PopComingSoon() { openOnce(MessageModal{.modal = "ComingSoon_ModalContent"}); }

void PopBetaMessage(const QString& email) {
  const QString words =
      text("Game/Beta").replace("[game]", Config::GAME_NAME).replace("[email]", RichText::plain(email));
  openOnce(MessageModal{.modal = "BetaMessage_ModalContent", .words = words});
}

void PopQuitApp() {
  openModal(ExitAppModal{});
  // A loading overlay that is up is taken away once the question has been opened.
  PageManager::HideLoadingOverlay();
}

void PopConfirmModal(const QString& message, Action onConfirm, Action onCancel) {
  // Both actions are moved into the modal, which holds them until the user answers.
  openModal(ConfirmModal{message, std::move(onConfirm), std::move(onCancel)});
}

}  // namespace ModalConfig
