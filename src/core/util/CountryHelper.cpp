/*
 * Tells a country's continent, and a continent's countries, from one table of country codes. The
 * table is written by continent for easy reading, and readContinents turns it round into a hash
 * from code to continent, which the public functions share.
 */
#include "core/util/CountryHelper.h"

#include <QHash>

#include "core/util/LocalizeHelper.h"

namespace {

// The adjacent literals of a continent are joined into one text, so each line but the last must
// end with a space: without it "na" and "ne" would become "nane".
QHash<QString, QString> readContinents() {
  static constexpr std::pair<const char*, const char*> continents[]{
      {"Africa",
       "ao bf bi bj bw cd cf cg ci cm cv dj dz eg eh er et ga gh gm gn gq gw ke kh km lr ls ly ma mg ml mr mu mw mz na "
       "ne ng re rw sc sd sh sl sn so ss st sz td tf tg tn tz ug yt za zm zw"},
      {"Antarctic", "aq bv gs hm"},
      {"Asia",
       "ae af am bd bh bn bt cc cn cx hk id il in io iq ir jo jp kg kp kr kw la lb lk mm mn mo mv my np om ph pk ps qa "
       "sa sg sy th tj tl tm tw uz vn ye"},
      {"Europe",
       "sx ad al at ax az ba be bg by ch ct cy cz de dk ee en es fi fo fr ge gg gi gr hr hu ie im is it je kz li lt lu "
       "lv mc md me mk mt nl no pl pt ro rs ru se si sj sk sm tr ua va wa"},
      {"North America",
       "ag ai bb bl bm bs bz ca cr cu dm do gd gl gp gt hn ht jm kn ky lc mf mq ms mx ni pa pm pr sv tc um us vc vg "
       "vi"},
      {"Oceania", "as au ck fj fm gu ki mh mp nc nf nr nu nz pf pg pn pw sb tk to tv vu wf ws"},
      {"South America", "ar aw bo bq br cl co cw ec fk gf gy pe py sr tt uy ve"},
  };
  QHash<QString, QString> continentOf;
  for (const auto& [name, codes] : continents) {
    // A code listed twice would keep the continent that comes last.
    for (const QString& code : QString(codes).split(' ')) continentOf.insert(code, name);
  }
  return continentOf;
}

const QHash<QString, QString>& continents() {
  // Filled once, at the first question.
  static const QHash<QString, QString> continentOf = readContinents();
  return continentOf;
}

}  // namespace

namespace CountryHelper {

Country GetCountry(const QString& countryCode) {
  return {LocalizeHelper::CountryName(countryCode), getContinent(countryCode), countryCode};
}

// Searches the whole hash by value, in no particular order; a name that isn't in the table gives
// an empty list.
QStringList countriesOf(const QString& continent) { return continents().keys(continent); }

// Codes are matched as written, in lower case: "nl" gives "Europe", "NL" gives "Unknown".
QString getContinent(const QString& countryCode) { return continents().value(countryCode, "Unknown"); }

}  // namespace CountryHelper
