/*
 * Fills the account page from the server's settings and keeps its two logins up to date.
 * componentComplete connects the buttons, while OnShow loads the settings and fills the labels
 * when the reply is there. Linking Google or Facebook ends in ShowLinks, which redraws both rows
 * and works out isSafe_ from them without loading the settings again. A changed e-mail address
 * goes through OnShow instead and loads them anew.
 */
#include "settings/GameSettings_Slide.h"

#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "app/AccountClosing_ModalContent.h"
#include "app/FacebookConnectionSystem.h"
#include "core/config/Config.h"
#include "core/config/ConfigManager.h"
#include "core/sound/SoundManager.h"
#include "core/util/LocalizeHelper.h"
#include "platform/Translations.h"
#include "services/accounts/GooglePlayGames.h"
#include "services/messages/LocalNotificationHelper.h"
#include "settings/GoogleLink.h"
#include "settings/SettingsEmail_ModalContent.h"
#include "settings/SettingsTerms_ModalContent.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/LanguageSelect_ModalContent.h"

namespace {

/// "v1.0.58"
QString version() {
  // Minor and patch take two digits each: 10058 gives 10058 / 10000 = 1, then 100 % 100 = 0, then
  // 58.
  constexpr int major = Config::APP_VERSION / 10'000, minor = Config::APP_VERSION / 100 % 100;
  return QStringLiteral("v%1.%2.%3").arg(major).arg(minor).arg(Config::APP_VERSION % 100);
}

std::function<void()> asks(AccountClosingModal::ConfirmType type) {
  return [type] { openModal(AccountClosingModal{type}); };
}

void leaveFacebook() {
  // The user has to agree first: FacebookDisconnect is handed to the dialog, not called here.
  ModalConfig::PopConfirmModal("Users/confirm_logout", FacebookConnectionSystem::FacebookDisconnect);
}

}  // namespace

void read(const Json& json, GameSettings& settings) {
  const Members member(json);
  member("email", settings.email);
  // A reply without languages leaves the list as it was; if that is empty, ShowLanguage changes
  // nothing.
  if (Json languages; member("languages", languages)) {
    settings.languages = LocalizeHelper::Language::CreateList(languages);
  }
}

QString GameSettings_Slide::GetSlideName() const { return text("Users/Account"); }

void GameSettings_Slide::componentComplete() {
  Slide::componentComplete();
  using enum AccountClosingModal::ConfirmType;
  languageButton->ButtonClick = chooseLanguage;
  sound->onValueChanged.add(*this, [this](bool isOn) {
    SoundManager::Instance().SetMuted(!isOn);
    ShowSound();
  });
  google->button->ButtonClick = [this] { GoogleLink::make(*this, [this] { ShowLinks(); }); };
  emailButton->ButtonClick = [this] {
    // The dialog gets savedEmail_ and not the label's text, which is "-" where there is no
    // address.
    openModal(SettingsEmailModal{.email = savedEmail_, .onChanged = {*this, [this] { OnShow(); }}});
  };
  termsButton->ButtonClick = [] { openModal(SettingsTermsModal{SettingsTermsModal::Terms}); };
  privacyPolicyButton->ButtonClick = [] { openModal(SettingsTermsModal{SettingsTermsModal::Privacy}); };
  restartAccountButton->ButtonClick = asks(RESTART);
  closeAccountButton->ButtonClick = asks(CLOSE);
  forMakers->setActive(Config::DEBUG());
  debugTutorialButton->ButtonClick = TutorialProgress::MarkALLEventsAsCompleted;
  buttonDebugLocalPush->ButtonClick = [] {
    constexpr int soon = 10;  // seconds
    LocalNotificationHelper::Schedule(LocalNotificationHelper::NotificationType::DEBUG, soon);
  };
}

void GameSettings_Slide::OnShow() {
  markDone(TutorialEvent::SETTINGS_SWIPE_TUTORIAL);
  // Assigned, not added: this takes the place of whatever was to be called before.
  FacebookConnectionSystem::OnFacebookDone() = {*this, [this] { ShowLinks(); }};
  waiting->Load<GameSettings>([this](const GameSettings& settings) {
    savedEmail_ = settings.email;
    email->setPlainText(settings.email.isEmpty() ? "-" : settings.email);
    shirt->setKit(ownKit());
    versionNumber->setText(QString(Config::GAME_NAME) + " " + version());
    managerId->setText(
        LocalizeHelper::Labelled(text("Users/Settings/Manager ID"), QString::number(DataManager::Instance().USERID)));
    ShowLanguage(settings.languages);
    ShowSound();
    ShowLinks();
  });
}

void GameSettings_Slide::ShowLanguage(const std::vector<LocalizeHelper::Language>& languages) {
  // The user's own language is looked for first, then the fallback. If the list has neither, the
  // button and the flag stay as they are.
  for (const QString& code : {translations().language(), QString(Translations::fallbackLanguage)}) {
    const auto spoken = std::ranges::find(languages, code, &LocalizeHelper::Language::suffix);
    if (spoken == languages.end()) continue;
    languageButton->labelText->setPlainText(spoken->name);
    return languageFlag->setSprite(ConfigManager::Instance().flagConfig.GetFlagSprite(spoken->country));
  }
}

// Set silently, because a reported change would run the handler from componentComplete, which
// calls this method again.
void GameSettings_Slide::ShowSound() { sound->setOnSilently(!SoundManager::Instance().IsMuted()); }

void GameSettings_Slide::ShowLinks() {
  ShowGoogle();
  ShowFacebook();
  // Read from the rows themselves, so both have to be drawn before.
  isSafe_ = google->isLinked() || facebook->isLinked();
  Q_EMIT linked();
}

void GameSettings_Slide::ShowGoogle() {
  google->setActive(GoogleLink::isPossible());
  // This is also reached where Google is not possible, but the row is hidden then.
  if (!GoogleLink::isMade()) return google->showOffer("Users/Never lose your club");
  google->showLinked(
      LocalizeHelper::Labelled(text("Users/Google ID"), OrvaneGames::GooglePlayGames::Instance().GetUserName()));
}

void GameSettings_Slide::ShowFacebook() {
  const DataManager& user = DataManager::Instance();
  // Both are needed: a user who is connected but not logged in is offered the connection again.
  const bool isMember = user.FacebookIsConnected() && user.FacebookIsLoggedIn();
  facebook->button->SetLabel(text(isMember ? "Users/Log out" : "Users/Connect"));
  // Replaced at each drawing together with the label, so that the one button does what it says.
  facebook->button->ButtonClick = isMember ? leaveFacebook : FacebookConnectionSystem::FacebookConnect;
  if (!isMember) return facebook->showOffer("Users/Never lose it, and have friends");
  facebook->showLinked(LocalizeHelper::Labelled(text("Users/Facebook ID"), user.FACEBOOK_ID));
}
