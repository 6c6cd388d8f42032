#pragma once

#include <QString>

/// What the game's own servers are told about the device. Its name, its serial numbers and its owner stay out of it.
namespace Device {

QString model();
/// Empty where the device doesn't tell.
QString manufacturer();
QString type();
QString operatingSystem();
QString operatingSystemVersion();

/// Random, made at the first use and kept among the preferences.
QString installationId();

}  // namespace Device
