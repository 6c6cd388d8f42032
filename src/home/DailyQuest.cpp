/*
 * Turns the hub's quests into a row of cards and handles describing, following, claiming and
 * skipping them. DailyQuests::Show rebuilds the row when the quests change or the next one is due,
 * adds a card for each known quest and fills free places with empty cards. A click on a quest card
 * leads to a page suited to its type, while a granted claim or skip ends in HideThisObject, which
 * folds the card and has the box add an empty one. From then on isLeaving_ makes the old card
 * ignore clicks.
 */
#include "home/DailyQuest.h"

#include "account/OwnClub.h"
#include "core/config/PageState.h"
#include "core/net/APICallManager.h"
#include "core/util/DateAndTimeHelper.h"
#include "core/util/EnumUtils.h"
#include "core/util/Numbers.h"
#include "core/util/SpriteHelper.h"
#include "home/CancelQuestModal_ModalContent.h"
#include "home/QuestType.h"
#include "platform/Translations.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/ItemTween.h"
#include "platform/scene/Templates.h"
#include "platform/scene/childrenOf.h"
#include "records/PlayerKind.h"
#include "rewards/bonus/BonusPacks_ModalContent.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/PageValues.h"
#include "ui/orders/Order.h"
#include "ui/widgets/refreshWhenDue.h"

using JsonUtilityFunctions::CheckIfJTokenExists;
using QuestType = ZarvoHelper::I2LConversionTypes;

namespace {

/// "<coin> 350K": of several rewards the last one is shown.
QString rewardText(const HubReply::Quest& quest) {
  // back() needs a reward to exist, so a quest without one gives an empty text.
  if (quest.reward.empty()) return {};
  const auto& [kind, amount] = quest.reward.back();
  // A kind other than credits or cash is printed as its own word.
  const QString sign = kind == "credits" ? SpriteHelper::CREDIT_COIN : kind == "cash" ? SpriteHelper::CASH_COIN : kind;
  return sign + " " + UtilityFunctions::CashToString(double(amount), true);
}

MatchType matchTypeOf(const HubReply::Quest& quest) {
  for (const auto& [placeholder, value] : quest.replace) {
    if (placeholder.contains("[match_type]")) return MatchType::of(value);
  }
  return {};
}

void showCountryRanks() {
  PageManager::Instance().ShowPage(PageState::Page_Club_Manager_Ranks,
                                   RankingPage{.country = ownClub().country, .franchise = ownClub().franchiseId});
}

void showFranchiseRanks() {
  PageManager::Instance().ShowPage(PageState::Page_Fan_Manager_Ranks,
                                   FansPage{.franchise = ownClub().franchiseId, .name = ownClub().nameMed});
}

// The same page as for the country ranks, opened with default values.
void showWorldRanks() { PageManager::Instance().ShowPage(PageState::Page_Club_Manager_Ranks, RankingPage{}); }

}  // namespace

QString questDescription(const HubReply::Quest& quest) {
  // A [country] placeholder picks another wording for the same quest type.
  const bool isOfACountry = std::any_of(quest.replace.begin(), quest.replace.end(),
                                        [](const auto& replaced) { return replaced.first == "[country]"; });
  QString words = text(ZarvoHelper::TypeToI2LConverter(quest.type, isOfACountry ? "country" : ""));
  // The pairs are copied, so the changes below leave the quest itself as it was.
  for (auto [placeholder, value] : quest.replace) {
    // Replacing an empty string would put the value between all the letters.
    if (placeholder.isEmpty()) continue;
    if (placeholder.contains("[match_type]")) value = MatchType::of(value).matchesName();
    if (placeholder.contains("[world]")) {
      placeholder = "[rank_type]";
      value = text("Game/Quests/world rank");
    }
    if (placeholder.contains("[country]")) {
      // "NL" is looked up as Countries/Country/nl and, without a translation, stays "NL".
      const QString name = "Countries/Country/" + value.toLower();
      value = translations().has(name) ? text(name) : value.toUpper();
    }
    if (quest.type == "youth_pull" && placeholder == "[target]") {
      value = ZarvoHelper::GetPlayerRarityName(value.toInt()).toLower();
    }
    words.replace(placeholder, value);
  }
  return words;
}

void goToQuest(const HubReply::Quest& quest) {
  const auto open = [](PageState page) { PageManager::Instance().ShowPage(page); };
  // An unreadable type becomes non_existing and opens nothing, while a known one without a case of
  // its own leads to the next match.
  switch (UtilityFunctions::EnumUtils::ParseNotNull(quest.type, QuestType::non_existing)) {
    case QuestType::personal_trainings:
    case QuestType::training_camp:
    case QuestType::motivational_speak:
    case QuestType::training_score:
      return open(PageState::Page_Training_Redirect);
    case QuestType::youth_pull:
      return open(PageState::Page_Youth);
    case QuestType::stadium_maintenance:
    case QuestType::stadium_facilities:
      return open(PageState::Page_Club_Stadium);
    case QuestType::sponsor_negotiation:
      return open(PageState::Page_Club);
    case QuestType::beat_higher_ranked_team:
    case QuestType::win_country_top_x:
    case QuestType::score_country_top_x:
    case QuestType::avoid_loss_country_top_x:
      return showCountryRanks();
    case QuestType::win_top_x:
    case QuestType::score_top_x:
    case QuestType::avoid_loss_top_x:
      return showFranchiseRanks();
    case QuestType::win_world_top_x:
    case QuestType::score_world_top_x:
    case QuestType::avoid_loss_world_top_x:
      return showWorldRanks();
    case QuestType::score_x_goals:
      return matchTypeOf(quest).is(MatchType::Friendly) ? showCountryRanks() : open(PageState::Page_Next_Match);
    case QuestType::non_existing:
      return;
    default:
      return open(PageState::Page_Next_Match);
  }
}

// --- A card ---

void DailyQuest::Appear() {
  canvas->setOpacity(0);
  tween::fadeTo(*canvas, 1, 0.35).delay(0.1);
}

QString DailyQuest::progressText() const {
  return UtilityFunctions::FormatExactly(quest_.current) + " / " + UtilityFunctions::FormatExactly(quest_.goal);
}

void DailyQuest::SetQuest(DailyQuests& box, const HubReply::Quest& quest) {
  box_ = &box;
  quest_ = quest;
  isEmpty_ = false;
  padlockIcon->setActive(false);
  nextQuestAvailableLabel->setActive(false);
  // The leading :: reaches the free function, which the label of the same name hides here.
  questDescription->setText(::questDescription(quest));
  rewardLabel->setText(rewardText(quest));
  claimBtn->setActive(quest.claimable);
  // A claimable quest loses its skip button and progress bar, leaving only the claim.
  closeBtn->setActive(!quest.claimable);
  progressBarObj->setActive(!quest.claimable);
  claimBtn->ButtonClick = [this] { ClaimQuest(); };
  closeBtn->ButtonClick = [this] { AskToSkip(); };
  Q_EMIT changed();
}

void DailyQuest::ShowEmpty() {
  isEmpty_ = true;
  this->quest->setActive(false);
}

void DailyQuest::SetCountdown(qint64 endsAt) {
  ShowEmpty();
  padlockIcon->setActive(false);
  const auto show = [this, endsAt] {
    // Clamped at zero, since the clock may pass endsAt before the box is refreshed.
    const QString left = DateAndTimeHelper::SecondsToHours(qMax<qint64>(0, endsAt - gameClock().unixTime()));
    nextQuestAvailableLabel->setText(text("Game/Quests/Nextquest_ unlocksin").replace("[countdown]", left));
  };
  show();
  tween::every(*this, 1, 1, show);
}

// Unlike a countdown card, this one does not switch its padlock off.
void DailyQuest::SetLocked() {
  ShowEmpty();
  nextQuestAvailableLabel->setActive(false);
}

void DailyQuest::pointerClick(const PointerEvent&) {
  if (!isEmpty_ && !isLeaving_) goToQuest(quest_);
}

void DailyQuest::AskToSkip() {
  if (!isLeaving_) openModal(CancelQuestModal{*this});
}

void DailyQuest::ClaimQuest() {
  if (isLeaving_ || box_->isAnimating) return;
  const auto reveal = [](const Json& reply) {
    // The win may be the reply itself or lie under data, result or both: {"data": {"result": x}}
    // gives x.
    const Json& told = CheckIfJTokenExists(reply, "data") ? reply["data"] : reply;
    const bool isWrapped = told.is_object() && CheckIfJTokenExists(told, "result");
    openModal(BonusPacksModal{isWrapped ? told["result"] : told});
  };
  const auto leave = [this] {
    // Blocks claims on the other cards until HideThisObject clears it at the end of the fold.
    box_->isAnimating = true;
    HideThisObject();
  };
  placeOrder({.call = {"club/claim-quest", {{"quest_id", QString::number(quest_.id)}}},
              .ifLost = Order::claimAgain(isInClub),
              .reward = rewardText(quest_),
              .button = claimBtn,
              .brings = reveal,
              .onGranted = {*this, leave}});
}

void DailyQuest::HideThisObject() {
  isLeaving_ = true;
  tween::fadeTo(*canvas, 0, 0.15).onEnd([this] {
    tween::widthTo(*this, 0, 0.8).ease(ease::outBounce).onEnd([this] {
      box_->SpawnEmptyQuest().Appear();
      box_->isAnimating = false;
      // Comes last, because the steps before it still use this card's box_.
      destroy();
    });
  });
}

// --- The box ---

DailyQuest& DailyQuests::AddCard() { return *copyTemplate<DailyQuest>("Home/DailyQuest", dailyQuestsHolder); }

void DailyQuests::Show(const HubReply& reply) {
  // With a free place and the time reached, the row is rebuilt even for equal quests, so that the
  // countdown starts afresh.
  const bool isNextDue = int(reply.quests.size()) < places && nextQuestAt_ <= gameClock().unixTime();
  if (shown_ == reply.quests && !isNextDue) return;  // nothing moves when the page only looks again
  shown_ = reply.quests;
  // A copy of the list, which also tells below whether the box was empty before.
  const QList<QQuickItem*> before = dailyQuestsHolder->childItems();
  for (QQuickItem* card : before) destroyItem(card);
  // A destroyed card can no longer finish its fold and clear this flag.
  isAnimating = false;
  firstEmptyHasSpawned_ = false;
  // Seconds from now become a point in time, which empty cards added later can still count down
  // to.
  nextQuestAt_ = gameClock().unixTime() + reply.toNextQuest;
  for (const HubReply::Quest& quest : reply.quests) {
    const bool isKnown = UtilityFunctions::EnumUtils::Parse<QuestType>(quest.type).has_value();
    if (isKnown) AddCard().SetQuest(*this, quest);
  }
  // An unknown quest is not shown, but still takes one of the places.
  for (int taken = int(reply.quests.size()); taken < places; ++taken) SpawnEmptyQuest();
  if (!before.isEmpty()) return;  // the cards fade in only when the box was empty
  for (DailyQuest* card : childrenOf<DailyQuest>(*dailyQuestsHolder)) card->Appear();
}

DailyQuest& DailyQuests::SpawnEmptyQuest() {
  DailyQuest& card = AddCard();
  // exchange returns the old value: false for the first empty card, which counts down, and true
  // for later ones, which are locked.
  if (std::exchange(firstEmptyHasSpawned_, true)) {
    card.SetLocked();
  } else {
    card.SetCountdown(nextQuestAt_);
    // A quest due 5 seconds ago gives -5, which is raised to 1.
    comesDueIn(qMax<qint64>(1, nextQuestAt_ - gameClock().unixTime()));  // the next quest may be due already
  }
  return card;
}
