/*
 * Lets the user choose the great club that he supports, and pays for the change. Set loads the
 * offer, ShowData fills the lists, a tap on a club leads to Choose, and the confirm button runs
 * Change. That asks first whether the club is already chosen and only then places the order. Its
 * outcomes are bound to the PageManager instead of this window, so that they still count when the
 * window has been closed.
 */
#include "fans/support/FranchiseFan_ModalContent.h"

#include "account/OwnClub.h"
#include "account/Stored.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "records/clubColour.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/Order.h"

namespace {

/// Tells the whole client which great club is supported from now on.
void remember(Zarvo::Club club, const Zarvo::Franchise& chosen) {
  // What the server names wins; the choice only fills in a franchise or a kit that is missing. The
  // id is then taken from the franchise, so that the two agree.
  if (!club.franchise) club.franchise = chosen;
  if (!club.franchise->kit) club.franchise->kit = chosen.kit;
  club.franchiseId = club.franchise->id;
  takeOwnClub(club);
}

APICallManager::Call question() { return {"club/get-franchises"}; }

/// The own club, which names the one that it supports.
struct Supporter {
  std::optional<Zarvo::Club> club;
};

void read(const Json& json, Supporter& supporter) { Members{json}("club", supporter.club); }

// Somebody without a club has chosen nothing, whatever id is asked for.
bool isChosen(qint64 franchise, const Supporter& now) { return now.club && now.club->franchiseId == franchise; }

// When the answer to an order is lost, the user's settings tell whether it went through: the id in
// the order is compared with the one that his club has now.
const ProofFor choices{"club/set-franchise", isInClub, [](const Order& order) {
                         const qint64 franchise = order.field("franchise_id").toLongLong();
                         return proofFrom<Supporter>({"user/get-settings"}, [franchise](const Supporter& now) {
                           return isChosen(franchise, now);
                         });
                       }};

void reportFirstChoice() {
  // Later changes are not reported, since the stored mark lets only the first one through.
  if (StoredOnce("first_fan_of_franchise").isFirst()) Orvane_DeltaDNA::SendTutorialEvent(3, 7, 20);
}

}  // namespace

void FranchiseFan_ModalContent::Set(const FranchiseFanModal&) {
  confirm->setActive(false);
  btnCancel->ButtonClick = [this] { confirm->setActive(false); };
  btnConfirm->ButtonClick = [this] { Change(); };
  lists->SelectClub = [this](const Zarvo::Franchise& franchise) { Choose(franchise); };
  waiting->LoadOnce<FranchiseOffer>(question(), [this](const FranchiseOffer& offer) { ShowData(offer); });
}

void FranchiseFan_ModalContent::ShowData(const FranchiseOffer& offer) {
  *franchises = offer.franchises;
  price_ = offer.price;
  // This must come before the popular clubs, whose ids are looked up among the clubs stored here.
  lists->FillScrollerCountries(franchises->byCountry, franchises->countries);
  lists->FillPopularClubs(franchises->popular);
}

void FranchiseFan_ModalContent::Choose(const Zarvo::Franchise& franchise) {
  currentFranchise_ = franchise;
  shirt->setKit(franchise.kit);
  clubName->setPlainText(franchise.name);
  colour_ = colourOf(franchise.kit);
  Q_EMIT chosen();
  // The own club can be looked at but not confirmed. For another one the button shows the price,
  // or a plain word when the change is free.
  const bool isOwn = franchise.id == ownClub().franchiseId;
  btnConfirm->SetInteractable(!isOwn);
  if (isOwn)
    btnConfirm->SetLabel(text("Clubs/Supporting"));
  else if (price_ > 0)
    btnConfirm->SetLabelZarvo(price_);
  else
    btnConfirm->SetLabel(text("Misc/Buttons/Select"));
  confirm->setActive(true);
  confirm->setOpacity(0);
  tween::fadeTo(*confirm, 1, 0.2);
}

void FranchiseFan_ModalContent::Change() {
  const Callback<> close{*this, [this] { Close(); }};
  // Everything needed is copied, because the window may be gone when the answer comes.
  const auto takeOver = [chosen = currentFranchise_, close,
                         page = PageManager::Instance().CurrentPageState](const Supporter& now) {
    reportFirstChoice();
    if (now.club) remember(*now.club, chosen);
    close();
    // If the user has moved on to another page meanwhile, that one is left alone.
    if (PageManager::Instance().CurrentPageState == page) PageManager::Instance().ReloadPage();
  };
  // The price that was shown is the highest he agreed to: after 50, a price of 40 passes and 60
  // stops the order. A reply that names no price counts as unchanged.
  const auto isAsCheap = [price = price_](const Json& now) {
    int cost = price;
    Members{now}("set_franchise_price", cost);
    return cost <= price;
  };
  const auto refuse = [window = QPointer(this)](const Order::Refusal& refusal) {
    if (refusal.wasAnswered()) reportFirstChoice();
    refusal.tell();
    // The user has been told by now; what follows needs the window. Only news puts the question
    // away and loads the offer again, while after another refusal he can simply try once more.
    if (!window) return;
    window->btnConfirm->SetBusy(false);
    if (!refusal.isNews()) return;
    window->confirm->setActive(false);
    window->waiting->Reload();
  };
  const Order order{.call = {"club/set-franchise", {{"franchise_id", QString::number(currentFranchise_.id)}}},
                    .ifLost = choices,
                    .onlyIf = proofFrom<Json>(question(), isAsCheap),
                    .button = btnConfirm,
                    .onGranted = {PageManager::Instance(), takeOver},
                    .onRefused = {PageManager::Instance(), refuse}};
  // If it was already chosen on another device, the change must not be paid again.
  const auto isOther = [id = currentFranchise_.id](const Supporter& now) { return !isChosen(id, now); };
  const auto showChosen = [takeOver, refuse](const Order::Refusal& refusal) {
    // Changed means here that the club is chosen already. It is taken over as if just granted, but
    // no order is placed.
    if (refusal.why != Order::Refusal::Why::Changed) return refuse(refusal);
    takeOver(recordFrom<Supporter>(dataOf(refusal.reply)));
    refusal.tell();
  };
  // The button is busy from the check on, not just from the order, which follows only after a
  // reply.
  btnConfirm->SetBusy(true);
  checkOffer(proofFrom<Supporter>({"user/get-settings"}, isOther),
             {PageManager::Instance(), [order](const Json&) { placeOrder(order); }},
             {PageManager::Instance(), showChosen});
}
