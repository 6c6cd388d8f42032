// What the user can do with the player of a card.

#include "account/OwnClub.h"
#include "account/Stored.h"
#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "players/PlayerCard.h"
#include "players/TransferWishes.h"
#include "players/card/PlayerCardController3D.h"
#include "ui/chrome/CurrencyCounter.h"
#include "ui/chrome/TopAppBar.h"
#include "ui/effects/ParticleSpawner.h"
#include "ui/effects/Shaking.h"
#include "ui/navigation/OrvanePage.h"
#include "ui/navigation/PageManager.h"
#include "ui/orders/Order.h"

namespace {

// Names both the repeated look at the price and the delayed change of the label, so that one
// cancelling stops the two together.
constexpr auto fallingPrice = "price";
constexpr double hasFallen = 1.1;  // seconds, of trembling

/// Pages that show players who cannot be sold from there.
bool isSellingOutOfPlace(PageState page) {
  using enum PageState;
  static constexpr std::array pages{Page_MatchCenter, Page_Next_Match,    Page_Training,
                                    Page_PreMatch,    Page_Training_Camp, Page_Youth};
  return std::ranges::find(pages, page) != pages.end();
}

void flyCash(const SceneItem& from) {
  ParticleSpawner::StaticSpawner(from, topBar().buttonCash, ParticleType::Cash, 20, 0.5);
}

/// Loads the page behind the card again, which may still show the sold player; not if it listens to OnPlayerSold, or if
/// the user has left it.
void forgetHimOn(const QPointer<OrvanePage>& page) {
  constexpr double cardIsGone = 1.6;  // seconds
  PlayerDeals& deals = PlayerDeals::Instance();
  if (deals.OnPlayerSold.hasListeners()) return;
  // Waits on PlayerDeals and not on the card, which may be gone before the time is over.
  tween::after(deals, cardIsGone, [page] {
    PageManager& pages = PageManager::Instance();
    // The pointer becomes null when the page is destroyed, so this covers a page that no longer
    // exists as well as one that is no longer current.
    if (page && page == pages.CurrentPage) pages.ReloadPage();
  });
}

/// The new player needs a place in the line-up. But who is about to found another club goes on with that.
void leadToLineUp() {
  PageManager& pages = PageManager::Instance();
  if (pages.CurrentPageState != PageState::Page_ClubCreate) pages.ShowPage(PageState::Page_Tactics);
}

bool isMarketOpen() { return PageManager::Instance().CurrentPageState == PageState::Page_Transfer; }

}  // namespace

// The first match counts. A player of the own club is OWNED only while he isn't listed. A listed
// player can be bought just while the transfer page is open; the same player opened from another
// page is UNOWNED_AND_UNAVAILABLE.
PlayerCardController3D::CardStatus PlayerCardController3D::StatusOf(const Zarvo::Player& player) {
  if (player.IsForSaleInShop()) return CardStatus::PURCHASEABLE_SHOP;
  if (player.clubID == ownClub().id && !player.transfer) return CardStatus::OWNED;
  return player.transfer && isMarketOpen() ? CardStatus::PURCHASEABLE_TRANSFER : CardStatus::UNOWNED_AND_UNAVAILABLE;
}

void PlayerCardController3D::SetupButtons() {
  // Refills and refusals come through here again. Calls left from the last time would double the
  // price steps, and they read `player_.transfer`, which a new record may lack.
  tweens().cancelCalls(*this, fallingPrice);
  if (cardStatus_ == CardStatus::OWNED) {
    OfferTraining();
    return OfferSale();
  }
  for (DealCorner* deal : {skills->deal, contract->deal}) {
    if (cardStatus_ != CardStatus::UNOWNED_AND_UNAVAILABLE) {
      OfferPurchase(*deal);
    } else {
      deal->offer("go", "Players/Transfer/Search_for_similar", [this] { FindSimilarPlayer(); });
      // Elsewhere than on the market the search is offered without this message.
      if (isMarketOpen()) deal->say(text("Game/Shop/Not for sale now"));
    }
  }
  if (cardStatus_ != CardStatus::PURCHASEABLE_TRANSFER) return;
  constexpr double firstLook = 5, nextLooks = 15;  // seconds
  tween::every(
      *this, firstLook, nextLooks, [this] { ReducePrices(); }, fallingPrice);
}

void PlayerCardController3D::OfferTraining() {
  DealCorner& deal = *skills->deal;
  const qint64 cost = player_.trainingCost;
  // A cost below 0 means that there is no training to offer; a cost of 0 leaves the button without
  // a price.
  if (cost < 0) return deal.offerNothing();
  deal.offer("go", "Players/Training/Train", [this] { TrainPlayer(); });
  // An offer that is over goes before the price is worked out. The countdown below calls this
  // method again at its end, which then finds the offer over, shows the usual cost and starts no
  // new countdown.
  if (offer_ && offer_->endsAt <= gameClock().unixTime()) offer_.reset();
  if (cost > 0) deal.button->SetLabelZarvo(offer_ ? offer_->priceOf(cost) : cost);
  if (!offer_ || !offer_->counts(cost)) return;

  // An offer that brings more shows what is gained; any other shows the usual cost beside the
  // price on the button.
  if (offer_->bringsMore())
    deal.gain->setText(offer_->gain());
  else
    deal.before->setText(QString::number(cost));
  deal.showTimer(offer_->endsAt - gameClock().unixTime(), {}, [this] { OfferTraining(); });
}

void PlayerCardController3D::OfferSale() {
  if (isSellingOutOfPlace(PageManager::Instance().CurrentPageState)) return contract->deal->offerNothing();
  contract->deal->offer("danger", player_.IsRetired() ? "Players/Fire" : "Players/Transfer/Sell",
                        [this] { SellPlayer(); });
  // For a player who brings nothing the button shows no amount.
  if (player_.sellPrice > 0) contract->deal->button->SetLabelCash(player_.sellPrice);
}

// The status decides which record is read. StatusOf gives PURCHASEABLE_TRANSFER only to a player
// with a `transfer`, so that one can be used here without a test.
void PlayerCardController3D::OfferPurchase(DealCorner& deal) {
  const bool isInShop = cardStatus_ == CardStatus::PURCHASEABLE_SHOP;
  deal.offer("go", "Players/Transfer/Buy", [this] { BuyPlayer(); });
  if (isInShop)
    deal.button->SetLabelRealMoney(player_.FreeAgent->PriceString);
  else
    deal.button->SetLabelCash(player_.transfer->price);

  const qint64 end = isInShop ? player_.FreeAgent->expiresAt : player_.transfer->expiry;  // 0 when there is none
  if (end == 0) return;
  // On the market the price falls until the end: who waits for the lowest must know that the player goes then, too.
  const QString words = isInShop ? QString() : text("Players/Transfer/minpricein");
  // The reference to `deal` is kept by the countdown of that very corner. At the end the button
  // stays in its place but can't be used until the next `offer`.
  deal.showTimer(end - gameClock().unixTime(), words, [&deal] {
    deal.button->SetInteractable(false);
    deal.say(text("Game/Shop/Not for sale now"));
  });
}

/// The price on the transfer list goes on falling while the card is open.
void PlayerCardController3D::ReducePrices() {
  // The old price must be read before LowerPrice runs, since the animation needs both it and the
  // amount.
  const qint64 before = player_.transfer->price, amount = player_.transfer->LowerPrice();
  if (amount == 0) return;
  for (const DealCorner* deal : {skills->deal, contract->deal}) {
    ZarvoHelper::ShakeIt(amount, before, *deal->price, deal->button);
    // The new price is written after 1.1 seconds of trembling. It is read from `player_` at that
    // moment and not captured, so the label shows what holds then.
    tween::after(*this, hasFallen, [this, deal] {
      deal->button->SetLabelCash(player_.transfer->price);
    }).named(fallingPrice);
  }
  PlayerDeals::Instance().OnPlayerPriced.raise(player_);
}

void PlayerCardController3D::TrainPlayer() {
  // Lasts until `offer` resets the button. It also keeps a countdown that ends meanwhile from
  // offering the training anew during the request.
  skills->deal->button->SetBusy(true);
  const auto onAnswer = [this](const Answer& answer) {
    // Success needs the trained player as well; without him the answer is handled like a refusal.
    if (answer.isDone && answer.player) return OnTrainSuccess(*answer.player);
    lessons_.trainingRefused();
    OnRefused(answer);
  };
  PlayerDeals::Instance().TrainPlayer(player_, offer_, {*this, onAnswer});
}

void PlayerCardController3D::SellPlayer() {
  contract->deal->button->SetBusy(true);
  // The answer may come after the card is gone. So PlayerDeals is the receiver, the card is held
  // by a pointer that becomes null with it, and the player and the page are copied now. A sale
  // that is done is then told by TellOfSale, while a refusal passes without a word.
  const auto onAnswer = [card = QPointer(this), sold = player_,
                         page = PageManager::Instance().CurrentPage](const Answer& answer) {
    if (answer.isDone) forgetHimOn(page);
    if (!card && answer.isDone) PlayerDeals::TellOfSale(sold);
    if (card) answer.isDone ? card->OnSellSuccess() : card->OnRefused(answer);
  };
  PlayerDeals::Instance().SellPlayer(player_, {PlayerDeals::Instance(), onAnswer});
}

void PlayerCardController3D::BuyPlayer() {
  // Both sides offer the same purchase, so both buttons are blocked against a second tap.
  for (const DealCorner* deal : {skills->deal, contract->deal}) deal->button->SetBusy(true);
  if (cardStatus_ == CardStatus::PURCHASEABLE_SHOP) {
    const auto onBought = [this](const Zarvo::Player& bought) { BuySuccess(bought); };
    if (player_.FreeAgent->OnBuyRequest) player_.FreeAgent->OnBuyRequest({*this, onBought});
    return SetupButtons();  // the store's dialog may be cancelled, so the button stays usable
  }
  PlayerDeals::Instance().BuyPlayer(player_, {*this, [this](const Answer& answer) {
                                                answer.isDone ? BuySuccess(answer.player) : OnRefused(answer);
                                              }});
}

void PlayerCardController3D::FindSimilarPlayer() {
  *transferWishes = {.like = player_};
  AnimatePlayerCardAway();
  // The wishes are set before this, so they are in place when the transfer page opens.
  PageManager::Instance().ShowPage(PageState::Page_Transfer);
}

/// Closes the card when the staff has said why not. Otherwise the player is loaded again: he may have changed.
void PlayerCardController3D::OnRefused(const Answer& answer) {
  if (answer.isFinal) return AnyModalContent::Close();
  // Either way ends in SetupButtons, which frees the busy buttons: a reply gets there through
  // TakeOver, a failure directly and with the old record.
  AskForPlayer(player_.id, [this] { SetupButtons(); });
}

void PlayerCardController3D::OnTrainSuccess(const Zarvo::Player& trained) {
  // The order in time: the flexing starts at once, the new values appear after `gainsCome`, and
  // the marks of the gains go 2.5 seconds later.
  constexpr double gainsCome = TrainingFlex::experienceFlies + TrainingFlex::flight, gainsAreSeen = 2.5;  // seconds
  canClose_ = false;  // until he has seen what it has brought
  lessons_.playerTrained();
  sounds().playerCardTrainEffectFlexmanAnimation.Play();
  person->model->PlayerAnimPose("strongman");
  const Zarvo::Player::Skills gains = trained.trainingGains.value_or(Zarvo::Player::Skills());
  const auto bars = skills->Bars();
  std::vector<SceneItem*> grown = person->GrownCircles(trained);
  // Bars and gains are matched by index, and only bars that have grown are added to the targets.
  for (std::size_t i = 0; i < bars.size(); ++i) {
    if (gains[i] > 0) grown.push_back(bars[i]->number);
  }
  flexMan->StartFlex(offer_ && offer_->bringsMore() ? offer_->tiAfter : TrainingOffer::usualTi, grown);
  tween::after(*this, gainsCome, [this, trained, gains] {
    canClose_ = true;
    // The new record is taken over only now, so that the card keeps the old values until the gains
    // arrive.
    player_ = trained;
    // This way doesn't pass through SetupCard, so the kit has to be put on again here.
    if (preLoadedKitForPlayer_ && player_.appearance) player_.appearance->kit = preLoadedKitForPlayer_;
    skills->GenerateStatsPage(player_);
    contract->GenerateDetailsPage(player_);
    // The sale is set up again, because its button must show the price of the new record.
    OfferSale();
    for (LargeCardFace* face : {front, person}) face->ShowPlayer(player_, true);
    skills->ShowGains(gains);
    person->ShowGains(player_);
    if (!lessons_.isFirstTrained()) OfferTraining();  // after the first training the card closes by itself
  });
  tween::after(*this, gainsCome + gainsAreSeen, [this] {
    skills->ShowGains({});
    person->AnimateSkillCircleGains(0, 0, 0, 0);
  });
}

void PlayerCardController3D::OnSellSuccess() {
  canClose_ = false;
  lessons_.playerSold();
  // A player who brings no money gets the stamp, but neither the sound of the sale nor the flying
  // cash.
  if (player_.sellPrice > 0) {
    sounds().playerCardPlayerSold.Play();
    flyCash(*contract->deal->button);
  }
  sounds().playerCardBoughtSoldStamp.Play();
  stamp->land("Players/Stamps/Sold");
  // Goes past Close, which the lock above has stopped.
  tween::after(*this, 1, [this] { AnimatePlayerCardAway(); });
}

void PlayerCardController3D::BuySuccess(const std::optional<Zarvo::Player>& bought) {
  constexpr double spinTime = 1, seenFor = 1.5;  // seconds
  // Isn't set back: the card leaves by itself after 1.5 seconds.
  canClose_ = false;
  StoredMilestone("TransferBought10", "10_transfer_purchases").count();
  lessons_.playerBought();
  // Must come before `player_` is replaced below, since the pending calls read its `transfer`,
  // which the bought player may lack.
  tweens().cancelCalls(*this, fallingPrice);
  for (DealCorner* deal : {skills->deal, contract->deal}) deal->offerNothing();
  sounds().playerCardPlayerBought.Play();
  sounds().playerCardBoughtSoldStamp.Play();
  stamp->land("Players/Stamps/Signed");
  flyCash(*stamp);

  // The player spins, and wears the club's shirt afterwards.
  if (bought) player_ = *bought;
  person->model->SetPlayer(player_, "FP_Pose_14");
  // Without a new record he still has the old one's look, so the own shirt is put on the model
  // alone.
  if (!bought) person->model->SetShirtOnActivePlayer(ownKit());
  // From -2160 to 0 degrees are six full turns, which end facing 0. They take 1 second, so he
  // stands still for half a second before the card leaves.
  tween::value(*this, -2160, 0, spinTime, [this](double degrees) {
    person->model->setFacing(degrees);
  }).ease(ease::outExpo);
  // The line-up opens only after the card has shrunk and closed.
  tween::after(*this, seenFor, [this] { AnimatePlayerCardAway(leadToLineUp); });
}
