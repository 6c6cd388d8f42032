#pragma once

#include <QObject>
#include <QString>

/// The ranks of managers, by reputation levels 1 to 20.
enum class ManagerRankType {
  Novice,
  Rookie,
  Prospect,
  Promising,
  Intermediate,
  Upcoming,
  Noteworthy,
  Skilled,
  WellKnown,
  Respected,
  Reputable,
  Outstanding,
  Extraordinary,
  Renowned,
  Expert,
  WorldFamous,
  Legend,
  Myth,
  Divine,
  Alien
};

/// Display texts of the server's values. What moves things on screen is in ui/widgets/ZarvoMotions.h.
namespace ZarvoHelper {
Q_NAMESPACE

/// The achievements by the server's names. Their numbers are those of the icons.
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

/// The daily quests by the server's names.
enum class I2LConversionTypes {
  personal_trainings,
  youth_pull,
  stadium_maintenance,
  training_camp,
  motivational_speak,
  training_score,
  sponsor_negotiation,
  beat_higher_ranked_team,
  win_top_x,
  win_country_top_x,
  win_world_top_x,
  score_top_x,
  score_country_top_x,
  score_world_top_x,
  avoid_loss_top_x,
  avoid_loss_country_top_x,
  avoid_loss_world_top_x,
  score_x_goals,
  clean_sheets,
  mom,
  hattrick,
  rating,
  win_matches,
  substitutions,
  teenager_goal,
  fair_play,
  stadium_facilities,
  non_existing = 99
};
Q_ENUM_NS(I2LConversionTypes)

/// Common 0 to Mythical 6; others count as the nearest. LocalizeHelper::GetRarityName counts from 1.
QString GetPlayerRarityName(int rarity);

ManagerRankType GetManagerRankTypeFromReputationLevel(int reputationLevel);
QString GetManagerRankTextFromManagerType(ManagerRankType type);
QString GetManagerRankTextFromManagerWorldRank(int reputationLevel);

/// The term of a player type, 0 to 17: three kinds for each of six places on the field.
QString GetPlayerTypeI2LKey(int playerType);

/// The term of a daily quest; empty for an unknown one.
QString TypeToI2LConverter(const QString& questType, const QString& scope);

/// English titles of the achievements in a club's history; others stay as they are.
QString AchievementConverter(const QString& achievement);

/// "q1/8", "final", "2"; empty for an unknown round.
QString SetCupRoundHeader(const QString& round);
QString SetChampionsLeagueHeader(const QString& stage, int knockoutRound);

/// The initial and the surname, cut to so many characters.
QString GetShortenedManagerName(const QString& name, int maxCharacters);

/// What a transfer listing has become cheaper in that time; 0 once it would reach its lowest price.
template <class Transfer>
qint64 AmountPlayePriceHasBeenReduced(double elapsedSeconds, const Transfer& listing) {
  const auto reduction = qint64(listing.drop_per_second * elapsedSeconds);
  return listing.price - reduction > listing.min_price ? reduction : 0;
}

}  // namespace ZarvoHelper
