/*
 * Keeps a table of modals by name, each with a function that opens it, and hands the table out for
 * others to run through. Nothing opens until a caller runs an entry, and the program must be up by
 * then, as the functions use its translations and pages.
 */
#include "tests/modal_examples.h"

#include "app/AccountClosing_ModalContent.h"
#include "core/util/StaffMembers.h"
#include "home/BonusPacks_ModalContent.h"
#include "home/CancelQuestModal_ModalContent.h"
#include "platform/Translations.h"
#include "ui/chrome/PageAssistant_ModalContent.h"
#include "ui/modals/LanguageSelect_ModalContent.h"
#include "ui/modals/Messages.h"
#include "ui/modals/SystemMessages.h"
#include "ui/navigation/PageManager.h"

namespace {

// Looked up when an example is opened, so the words are in the language of that moment.
QString text(const char* term) { return translations().text(term); }

// The table is constexpr, so the lambdas capture nothing and fetch what they need when run.
// skip_quest needs a DailyQuest below the PageManager by then.
constexpr ModalExample examples[]{
    {"staff",
     [] {
       ModalConfig::PopStaffModal(StaffMembers::PRESIDENT, text("Staff/Staff_modals/Welcome to the club"),
                                  text("Misc/Buttons/Thanks"));
     }},
    {"staff_alone",
     [] { ModalConfig::PopStaffModal(0, text("Staff/Staff_modals/use_credits"), text("Misc/Buttons/Got It")); }},
    {"staff_retry", [] { ModalConfig::PopStaffModalNoButton(StaffMembers::SECRETARY, text("Game/load_txt3")); }},
    {"error", [] { ModalConfig::PopErrorMessage({}); }},
    {"lost_connection", [] { ModalConfig::PopLostConnection(); }},
    {"coming_soon", [] { ModalConfig::PopComingSoon(); }},
    {"quit", [] { ModalConfig::PopQuitApp(); }},
    {"confirm", [] { ModalConfig::PopConfirmModal("Users/confirm_restartaccount", {}); }},
    {"close_account", [] { openModal(AccountClosingModal{AccountClosingModal::ConfirmType::CLOSE}); }},
    {"language", [] { chooseLanguage(); }},
    {"help",
     [] { openModal(PageAssistantModal{PageAssistant_ModalContent::GetContent(PageState::Page_ManagerHub, {})}); }},
    {"skip_quest", [] { openModal(CancelQuestModal{*PageManager::Instance().findChild<DailyQuest*>()}); }},
    {"bonus_packs",
     [] {
       openModal(BonusPacksModal{{{"credits", 25}, {"cash", 400'000}}});
     }},
};

}  // namespace

// The span points to a static table, which stays valid for the whole run and belongs to no caller.
std::span<const ModalExample> modalExamples() { return examples; }
