/*
 * Turns an achievement's name into its English title by a lookup in a fixed table.
 */
#include "core/util/Achievements.h"

#include <QHash>

QString ZarvoHelper::AchievementConverter(const QString& achievement) {
  // Built at the first call and kept. The keys must match exactly and are not always spelt like
  // the enumerators: "tikitaka" gives "Tiki-taka", while "tiki_taka" is no key.
  static const QHash<QString, QString> titles{
      {"mornas", "Mornas"},
      {"locallegend", "Local Legend"},
      {"tikitaka", "Tiki-taka"},
      {"entrepreneur", "Entrepreneur"},
      {"hattrickhero", "Hattrick Hero"},
      {"pellwin", "Pellwin"},
      {"dynasty", "Dynasty"},
      {"majestic", "Majestic"},
      {"treble", "Treble"},
      {"uprising", "Up & rising"},
      {"safesecure", "Safe & secure"},
      {"fairplay", "Fair play"},
      {"knockoutking", "Knockout King"},
      {"hadriktime", "Hadrik time"},
      {"golazo", "Golazo"},
      {"alien", "Alien"},
      {"world_tour_v2", "Globetrotter"},
      {"olvacadabra", "Olvacadabra"},
      {"comebackkid", "Comeback Kid"},
      {"catenaccio", "Catenaccio"},
      {"dastel", "Dastel"},
      {"easypeasy", "Easy Peasy"},
      {"bigear", "The Big Ear"},
      {"socializer", "Socializer"},
      {"steaua", "Steaua"},
      {"stonecold", "Stone Cold"},
      {"mvp", "MVP"},
      {"goldenboot", "Golden Boot"},
      {"champion", "Champion"},
      {"giantkiller", "Giant Killer"},
      {"loyalty", "Loyalty"},
  };
  // The second argument is the fallback, so a name without a title comes back unchanged:
  // "tiki_taka" stays "tiki_taka" and an unknown name is never lost.
  return titles.value(achievement, achievement);
}
