#pragma once

#include <functional>

#include "platform/Callback.h"
#include "records/PlayerAppearance.h"
#include "records/PlayerTransfer.h"

namespace Zarvo {

/// One footballer. A reply tells only what its screen needs; the rest stays empty.
struct Player {
  enum class PlayerType {
    technical_goalkeeper,
    powerful_goalkeeper,
    committed_goalkeeper,
    technical_defender,
    powerful_defender,
    committed_defender,
    technical_fullback,
    powerful_fullback,
    committed_fullback,
    technical_midfield,
    powerful_midfield,
    committed_midfield,
    technical_winger,
    powerful_winger,
    committed_winger,
    technical_forward,
    powerful_forward,
    committed_forward
  };
  enum class PlayerTypeSimplified { goalkeeper, defender, midfielder, attacker };

  /// The places of the skills in every list of them. A goalkeeper has other skills in the last seven.
  enum Skill {
    strength,
    stamina,
    pacing,
    tacklingorhandling,
    headingoroneonones,
    positioningorreflexes,
    crossingoraerialability,
    passingorjumping,
    techniqueorcommunication,
    finishingorditribution
  };
  using Skills = std::array<int, 10>;

  struct SkillSum {
    int attack = 0, midfield = 0, defense = 0, goalkeeper = 0;

    std::array<int, 4> SkillSumArray() const { return {attack, midfield, defense, goalkeeper}; }
  };
  /// Years, then months, then days: 29, 4, 6.
  struct Age {
    int ageInYears = 0, ageInMonths = 0, ageInDays = 0;
  };
  struct Name {
    qint64 firstNameId = 0, lastNameId = 0;
    QString firstName, lastName, fullName;
    QString shortName;  // for narrow labels
  };
  struct Status {
    qint64 injury = 0;  // seconds until it heals
    qint64 injuryEnd = 0;
    bool isFit = true;
    qint64 yellow = 0;
    qint64 red = 0;  // matches still banned

    bool canPlay() const { return isFit && red <= 0 && injury <= 0; }
  };
  /// Of one season in one competition.
  struct Stats {
    int season = 0;
    int goals = 0;
    int assists = 0;
    int cards = 0;
    int mom = 0;  // times man of the match
    int rating = 0;
    float avg_rating = 0;
    bool display_avg_rating = false;
    int matches = 0;
    QString type;
    int division = 0;
    int group = 0;
  };
  /// The listing on the transfer market, whose price drops with time.
  struct Transfer {
    qint64 price = 0;
    qint64 initial_price = 0;
    qint64 min_price = 0;
    qint64 market_price = 0;
    qint64 drop_per_second = 0;
    qint64 expiry = 0;  // Unix time
    qint64 time_left = 0;
    qint64 time_on_list = 0;
    qint64 max_time_on_list = 0;
    qint64 pricedAt = 0;  // Unix time: it falls also while the game is in the pocket

    /// Lowers the price to that of now, and returns by how much.
    qint64 LowerPrice();
  };
  struct CustomTraining {
    struct Regime {
      int focus1 = 0;  // 1 technical, 2 tactical, 3 physical
      int focus2 = 0;  // 1 offensive, 2 balanced, 3 defensive
      int focus3 = 0;  // 1 wingers, 2 central players
    };
    int specialistSkill = 0;  // a Skill
    std::optional<Regime> regime;
  };
  /// The shop's offer of a player without a club.
  struct FreeAgentInfo {
    using Bought = Callback<const Player&>;

    bool IsBought = false;
    int Price = 0;
    QString Currency;
    int Type = 0;
    qint64 expiresAt = 0;  // Unix time; 0 when he waits
    bool IsNew = false;
    // Set by the shop, for the card that offers the player.
    QString PriceString;
    std::function<void(Bought)> OnBuyRequest;
  };

  qint64 id = 0;
  qint64 clubID = 0;
  Name name;
  Age age;
  qint64 born_seconds = 0;  // Unix time
  QString country = "";     // lower-case code
  int picture = 0;
  int shirtNumber = 0;
  std::optional<PlayerAppearance> appearance;

  QString fieldPosition;  // code of the place in the line-up, such as "dcl"
  QString favoritePosition;
  bool isGoalkeeper = false;
  QString type;  // in words
  PlayerType type_int = PlayerType::technical_goalkeeper;
  int rarity = 0;            // 0 to 6
  int developmentLevel = 3;  // blooms 1 early, 2 normally, 3 late
  Skills skills{};
  SkillSum skillSum;
  float routine = 0;
  qint64 potential = 0;
  qint64 potentialCurrent = 0;  // experience gained
  qint64 potentialLeft = 0;     // and still to gain
  qint64 potentialCap = 0;

  qint64 wage = 0;  // per day
  qint64 wagePerSeason = 0;
  qint64 sellPrice = 0;
  QString contractStatus;
  Status status;
  bool is_new = false;
  bool homegrown = false;
  std::optional<Transfer> transfer;
  std::optional<FreeAgentInfo> FreeAgent;
  bool hasBeenReduced = false;  // the transfer market has shown that the price fell
  qint64 time = 0;
  qint64 sold = 0;

  qint64 trainingCost = -1;  // -1 where none is offered
  qint64 trainingCostHomegrown = -1;
  bool trainingBlocked = false;
  int homegrown_ti = 0;
  std::optional<CustomTraining> customTraining;
  std::optional<Skills> trainingGains;  // of the last training
  std::optional<SkillSum> trainingGainQualities;
  std::optional<Skills> trainingArrows;

  std::optional<Club> club;
  std::optional<Stats> stats;
  std::vector<PlayerTransfer> playerTransfer;  // the career

  // In the league.
  int goals = 0;
  int assists = 0;
  int productivity = 0;
  int cards = 0;
  int mom = 0;  // times man of the match
  int rating = 0;
  bool showAvgRating = false;
  float averageRating = 0;
  int matches = 0;
  int leagueDivision = 0;
  int leagueGroup = 0;

  /// A player who cannot be read to the end keeps what came before.
  static Player PlayerFromToken(const Json& json);
  /// Elements without content are left out.
  static std::vector<Player> PlayersFromToken(const Json& json);

  PlayerTypeSimplified TypeSimplified() const;
  bool IsYouth() const;
  bool IsRetired() const { return contractStatus == "retiring" || contractStatus == "retired"; }

  /// The headline quality: goalkeeping where there is any.
  int TopSkillValue() const { return skillSum.goalkeeper != 0 ? skillSum.goalkeeper : GetBestQualityVal(); }
  int GetBestQualityVal() const;
  /// Where the player is best: 1 attack, 2 midfield, 3 defence, 4 goal.
  int FieldPosToInt() const;

  bool IsForSaleInShop() const { return FreeAgent && !FreeAgent->IsBought; }
};

/// Fills a player, also the inherited part of a match's player.
void read(const Json& json, Player& player);

}  // namespace Zarvo

namespace ZarvoHelper {

/// What a transfer listing has become cheaper in that time; 0 once it would reach its lowest price.
qint64 AmountPlayePriceHasBeenReduced(double elapsedSeconds, const Zarvo::Player::Transfer& listing);

}  // namespace ZarvoHelper
