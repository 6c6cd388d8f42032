/*
 * Runs the page on which the user sets filters for a new player and starts the search. OnShow
 * leads through LoadData and LoadSearch to OnData, which builds search_ from the player to be
 * replaced, the filters of the last visit and the current lesson. The filter buttons open a modal
 * whose answer changes search_, and ShowSearch then redraws them from it. transferWishes outlives
 * the page: like is the player to replace, last the filters. SearchForPlayers stores the filters
 * there and hands over to the results.
 */
#include "market/search/Transfer_Slide.h"

#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/Numbers.h"
#include "core/util/Replies.h"
#include "market/search/TransferSelectValue_ModalContent.h"
#include "platform/Translations.h"
#include "platform/motion/Tween.h"
#include "players/PlayerDeals.h"
#include "players/PlayerReply.h"
#include "players/TransferWishes.h"
#include "records/PlayerKind.h"
#include "services/offers/DeltaDNA_Engage.h"
#include "ui/lessons/FirstTransfer.h"
#include "ui/navigation/PageManager.h"
#include "ui/widgets/refreshWhenDue.h"

namespace {

// Rarities run from 0 to 6.
constexpr int rarities = 7;

QString priceText(qint64 price) {
  // The two markers are caught first, as they would otherwise be printed as sums of money.
  if (price == TransferSearch::affordable) return text("Players/Transfer/affordable");
  if (price == TransferSearch::anyPrice) return text("Players/Transfer/Any");
  return UtilityFunctions::CashToString(double(price), true);
}

template <class Values, class Describe>
QStringList captionsOf(const Values& values, Describe describe) {
  QStringList captions;
  for (const auto value : values) captions << describe(value);
  return captions;
}

/// The button of the highest value that isn't above the given one.
template <class Values, class Value>
int buttonOf(const Values& values, Value value) {
  // The values must be in ascending order. For a skill of 112 the first one above is 115 at index
  // 22, so the result is 21, the button for 110. Below the lowest value it is -1, which marks no
  // button.
  return int(std::ranges::upper_bound(values, value) - values.begin()) - 1;
}

}  // namespace

void Transfer_Slide::componentComplete() {
  Slide::componentComplete();
  results->setActive(false);
  buttonSelectPlayer->ButtonClick = [] {
    PageManager::Instance().ShowPage(PageState::Page_TransferSelectSuggestedPlayer);
  };
  for (int i = 0; i < 4; ++i) {
    const auto position = TransferSearch::Position(i);
    SkillChoice* choice = Positions()[std::size_t(i)];
    choice->ButtonClick = [this, choice, position] {
      // The first tap on a position chooses it, and another one asks for the skill. In the lesson
      // of the gift the first tap asks already.
      choice->isChosen() || TransferLessons::IsMidfielderWanted() ? AskForSkill(position) : TogglePosition(position);
    };
    choice->buttonClear->ButtonClick = [this, position] { TogglePosition(position); };
  }
  buttonMinAge->ButtonClick = [this] { AskForAge(true); };
  buttonMaxAge->ButtonClick = [this] { AskForAge(false); };
  buttonPrice->ButtonClick = [this] { AskForPrice(); };
  buttonRarity->ButtonClick = [this] { AskForRarity(); };
  buttonPlayerTypes->ButtonClick = [this] { AskForTypes(); };
  buttonClear->ButtonClick = [this] { ClearFilters(); };
  buttonSearch->ButtonClick = [this] { SearchForPlayers(); };
  results->OnPlayersFound = [this](bool isAnybodyThere) { lessons_.PlayersFound(isAnybodyThere); };
  PlayerDeals& deals = PlayerDeals::Instance();
  deals.OnPlayerSold.add(*this, [this](qint64 player) {
    // While the results are shown the filters are inactive, and a sale doesn't reload the page
    // beneath them.
    if (filters->isActive() && playerCard->CardInfo().id == player) ReplaceReference();
  });
  deals.OnPlayerTrained.add(*this, [this](const Zarvo::Player& player) {
    if (playerCard->CardInfo().id != player.id) return;
    // Where the user has set a skill himself, or the filters come from an earlier search, just the
    // card is renewed and the values stay.
    if (!search_.isToBeat || transferWishes->last) return playerCard->GenerateCardInfo(player);
    // ShowReference picks the player's best position again, so the user's own choice is remembered
    // and put back.
    const auto position = search_.position;
    ShowReference(player);
    search_.choosePosition(position);
    ShowSearch();
  });
}

void Transfer_Slide::OnShow() {
  tween::after(*this, 2, [] {
    using namespace Zarvo::DeltaDNA_Engage;
    if (FirstTransfer::isGiftOver() && isReadyForEngage()) Engage(DecisionPoints::TRANSFER);
  });
  // While the lesson waits for a player to be chosen, the page shows its filters without a card
  // and asks the server for nothing.
  if (!lessons_.AsksForPlayer()) return LoadData();
  waiting->ShowContent();
  playerCard->setActive(false);
  ShowSearch();
}

void Transfer_Slide::onDisable() {
  // SearchForPlayers sets this. Left in place it would catch the back button on other pages too.
  PageManager::Instance().interceptBack = nullptr;
  Slide::onDisable();
}

void Transfer_Slide::LoadData() {
  const auto& chosen = transferWishes->like;
  // A player of another club isn't looked up again; he stays as he was chosen.
  if (!chosen || !transferWishes->isOwn) return LoadSearch();
  // The player may have been sold or trained since he was chosen.
  waiting->LoadWholeOnce({"player/get-player", {{"player_id", QString::number(chosen->id)}}},
                         [this](const Json& reply) {
                           // An unreadable reply is treated like an empty one. If no player comes,
                           // or he has left the club, like is cleared and the weakest of the team
                           // takes his place. The search is loaded in either case.
                           const auto now = dataIn<PlayerReply>(reply).value_or(PlayerReply()).player;
                           const bool isOwn = now && now->clubID == ownClub().id;
                           transferWishes->like = isOwn ? now : std::nullopt;
                           LoadSearch();
                         });
}

void Transfer_Slide::LoadSearch() {
  const APICallManager::Call question{"transfer/get-transfer", {{"offset", "0"}}};
  // Later replies go here and not to OnData, which would throw away what the user has set in the
  // meantime. Only the cap and the weakest player are brought up to date, and the latter just when
  // the user chose nobody himself.
  const auto refresh = dataTo<TransferReply>([this](const TransferReply& reply) -> DueIn {
    skillCap_ = reply.maxPotential;
    if (isWeakest_ && !reply.transfers.empty()) UpdateWeakest(reply.transfers.front());
    return {};
  });
  waiting->LoadOnce<TransferReply>(question, [this, question, refresh](const TransferReply& reply) {
    refreshWhenDue(*waiting, question, refresh);
    OnData(reply);
  });
}

void Transfer_Slide::OnData(const TransferReply& reply) {
  skillCap_ = reply.maxPotential;
  const auto& chosen = transferWishes->like;
  isWeakest_ = !chosen;
  Q_EMIT referenceChanged();
  referenceCaption->setTerm(isWeakest_ ? "Players/Transfer/weakestlink" : "Players/Transfer/selectedplayer");
  // The list may be empty. The card is then inactive, and front() below must not be reached.
  playerCard->setActive(chosen || !reply.transfers.empty());
  if (!playerCard->isActive()) referenceCaption->setText({});  // nobody to be replaced
  // The order matters: first a blank search, then the skills of the player, then the saved
  // filters, which replace all of it. The lesson's suggestion comes last and builds on the values
  // found there.
  search_ = {};
  if (playerCard->isActive()) ShowReference(chosen ? *chosen : reply.transfers.front());
  if (transferWishes->last) search_.restore(*transferWishes->last);
  TransferLessons::Suggest(search_);
  ShowSearch();
  // Comes after ShowSearch, because a lesson may clear the search again and lock the buttons.
  lessons_.PlayerShown();
}

void Transfer_Slide::ShowReference(const Zarvo::Player& player) {
  playerCard->GenerateCardInfo(player);
  // Sets the skills and the position anew but leaves age, price and rarity alone.
  search_.beat(player);
}

/// Somebody may have left or grown old since. The chosen filters stay.
void Transfer_Slide::UpdateWeakest(const Zarvo::Player& player) {
  if (player.id == playerCard->CardInfo().id) return;
  // True while the skills on the page are those of the weakest player. Values that the user set or
  // that were restored must not be overwritten, so in that case the card alone changes.
  const bool isSearchedBy = search_.isToBeat && !transferWishes->last;
  isSearchedBy ? ShowReference(player) : playerCard->GenerateCardInfo(player);
  ShowSearch();
}

void Transfer_Slide::ShowSearch() {
  // The index runs through Positions(), the qualities and the values alike, so all of them must
  // keep the order of TransferSearch::Position.
  for (int i = 0; i < 4; ++i) {
    static constexpr std::array qualities{CircleSkill::ATTACK, CircleSkill::MIDFIELD, CircleSkill::DEFENSE,
                                          CircleSkill::GOAKEEPER};
    Positions()[std::size_t(i)]->show(qualities[std::size_t(i)], search_.values[std::size_t(i)], search_.position == i,
                                      search_.isToBeat);
  }
  const auto showAge = [](FilterButton& button, int age) {
    // An age of 0 means no limit and shows the filter as unused.
    button.show(age > 0 ? QString::number(age) : text("Players/Transfer/Any"), age > 0);
  };
  showAge(*buttonMinAge, search_.minAge);
  showAge(*buttonMaxAge, search_.maxAge);
  // An unset price and "any price" look the same here, though the request treats them differently.
  const qint64 price = search_.maxPrice.value_or(TransferSearch::anyPrice);
  buttonPrice->show(priceText(price), price != TransferSearch::anyPrice);
  const int rarity = search_.minRarity.value_or(0);
  buttonRarity->show(ZarvoHelper::GetPlayerRarityName(rarity), rarity > 0);
  // A list that is set but empty still counts as a filter and shows an amount of 0.
  buttonPlayerTypes->show(
      search_.types ? text("Players/Transfer/amountchosen").replace("[amount]", QString::number(search_.types->size()))
                    : text("Players/Transfer/all"),
      search_.types.has_value());
}

void Transfer_Slide::TogglePosition(TransferSearch::Position position) {
  // A second call for the same position leaves the search without one.
  search_.choosePosition(search_.position == position ? std::nullopt : std::optional(position));
  ShowSearch();
}

void Transfer_Slide::AskForSkill(TransferSearch::Position position) {
  const QString title =
      LocalizeHelper::Labelled(Positions()[position]->labelText->text(), text("Players/Transfer/Select minimum skill"));
  // The buttons follow the order of skills, so an index is enough as the answer. In the lesson of
  // the gift 70 alone can be tapped, whatever the cap.
  openModal(TransferSelectValueModal{
      .type = TransferSelectValueModal::VALUE,
      .title = title,
      .captions = captionsOf(TransferSearch::skills, [](int skill) { return QString::number(skill); }),
      .marked = buttonOf(TransferSearch::skills, search_.values[position]),
      .skillCap = skillCap_,
      .onlySkill = TransferLessons::IsMidfielderWanted() ? TransferLessons::midfieldSkill : 0,
      .OnValue = {*this, [this, position](int button) {
                    // Button 13 stands for 5 * 14 = 70. The skill is stored before the lesson goes
                    // on, as its next step is the search itself.
                    search_.setSkill(position, TransferSearch::skills[std::size_t(button)]);
                    ShowSearch();
                    lessons_.SkillChosen();
                  }}});
}

void Transfer_Slide::AskForAge(bool isLeast) {
  // Ages 17 to 40 take the buttons 0 to 23, which leaves 24 for any age.
  constexpr int any = TransferSearch::oldest - TransferSearch::youngest + 1;  // the last button
  QStringList ages;
  for (int age = TransferSearch::youngest; age <= TransferSearch::oldest; ++age) ages << QString::number(age);
  ages << text("Players/Transfer/Any");
  const int present = isLeast ? search_.minAge : search_.maxAge;
  openModal(TransferSelectValueModal{
      .type = TransferSelectValueModal::AGE,
      .title = text(isLeast ? "Players/Transfer/selectminage" : "Players/Transfer/selectmaxage"),
      .captions = ages,
      .marked = present > 0 ? present - TransferSearch::youngest : any,
      .OnValue = {*this, [this, isLeast](int button) {
                    // Button 8 gives 8 + 17 = 25.
                    const int age = button == any ? 0 : button + TransferSearch::youngest;
                    // The setters may keep a different age: with a highest age of 28, a lowest of
                    // 30 becomes 28. ShowSearch therefore shows what was stored, not what was
                    // tapped.
                    isLeast ? search_.setMinAge(age) : search_.setMaxAge(age);
                    ShowSearch();
                  }}});
}

void Transfer_Slide::AskForPrice() {
  openModal(TransferSelectValueModal{
      .type = TransferSelectValueModal::PRICE,
      .title = text("Players/Transfer/selectmaxprice"),
      .captions = captionsOf(TransferSearch::prices, priceText),
      .marked = buttonOf(TransferSearch::prices, search_.maxPrice.value_or(TransferSearch::anyPrice)),
      .OnValue = {*this, [this](int button) {
                    // The last button stores anyPrice and doesn't empty the filter. The price is
                    // then sent, and a search without other wishes no longer falls back on
                    // midfielders.
                    search_.maxPrice = TransferSearch::prices[std::size_t(button)];
                    ShowSearch();
                  }}});
}

void Transfer_Slide::AskForRarity() {
  QStringList names;
  // The index of a button is the rarity itself, so neither the mark nor the answer needs
  // converting.
  for (int rarity = 0; rarity < rarities; ++rarity) names << ZarvoHelper::GetPlayerRarityName(rarity);
  openModal(TransferSelectValueModal{.type = TransferSelectValueModal::RARITY,
                                     .title = text("Players/Transfer/selectminimumrarity"),
                                     .captions = names,
                                     .marked = search_.minRarity.value_or(0),
                                     .OnValue = {*this, [this](int rarity) {
                                                   search_.minRarity = rarity;
                                                   ShowSearch();
                                                 }}});
}

void Transfer_Slide::AskForTypes() {
  openModal(TransferSelectValueModal{.type = TransferSelectValueModal::PLAYER_TYPE,
                                     .title = text("Players/Transfer/selectplayertypes"),
                                     .isGoalkeeper = search_.position == TransferSearch::Goalkeeper,
                                     .types = search_.types,
                                     .OnValueList = {*this, [this](const std::vector<int>& types) {
                                                       // Ticking everything stores the full list, which is
                                                       // sent with the request, unlike no choice at all.
                                                       search_.types = types;
                                                       ShowSearch();
                                                     }}});
}

void Transfer_Slide::SearchForPlayers() {
  // Comes first, so that the hand is gone and the filters are unlocked before they are hidden.
  lessons_.SearchBegins();
  // Must be stored before the search starts: when nobody is found, the lesson clears it again in
  // PlayersFound.
  transferWishes->last = search_.parameters();
  filters->setActive(false);
  results->setActive(true);
  PageManager& pages = PageManager::Instance();
  // From the results, going back leads to the filters and not off the page.
  pages.interceptBack = [] {
    TransferResults::BackToSearch();
    return true;
  };
  pages.CurrentPageName = text("Players/Transfer/Transfer List");
  // Raised after the name is set, so that listeners read the new one.
  pages.PageDataUpdated.raise();
  results->Search(search_.request(), search_.position == TransferSearch::Goalkeeper);
}

/// The player to replace was sold: the server suggests another one.
void Transfer_Slide::ReplaceReference() {
  // The filters in last are left alone, so OnData restores them for the next player. Without like,
  // LoadData goes straight to the search.
  transferWishes->like.reset();
  LoadData();
}

void Transfer_Slide::BeginAnew() {
  transferWishes->last.reset();
  search_ = {};
  // Works from the card on show and asks the server nothing. Without a card the search stays
  // blank.
  if (playerCard->isActive()) search_.beat(playerCard->CardInfo());
  ShowSearch();
}

/// Back to the player whom the server suggests.
void Transfer_Slide::ClearFilters() {
  *transferWishes = {};
  // With both wishes gone, OnData starts from the weakest player and has no filters to restore.
  LoadData();
}
