/*
 * Loads a club's achievements and shows them as rows, the claimable ones on top. OnData() fills
 * the counters, then either announces news, for the user's own club, or takes away the claims, for
 * another one. Sorting and ShowData() come last, since both depend on isClaimable.
 */
#include "club/achievements/ClubAchievements_Slide.h"

#include "account/StoredOf.h"
#include "club/ShownClub.h"
#include "club/achievements/AchievementRow.h"
#include "club/achievements/AchievementUnlocked_ModalContent.h"
#include "platform/Translations.h"

void ClubAchievements_Slide::OnShow() {
  scroller->AddKind<ClaimRow>();
  scroller->AddKind<AchievementRow>();
  waiting->Load<AchievementsReply>({"club/get-achievements2", ShownClub::field()},
                                   [this](const AchievementsReply& reply) { OnData(reply); });
}

// Taken by value, since claims are cleared and the list is sorted in place.
void ClubAchievements_Slide::OnData(AchievementsReply reply) {
  if (reply.achievements.empty()) return waiting->ShowEmpty(text("Game/Error/NoDataAvailable"));
  constexpr std::array updateDays{1, 13, 14};  // of a season
  seasonUpdateInfoBox->setActive(reply.seasonDay && std::ranges::count(updateDays, *reply.seasonDay) > 0);
  completeLabel->setText(QString::number(reply.complete));
  totalLabel->setText("/ " + QString::number(reply.total));
  // 5 of 20 gives 0.25; a total of 0 gives 0 instead of a division by zero.
  share_ = reply.total > 0 ? double(reply.complete) / reply.total : 0;
  Q_EMIT changed();
  if (ShownClub::wish() == 0) {
    Announce(reply.achievements);
  } else {
    for (Achievement& one : reply.achievements) one.isClaimable = false;
  }
  sortAchievements(reply.achievements);
  ShowData(reply);
}

void ClubAchievements_Slide::ShowData(const AchievementsReply& reply) {
  Scroller::Rows rows;
  // The first argument only tells the compiler which type of row to make, and so which cell shows
  // it.
  const auto addPairs = [&]<class Pair>(Pair, bool areClaimable) {
    std::shared_ptr<Pair> pair;
    for (const Achievement& one : reply.achievements) {
      if (one.isClaimable != areClaimable) continue;
      // The row is added before it is filled, which works because rows and pair share it. Three
      // achievements give a row of two and a row of one.
      if (!pair || pair->both.size() == 2) {
        pair = std::make_shared<Pair>();
        pair->club = reply.club;
        rows.push_back(pair);
      }
      pair->both.push_back(one);
    }
  };
  addPairs(ClaimablePair(), true);
  addPairs(AchievementPair(), false);
  scroller->SetRows(std::move(rows));
}

/// Congratulates on a new level, once on this device, however long the server calls it news. Of several only the last
/// one is shown.
void ClubAchievements_Slide::Announce(const std::vector<Achievement>& achievements) {
  static StoredOfUser<std::vector<QString>> told{"achievements-told"};
  std::vector<QString> levels = told;
  const Achievement* news = nullptr;
  for (const Achievement& one : achievements) {
    // Type and level together, as in "mvp 1", so that the next level of the same type counts as
    // new.
    const QString level = one.type + " " + QString::number(one.reachedLevel);
    if (!one.isNews || std::ranges::count(levels, level) > 0) continue;
    levels.push_back(level);
    news = &one;
  }
  if (!news) return;
  // All new levels are remembered, also those that weren't shown, so they won't be announced
  // later.
  told = levels;
  openModal(AchievementUnlockedModal{news->type, news->reachedLevel, news->maxLevel});
}
