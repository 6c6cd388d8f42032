#include "shop/specials/SpecialShopProductPrefab.h"

#include "account/DataManager.h"
#include "account/PlayerPrefsHelper.h"
#include "core/config/ConfigManager.h"
#include "core/config/PageState.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/Numbers.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "services/offers/OffersManager.h"
#include "shop/counter/Shop_Modal.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/modals/StaffModal_ModalContent.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/goTo.h"
#include "ui/orders/Order.h"

namespace {

using enum PlayerPrefsEvent;

/// The first gift comes before everything else.
bool isFirstGiftOver() {
  return PlayerPrefsHelper::IsComplete(SHOP_FIRST_BIWEEKLY_GIFT_CLAIMED) &&
         PlayerPrefsHelper::IsComplete(SHOP_FIRST_BIWEEKLY_GIFT_FIRST_SHOP_REDIRECT);
}

/// A sale may have begun since the user saw the chest: the price is the one that the shop told last.
const ProofFor offers{
    "shop/claim-timed-offer", {.words = isInClub.words, .title = "Game/Shop/Shop"}, [](const Order& order) {
      if (order.shownFigure == 0) return Order::claimAgain(isInClub);
      const auto isPaid = [key = order.field("type"), shown = order.shownFigure](const Json&, const Purse& purse,
                                                                                 const Json& before) {
        const auto shop = recordFrom<ShopReply>(before);
        const SpecialOffer* chest = shop.special(key);
        return purse.hasPaid(chest ? chest->cost : shown);
      };
      return proofFrom<Json>({"user/session-info"}, isPaid);
    }};

}  // namespace

void SpecialShopProductPrefab::SetOffer(const SpecialOffer& offer) {
  offer_ = offer;
  isOff_ = !offer.isAvailable;
  if (!offer.valueSticker.isEmpty()) timesValue_ = ::text("Game/Shop/Xvalue").replace("[amount]", offer.valueSticker);
  if (key == "videos") SetSpecialShopVideo();
  if (key == "offerwall") SetSpecialShopOfferwall();
  if (key == "gift1") SetSpecialShopCredits();
  if (key.startsWith("chest")) SetSpecialShopChest();
  if (key == "crosspromo") SetSpecialShopCrossPromo();
  Q_EMIT changed();
}

void SpecialShopProductPrefab::ToggleAvailability(bool isOn) {
  isOff_ = !isOn;
  button->SetInteractable(isOn);
  Q_EMIT changed();
}

// --- Films and tasks ---

void SpecialShopProductPrefab::SetSpecialShopVideo() {
  title_ = ::text("Game/Offers/Rewarded videos");
  text_ = ::text("Game/Offers/watchandearn");
  if (!offer_.isAvailable || !isFirstGiftOver()) return ToggleAvailability(false);
  OffersManager& offers = OffersManager::Instance();
  offers.OnVideoAvailabilityChanged.add(*this, [this] { UpdateRewardedVideo(); });
  button->ButtonClick = [&offers] { offers.ShowRewardedVideo(); };
  UpdateRewardedVideo();
}

void SpecialShopProductPrefab::UpdateRewardedVideo() {
  const OffersManager& offers = OffersManager::Instance();
  ToggleAvailability(offers.IsVideoAvailable() && offers.VideoOfferable());
}

void SpecialShopProductPrefab::SetSpecialShopOfferwall() {
  title_ = ::text("Game/Offers/Offerwall");
  text_ = ::text("Game/Offers/Complete tasks");
  if (!offer_.isAvailable || !isFirstGiftOver()) return ToggleAvailability(false);
  OffersManager& offers = OffersManager::Instance();
  offers.OnOfferWallAvailabilityChanged.add(*this, [this] { UpdateOfferWall(); });
  button->ButtonClick = [&offers] { offers.ShowOfferwall(); };
  offers.CheckOfferwall();
  UpdateOfferWall();
}

void SpecialShopProductPrefab::UpdateOfferWall() {
  ToggleAvailability(OffersManager::Instance().IsOfferwallAvailable());
}

// --- The gift and the chests ---

void SpecialShopProductPrefab::SetSpecialShopCredits() {
  button->SetLabel(::text(offer_.isAvailable ? "Game/Claim" : "Game/Claimed"));
  button->SetInteractable(offer_.isAvailable);
  button->ButtonClick = [this] { ClaimSpecialOffer(*button); };
}

void SpecialShopProductPrefab::SetSpecialShopChest() {
  sprite_ = ConfigManager::Instance().rarityConfig.GetChest(offer_.rarity);
  title_ = LocalizeHelper::GetChestName(offer_.rarity);
  if (isOff_) text_ = ::text("Players/Training/ReOpens_soon");
  button->setActive(offer_.isAvailable);
  button->SetLabelZarvo(offer_.cost);
  button->useConfirm = false;  // a question opens instead of a second press
  button->SetInteractable(isFirstGiftOver());
  button->ButtonClick = [this] {
    if (offer_.cost > DataManager::Instance().ZARVO) return ModalConfig::PopMissingCredits();
    ShowConfirm(offer_, [this](MainButton& yes) { ClaimSpecialOffer(yes); });
  };
  if (isOff_ || offer_.costBefore.isEmpty()) return;
  costBefore_ = offer_.costBefore;
  if (!offer_.discount.isEmpty()) percent_ = UtilityFunctions::PerCent("-" + offer_.discount);
}

void SpecialShopProductPrefab::ClaimSpecialOffer(MainButton& pressed) {
  const auto reveal = [offer = offer_](const Json& reply) {
    const bool isUncounted = topBar().delayZarvoCount;  // unless another page has come
    if (offer.cost > 0 && isUncounted)
      topBar().AnimateZarvoLabel(topBar().buttonZarvo->currentlyDisplayed() - offer.cost);
    const bool isFirst = PlayerPrefsHelper::IsFirstTime(SHOP_FIRST_BIWEEKLY_GIFT_FIRST_SHOP_REDIRECT);
    if (isFirst) markDone(TutorialEvent::SHOP_REWARD_EVENT);
    openModal(RewardsModal{.data = reply,
                           .chestAmount = offer.key == "gift1" ? 0 : 3,
                           .rarity = qMax(1, offer.rarity),
                           .leadsOn = false},
              News::openNext);
    if (!isFirst) return;
    News::keep(
        StaffNews{staffNews(StaffMembers::SECRETARY, ::text("Staff/Staff_modals/use_credits"), "Misc/Buttons/Got It")});
    Shop_Modal::LoadAgain(ShopSection::FIRST);
  };
  const auto isAsGood = [shown = offer_](const ShopReply& now) {
    const SpecialOffer* chest = now.special(shown.key);
    return chest && chest->cost <= shown.cost && chest->rarity >= shown.rarity;
  };
  const auto sayWhy = [told = OnClaimed](const Order::Refusal& refusal) {
    refusal.tell();
    PlayerPrefsHelper::MarkAsComplete(SHOP_FIRST_BIWEEKLY_GIFT_FIRST_SHOP_REDIRECT);  // the lesson can't go on
    told();
  };
  placeOrder({.call = {"shop/claim-timed-offer", {{"type", key}}},
              .ifLost = offers,
              .onlyIf = offer_.cost > 0 ? proofFrom<ShopReply>(shopQuestion(), isAsGood) : OrderProof(),
              .shownFigure = offer_.cost,
              .button = &pressed,
              .brings = reveal,
              .onGranted = {OnClaimed, [told = OnClaimed] { told(); }},
              .onRefused = OnClaimed.with<const Order::Refusal&>(sayWhy)});
}

// --- The codes of other games ---

void SpecialShopProductPrefab::SetSpecialShopCrossPromo() {
  const qint64 most = qMax<qint64>(1, qMax(offer_.claimed, offer_.total));
  share_ = double(offer_.claimed) / double(most);
  text_ = ::text("Game/Shop/collectedbartxt")
              .replace("[amounttotal]", " " + UtilityFunctions::FormatNumber(double(most)))
              .replace("[amount]", UtilityFunctions::FormatNumber(double(offer_.claimed)) + " ");
  isOff_ = false;
  button->SetInteractable(isFirstGiftOver());
  button->ButtonClick = wayTo(PageState::Page_Cross_Promo);
}
