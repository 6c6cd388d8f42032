/*
 * Gives callers one function for each modal, so that they needn't know templates or hosts. Most
 * pack their arguments into PageOptions under fixed keys and go through pop(), which checks the
 * template, and show(), which places the content in a host, fills it and then shows the host.
 * Messages of the staff take a path of their own through Modal_Staff and are filled by its
 * OnBeforeShow. The keys are a contract with the content that reads them: a renamed key compiles
 * here and is simply not found there. What follows a hide is put off by afterReset.
 */
#include "ui/modals/ModalConfig.h"

#include "account/DataManager.h"
#include "core/account/PlayerPrefsHelper.h"
#include "core/net/APICallManager.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/Tween.h"
#include "ui/modals/LanguageSelect_ModalContent.h"
#include "ui/modals/Modal.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/modals/SystemMessages.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/TutorialProgress.h"

namespace ModalConfig {
namespace {

/// Longer than a host takes to reset after a hide, which would wipe the next content.
constexpr double afterReset = 2 * ModalHost::fadeTime;

/// Shows a system message, and fills it before it can be seen.
template <class Content, class Host = Modal>
void show(const QString& name, std::function<void(Content&)> fill = {}) {
  auto* content = Host::Instance().template SetContent<Content>("Modals/" + name);
  // Without a content the host isn't shown at all, so nothing empty appears.
  if (!content) return;
  if (fill) fill(*content);
  Host::Instance().Show();
}

/// Shows a feature's content.
template <class Host = Modal>
void pop(const QString& name, const PageOptions& arguments = {}) {
  // PopComingSoon goes through show() and not through here, so a missing template for that message
  // can't lead to an endless recursion.
  if (!hasTemplate(name)) return PopComingSoon();
  // The arguments can be captured by reference, since show() calls the lambda before it returns.
  show<ModalContent, Host>(name, [&](ModalContent& content) { content.Set(arguments); });
}

// Starts the options with one entry; further ones are chained on with Add and SetData.
PageOptions with(const char* key, const QVariant& value) { return PageOptions::GetInstance(key, value); }

// QVariant remembers the exact type it was made from. A callback stored as
// std::function<void(int)> has to be read as just that type, so whoever changes a signature below
// must change the content that takes it out.
template <class Callback>
QVariant wrap(Callback callback) {
  return QVariant::fromValue(std::move(callback));
}

/// The last lesson about transfers leads from the message on to the tactics.
void continueTransferLesson() {
  using enum TutorialEvent;
  const auto isDone = TutorialProgress::IsEventCompleted;
  // True just between the third and the fourth lesson: with 1 and 2 done but 3 still open, or with
  // all four done, nothing happens.
  const bool isNext = isDone(TRANSFER_TUTORIAL_1) && isDone(TRANSFER_TUTORIAL_2) && isDone(TRANSFER_TUTORIAL_3) &&
                      !isDone(TRANSFER_TUTORIAL_4);
  PageManager& pages = PageManager::Instance();
  // This runs after staff messages on other pages as well, hence the check that the user is still
  // on the transfer page.
  if (isNext && pages.CurrentPageState == PageState::Page_Transfer) pages.ShowPage(PageState::Page_Tactics);
}

void changeLanguage(const LocalizeHelper::Language& language) {
  // Choosing the language already in use sends no request and reloads nothing; the modal is merely
  // hidden.
  if (language.suffix != translations().language()) {
    DataManager::Instance().LANGUAGE = language.suffix;
    APICallManager::Instance().PostSilent({{"language", language.suffix}}, "user/set-language");
    // Has to come before the reload, which would otherwise put the texts together in the old
    // language.
    translations().setLanguage(language.suffix);
    PageManager::Instance().ReloadPage();  // most of its texts were put together when it was filled
  }
  Modal::Instance().Hide();
}

// Places the content and leaves its filling to OnBeforeShow; showing it is up to the caller, who
// can still add to it before that. Returns null when there is no such content, and then the host
// must not be shown.
StaffModal_ModalContent* staffMessage(int personnelType, const QString& mainText, const QString& buttonText,
                                      PageState pageStateLink, int slideNumber) {
  Modal_Staff& host = Modal_Staff::Instance();
  auto* content = host.SetContent<StaffModal_ModalContent>("Modals/StaffModal_ModalContent");
  if (!content) return nullptr;
  // Captured by value, because the host stores the callback beyond this call, when the strings
  // passed by reference may be gone.
  host.OnBeforeShow = [=] { content->Set(personnelType, mainText, buttonText, pageStateLink, slideNumber); };
  return content;
}

}  // namespace

void PopStaffModal(int personnelType, const QString& mainText, const QString& buttonText, PageState pageStateLink,
                   int slideNumber) {
  if (!staffMessage(personnelType, mainText, buttonText, pageStateLink, slideNumber)) return;
  // Set for each message of this overload, whatever it says; continueTransferLesson decides by
  // itself whether there is anything to continue.
  Modal_Staff::Instance().OnHide = continueTransferLesson;
  Modal_Staff::Instance().Show();
}

void PopStaffModal(int personnelType, const QString& mainText, const QString& buttonText, Action buttonClick) {
  // Page_Empty and 0 are the defaults of the other overload too: the answer leads to no page, and
  // the action takes the place of the link.
  auto* content = staffMessage(personnelType, mainText, buttonText, PageState::Page_Empty, 0);
  if (!content) return;
  content->OnAnswer = std::move(buttonClick);
  Modal_Staff::Instance().Show();
}

// Doesn't use staffMessage, as this content is of another class and its Set takes other values.
void PopStaffModalNoButton(int personnelType, const QString& mainText, bool deletedOldClub) {
  Modal_Staff& host = Modal_Staff::Instance();
  auto* content = host.SetContent<StaffModalNoButton_ModalContent>("Modals/StaffModalNoButton_ModalContent");
  if (!content) return;
  host.OnBeforeShow = [=] { content->Set(personnelType, mainText, deletedOldClub); };
  host.Show();
}

void PopErrorMessage(const QString& error, bool addRedirect) {
  // The system's messages name their class and call show() directly. A missing template therefore
  // shows nothing here, where a feature's modal would say "coming soon".
  show<DataError_MoadalContent>("DataError_MoadalContent",
                                [&](auto& content) { content.SetErrorMessge(error, addRedirect); });
}

// Speaks to the host and not to a certain message: it hides whatever Modal shows at that moment.
void HideErrorMessage() { Modal::Instance().Hide(); }
void PopLostConnection() { show<DataError_MoadalContent>("LostConnectionError_ModalContent"); }
void PopComingSoon() { show<DataError_MoadalContent>("ComingSoon_ModalContent"); }

void PopQuitApp() {
  show<ExitApp_ModalContent>("ExitApp_ModalContent");
  // Done whether or not the question could be placed, so the overlay doesn't stay behind in either
  // case.
  PageManager::HideLoadingOverlay();
}

// Without an argument onCancel is an empty function, which throws when it is called, so the
// content has to test it first.
void PopConfirmModal(const QString& message, Action onConfirm, Action onCancel) {
  show<ConfirmModal_ModalContent>("ConfirmModal_ModalContent",
                                  [&](auto& content) { content.SetContent(message, onConfirm, onCancel); });
}

void PopCashInjection() { pop("CashInjection_ModalContent"); }
void PopShop(int shopSection) { pop("Shop_Modal", with("shopSection", shopSection)); }

void CloseModalAndOpenShop(bool showTutText) {
  Modal& host = Modal::Instance();
  host.Hide();
  // The shop uses the same host that is just being hidden, and a content set right now would be
  // wiped by the reset. The section is 1 with the tutorial text and 0 without.
  tween::after(host, afterReset, [showTutText] { PopShop(showTutText ? 1 : 0); });
  if (!showTutText) return;
  // Comes 0.15 seconds after the shop has been asked for, and goes to Modal_Staff, so it doesn't
  // take the shop's place in Modal.
  tween::after(host, afterReset + 0.15, [] {
    PopStaffModal(StaffMembers::SECRETARY, translations().text("Staff/Staff_modals/use_credits"),
                  translations().text("Misc/Buttons/Got It"));
  });
}

void PopBonusOffer(const Json& data) { pop("SalesOffers_ModalContent", PageOptions().SetData(data)); }

void PopBonusPacksClaimed(const Json& bonusPacks, bool shouldCountDown) {
  // Json from the server's side of a modal travels as the data of the options, single values under
  // their names.
  pop("BonusPacks_ModalContent", with("shouldCountDown", shouldCountDown).SetData(bonusPacks));
}

void PopRewardModal(const Json& data, bool returnToShop, int chestAmount, int rarityType) {
  pop("Rewards_ModalContent",
      with("returnToShop", returnToShop).Add("chestAmount", chestAmount).Add("rarityType", rarityType).SetData(data));
}

void PopAchievementGift(int giftAmount, int giftRarity, const Json& data) {
  pop("AchievementGift_ModalContent", with("giftAmount", giftAmount).Add("giftRarity", giftRarity).SetData(data));
}

void PopAchievementUnlockedModal(const QString& type, int reachedLevel) {
  pop("AchievementUnlocked_ModalContent", with("type", type).Add("reachedLevel", reachedLevel));
}

// Unlike the other features' contents, this one is placed in Modal_Staff.
void PopRetentionRewardModal() { pop<Modal_Staff>("RetentionReward_ModalContent"); }
void PopLoginRewardModal(const QString& rewardType) { pop("LoginReward_ModalContent", with("rewardType", rewardType)); }

void PopLoginRewardModalDay2To4(const QString& rewardType, int whichDay, qint64 timeLeft) {
  pop("LoginReward2t4_ModalContent",
      with("rewardType", rewardType).Add("whichDay", whichDay).Add("timeLeft", timeLeft));
}

void PopCancelQuestModal(const QVariant& questRow) { pop("CancelQuestModal_ModalContent", with("questRow", questRow)); }
void PopSeasonEvaluation(const Json& data) { pop("SeasonEvaluation_Modal", PageOptions().SetData(data)); }

void PopSuperLeagueTableModal(const Json& divisionInfo, const QVariant& slide) {
  pop("SuperLeagueTable_ModalContent", with("slide", slide).SetData(divisionInfo));
}

void PopLeagueLevelUp() { pop("LeagueLevelUp_ModalContent"); }
void PopLeagueUnlockedModal() { pop("LeagueUnlocked_ModalContent"); }
void PopWorldTourTierUpgradeModal(int rankTier) { pop("WorldTourTierUpgradeModal", with("rankTier", rankTier)); }

void PopLineUpStrengthImprovement(int lineupStrength) {
  pop("TacticsLineupConfettiModal", with("lineupStrength", lineupStrength));
}

void PopLiveTactics(const QVariant& matchController, bool reset) {
  pop("LiveTactics_ModalContent", with("matchController", matchController).Add("reset", reset));
}

// The callback arrives as a QVariant already, so the type that the content must ask for is settled
// by the caller and not by wrap().
void PopCustomTrainingModal(const QVariant& player, const QVariant& callback) {
  pop("CustomTraining_ModalContent", with("player", player).Add("callback", callback));
}

void PopFilterTrainingModal(int sortingOption, std::function<void(int)> callback) {
  pop("SquadTrainingFilter_ModalContent", with("sort", sortingOption).Add("callback", wrap(callback)));
}

void PopSearchClubModal() { pop("SearchClub_ModalContent"); }
void PopReportModal(qint64 reportedClubId) { pop("Report_ModalContent", with("reportedClubId", reportedClubId)); }

void PopClubInfoModal(std::function<void(Json)> callback, int type, const QString& inputPlaceholder,
                      const QString& secondary) {
  pop("ClubInfoEdit_ModalContent", with("callback", wrap(callback))
                                       .Add("type", type)
                                       .Add("inputPlaceholder", inputPlaceholder)
                                       .Add("secondary", secondary));
}

void PopClubCountryModal(const QStringList& countries, const QVariant& club, std::function<void(Json)> callback,
                         int price) {
  pop("ClubCountrySelect_ModalContent",
      with("countries", countries).Add("club", club).Add("callback", wrap(callback)).Add("price", price));
}

// Opens the same template as the overload above. The callback gets a key of its own,
// "codeCallback", because it takes a QString instead of Json, and reading it under the other type
// would yield an empty function.
void PopClubCountryModal(const QStringList& countries, const QString& current, std::function<void(QString)> callback) {
  pop("ClubCountrySelect_ModalContent",
      with("countries", countries).Add("current", current).Add("codeCallback", wrap(callback)));
}

void PopColorPickerModal(std::function<void(QString, int)> callback, const QColor& initColor, int palletNum, int type,
                         const QVariant& player) {
  pop("ColorPicker_ModalContent", with("callback", wrap(callback))
                                      .Add("initColor", initColor)
                                      .Add("palletNum", palletNum)
                                      .Add("type", type)
                                      .Add("player", player));
}

// Shares its template with PopColorPickerModal but gives neither "type" nor "player", so the
// content has to manage without these two.
void PopStadiumColorPickerModal(std::function<void(QString, int)> callback, const QColor& initColor, int palletNum) {
  pop("ColorPicker_ModalContent",
      with("callback", wrap(callback)).Add("initColor", initColor).Add("palletNum", palletNum));
}

void PopFranchiseFanModal(const QVariant& callback) { pop("FranchiseFan_ModalContent", with("callback", callback)); }

void PopSelectClub(const Json& dataForClubs, int conflictLoginType, const QString& userAccount) {
  pop("SelectClub_ModalContent",
      with("conflictLoginType", conflictLoginType).Add("userAccount", userAccount).SetData(dataForClubs));
}

void PopInviteFriends() { pop("InviteFriends_ModalContent"); }
void PopHelpModal() { pop("Helpshift_ModalContent"); }
void PopRateApp() { pop("RateApp_ModalContent"); }

void PopLanguageSelect() {
  // Goes through show() with the concrete class, since the callback is a member of the content and
  // not an entry in its options.
  show<LanguageSelect_ModalContent>("LanguageSelect_ModalContent", [](auto& content) {
    content.OnLanguage = changeLanguage;
    content.Set({});
  });
}

void PopPageAssistant(const QVariant& content) {
  constexpr auto introduced = PlayerPrefsEvent::PAGE_ASSISTANT_FIRST_TIME_SHOWN;
  if (PlayerPrefsHelper::IsComplete(introduced)) return OpenPageAssistant(content);
  // Marked before the message is shown: it counts as introduced even if the user never answers,
  // and the next call goes straight to the assistant.
  PlayerPrefsHelper::MarkAsComplete(introduced);
  PopStaffModal(StaffMembers::PRESIDENT, translations().text("Help/Advice_explainintro"),
                translations().text("Help/I am ready to learn"),
                [content] { tween::after(Modal::Instance(), afterReset, [content] { OpenPageAssistant(content); }); });
}

void OpenPageAssistant(const QVariant& content) { pop("PageAssistant_ModalContent", with("content", content)); }

}  // namespace ModalConfig
