/*
 * Fills the community page: it shows the own club, loads the ids of the network's page and groups,
 * and gives each button its link. A click builds the address from kind and id, and failure to open
 * it shows a message.
 */
#include "fans/community/FanMenuCommunity_Slide.h"

#include <QRegularExpression>

#include "account/DataManager.h"
#include "account/OwnClub.h"
#include "core/config/ConfigManager.h"
#include "platform/Translations.h"
#include "platform/device/Links.h"
#include "system/System.h"
#include "ui/effects/enterFromLeft.h"
#include "ui/modals/Messages.h"

namespace {

constexpr auto nationalLanguage = "fr-FR";
constexpr auto network = "https://www.facebook.com";

void open(const QString& kind, const QString& id) {
  const auto opens = [&](bool inApp) { return openLink(FanMenuCommunity_Slide::LinkTo(kind, id, inApp)); };
  // An app link that does not open on a handheld is followed by the web link; other devices start
  // with the latter.
  const bool isOpen = (System::isHandheld && opens(true)) || opens(false);  // without the app, the browser
  if (!isOpen) ModalConfig::PopFailure();
}

}  // namespace

QUrl FanMenuCommunity_Slide::LinkTo(const QString& kind, const QString& id, bool hasApp) {
  static const QRegularExpression idForm("^[A-Za-z0-9._-]+$");
  // The id becomes part of an address, so an empty one or one with a slash or blank gives an empty
  // QUrl.
  if (!idForm.match(id).hasMatch()) return {};
  if (hasApp) return "fb://" + kind + "/" + id;
  return QString(network) + (kind == "group" ? "/groups/" : "/") + id;
}

void FanMenuCommunity_Slide::OnShow() {
  hero->showOwn();
  hero->figure->setPlainText(ownFranchise().nameMed);
  hero->note->setPlainText(ownClub().name);
  waiting->Load<CommunityLinks>({"user/get-community-links"}, [this](const CommunityLinks& links) { OnData(links); });
}

void FanMenuCommunity_Slide::OnData(const CommunityLinks& links) {
  // A national group alone does not count as data, so the buttons stay unwired then.
  if (links.isEmpty()) return waiting->ShowEmpty(text("Game/Error/NoDataAvailable"));
  // The ids are copied, since the clicks come after this reference has ended.
  news->ButtonClick = [page = links.news] { open("page", page); };
  engDebate->ButtonClick = [group = links.international] { open("group", group); };
  localDebate->ButtonClick = [group = links.national] { open("group", group); };
  const QString& language = DataManager::Instance().LANGUAGE;
  localDebate->setActive(!links.national.isEmpty() && language == nationalLanguage);
  nationalityLocal->setSprite(ConfigManager::Instance().flagConfig.GetFlagSpriteFromLanguage(language));
  // std::exchange returns the old value, so the frame enters with the first data and not again on
  // later loads.
  if (!std::exchange(isIn_, true)) enterFromLeft(*frameHolder);
}
