#pragma once

#include <QColor>
#include <QString>

/// The ten facilities of a stadium, as the server numbers them.
enum class UpgradeType { ROOF, SEATS, FOOD, TOILETS, PARKING, MERCHANDISE, VIP, PITCH, FLOODLIGHTS, MEDICAL };
constexpr int upgradeTypes = 10;

/// What its manager has chosen: the roof ("grade") and the surroundings ("environment").
enum class ROOF_TYPE { CURVY = 1, ROUNDED, CLASSIC };
enum class ENVIRONMENT_TYPE { NORTHERN = 1, SOUTHERN, LANDSCAPE };

/// Its name at the server; empty for a number that stands for none.
QString ConvertUpgradeTypeToString(UpgradeType facility);
/// An unknown name counts as the roof.
UpgradeType ConvertStringToUpgradeType(const QString& name);

/// The term of its name, or of what it is good for.
QString Geti2lString(UpgradeType facility, bool description = false);
QString nameOf(UpgradeType facility);
QString nameOf(ROOF_TYPE roof);
QString nameOf(ENVIRONMENT_TYPE surroundings);

/// One that stands in a house of its own: the camera goes there.
bool isInternal(UpgradeType facility);

/// From red, where nothing stands yet, to green.
QColor GetFacilityImageColor(int level);

/// A reminder needs an id above 0, and none that another screen uses.
constexpr int reminderOf(UpgradeType facility) { return 100 + int(facility); }
