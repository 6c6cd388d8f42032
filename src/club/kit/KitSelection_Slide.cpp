/*
 * Lets the user edit one of his club's three kits and sends the result to the server. The page
 * options say which kit it is; its saved version comes with the user's settings and goes to the
 * selector, which holds the edited kit until confirm asks for it. A granted order first updates
 * the own club from the reply and then leads back.
 */
#include "club/kit/KitSelection_Slide.h"

#include "account/OwnClub.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/whenUncovered.h"
#include "ui/orders/Order.h"

namespace {

using KIT_TYPE = KitSelection_Slide::KIT_TYPE;

struct OwnKits {
  static constexpr auto call = "user/get-settings";

  Zarvo::FullClubKit kits;
};

void read(const Json& json, OwnKits& own) { Members{json.at("club")}("kits", own.kits); }

std::optional<Zarvo::ClubKit> kitOf(const Zarvo::FullClubKit& kits, KIT_TYPE type) {
  return type == KIT_TYPE::PRIMARY ? kits.primary : type == KIT_TYPE::SECONDARY ? kits.secondary : kits.keeper;
}

/// What was designed. The club's own colours follow from it, and the server wants a "#" before each.
Zarvo::ClubKit forServer(const Zarvo::ClubKit& designed) {
  // Begins with the default kit, so that whatever isn't copied below keeps its default.
  Zarvo::ClubKit kit = Zarvo::ClubKit::CreateDefault();
  kit.polo_collar = designed.polo_collar;
  for (const KIT_PANEL_TYPE type : {KIT_PANEL_TYPE::SHIRT, KIT_PANEL_TYPE::SHORTS, KIT_PANEL_TYPE::SOCKS}) {
    const KitPart& part = KitPart::of(type);
    kit.*part.pattern = designed.*part.pattern;
    // An existing "#" is taken off first, so "ff0000" and "#ff0000" both become "#ff0000".
    for (const auto colour : part.colours) kit.*colour = "#" + QString(designed.*colour).remove('#');
  }
  return kit;
}

QString nameOf(KIT_TYPE type) {
  // Indexed by the enum's value, so the order must follow KIT_TYPE: SECONDARY is 1 and gives
  // "secondary".
  static constexpr std::array names{"primary", "secondary", "keeperary"};
  return names[std::size_t(type)];
}

}  // namespace

KIT_TYPE KitSelection_Slide::KitType() { return PageManager::Instance().GetPageOptions().Get<KitPage>().kit; }

QString KitSelection_Slide::GetSlideName() const {
  static constexpr std::array terms{"Clubs/Home kit", "Clubs/Away kit", "Clubs/Goalkeeper kit"};
  return text(terms[std::size_t(KitType())]);
}

void KitSelection_Slide::OnShow() {
  // A kit that was never saved arrives as an empty optional, and the selector then begins with a
  // shuffled one.
  waiting->LoadOnce<OwnKits>([this](const OwnKits& own) { kitSelector->SetSelector(kitOf(own.kits, KitType())); });
  confirm->ButtonClick = [this] { SendKit(); };
  cancel->ButtonClick = [] { PageManager::Instance().GoBackHistory(); };
}

void KitSelection_Slide::SendKit() {
  error->setActive(false);
  const QString kit = QString::fromStdString(forServer(kitSelector->GetKit()).ToJson().dump());
  // The QPointer is null once the slide is destroyed, so a late answer still updates the own club
  // but no longer goes back.
  const auto wear = [editor = QPointer(this)](const Json& reply) {
    takeOwnClub(dataOf(reply));
    if (editor) whenUncovered(*editor, [] { PageManager::Instance().GoBackHistory(); });
  };
  const auto sayWhy = [this](const Order::Refusal& refusal) {
    refusal.says("kits_too_similar") ? error->setActive(true) : refusal.tell();
  };
  placeOrder({.call = {"club/set-kit", {{"type", nameOf(KitType())}, {"kit", kit}}},
              .ifLost = Order::setAgain,
              .button = confirm,
              .onGranted = {PageManager::Instance(), wear},
              .onRefused = {*this, sayWhy}});
}
