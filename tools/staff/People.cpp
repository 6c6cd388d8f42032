/*
 * Reads sets of clothes and descriptions of people from a text file, one statement per line. The
 * constructor removes comments and splits each line into words, read decides whether they belong
 * to a set or a person, and describe fills in the person. What a line means depends on those
 * before it: set_ holds the open set and the last of names_ is the current person. Every error is
 * thrown as std::runtime_error and leaves the constructor with file and line.
 */
#include "People.h"

#include <QFile>

#include <algorithm>
#include <stdexcept>

#include "presentation3d/model/Builds.h"

namespace {

[[noreturn]] void fail(const QString& why) { throw std::runtime_error(why.toStdString()); }

// A missing word counts as 0, so trailing numbers may be left out. A word that is there but is no
// number fails.
float number(const QStringList& words, int index) {
  bool isNumber = false;
  const float value = words.value(index, "0").toFloat(&isNumber);
  if (!isNumber) fail("not a number: " + words[index]);
  return value;
}

QColor colour(const QString& word) {
  const QColor colour(word);
  if (!colour.isValid()) fail("not a colour: " + word);
  return colour;
}

std::vector<QColor> colours(const QStringList& words) {
  std::vector<QColor> found;
  for (const QString& word : words) found.push_back(colour(word));
  return found;
}

JointScales build(const QString& name) {
  static const QHash<QString, JointScales (*)()> builds{
      {"slender", slenderBody}, {"sturdy", sturdyBody}, {"stout", stoutBody}, {"strong", strongBody}};
  // An unknown name gives a null pointer, which must be caught before the call.
  const auto body = builds.value(name);
  if (!body) fail("unknown build " + name);
  JointScales scales = body();
  // A hand without a scale of its own counts as 1 and gets 1.12.
  for (const char* hand : {"LeftHand", "RightHand"})
    scales[hand] = scales.value(hand, 1) * 1.12f;  // these people gesture
  return scales;
}

// After the two names come three numbers for the offset, three for the turn and an optional size.
// Without the size, the default of Held stays.
Held held(const QStringList& words) {
  Held held{words.value(1), words.value(2), {}, {}};
  for (int i = 0; i < 3; ++i) {
    held.offset[i] = number(words, 3 + i);
    held.turn[i] = number(words, 6 + i);
  }
  if (words.size() > 9) held.size = number(words, 9);
  return held;
}

}  // namespace

People::People(const QString& file) {
  QFile text(file);
  if (!text.open(QIODevice::ReadOnly)) fail(file + ": " + text.errorString());
  int line = 0;
  while (!text.atEnd()) {
    ++line;
    // A colour begins with # as well, but no space follows it.
    const QString content = QString::fromUtf8(text.readLine()).section("# ", 0, 0).simplified();
    // A lone # has no space after it once the line is simplified, so it is tested separately.
    if (content.isEmpty() || content == "#") continue;
    // The functions below don't know where they are in the file, so the place is added here.
    try {
      read(content.split(' '));
    } catch (const std::runtime_error& error) {
      fail(QStringLiteral("%1:%2: %3").arg(file).arg(line).arg(error.what()));
    }
  }
}

void People::read(const QStringList& words) {
  const QString name = words.value(1);
  if (words.front() == "set") {
    set_ = name;
    // Starts empty, so a set that is named again replaces the earlier one.
    sets_.insert(name, {});
  } else if (words.front() == "person") {
    // Closes the open set; otherwise the lines that follow would be taken for its parts.
    set_.clear();
    names_ << name;
    people_.insert(name, at(words.value(3)));  // "like OTHER"
  } else if (!set_.isEmpty()) {
    SetPart part{words.front(), {}};
    // The file counts colours from 1 and the code from 0: "Shirt 1 3" is stored as 0 and 2. They
    // are positions in the colours given when the set is worn.
    for (int i = 1; i < words.size(); ++i) part.colours.push_back(int(number(words, i)) - 1);
    sets_[set_].push_back(part);
  } else if (names_.isEmpty()) {
    fail("a set or person must begin first");
  } else {
    describe(people_[names_.back()], words);
  }
}

// Most statements replace a value, but "wears" and "holds" add to the lists, including what was
// taken over from another person.
void People::describe(Person& person, const QStringList& words) const {
  const QString& what = words.front();
  const QString value = words.value(1);
  Appearance& appearance = person.appearance;
  if (what == "head") {
    appearance.head = int(number(words, 1));
  } else if (what == "skin") {
    appearance.skin = colour(value);
  } else if (what == "eyes") {
    appearance.eyes = colour(value);
  } else if (what == "hair") {
    appearance.hair = int(number(words, 1));
    appearance.hairColour = colour(words.value(2));
  } else if (what == "beard") {
    appearance.beard = int(number(words, 1));
  } else if (what == "band") {
    appearance.hairBand = int(number(words, 1));
    appearance.bandColour = colour(words.value(2));
  } else if (what == "wrinkles") {
    appearance.hasWrinkles = true;
  } else if (what == "build") {
    appearance.shape = build(value);
  } else if (what == "wears") {
    wear(person.outfit, value, colours(words.mid(2)));
  } else if (what == "mouth") {
    person.outfit.mouth = value;
  } else if (what == "pose") {
    person.pose = value;
    person.turn = number(words, 2);
  } else if (what == "holds") {
    person.holds.push_back(held(words));
  } else {
    fail("unknown: " + what);
  }
}

/// A set or a single part. What has no colour of its own takes the last one.
void People::wear(Outfit& outfit, const QString& what, const std::vector<QColor>& colours) const {
  // Without any colours this gives an invalid QColor.
  const auto pick = [&](int i) {
    return colours.empty() ? QColor() : colours[std::min(std::size_t(i), colours.size() - 1)];
  };
  const auto set = sets_.constFind(what);
  // A name that is no set is taken as a single garment.
  if (set == sets_.cend()) {
    outfit.garments.push_back({what, {pick(0), pick(1), pick(2)}});
    return;
  }
  for (const SetPart& part : *set) {
    Garment garment{part.part, {}};
    // Both lists repeat their last entry. With stored 0 and 2 and the colours red and white, the
    // garment gets red, white and white: 2 is beyond the end and falls back to white, and the
    // third repeats that. A part without numbers keeps its colours unset.
    for (std::size_t i = 0; i < 3 && !part.colours.empty(); ++i) {
      garment.colours[i] = pick(part.colours[std::min(i, part.colours.size() - 1)]);
    }
    // These have patterns, which take their colours from the kit.
    if (part.part == "Shirt") outfit.kit.shirt = garment.colours;
    // The kit holds one shirt and one pair of boots, so a set worn later replaces them, while
    // garments add up.
    if (part.part == "Boots") outfit.kit.boots = garment.colours;
    outfit.garments.push_back(garment);
  }
}
