#include "tactics/page/Tactics_Page.h"

#include "account/PlayerPrefsHelper.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "tactics/lineup/LineUpSaver.h"
#include "ui/lessons/sayOnce.h"
#include "ui/modals/StaffModal_ModalContent.h"

void Tactics_Page::OnShow() {
  tabs->OnChosen = [this, show = tabs->OnChosen](int slide) {
    tacticsSlide->DeselectPlayer();  // the page doesn't turn while somebody is picked
    show(slide);
  };
  row->setEnabled(false);  // until the line-up is there: an empty pitch could be saved
  SaveAndLoad();
}

void Tactics_Page::SaveAndLoad() {
  waiting->ShowLoading();
  LineUpSaver::Instance().WhenSaved({*this, [this] { LoadData(); }});
}

void Tactics_Page::LoadData() {
  const bool isOld = LineUpSaver::Instance().IsLate();  // the line-up that the server has
  waiting->Load<TacticsReply>([this, isOld](const TacticsReply& reply) {
    if (row->isEnabled()) {
      if (!tacticsSlide->Refresh(reply)) return;
      style->Refresh(reply.tactics);
      return LineUpSaver::Instance().Learn(reply);
    }
    if (isOld && !std::exchange(hasSavedAgain_, true)) return SaveAndLoad();  // the server can be reached again
    if (isOld) {  // the server answers, but doesn't take this one
      LineUpSaver::Instance().GiveUp();
      openModal(staffNews(StaffMembers::ASSISTANT_MANAGER, text("Matches/Tactics/Not saved")));
    }
    row->setEnabled(true);
    tacticsSlide->OnData(reply);
    LineUpSaver::Instance().Learn(reply);
    style->OnData(tacticsSlide->tacticsField->GetLineUp(), reply.tactics);
    ShowFinalNotice(reply);
  });
}

/// Once for each cup: before its final the team should be set in good time.
void Tactics_Page::ShowFinalNotice(const TacticsReply& reply) {
  if (LineUpLesson::beginsEmpty()) return;
  const auto notify = [](bool isAhead, PlayerPrefsEvent notice, const char* cup) {
    if (!isAhead || PlayerPrefsHelper::IsComplete(notice)) return false;
    const QString words = text("Matches/Tactics/cupfinal_notice").replace("[tournament]", text(cup));
    sayOnce(notice, StaffMembers::ASSISTANT_MANAGER, words, "Misc/Buttons/Got It");
    return true;
  };
  using enum PlayerPrefsEvent;
  if (notify(reply.isCupFinalAhead, TACTICS_C_FINALE, "Tournaments/TourneyNames/Cup")) return;
  notify(reply.isChampionsLeagueFinalAhead, TACTICS_CL_FINALE, "Tournaments/TourneyNames/Champions League");
}
