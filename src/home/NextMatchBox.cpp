#include "home/NextMatchBox.h"

#include "core/util/DateAndTimeHelper.h"
#include "core/util/SpriteHelper.h"
#include "platform/FrameLoop.h"
#include "platform/RichText.h"
#include "platform/Translations.h"
#include "platform/Tween.h"
#include "ui/navigation/PageManager.h"

void NextMatchBox::Show(const HubReply& reply) {
  next_ = reply.nextMatch;
  match->setActive(next_.has_value());
  noMatch->setActive(!next_);
  if (!next_) return noMatch->setText(reply.whyNoMatches());
  btnKickoff->ButtonClick = [] { PageManager::Instance().ShowPage(PageState::Page_Next_Match); };
  nextMatchShirt->SetKit(next_->opponentKit.value_or(Zarvo::ClubKit::ReturnDefault()));
  matchTypeLabel->setText(next_->matchTypeName());
  matchOpponent->setPlainText(next_->opponent);
  matchOpponentUser->setText(SpriteHelper::MANAGER + " " + RichText::plain(next_->opponentManager));

  endsAt_ = gameClock().unixTime() + next_->secondsLeft();
  UpdateCounters();
  if (!next_->isLive && !next_->isScripted) tween::every(*this, 1, 1, [this] { UpdateCounters(); });
}

void NextMatchBox::UpdateCounters() {
  if (next_->isScripted) return matchCountdown->setText({});
  if (next_->isLive) return matchCountdown->setTerm("Matches/Live");
  const QString left = DateAndTimeHelper::SecondsToHours(qMax<qint64>(0, endsAt_ - gameClock().unixTime()));
  QString words = translations().text(next_->countdownTerm());
  if (!words.contains("[countdown]")) words += next_->matchType == "cl" ? " [countdown]" : "";
  matchCountdown->setText(words.replace("[countdown]", left));
}
