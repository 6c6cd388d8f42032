/*
 * Sells World Tour tickets and the globetrotter in a modal. openTicketShop fetches the offers and
 * opens the modal with them; Set shows them and asks again whenever a time in them runs out.
 * ShowOffers keeps the latest offers in offers_, which the labels, the buttons and Buy then read,
 * so it must run before any of these. Each purchase goes through Buy, which ties the order to the
 * price on show. Where the outcome of an order is in doubt, the proofs at the top compare the
 * offers before and after.
 */
#include "competitions/tour/tickets/WorldTourTickets_ModalContent.h"

#include "core/config/PageState.h"
#include "core/net/APICallManager.h"
#include "core/sound/SoundConfig.h"
#include "core/util/Replies.h"
#include "core/util/SpriteHelper.h"
#include "platform/Translations.h"
#include "services/offers/DeltaDNA_Engage.h"
#include "services/offers/OffersManager.h"
#include "ui/navigation/LoadingSpinner.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/Order.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

// Opening the shop, refreshing the modal, checking a price and proving a purchase all ask this one
// question, so they all read the same TicketOffers.
APICallManager::Call question() { return {"world-tour/get-world-tour", {{"start", "1"}}}; }

// The price of all missing tickets together: 3 missing at 5 credits each cost 15. The label of the
// centre button shows the same product, so the two must change together.
int priceOfFilling(const TicketOffers& now) { return now.missing() * now.creditsEach; }
int priceOfGlobetrotter(const TicketOffers& now) { return now.globetrotterCredits; }

// How to find out whether tickets were bought. More tickets prove nothing, since free ones come with time. The number
// bought today does, until the next day begins at 0 again.

std::optional<bool> arePaidWithCash(const TicketOffers& now, const Purse&, const TicketOffers& before) {
  // With 2 bought for cash before, a 3 now proves the purchase. If the number has not risen,
  // tickets decide: no more than before means nothing was bought, while more of them may be free
  // ones or bought ones whose count began again at 0, so the answer stays open.
  if (now.cashToday > before.cashToday) return true;
  return now.tickets > before.tickets ? std::nullopt : std::optional(false);
}

// Where the count for credits has not risen, the purse is asked whether the price was paid. That
// price must come from the offers before the order: once 3 missing tickets are filled, the present
// offers would give 0.
std::optional<bool> areFilled(const TicketOffers& now, const Purse& purse, const TicketOffers& before) {
  return now.creditsToday > before.creditsToday ? true : purse.hasPaid(priceOfFilling(before));
}

std::optional<bool> isGlobetrotter(const TicketOffers& now, const Purse& purse, const TicketOffers& before) {
  // Only the change from not having it to having it counts, as one that was already running proves
  // nothing about this order.
  const bool isNew = now.hasGlobetrotter() && !before.hasGlobetrotter();
  // The condition reads as (isNew || more credits today) ? true : hasPaid, since ?: binds more
  // loosely than ||. The price again is the one from before the order.
  return isNew || now.creditsToday > before.creditsToday ? true : purse.hasPaid(priceOfGlobetrotter(before));
}

// Both ticket buttons use the same path, so the order's own pay_cash field tells which proof fits:
// the cash button sends "1", the fill button "false".
const ProofFor tickets{"world-tour/buy-tickets", isInClub, [](const Order& order) {
                         const bool isForCash = order.field("pay_cash") == "1";
                         return proofFrom<TicketOffers>(question(), isForCash ? arePaidWithCash : areFilled);
                       }};
const ProofFor globetrotters{"world-tour/buy-globetrotter", isInClub,
                             [](const Order&) { return proofFrom<TicketOffers>(question(), isGlobetrotter); }};

}  // namespace

void openTicketShop() {
  PageManager::ShowLoadingOverlay();
  // Being static, the owner outlives this function, so the reply still finds it when it arrives
  // later.
  static const Owner shop;
  const auto onReply = [](const Json& reply) {
    if (!PageManager::Instance().loadingSpinner->IsShown()) return;  // the user has stopped waiting
    PageManager::HideLoadingOverlay();
    // The overlay is gone by now in either case, but the shop opens only over the World Tour page,
    // not over one the user has moved on to.
    if (PageManager::Instance().CurrentPageState != PageState::Page_New_World_Tour) return;
    const auto offers = dataIn<TicketOffers>(reply);
    // Offers that cannot be read from the reply end in the failure message instead of an empty
    // shop.
    offers ? openModal(WorldTourTicketsModal{*offers}) : ModalConfig::PopFailure();
  };
  APICallManager::Call call = question();
  call.tellsUser = true;
  APICallManager::Instance().Ask(call, {shop, onReply});
}

void WorldTourTickets_ModalContent::Set(const WorldTourTicketsModal& opened) {
  // The offers go stale by themselves at two moments: when the globetrotter runs out and when the
  // next free ticket comes. The earlier one decides when to ask again.
  const auto whenDue = [](const TicketOffers& offers) {
    return soonest({offers.globetrotterExpiresIn, offers.nextTicketIn});
  };
  // Returns the next due time from the fresh offers, so each refresh sets the moment of the one
  // after it.
  const auto refresh = dataTo<TicketOffers>([this, whenDue](const TicketOffers& offers) {
    ShowOffers(offers);
    return whenDue(offers);
  });
  ShowOffers(opened.offers);
  refreshWhenDue(*this, question(), refresh, whenDue(opened.offers));
  Zarvo::DeltaDNA_Engage::Engage(Zarvo::DeltaDNA_Engage::DecisionPoints::REWARDED_VIDEO_WORLD_TOUR);
}

void WorldTourTickets_ModalContent::ShowOffers(const TicketOffers& offers) {
  // Stored first, because SetGlobetrotter, UpdateVideoButton and the click handlers take their
  // figures from offers_ and not from the parameter.
  offers_ = offers;
  missing_ = offers_.missing();
  Q_EMIT changed();
  ticketCenterHeader->setText(translations().counted("Tournaments/amount tickets", "[amount]", missing_));
  // The first arg() fills %1 and %2 together; each later one fills the lowest number still left,
  // so their order matters. With 2 of 5 for cash and 10 of 30 for credits the line ends in "2 /
  // 5", the coin and "10 / 30".
  footer->setText(QStringLiteral("%1 %2 %3 / %4   %5 %6 / %7")
                      .arg(text("Tournaments/worldtour_buyticketcap"), SpriteHelper::CASH_NOTES)
                      .arg(offers_.cashToday)
                      .arg(offers_.cashMaxPerDay)
                      .arg(SpriteHelper::CREDIT_COIN)
                      .arg(offers_.creditsToday)
                      .arg(offers_.creditsMaxPerDay));
  buttonBuyTicketsWithCash->SetLabelCash(offers_.cashEach);
  // The handler is set anew with every refresh, but it reads offers_ only when clicked, so Buy
  // starts from the offers then on show.
  buttonBuyTicketsWithCash->ButtonClick = [this] {
    Buy({.call = {"world-tour/buy-tickets", {{"amount", "1"}, {"pay_cash", "1"}}}, .ifLost = tickets},
        *buttonBuyTicketsWithCash, [](const TicketOffers& now) { return now.cashEach; });
  };
  ticketCenterButton->SetLabelZarvo(missing_ * offers_.creditsEach);
  ticketCenterButton->SetInteractable(offers_.canBuy());
  ticketCenterButton->ButtonClick = [this] {
    Buy({.call = {"world-tour/buy-tickets", {{"amount", "fill"}, {"pay_cash", "false"}}}, .ifLost = tickets},
        *ticketCenterButton, priceOfFilling);
  };
  SetGlobetrotter();
  UpdateVideoButton();
}

// The button to buy and the sign that it is active exclude each other. As this runs on every
// refresh, an expired globetrotter brings the button back.
void WorldTourTickets_ModalContent::SetGlobetrotter() {
  const bool isActive = offers_.hasGlobetrotter();
  globetrotterActive->setActive(isActive);
  ticketRightButton->setActive(!isActive);
  ticketRightButton->SetLabelZarvo(offers_.globetrotterCredits);
  ticketRightButton->ButtonClick = [this] {
    Buy({.call = {"world-tour/buy-globetrotter"}, .ifLost = globetrotters}, *ticketRightButton, priceOfGlobetrotter);
  };
  if (!isActive) return;
  const QString minutes = text("Misc/Time/minutes.abbr");
  globetrotterCountdown->SetSplitterText(text("Misc/Time/days.abbr") + " ", text("Misc/Time/hours.abbr") + " ",
                                         minutes + " ", "");
  globetrotterCountdown->HideSeconds = true;
  // Below 120 seconds the countdown shows "<2" and the abbreviation for minutes instead of a
  // figure. The limit and the text say the same thing and must be changed together.
  globetrotterCountdown->overrideTextWhenTimeLessThanValue = true;
  globetrotterCountdown->valueToCheck = 120;
  globetrotterCountdown->overridingText = "<2" + minutes;
  globetrotterCountdown->ResetSeconds(offers_.globetrotterExpiresIn).Play();
}

// --- A film for a ticket ---

void WorldTourTickets_ModalContent::onEnable() {
  // A film can become available or vanish while the modal is open. The listener is registered
  // under this modal, and onDisable removes it by the same key.
  OffersManager& videos = OffersManager::Instance();
  videos.OnVideoAvailabilityChanged.add(*this, [this] { UpdateVideoButton(); });
}

void WorldTourTickets_ModalContent::onDisable() { OffersManager::Instance().OnVideoAvailabilityChanged.remove(*this); }

// Chooses what the left place offers: the film if there is one to be had, otherwise a ticket for
// cash. It runs after new offers as well as after a change in available videos, since the choice
// depends on both.
void WorldTourTickets_ModalContent::UpdateVideoButton() {
  OffersManager& videos = OffersManager::Instance();
  // An available video is not enough: without a transaction id for the ticket the film is not
  // offered, and the cash button stays.
  const bool isOffered = videos.IsVideoAvailable() && !videos.TicketTransactionId.isEmpty();
  const bool hasVideo = isOffered && offers_.canBuy() && offers_.isVideoAllowed;
  ticketLeftButton->setActive(hasVideo);
  buttonBuyTicketsWithCash->setActive(!hasVideo);
  buttonBuyTicketsWithCash->SetInteractable(offers_.canBuyForCash());
  // Full tickets override either description, whatever the button beside it would offer.
  const auto describe = [this](Label& description, const char* offer) {
    description.setTerm(offers_.isFull() ? "Tournaments/worldtour_ticketsfull" : offer);
  };
  describe(*ticketLeftDescription,
           hasVideo ? "Tournaments/worldtour_ticketbuyvideo" : "Tournaments/worldtour_ticketbuy1");
  describe(*ticketCenterDescription, "Tournaments/worldtour_ticketbuymax");
  ticketLeftButton->ButtonClick = [&videos] { videos.ShowTicketVideo(); };
}

// --- Buying ---

void WorldTourTickets_ModalContent::Buy(Order order, MainButton& button, const Price& price) {
  // The price is worked out now and kept, since a refresh may replace offers_ while the order is
  // under way. If 15 was shown, a current price of 10 passes and 20 does not; a free ticket
  // arriving meanwhile only makes filling cheaper.
  const auto isAsCheap = [price, shown = price(offers_)](const TicketOffers& now) { return price(now) <= shown; };
  // Closing belongs to the modal, but the sound and the reload below belong to the PageManager, so
  // they do not depend on the modal still being there.
  const Callback<> close{*this, [this] { Close(); }};
  const auto showTickets = [close] {
    sounds().inboxClaimCredits.Play();
    close();
    PageManager& pages = PageManager::Instance();
    if (pages.CurrentPageState == PageState::Page_New_World_Tour) pages.ReloadPage();
  };
  order.onlyIf = proofFrom<TicketOffers>(question(), isAsCheap);
  // The sum covers both currencies because cash and credit purchases both come through here.
  order.shownFigure = offers_.cashToday + offers_.creditsToday;
  order.button = &button;
  order.onGranted = {PageManager::Instance(), showTickets};
  placeOrder(std::move(order));
}
