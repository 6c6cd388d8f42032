/*
 * Runs the shop window: it asks the server what is sold, leaves out what the store doesn't have,
 * and builds signs and one open shelf from the rest. GetData loads and keeps refreshing, OnData
 * rebuilds the window from a reply, and OpenSection fills the shelf for one place. shop_.sections,
 * shopTabs_ and current_ share the same index and have to change together. Purchases, changed
 * offers and LoadAgain lead back to GetData, and opened_.section remembers where to return. While
 * isGuided_ is set, OpenSection does nothing.
 */
#include "shop/counter/Shop_Modal.h"

#include "account/DataManager.h"
#include "account/PlayerPrefsHelper.h"
#include "core/config/Config.h"
#include "core/util/DateAndTimeHelper.h"
#include "core/util/Replies.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"
#include "players/PlayerCard.h"
#include "services/offers/DeltaDNA_Engage.h"
#include "services/store/ShopManager.h"
#include "services/support/Orvane_Helpshift.h"
#include "shop/products/ShopShelf.h"
#include "shop/specials/SpecialShelf.h"
#include "ui/chrome/Alerts.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/lessons/TutorialProgress.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

using enum PlayerPrefsEvent;

// SPECIAL doesn't get here, because OpenSection chooses its shelf itself. Credits and cash share
// the default.
const char* shelfOf(ShopSection::SectionType type) {
  switch (type) {
    case ShopSection::FIRST:
    case ShopSection::PRE_CREDITS:
      return "PackShelf";
    case ShopSection::BUNDLES:
      return "BundleShelf";
    case ShopSection::LOYALTY:
      return "LoyaltyShelf";
    case ShopSection::PLAYERS:
      return "PlayerShelf";
    default:
      return "CreditsShelf";
  }
}

// Works on its own copy, since keep() removes entries and the callers hold a const reply.
ShopReply whatIsSold(ShopReply reply) {
  // Makers also see what the store is yet to hear of.
  reply.keep([](const QString& sku) { return Config::DEBUG() || ShopManager::Instance().ProductExists(sku); });
  return reply;
}

bool isNewManager() {
  using namespace DateAndTimeHelper;
  return IsNewUser(NewUserTimeSpan::NEWER_THAN_DAYS_7, DataManager::Instance().CREATED_DATE);
}

}  // namespace

void Shop_Modal::Set(const ShopModal& opened) {
  opened_ = opened;
  // Has to be noted now: OpenSection later overwrites opened_.section with whatever is open.
  lacksCredits_ = opened.section == ShopSection::CREDITS;
  // When credits run out in the shop, it isn't opened a second time above itself.
  for (const SceneItem* other : Modal::Instance().Contents()) {
    if (other != this && qobject_cast<const Shop_Modal*>(other)) Modal::Instance().Close(*other);
  }
  topBar().KeepCurrenciesInView(*this, true);
  using namespace Zarvo::DeltaDNA_Engage;
  EngageWhenReady(*this, DecisionPoints::REWARDED_VIDEOS);
  markDone(TutorialEvent::SHOP_OPENED_FIRST_TIME);
  helpButton->ButtonClick = Orvane_Helpshift::ShowHelp;
  // At either end this asks for place -1 or for one past the last; OpenSection ignores both.
  OnSwipeLeft = swipeArrowLeft->ButtonClick = [this] { OpenSection(current_ - 1); };
  OnSwipeRight = swipeArrowRight->ButtonClick = [this] { OpenSection(current_ + 1); };
  ShopManager::Instance().OnPurchaseComplete.add(*this, [this](const auto&, const Json&) { GetData(); });
  ShopManager::Instance().OnOfferChanged.add(*this, [this] {
    PlayerCard::ClosePlayerCard3D();
    GetData();
  });
  // Comes after the handlers above, so that a purchase which is completed by this check also loads
  // the shop again.
  ShopManager::Instance().CheckOpenPurchases();
  // whatIsSold asks the store which products exist, so the first load waits for the store, unless
  // it is ready or there is nothing to load it with.
  if (ShopManager::Instance().IsInitialized() || !topBar().loadStore) return GetData();
  topBar().loadStore(Callback<>(*this, [this] { GetData(); }));
}

void Shop_Modal::LoadAgain(ShopSection::SectionType section) {
  auto* shop = Modal::Instance().Find<Shop_Modal>();
  if (!shop) return;
  // OnData reads this when the reply arrives. With NONE the section that was opened last stays
  // noted.
  if (section != ShopSection::NONE) shop->opened_.section = section;
  shop->GetData();
}

void Shop_Modal::itemChange(ItemChange change, const ItemChangeData& data) {
  CustomSwipe::itemChange(change, data);
  const bool isAbout = change == ItemEnabledHasChanged || change == ItemVisibleHasChanged;
  if (isAbout && PageManager::IsInstantiated()) topBar().KeepCurrenciesInView(*this, isEnabled() && isVisible());
}

void Shop_Modal::GetData() {
  SetGuided(false);
  // For the later replies. One that differs only by the time that has passed doesn't rebuild
  // anything, so the open shelf stays as it is; the result says when the next offer ends.
  const auto refresh = dataTo<ShopReply>([this](const ShopReply& told) {
    const ShopReply reply = whatIsSold(told);
    if (!reply.looksLike(shop_)) OnData(reply);
    return reply.due();
  });
  waiting->LoadOnce<ShopReply>(shopQuestion(), [this, refresh](const ShopReply& told) {
    const ShopReply reply = whatIsSold(told);
    // The first reply after GetData is shown without comparing it, unlike those of the refresh.
    OnData(reply);
    refreshWhenDue(*waiting, shopQuestion(), refresh, reply.due());
  });
}

void Shop_Modal::OnData(const ShopReply& reply) {
  shop_ = reply;
  if (section_) section_->destroy();
  // A refresh gets here without passing through GetData, and a lock that is left from the gift
  // would make OpenSection return at once.
  SetGuided(false);
  if (shop_.sections.empty()) {
    return waiting->ShowEmpty(text("Game/Shop/Nothing to sell"), text("Misc/Buttons/Okay"), [this] { Close(); });
  }
  CreateShopTabs();
  // A user who came because he lacks credits sees credits, and may go when he has them, whatever else he buys. The
  // first gift waits for the next visit.
  const bool waitsWithGift = lacksCredits_ && shop_.hasGift();
  // For a user who lacks credits while there is a gift, IsFirstTime isn't even asked.
  const bool isFirstVisit = !waitsWithGift && PlayerPrefsHelper::IsFirstTime(SHOP_FIRST_BIWEEKLY_GIFT_CLAIMED);
  const bool beginsWithGift = isFirstVisit && shop_.hasGift() && isNewManager();
  // Until this is marked, the other tiles are locked for the first gift. It also has to be marked when the lesson
  // doesn't take place, or when the gift was granted but the answer was lost.
  const bool isGiftOver = isFirstVisit ? !beginsWithGift : !shop_.hasGift();
  if (isGiftOver) PlayerPrefsHelper::MarkAsComplete(SHOP_FIRST_BIWEEKLY_GIFT_FIRST_SHOP_REDIRECT);
  if (isFirstVisit && !lacksCredits_) opened_.section = ShopSection::SPECIAL;
  if (isFirstVisit) Alerts::ShowTransferNotif();
  // The section noted in opened_ goes before the one that the server selects. startSection copes
  // with one that is gone or has no sign.
  OpenSection(shop_.startSection(opened_.section == ShopSection::NONE ? shop_.selectedSection : opened_.section));
  // Must follow OpenSection: it looks for the gift on the open shelf, and its lock would keep any
  // section from opening.
  if (beginsWithGift) StartWithGift();
}

void Shop_Modal::CreateShopTabs() {
  for (ShopTab* old : shopTabs_) {
    if (old) old->destroy();
  }
  shopTabs_.clear();
  // Without this, OpenSection would take the same place in the new reply for the one already open
  // and leave it empty.
  current_ = -1;
  for (int i = 0; const ShopSectionReply& section : shop_.sections) {
    auto* tab = section.hasTab ? copyTemplate<ShopTab>("Shop/ShopTab", shopTabHolder) : nullptr;
    if (tab) {
      tab->SetShopTab(section.type, section.products.empty() ? QString() : section.products.back().getName());
      tab->ButtonClick = [this, i] { OpenSection(i); };
    }
    // Sections without a sign get a null entry, so that place i means the same here and in
    // shop_.sections.
    shopTabs_.push_back(tab);
    ++i;
  }
}

void Shop_Modal::OpenSection(int index) {
  if (index == current_ || index < 0 || index >= int(shop_.sections.size()) || isGuided_) return;
  const ShopSectionReply& section = shop_.sections[std::size_t(index)];
  // exchange stores the new place and returns the old one. From 1 to 3 the side is 1 and the shelf
  // comes from the right, from 3 to 1 it is -1 and comes from the left. After a reload the old
  // place is -1, so it comes from the right.
  const int side = index > std::exchange(current_, index) ? 1 : -1;
  if (section_) section_->destroy();
  const bool isSpecial = section.type == ShopSection::SPECIAL;
  section_ = qobject_cast<SceneItem*>(
      fillWithTemplate(QString("Shop/") + (isSpecial ? "SpecialShelf" : shelfOf(section.type)), shopSectionHolder));
  if (!section_) return;
  if (auto* shelf = qobject_cast<ShopShelf*>(section_)) shelf->showProducts(section.products);
  if (auto* shelf = qobject_cast<SpecialShelf*>(section_)) {
    shelf->ShowOffers(section.specials, {*this, [this] { GetData(); }});
  }
  section_->setLocalPosition({side * shopSectionHolder->width() / 4, 0});
  tween::moveXTo(*section_, 0, 0.2).ease(ease::outQuad);

  for (std::size_t i = 0; i < shopTabs_.size(); ++i) {
    if (shopTabs_[i]) shopTabs_[i]->SetActive(int(i) == index, shop_.sections[i].hasOffer);
  }
  SetOfferCountdown(section);
  opened_.section = section.type;  // the section to return to when the shop is loaded again
}

void Shop_Modal::SetOfferCountdown(const ShopSectionReply& section) {
  // The end is a point in time, the countdown wants what remains: an end at 1000 with the clock at
  // 940 runs for 60 seconds. At 0 there is no offer, and the countdown stays reset.
  const qint64 end = section.nextEnd();
  offerActive_ = end > 0;
  Q_EMIT changed();
  countdown->Reset();
  if (offerActive_) countdown->ResetSeconds(double(end - gameClock().unixTime())).Play();
}

void Shop_Modal::SetGuided(bool isGuided) {
  isGuided_ = isGuided;
  helpButton->SetInteractable(!isGuided);
  closeButton->SetInteractable(!isGuided);
  if (!isGuided) hand_.hide();
  // goesBack and goesOn depend on isGuided_ too, so QML has to read them again.
  Q_EMIT changed();
}

/// The first visit is about the free gift; until it is claimed nothing else can be done here.
void Shop_Modal::StartWithGift() {
  const auto* shelf = qobject_cast<SpecialShelf*>(section_);
  const SpecialShopProductPrefab* gift = shelf ? shelf->TileOf("gift1") : nullptr;
  // Leaves before anything is locked: with no gift to claim, the user would face a shop whose
  // close button is disabled.
  if (!gift) return;
  SetGuided(true);
  for (std::size_t i = 0; i < shopTabs_.size(); ++i) {
    // These signs aren't enabled again; CreateShopTabs replaces them with new ones at the next
    // rebuild.
    if (shopTabs_[i] && int(i) != current_) shopTabs_[i]->DisableButtonClick();
  }
  // The QPointer turns null if the button is destroyed within this half second.
  tween::after(*this, 0.5, [this, claim = QPointer(gift->button)] {
    if (claim) hand_.pointBeside(*claim);  // the shop may have looked again
  });
}
