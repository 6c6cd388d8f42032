#pragma once

#include <QObject>
#include <QString>

namespace ZarvoHelper {
Q_NAMESPACE

/// The achievements by the server's names. An achievement's number is also that of its icon.
enum class AchievementIndex {
  play_ball,
  powerhouse,
  devotion,
  entrepreneur,
  starter_pack,
  up_rising,
  world_beater,
  grinder,
  socializer,
  hard_work,
  boot_camp,
  extra_hours,
  youth_bias,
  negotiator,
  sheik,
  preparation,
  safe_secure,
  champion,
  fair_play,
  tiki_taka,
  hattrick_hero,
  olvacadabra,
  hadrik_time,
  stone_cold,
  giant_killer,
  comeback_kid,
  easy_peasy,
  dastel,
  knockout_king,
  the_big_ears,
  mvp,
  golden_boot,
  mornas,
  pellwin,
  golazo,
  catenaccio,
  steaua,
  treble,
  dynasty,
  majestic,
  alien,
  world_tour,
  ladder,
  world_tour_v2
};
Q_ENUM_NS(AchievementIndex)

/// English titles of the achievements in a club's history; others stay as they are.
QString AchievementConverter(const QString& achievement);

}  // namespace ZarvoHelper
