#pragma once

#include <QString>

#include "core/sound/SoundConfig.h"

/// The configuration that screens read: which picture stands for what. Pictures are named as in assets/pictures.
class BackgroundConfig {
 public:
  enum class Backgrounds {
    STADIUM_DEFAULT,
    STADIUM_CROWD,
    GOALIE_JUMP,
    CLUBHOUSE,
    LOGIN,
    LEAGUE,
    CLEAR,
    FANCLUB,
    CONNECTING,
    TRAINING,
    LANDING
  };

  QString GetBG(Backgrounds kind) const;
};

class FlagConfig {
 public:
  /// Empty for a country without a flag.
  QString GetFlagSprite(const QString& countryID) const;
  /// The flag of a language code's country: "en-GB" gives Britain's.
  QString GetFlagSpriteFromLanguage(const QString& languageID) const;
};

class IconsConfig {
 public:
  static constexpr int staffRoles = 8;

  /// Staff by PersonnelTypes, PRESIDENT 1 to SECRETARY 8; empty for others.
  QString GetStaffSpriteLarge(int type) const;
  QString GetStaffSpriteSmall(int type) const;
  /// The badge of a manager rank, Novice 0 to Alien 19; empty for others.
  QString GetRankSpriteFromRank(int rank) const;
};

class RarityConfig {
 public:
  static constexpr int MIN_RARITY = 1;
  static constexpr int MAX_RARITY = 7;

  QString GetChest(int rarity, bool empty = false) const;
};

class ConfigManager {
 public:
  static ConfigManager& Instance();

  BackgroundConfig backgroundConfig;
  FlagConfig flagConfig;
  IconsConfig iconsConfig;
  RarityConfig rarityConfig;
  SoundConfig soundConfig;
  QString deaultManagerImage = "staff/defaultManager";
};
