// Where a push message leads. One that arrives while the user plays is told by the secretary; one that he tapped opens
// its page.

#include <QRegularExpression>

#include "app/AppManager.h"
#include "app/LoginManager.h"
#include "core/config/Config.h"
#include "core/config/PageState.h"
#include "core/util/EnumUtils.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "ui/modals/Modal.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageConfig.h"
#include "ui/navigation/PageManager.h"

namespace {

using PushData = std::optional<QMap<QString, QString>>;

/// The words of a message: its own, or those of a term whose blanks ("%s", "[club]") are filled in.
QString wordsOf(const QString& words, const QString& key, const QStringList& arguments) {
  if (!words.isEmpty()) return RichText::plain(words);
  if (key.isEmpty()) return {};
  QString text = translations().text("Push/" + key);
  if (text.isEmpty() && Config::DEBUG()) text = key;

  static const QRegularExpression blank("%s|\\[.+?\\]");
  qsizetype from = 0;
  for (const QString& argument : arguments) {
    const auto match = blank.match(text, from);
    if (!match.hasMatch()) break;
    const QString written = RichText::plain(argument);
    text.replace(match.capturedStart(), match.capturedLength(), written);
    from = match.capturedStart() + written.size();
  }
  return text;
}

/// Only a page that exists: any text and any number may arrive here.
PageState getPageStateFromPushData(const PushData& data) {
  const auto page = UtilityFunctions::EnumUtils::ParseNotNull<PageState>(data ? data->value("p") : "");
  return PageConfig::GetPageUIDefinition(page) ? page : PageState::Page_Empty;
}

PageOptions getPageOptionsFromPushData(const PushData& data) {
  PageOptions options;
  if (!data) return options;
  for (const QString& pair : data->value("o").split(',')) {
    const QStringList parts = pair.split(':');
    if (parts.size() > 1) options.Add(parts[0], parts[1]);
  }
  if (data->contains("s")) options.SetSlide(data->value("s"));
  return options;
}

}  // namespace

void AppManager::OnPushMessageReceived(const PushService::Message& message) {
  const PageState page = getPageStateFromPushData(message.Data);
  const PageOptions options = getPageOptionsFromPushData(message.Data);
  if (message.Clicked) return OpenPushedPage(page, options);
  if (!LoginManager::Instance().isClubLoaded) return untold_->push_back(message);

  QString words = wordsOf(message.Title, message.TitleLocalizationKey, message.TitleLocalizationArgs);
  if (!words.isEmpty()) words += "\n";
  words += wordsOf(message.Body, message.BodyLocalizationKey, message.BodyLocalizationArgs);
  if (words.isEmpty()) return;
  const bool leadsOn = page != PageState::Page_Empty;
  StaffNews news{staffNews(StaffMembers::SECRETARY, words, leadsOn ? "Misc/Buttons/Proceed" : "Misc/Buttons/Thanks")};
  news.pageStateLink = page;
  news.pageOptions = options;
  openModal(news);
}

/// While the user founds a club, messages are kept until he has one.
void AppManager::TellPushMessages() {
  for (const PushService::Message& message : std::exchange(*untold_, {})) OnPushMessageReceived(message);
}

void AppManager::OpenPushedPage(PageState page, const PageOptions& options) {
  if (page == PageState::Page_Empty) return;
  const LoginManager& login = LoginManager::Instance();
  if (login.isClubLoaded && login.isConnected) return PageManager::Instance().ShowPage(page, options);
  if (login.isConnected && page == PageState::Page_ClubCreate) return;  // he is getting his first one
  FirstPageAfterLogin = page;
  FirstPageOptionsAfterLogin = options;
}
