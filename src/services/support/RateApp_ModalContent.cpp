/*
 * Leads the user through three views, of which Show leaves one active: stars, comment and thanks.
 * SubmitRating stores the stars and then either closes the dialog and opens the store's page, or
 * goes on to the comment, which SendComment sends to the server. The stars reach preferences and
 * analytics before that, so they are recorded even if the user gives up at the comment.
 */
#include "services/support/RateApp_ModalContent.h"

#include "core/net/APICallManager.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "platform/device/Links.h"
#include "platform/device/Preferences.h"
#include "platform/items/Picture.h"
#include "platform/motion/FrameLoop.h"
#include "platform/scene/childrenOf.h"
#include "services/reports/Orvane_DeltaDNA.h"
#include "services/support/storePage.h"

namespace {

using Value = RateApp_ModalContent::Value;

constexpr int mostStars = 5;

void SaveUserData(Value answer) {
  preferences().setText("Kavelund_Rate_App_TimeStamp", QString::number(gameClock().unixTime()));
  preferences().setInt("Kavelund_Rate_App_Last_Value", int(answer));
  Orvane_DeltaDNA::SendEventPublic("ratingAnswer", {{"ratingValue", int(answer)}});
}

}  // namespace

void RateApp_ModalContent::Set(const Zarvo::DeltaDNA_Engage::RateAppModal&) {
  const auto close = [this] { Close(); };
  staffMember->show(StaffMembers::SECRETARY);
  slider->onValueChanged.add(*this, [this](double) { ShowRating(); });
  buttonRateSubmit->ButtonClick = [this] { SubmitRating(); };
  buttonSubmitConfirm->ButtonClick = [this] { SendComment(); };
  inputField->onSubmit.add(*this, [this] { SendComment(); });
  for (MainButton* button : {closeButton, buttonSubmitCancel, buttonThanksOkay}) button->ButtonClick = close;
  // The slider reports only changes, so the first state is drawn here.
  ShowRating();
  Show(*rateView);
}

void RateApp_ModalContent::ShowRating() {
  const int rating = CurrentRating();
  const bool isBest = rating == mostStars;
  int number = 0;
  // With a rating of 3, stars 0 to 2 keep their colour and those from 3 on turn grey.
  for (Picture* star : childrenOf<Picture>(*stars)) star->setGrey(number++ >= rating);
  labelRateHeader->setTerm(isBest ? "Game/Rate/rate_instore" : "Game/Rate/give_evauation");
  labelRateDescription->setTerm(QStringLiteral("Game/Rate/%1startxt").arg(rating));
  buttonRateSubmit->SetLabel(text(isBest ? "Game/Rate/give5stars" : "Misc/Buttons/Submit"));
}

void RateApp_ModalContent::SubmitRating() {
  // Set before Close, or onDisable would store CLOSED over the stars.
  hasSubmitted_ = true;
  // The cast relies on the order of Value: a rating of 3 is STARS_THREE, because 0 is
  // NOT_YET_RATED.
  SaveUserData(Value(CurrentRating()));
  if (CurrentRating() < mostStars) return Show(*submitView);
  Close();
  openLink(storePage());
}

/// The stars count without a word, too.
void RateApp_ModalContent::SendComment() {
  APICallManager::Instance().Ask(
      {.path = "user/save-rating",
       .fields = {{"comment", inputField->text()}, {"rating", QString::number(CurrentRating())}},
       .isSilent = true});
  // Shown at once, without waiting for the server's reply.
  Show(*thanksView);
}

void RateApp_ModalContent::Show(const SceneItem& view) {
  for (SceneItem* one : {rateView, submitView, thanksView}) one->setActive(one == &view);
}

void RateApp_ModalContent::onDisable() {
  // Leaving without a rating is stored as CLOSED, and only once, since the same step sets the
  // flag.
  if (!std::exchange(hasSubmitted_, true)) SaveUserData(Value::CLOSED);
}
