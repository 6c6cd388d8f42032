/*
 * Runs the form in which the user names himself and confirms a club. Info fills it and wires the
 * buttons, and Confirm locks it and passes the name to OnConfirm. The owner must then answer:
 * Refuse and RefuseName unlock the form, while HideTShirt keeps it locked until the modal closes.
 * OnConfirm and OnCancel are called unchecked, so both have to be set before a button is used.
 */
#include "first_steps/welcome/ConfirmClub.h"

#include "account/DataManager.h"
#include "core/config/ConfigManager.h"
#include "core/net/APICallManager.h"
#include "core/sound/SoundConfig.h"
#include "platform/Translations.h"
#include "platform/motion/ItemTween.h"
#include "ui/modals/Modal.h"
#include "ui/widgets/refreshWhenDue.h"

void ConfirmClub::Info(const Question& question) {
  country_ = question.country;
  clubName->setPlainText(question.clubName);
  place->setPlainText(question.place);
  countryFlag->setSprite(ConfigManager::Instance().flagConfig.GetFlagSprite(country_));
  psRequester->SetTexture(question.kit);
  btnCancel->ButtonClick = [this] { OnCancel(); };
  btnConfirm->ButtonClick = [this] { Confirm(); };
  btnRandomName->ButtonClick = [this] { RandomName(); };
  btnConfirm->SetInteractable(false);  // until there is a name
  // Connected before the setText below, so a name filled in there can enable the button; a name of
  // spaces alone does not.
  playerName->onChanged.add(*this, [this](const QString& name) {
    btnConfirm->SetInteractable(!name.trimmed().isEmpty());
    ShowMistakes({}, {});
  });
  playerName->onSubmit.add(*this, [this] {
    // Submitting from the field bypasses the button, so the button's state is checked here.
    if (!IsBusy() && btnConfirm->IsInteractable()) btnConfirm->RunConfirm();
  });

  const QString own = DataManager::Instance().User.managerName;
  playerName->setText(own);
  if (own.isEmpty()) RandomName();
  // A random name may have been lost in the outage; text that is already there is not replaced.
  outageEnds().add(*this, [this] {
    if (playerName->isEmpty()) RandomName();
  });
}

/// Without an answer the field stays as it was, and so does what the user has written meanwhile.
void ConfirmClub::RandomName() {
  if (OnNameAsked) OnNameAsked();
  btnRandomName->SetInteractable(false);
  const auto onReply = [this, replaced = playerName->text()](const Json& reply) {
    btnRandomName->SetInteractable(true);
    // Asked with an empty field and answered after the user typed "Jo", the reply is dropped.
    if (playerName->text() != replaced) return;
    QString name;
    Members{dataOf(reply)}.ifReadable("name", name);
    if (!name.isEmpty()) playerName->setText(name);
  };
  APICallManager::Instance().Ask({"public/get-random-manager-name", {{"country", country_}}}, {*this, onReply},
                                 {*this, [this](const QString&) { btnRandomName->SetInteractable(true); }});
}

void ConfirmClub::Confirm() {
  const QString name = playerName->name();
  if (name.isEmpty()) return;
  ShowMistakes({}, {});
  SetBusy(true);
  OnConfirm(name);
}

void ConfirmClub::Refuse(const QString& why) {
  SetBusy(false);
  ShowMistakes({}, why);
}

void ConfirmClub::RefuseName(const QString& why) {
  SetBusy(false);
  ShowMistakes(why, {});
}

void ConfirmClub::HideTShirt(Callback<> onBurst) {
  SetBusy(true);
  // The steps are declared last to first; they run as a swing to 1.08, a dip to 0.98, a swell to
  // 1.12 and the burst.
  const auto burst = [onBurst, this] {
    sounds().teamSelectShritExplode.Play();
    tshirtModel->setActive(false);
    if (onBurst) onBurst();
    Modal::Instance().Close(*this);
  };
  const auto swell = [this, burst] { tween::scaleTo(*tshirtModel, 1.12, 0.25).ease(ease::outElastic).onEnd(burst); };
  tween::scaleTo(*tshirtModel, 1.08, 0.15).delay(0.2).ease(ease::outExpo).pingPong(1).onEnd([this, swell] {
    sounds().teamSelectShirtWobble.Play();
    tween::scaleTo(*tshirtModel, 0.98, 0.1).ease(ease::outExpo).onEnd(swell);
  });
}

void ConfirmClub::ShowMistakes(const QString& own, const QString& club) {
  mistake_ = own;
  clubMistake_ = club;
  Q_EMIT mistakeChanged();
}

void ConfirmClub::SetBusy(bool isBusy) {
  btnConfirm->SetBusy(isBusy);
  btnCancel->SetInteractable(!isBusy);
}
