/*
 * Edits the club's name, its stadium or its city with one dialog whose differences lie in a table.
 * Set picks the row by info.info and takes headings, length limits and texts from it. Submit reads
 * the same row again for the path and the field names, checks the input and sends it. info_ links
 * the two, so it has to be set before Submit can run.
 */
#include "club/identity/ClubInfoEdit_ModalContent.h"

#include "account/OwnClub.h"
#include "club/identity/sendChange.h"
#include "core/util/Names.h"
#include "platform/Translations.h"

namespace {

struct Form {
  const char *header, *first, *second;  // terms
  int most, mostOfSecond;
  const char *path, *firstField, *secondField;
};
// The order must follow the values of ClubInfoModal's info, which index this table without a
// check. An empty second term marks a form with a single line.
constexpr std::array forms{
    Form{"Clubs/Edit club name", "Clubs/Club name", "Clubs/Short name", 31, 14, "club/set-name", "name", "name_medium"},
    Form{"Clubs/Stadiums/stadium", "Clubs/Stadiums/stadium", "Clubs/City", 40, 40, "club/set-stadium-name", "stadium",
         "city"},
    Form{"Clubs/City", "", "", 40, 0, "club/set-city", "city", ""}};

}  // namespace

void ClubInfoEdit_ModalContent::Set(const ClubInfoModal& info) {
  info_ = info;
  const Form& form = forms[info.info];
  header_ = form.header;
  firstHeader_ = form.first;
  secondaryHeader_ = form.second;
  most_ = form.most;
  mostOfSecond_ = form.mostOfSecond;
  // Announces the five fields above together, after the last is written, so QML never sees the
  // heading of one form with the limit of another.
  Q_EMIT changed();
  shirt->setKit(ownKit());
  inputField->setText(info.first);
  secondaryInputField->setText(info.second);
  secondaryInputField->setActive(!secondaryHeader_.isEmpty());
  for (InputField* field : {inputField, secondaryInputField}) field->onSubmit.add(*this, [this] { Submit(); });
  buttonCancel->ButtonClick = [this] { Close(); };
  buttonConfirm->ButtonClick = [this] { Submit(); };
  inputField->focus();
}

/// The second line may stay empty.
void ClubInfoEdit_ModalContent::Submit() {
  constexpr int fewestLetters = 2;
  const Form& form = forms[info_.info];
  QString first = inputField->name(), second = secondaryInputField->name();
  const bool hasSecond = !second.isEmpty();
  // "A" is refused and "Ab" passes. An empty second line skips the test, but a single letter in it
  // stops the whole form.
  if (first.size() < fewestLetters || (hasSecond && second.size() < fewestLetters)) {
    return errorText->setText(text("Clubs/At least two letters"));
  }
  if (hasSecond) {
    first = UtilityFunctions::FirstCharToUpper(first);
    second = UtilityFunctions::FirstCharToUpper(second);
  }
  APICallManager::Fields fields{{"club_id", QString::number(ownClub().id)}, {form.firstField, first}};
  // A club name is sent with its short form even if that is empty, while an empty second line of
  // the other forms is left out. A stadium without a city thus sends club_id and stadium alone.
  const bool isOnlyFirst = info_.info != ClubInfoModal::Name && !hasSecond;
  if (!isOnlyFirst) fields.emplace_back(form.secondField, second);
  // Copies onChanged into the handler, so that the answer doesn't have to reach back into info_.
  sendChange(*buttonConfirm, *errorText, {form.path, std::move(fields)},
             [onChanged = info_.onChanged](const Json&) { onChanged(); });
}
