/*
 * Builds kits, reads them from JSON and writes them back. eachText pairs each key with its field
 * once, and the default, the reader and the writer all walk that list, so a text added there takes
 * part in all three. The two flags stand outside the list and are handled by hand.
 */
#include "records/ClubKit.h"

#include "records/ReadAsFarAsPossible.h"

namespace Zarvo {
namespace {

/// The texts of a kit in the order of the server's form, "polo_collar" following the first four.
template <class Kit, class Visit>
void eachText(Kit& kit, Visit visit) {
  visit("shirt_color_1", kit.shirt_color_1);
  visit("shirt_color_2", kit.shirt_color_2);
  visit("shirt_color_3", kit.shirt_color_3);
  visit("shirt_pattern", kit.shirt_pattern);
  visit("shorts_color_1", kit.shorts_color_1);
  visit("shorts_color_2", kit.shorts_color_2);
  visit("shorts_color_3", kit.shorts_color_3);
  visit("shorts_pattern", kit.shorts_pattern);
  visit("socks_color_1", kit.socks_color_1);
  visit("socks_color_2", kit.socks_color_2);
  visit("socks_color_3", kit.socks_color_3);
  visit("socks_pattern", kit.socks_pattern);
  visit("single_color", kit.single_color);
  visit("two_colors_1", kit.two_colors_1);
  visit("two_colors_2", kit.two_colors_2);
}

}  // namespace

ClubKit ClubKit::CreateDefault() {
  ClubKit kit;
  // The end of the key decides: "shirt_pattern" gets the plain pattern, "shirt_color_1" gets
  // white.
  eachText(kit, [](const char* key, QString& text) {
    text = QLatin1String(key).endsWith(QLatin1String("pattern")) ? plainPattern : white;
  });
  return kit;
}

ClubKit ClubKit::FromJToken(const Json& json) {
  ClubKit kit = CreateDefault();
  readAsFarAsPossible("Construct t-shirt error", [&] {
    const Members member(json);
    eachText(kit, member);
    QString collar;
    member("polo_collar", collar);
    // The collar arrives as text. An empty one is skipped, so the collar stays off and no error
    // ends the reading.
    if (!collar.isEmpty()) ::read(Json(collar.toStdString()), kit.polo_collar);
  });
  return kit;
}

Json ClubKit::ToJson() const {
  Json json;
  eachText(*this, [&](const char* key, const QString& text) {
    json[key] = text.isNull() ? Json() : Json(text.toStdString());
    // The Json keeps the order of insertion, so the collar has to go in during the walk to become
    // the fifth member.
    if (QLatin1String(key) == QLatin1String("shirt_pattern")) json["polo_collar"] = polo_collar;
  });
  json["keeper"] = keeper;
  return json;
}

void read(const Json& json, ClubKit& kit) { kit = ClubKit::FromJToken(json); }

void read(const Json& json, FullClubKit& kits) {
  const Members member(json);
  member("primary", kits.primary);
  member("secondary", kits.secondary);
  member("keeper", kits.keeper);
  // FromJToken does not read "keeper", so the flag comes from the place the kit was found in.
  if (kits.keeper) kits.keeper->keeper = true;
}

}  // namespace Zarvo
