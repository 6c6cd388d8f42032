/*
 * Pages through lists of prizes that are loaded one at a time. Show asks for the list that fits
 * the user's points; arrows and swipes turn the pages within it and, at its ends, call Load for
 * the neighbouring list. Load keeps the reply and opens the page that OpenAt asks for. points_ and
 * next_ stay those of the user, while rewards_, tier_ and page_ follow the list on view.
 */
#include "competitions/tour/prizes/AllRewards.h"

#include "core/sound/SoundConfig.h"
#include "platform/Translations.h"
#include "platform/scene/Stage.h"
#include "platform/scene/Templates.h"
#include "platform/scene/TransformExtension.h"

void read(const Json& json, LifetimeRewardsReply& reply) { Members{json}("rewards", reply.rewards); }

void TierBadge::show(WorldTourTier tier, bool isChosen) {
  isChosen_ = isChosen;
  badge->setSprite(badgeOf(tier));
  name->setText(nameOf(tier));
  const int first = tier == WorldTourTier::ROOKIE ? 0 : firstPointsOf(tier);
  points->setText(QString::number(first) + " " + text("Tournaments/Tour points.abbr"));
  Q_EMIT changed();
}

void AllRewards::componentComplete() {
  SceneItem::componentComplete();
  previousBtn->ButtonClick = swipe->OnSwipeLeft = [this] { PreviousPage(); };
  nextBtn->ButtonClick = swipe->OnSwipeRight = [this] { NextPage(); };
  closeBtn->ButtonClick = [this] { setActive(false); };
  stage().resized.add(*this, [this] {  // levels and prizes share the room that there is
    // A resize may come before the first reply, when there is no prize for ShowPage to read.
    if (rewards_.empty()) return;
    ShowTiers();
    ShowPage(page_);
  });
}

void AllRewards::Show(int points) {
  sounds().tacticsTabPlayerTabPlayerDeselected.Play();
  points_ = points;
  pointsLabel->setText(translations().counted("Tournaments/Amount of points", "[points]", points));
  setActive(true);
  Load(points, OpenAt::User);
}

void AllRewards::Load(int points, OpenAt openAt) {
  waiting->LoadOnce<LifetimeRewardsReply>(
      {"world-tour/get-lifetime-rewards", {{"points", QString::number(points)}}},
      [this, openAt](const LifetimeRewardsReply& reply) {
        if (reply.rewards.empty()) return waiting->ShowEmpty(text("Game/Error/NoDataAvailable"));
        // Only First looks at the old list, which NextPage has found not to be empty. A list that
        // starts no higher than the old one brings nothing new.
        isLastList_ = openAt == OpenAt::First && reply.rewards.front().points <= rewards_.front().points;
        if (isLastList_) return ShowPage(page_);  // the server has no more
        rewards_ = reply.rewards;
        tier_ = GetUserTier(rewards_.front().points);
        // Other lists leave it as it is, so turning to them does not light another prize.
        if (openAt == OpenAt::User) next_ = nextPrize(rewards_, points_);
        ShowTiers();
        ShowPage(openAt == OpenAt::First ? 0 : openAt == OpenAt::Last ? pages() - 1 : PageOfUser());
      });
}

int AllRewards::PageOfUser() const {
  const auto isAhead = [this](const LifetimeReward& reward) { return reward.points > points_; };
  const auto next = std::ranges::find_if(rewards_, isAhead);
  // Needs prizes in rising order. With all 8 reached, 8 / 4 gives page 2, but the pages are 0 and
  // 1, so the last one is taken.
  return std::min(int(next - rewards_.begin()) / rewardsOnPage, pages() - 1);
}

void AllRewards::ShowPage(int page) {
  page_ = page;
  const auto first = rewards_.begin() + page * rewardsOnPage;
  const bool isVeryFirst = page == 0 && tier_ == WorldTourTier::ROOKIE;  // all other pages follow a prize
  // The last page may be short: of 10 prizes, page 2 starts at 8 and shows 2.
  track->show({first, first + std::min<std::ptrdiff_t>(rewardsOnPage, rewards_.end() - first)},
              isVeryFirst || points_ >= first->points ? points_ : 0, next_);
  previousBtn->setActive(page > 0 || tier_ != WorldTourTier::ROOKIE);
  // On the last page the arrow stays until a load has shown that no further list comes.
  nextBtn->setActive(page + 1 < pages() || !isLastList_);
  Q_EMIT changed();
}

void AllRewards::ShowTiers() {
  TransformExtension::Clear(tiers);
  const double each = tiers->width() / double(allTiers.size());
  for (double x = 0; const WorldTourTier tier : allTiers) {
    auto* badge = copyTemplate<TierBadge>("Tour/TierBadge", tiers);
    if (!badge) return;
    badge->setX(x);
    badge->setWidth(each);
    badge->show(tier, tier == tier_);
    x += each;
  }
}

/// Points that belong to the list before this one.
int AllRewards::PointsBefore() const {
  constexpr int masterList = 2000;  // points from one list of the highest level to the next
  const int first = rewards_.front().points;
  // From 4000 on, the list before lies 2000 points back: 4500 asks for 2500. Below that it is the
  // level beneath, so tier_ must not be the lowest, which PreviousPage makes sure of.
  return first >= 2 * masterList ? first - masterList : firstPointsOf(WorldTourTier(int(tier_) - 1));
}

void AllRewards::PreviousPage() {
  // Until the reply is there, page_ and rewards_ are still the old ones, and a second turn would
  // start from them.
  if (waiting->IsLoading() || rewards_.empty()) return;
  if (page_ > 0) return ShowPage(page_ - 1);
  if (tier_ != WorldTourTier::ROOKIE) Load(PointsBefore(), OpenAt::Last);
}

void AllRewards::NextPage() {
  if (waiting->IsLoading() || rewards_.empty()) return;
  if (page_ + 1 < pages()) return ShowPage(page_ + 1);
  if (!isLastList_) Load(rewards_.back().points, OpenAt::First);
}
