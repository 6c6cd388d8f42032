/*
 * Loads the cup and shows it as one of two boards. OnData keeps the reply in reply_, from which
 * both boards are built, also when a swipe changes boards without loading again.
 */
#include "competitions/cup/Cup_Schedule_Slide.h"

#include "core/config/PageState.h"
#include "core/sound/SoundConfig.h"
#include "platform/Translations.h"
#include "ui/navigation/PageManager.h"
#include "ui/navigation/UI_Page.h"

void Cup_Schedule_Slide::OnShow() {
  pageHold_.set(true);  // a swipe moves the bracket instead
  waiting->Load<CupReply>([this](const CupReply& reply) { OnData(reply); });
}

void Cup_Schedule_Slide::OnData(const CupReply& reply) {
  if (const char* why = reply.whyNothing()) {
    return waiting->ShowEmpty(text(why), text("Tournaments/Tournaments"),
                              [] { PageManager::Instance().ShowPage(PageState::Page_Tournaments); });
  }
  reply_ = reply;
  // A board that is open already stays where it has been moved to.
  const int column = knockoutView->FirstInSight() + 1;
  // The callback that is set tells which board is open: the main rounds set only the left one, the
  // beginning only the right one. Before the first board neither is set.
  if (knockoutView->ScrollBeyondLeftSide) return ShowMainRounds(column, 0);
  if (knockoutView->ScrollBeyondRightSide) return ShowBeginning(column, 0);
  // A last round of 7 opens the beginning at column 9 - 7 = 2; a last round of 3 opens the main
  // rounds at 5 - 3 = 2.
  if (reply.lastRound > CupReply::mainRound)
    ShowBeginning(CupReply::firstRound - reply.lastRound, 0);
  else
    ShowMainRounds(CupReply::mainRound - reply.lastRound, 0);
}

void Cup_Schedule_Slide::ShowBeginning(int column, int comesFrom) {
  knockoutView->ScrollBeyondLeftSide = nullptr;
  knockoutView->ScrollBeyondRightSide = [this] {
    sounds().cupSwipe.Play();
    ShowMainRounds(0, 1);
  };
  knockoutView->SetupScroller(reply_.rounds(CupReply::firstRound, CupReply::mainRound + 1), column, comesFrom);
}

void Cup_Schedule_Slide::ShowMainRounds(int column, int comesFrom) {
  knockoutView->ScrollBeyondLeftSide = [this] {
    sounds().cupSwipe.Play();
    // The beginning has the rounds 9 to 6, so 9 - 5 - 1 = 3 is its last column, the one next to
    // the main rounds.
    ShowBeginning(CupReply::firstRound - CupReply::mainRound - 1, -1);
  };
  knockoutView->ScrollBeyondRightSide = nullptr;
  knockoutView->SetupScroller(reply_.rounds(CupReply::mainRound, 1), column, comesFrom);
}
