#pragma once

#include <QStringList>
#include <array>

#include "presentation3d/items/PhotoShootRequester.h"

enum class KIT_PANEL_TYPE { SHIRT, SHORTS, SOCKS };

/// Where a kit keeps the pattern and the colours of one of its parts.
struct KitPart {
  QString Zarvo::ClubKit::*pattern;
  std::array<QString Zarvo::ClubKit::*, 3> colours;

  static const KitPart& of(KIT_PANEL_TYPE type);
  /// Not every pattern suits every part.
  static const QStringList& patterns(KIT_PANEL_TYPE type);
  /// How it is shown alone.
  static PhotoShootRequester::ViewModes view(KIT_PANEL_TYPE type);
};

/// A random kit, whose trousers and socks have the shirt's colours.
Zarvo::ClubKit shuffledKit(Zarvo::ClubKit kit);
