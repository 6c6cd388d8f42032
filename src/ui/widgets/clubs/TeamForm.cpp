#include "ui/widgets/clubs/TeamForm.h"

#include "platform/scene/Templates.h"

using Outcome = Zarvo::Club::outcome;

void TeamForm::onStart() {
  if (!formString.isEmpty()) ShowForm(formString);
}

void TeamForm::ShowForm(const QString& form) {
  constexpr double oldest = 0.25;  // of the newest one's strength
  for (QQuickItem* box : boxes->childItems()) destroyItem(box);
  const QString newest = form.toUpper().right(limit);
  const auto last = newest.size() - 1;
  for (qsizetype i = 0; i <= last; ++i) {
    auto* box = copyTemplate<FormBox>("Clubs/FormBox", boxes);
    if (!box) return;
    box->SetRecColor(newest[i] == 'D' ? Outcome::draw : newest[i] == 'L' ? Outcome::loss : Outcome::win);
    box->setOpacity(last == 0 ? 1 : oldest + (1 - oldest) * double(i) / double(last));
  }
}

void TeamForm::ShowForm(const Zarvo::Club::Club_form& form) {
  QString letters;
  for (const Outcome outcome : form) {
    if (outcome != Outcome::na) letters += outcome == Outcome::win ? 'W' : outcome == Outcome::draw ? 'D' : 'L';
  }
  ShowForm(letters);
}
