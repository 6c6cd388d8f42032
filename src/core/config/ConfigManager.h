#pragma once

#include <QColor>
#include <QString>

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
  /// By the server's name of the achievement; an unknown one gets the first picture.
  QString GetAchievementSprite(const QString& type) const;
};

class RarityConfig {
 public:
  enum class Rarity { COMMON = 1, UNCOMMON, RARE, SUPERRARE, EPIC, LEGENDARY, MYTHICAL };
  static constexpr int MIN_RARITY = 1;
  static constexpr int MAX_RARITY = 7;

  QString GetChest(int rarity, bool empty = false) const;
  QString GetChest(Rarity rarity, bool empty = false) const { return GetChest(int(rarity), empty); }
};

/// How the cards of a rarity look. The rarest shine the most.
struct PlayerCardRarityTier {
  QString tierName;
  QColor tierNameColor;             // and that of the frame
  QColor light, ground;             // behind the player, and below his name
  float frameFoilStrengthTier = 0;  // 0 to 1
};

class PlayerCardConfig {
 public:
  /// Common 0 to Mythical 6; others count as the nearest.
  PlayerCardRarityTier playerCardRarityTier(int rarity) const;
};

class SkillCircleConfig {
 public:
  /// What a circle sums up: that decides when it is full.
  enum class SkillCircleType { PLAYER = 1, CLUB, TEAM };
};

class ConfigManager {
 public:
  static ConfigManager& Instance();

  BackgroundConfig backgroundConfig;
  FlagConfig flagConfig;
  IconsConfig iconsConfig;
  RarityConfig rarityConfig;
  PlayerCardConfig playerCardConfig;
  QString deaultManagerImage = "staff/defaultManager";
};
