/*
 * Edits the pattern, colours and collar of one part on the panel's own copy of the kit. Each
 * change is written to that copy, shown, and then handed on as a whole kit through OnKitChange,
 * which must be set by then, since calling an empty std::function throws. SetPanel comes first, as
 * it fills the copy and binds the buttons.
 */
#include "club/kit/KitSelectonPanel.h"

#include "club/kit/ColorPicker_ModalContent.h"
#include "club/kit/KitColour.h"
#include "platform/Translations.h"
#include "platform/scene/childrenOf.h"

void KitSelectonPanel::SetPanel(KIT_PANEL_TYPE type, const Zarvo::ClubKit& kit) {
  type_ = type;
  kit_ = kit;
  patternsLeft->ButtonClick = [this] { Step(-1); };
  patternsRight->ButtonClick = [this] { Step(1); };
  poloNeck->setActive(type == KIT_PANEL_TYPE::SHIRT);
  // Set silently, because a handler from an earlier SetPanel may still be bound and would report a
  // change that the user didn't make.
  poloNeck->setOnSilently(kit.polo_collar);
  poloNeck->onValueChanged.set(*this, [this](bool isOn) {
    kit_.polo_collar = isOn;
    Show();
    OnKitChange(kit_);
  });
  Show();
}

/// A pattern that the part doesn't know counts as the first, but stays until the user steps on.
int KitSelectonPanel::Index() const {
  return std::max(0, int(KitPart::patterns(type_).indexOf(kit_.*KitPart::of(type_).pattern)));
}

QString KitSelectonPanel::PatternAt(int steps) const {
  const QStringList& patterns = KitPart::patterns(type_);
  // Adding the size keeps the sum from going negative: with 5 patterns, a step of -1 from the
  // first gives (0 - 1 + 5) % 5 = 4, the last one.
  return patterns[(Index() + steps + patterns.size()) % patterns.size()];
}

void KitSelectonPanel::Step(int steps) { Change(KitPart::of(type_).pattern, PatternAt(steps)); }

void KitSelectonPanel::Change(QString Zarvo::ClubKit::*field, const QString& value) {
  kit_.*field = value;
  Show();
  OnKitChange(kit_);
}

void KitSelectonPanel::Show() {
  patternsT->setPlainText(text("Clubs/Pattern") + " " + QString::number(Index() + 1));
  const auto photograph = [this](PhotoShootRequester& picture, const QString& pattern) {
    // Works on a copy, so that a neighbour's picture differs from the edited kit in its pattern
    // alone.
    Zarvo::ClubKit kit = kit_;
    kit.*KitPart::of(type_).pattern = pattern;
    picture.photoType = KitPart::view(type_);
    picture.SetTexture(kit);
  };
  photograph(*patternBefore, PatternAt(-1));
  // Takes the stored pattern rather than PatternAt(0), which would show the first one in place of
  // a pattern that the part doesn't know.
  photograph(*patternChosen, kit_.*KitPart::of(type_).pattern);
  photograph(*patternAfter, PatternAt(1));

  int number = 1;
  for (KitColour* swatch : childrenOf<KitColour>(*colours)) {
    // Swatches are numbered from 1 and the colours indexed from 0, so swatch 3 shows colours[2].
    swatch->set(number, kit_.*KitPart::of(type_).colours[std::size_t(number - 1)]);
    swatch->ButtonClick = [this, number] { PickColour(number); };
    ++number;
  }
}

void KitSelectonPanel::PickColour(int number) {
  const auto take = [this, number](const QString& colour) {
    Change(KitPart::of(type_).colours[std::size_t(number - 1)], colour);
  };
  openModal(ColorPickerModal{.type = type_, .palletNum = number, .kit = kit_, .onColor = {*this, take}});
}
