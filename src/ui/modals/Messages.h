#pragma once

#include <QString>

#include "core/config/PageStateForward.h"
#include "platform/Callback.h"

/// What every screen may have to say or to ask. All other modals are opened by their value: see ModalContent.h.
namespace ModalConfig {

using Action = Callback<>;

/// What the staff says. The answer closes the message, and may lead to a page or act.
void PopStaffModal(int personnelType, const QString& mainText, const QString& buttonText, PageState pageStateLink = {},
                   int slideNumber = 0);
/// With "OK" as its only answer.
void PopStaffModal(int personnelType, const QString& mainText);
void PopStaffModal(int personnelType, const QString& mainText, const QString& buttonText, Action buttonClick);
/// The client cannot go on: its only answer tries again, or closes the message about a club that is gone.
void PopStaffModalNoButton(int personnelType, const QString& mainText, bool deletedOldClub = false);

/// Open the shop at the credits, or the bank, and somebody says why: in the words for this call where it has its own.
void PopMissingCredits(const QString& call = {});
void PopMissingCash(const QString& call);

void PopErrorMessage(const QString& error, bool addRedirect = false);
/// "Something went wrong", for failures that have shown no message of their own.
void PopFailure();
void PopLostConnection();
/// For pages and modals that don't exist yet.
void PopComingSoon();
/// For testers of a beta: the e-mail address to write to.
void PopBetaMessage(const QString& email);
void PopQuitApp();
/// The message is a term.
void PopConfirmModal(const QString& message, Action onConfirm, Action onCancel = {});

}  // namespace ModalConfig
