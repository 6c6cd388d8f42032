#pragma once

#include <QString>

/// Tags of the icons that labels show in line with their text.
namespace SpriteHelper {

// Cash has two numbers, and one look.
inline const QString CASH_NOTES = "<sprite=3>";
inline const QString CASH_COIN = "<sprite=4>";
inline const QString CREDIT_COIN = "<sprite=5>";
inline const QString TRAINING_POINTS = "<sprite=7>";
inline const QString TRAINING_GAIN = "<sprite=8>";
inline const QString MANAGER = "<sprite=10>";
inline const QString CREDIT_PRICE = "<sprite=12>";
inline const QString EXPERIENCE = "<sprite=13>";
inline const QString GOAL_BALL = "<sprite=18>";
inline const QString YELLOW_CARD = "<sprite=19>";
inline const QString RED_CARD = "<sprite=20>";
inline const QString SONG_NOTE = "<sprite=21>";

inline QString Size(int size, const QString& tag) { return QStringLiteral("<size=%1>%2").arg(size).arg(tag); }

}  // namespace SpriteHelper
