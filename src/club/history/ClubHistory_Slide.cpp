/*
 * Fills the history page of the club that ShownClub points to. OnShow wires the buttons and sends
 * a single request; its reply goes to ShowHistory, which fills the head of the page itself and
 * passes the other parts to one helper each. The helpers don't depend on each other's results.
 * Each of them has its own answer to missing data: a blank label, a text that says so, or a hidden
 * item.
 */
#include "club/history/ClubHistory_Slide.h"

#include "club/ShownClub.h"
#include "club/history/RecordBook.h"
#include "core/config/PageState.h"
#include "core/util/DateAndTimeHelper.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/Numbers.h"
#include "platform/Translations.h"
#include "players/PlayerCard.h"

namespace {

using enum DateAndTimeHelper::TimeConvertOptionsEnum;

}  // namespace

QString ClubHistory_Slide::GetSlideName() const { return text("Clubs/Club") + " - " + text("Clubs/History"); }

void ClubHistory_Slide::OnShow() {
  // Wired before the request goes out, so the ways to the other pages don't depend on its reply.
  buttonStats->ButtonClick = [] { ShownClub::open(PageState::Page_Club_HistoryStats); };
  buttonAchievements->ButtonClick = [] { ShownClub::open(PageState::Page_Achievements); };
  buttonRecords->ButtonClick = [] { ShownClub::open(PageState::Page_ClubRecords); };
  buttonTransfers->ButtonClick = [] { ShownClub::open(PageState::Page_Club_Transfers); };
  waiting->Load<ClubHistoryReply>({"club/get-history2", ShownClub::fieldOfWish()},
                                  [this](const ClubHistoryReply& reply) { ShowHistory(reply); });
}

void ClubHistory_Slide::ShowHistory(const ClubHistoryReply& reply) {
  using LocalizeHelper::Labelled;
  statsFoundedLabel->setPlainText(QString("%1 (%2)").arg(Labelled(text("Clubs/Founded"), reply.founded),
                                                         Labelled(text("Users/Club ID"), reply.id)));
  // Without a date the whole line is blank, so that no label stands there with nothing behind it.
  statsLastLoginLabel->setPlainText(reply.lastLogin.isEmpty() ? QString()
                                                              : Labelled(text("Misc/Last_login"), reply.lastLogin));
  league->show(reply.league);
  cup->show(reply.cup);
  championsLeague->show(reply.championsLeague);
  // A club that has not entered a league gets no way to the match statistics.
  buttonStats->setActive(reply.enteredLeague);
  ShowPerformance(reply.performance);
  ShowBiggestWin(reply.biggestWin);
  ShowLatestSale(reply.sales);
  ShowAchievement(reply.achievement);
}

void ClubHistory_Slide::ShowPerformance(const ClubHistoryReply::Performance& sum) {
  statsMatchesLabel->setText(text("Clubs/Matches played").replace("[amount]", QString::number(sum.matches)));
  shares->show(sum.won, sum.drawn, sum.lost);
  // Goals for and against, so 12 scored and 7 let in read "12-7". The difference below comes from
  // the reply and carries its sign.
  statsGDLabel->setText(QString("%1-%2").arg(sum.goals).arg(sum.goalsAgainst));
  statsGoalDiffLabel->setText(UtilityFunctions::WithSign(sum.goalDifference));
  statsPointsLabel->setText(QString::number(sum.points));
}

void ClubHistory_Slide::ShowBiggestWin(const ClubHistoryReply::Win& win) {
  // "No win yet" can come as an empty score or as the dash that RecordRow::none stands for. Both
  // have to be caught, or the dash would be shown as a result against an opponent.
  const bool isKnown = !win.score.isEmpty() && win.score != RecordRow::none;
  recordsScoreLabel->setPlainText(isKnown ? win.score : QString());
  recordsOpponentLabel->setPlainText(isKnown ? against(win.opponent) : text("Game/Error/NoDataAvailable"));
  recordsDateLabel->setText(win.time > 0 ? DateAndTimeHelper::TimeConverter(win.time, DateMonthAbbrYearAbbar)
                                         : QString());
}

void ClubHistory_Slide::ShowLatestSale(const std::vector<Sale>& sales) {
  transfersObj->setActive(!sales.empty());
  noTransfersLabel->setActive(sales.empty());
  buttonTransfers->setActive(!sales.empty());
  // front() on an empty vector is undefined, so nothing below may run without a sale. The three
  // items above are switched first, because they must be right in both cases.
  if (sales.empty()) return;
  const Sale& latest = sales.front();
  // Keeps the value that QML reads within 0 to 6: a rarity of 9 becomes 6, and -1 becomes 0. The
  // signal has to follow, since writing the field alone tells no binding.
  rarity_ = std::clamp(latest.player.rarity, 0, 6);
  Q_EMIT changed();
  playerPicture->SetTexture(latest.player);
  // Copies the id, because latest refers into the reply and the click may come long after this
  // call.
  playerCard->OnButtonClick = [id = latest.player.id] { PlayerCard::GeneratePlayerCard3D(id); };
  playerName->setPlainText(latest.player.name.lastName);
  transferPrice->setText(UtilityFunctions::CashToString(double(latest.price), true));
  transferDate->setText(latest.time > 0 ? DateAndTimeHelper::TimeConverter(latest.time, DateMonthAbbr) : QString());
}

void ClubHistory_Slide::ShowAchievement(const std::optional<ClubHistoryReply::Achievement>& achievement) {
  // Two separate questions: the block is shown for any club but the user's own, the medal only if
  // there is an achievement. Another club without one therefore still gets the block, with the
  // text for missing data and an empty progress.
  achObj->setActive(!ShownClub::isOwn());
  achIcon->setActive(achievement.has_value());
  if (!achievement) {
    achievementName->setText(text("Game/Error/NoDataAvailable"));
    return achProgress->setText({});
  }
  achIcon->show(achievement->type, achievement->claimedLevel);
  achievementName->setText(LocalizeHelper::AchievementsTitle(achievement->type));
  achProgress->setText(QString("%1 / %2").arg(achievement->complete).arg(achievement->total));
}
