/*
 * Shows the flags by continent and sends the tapped one as the manager's nationality. The flag is
 * itself the button of the order, so SetNationality needs no separate confirmation and uses
 * chosen_ to hold back further taps while an order is running.
 */
#include "club/identity/SettingsChangeNationality_ModalContent.h"

#include "account/DataManager.h"
#include "club/identity/FlagRows.h"
#include "club/identity/sendChange.h"
#include "core/sound/SoundConfig.h"

void SettingsChangeNationality_ModalContent::Set(const ChangeNationalityModal& change) {
  OnNationalityChange_ = change.onNationalityChange;
  // Both kinds of row are made known before SetRows hands over rows of them.
  scroller->AddKind<ContinentRow>();
  scroller->AddKind<FlagsRow>();
  scroller->SetRows(flagRows([this](const QString& country, MainButton& flag) { SetNationality(country, flag); }));
}

void SettingsChangeNationality_ModalContent::SetNationality(const QString& country, MainButton& flag) {
  if (chosen_ && chosen_->isBusy()) return;  // one flag at a time
  chosen_ = &flag;
  sendChange(flag, *errorText, {"user/set-user-country", {{"country", country}}},
             [country, onChange = OnNationalityChange_](const Json&) {
               // Stored before onChange, since the slide draws the nationality from DataManager.
               DataManager::Instance().NATIONALITY = country;
               sounds().generalChangesMadeSaved.Play();
               onChange();
             });
}
