/*
 * Turns the slider's movement into the mentality shown, and then into an order or a saved setting.
 * Change runs with each new value and reports it, while Save runs when the slider is let go and
 * has an effect only outside a running match. StartSliderValue sets the value from which Save
 * tells whether something has changed.
 */
#include "tactics/page/SliderEvents.h"

#include "account/PlayerPrefsHelper.h"
#include "core/sound/SoundConfig.h"
#include "core/util/LocalizeHelper.h"
#include "core/util/StaffMembers.h"
#include "platform/Translations.h"
#include "tactics/lineup/LineUpSaver.h"
#include "ui/lessons/sayOnce.h"
#include "ui/modals/StaffModal_ModalContent.h"

namespace {

constexpr int allOutAttack = 7;

/// The assistant manager warns once.
void adviseAllOutAttack() {
  if (PlayerPrefsHelper::IsComplete(PlayerPrefsEvent::TACTICS_FULL_ATTACK)) return;
  pointer().letGo();
  sayOnce(PlayerPrefsEvent::TACTICS_FULL_ATTACK, StaffMembers::ASSISTANT_MANAGER,
          text("Staff/Staff_modals/alloutattackadvice"), "Misc/Buttons/Got It");
}

}  // namespace

void SliderEvents::SetUpSlider(bool liveMatch) {
  liveMatch_ = liveMatch;
  slider->onValueChanged.set(*this, [this](double value) { Change(int(value)); });
  slider->onDeselect.set(*this, [this] { Save(); });
}

void SliderEvents::StartSliderValue(int mentality) {
  // Without its handler the slider takes the value silently; otherwise opening the page would
  // sound like a user's move and could bring up the advice.
  slider->onValueChanged.clear();
  slider->setValue(mentality);
  SetUpSlider(liveMatch_);
  saved_ = int(slider->value());
  text_Stance->setText(LocalizeHelper::Mentality(saved_));
  if (OnStance) OnStance(saved_);
}

void SliderEvents::Change(int mentality) {
  sounds().tacticsAdjustMentality.Play();
  text_Stance->setText(LocalizeHelper::Mentality(mentality));
  if (OnStance) OnStance(mentality);
  if (liveMatch_ && OnChange) OnChange(mentality);
  if (!liveMatch_ && mentality == allOutAttack) adviseAllOutAttack();
}

void SliderEvents::Save() {
  const int mentality = int(slider->value());
  // saved_ takes the new value during the comparison. Sliding from 4 to 6 and back to 4 before
  // letting go sends nothing.
  if (liveMatch_ || mentality == std::exchange(saved_, mentality)) return;
  LineUpSaver::Instance().SetOrder("tactics/set-mentality", "mentality", mentality);
}
