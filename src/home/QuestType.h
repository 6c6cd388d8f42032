#pragma once

#include <QObject>
#include <QString>

namespace QuestTypes {
Q_NAMESPACE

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

}  // namespace QuestTypes

namespace ZarvoHelper {

using QuestTypes::I2LConversionTypes;

/// The term of a daily quest; empty for an unknown one.
QString TypeToI2LConverter(const QString& questType, const QString& scope);

}  // namespace ZarvoHelper
