#pragma once

#include <QObject>

#include "records/Player.h"

namespace Zarvo {

/// What happened to a player in a match, as the icons beside his name.
enum class MatchIcon {
  NONE,
  MOM,
  GOAL,
  RED,
  YELLOW,
  YELLOWRED,
  INJURY,
  SUBIN,
  SUBOUT,
  PENALTY,
  PENALTYMISS,
  SHOTON,
  SHOTOFF
};

/// A player in a line-up.
struct MatchPlayer : Player {
  Q_GADGET

 public:
  /// The places from the own goal to the other, each line from left to right; then the bench.
  enum FieldPositions : int {
    GK = 1,
    DL,
    DCL,
    DC,
    DCR,
    DR,
    DML,
    DMCL,
    DMC,
    DMCR,
    DMR,
    ML,
    MCL,
    MC,
    MCR,
    MR,
    OML,
    OMCL,
    OMC,
    OMCR,
    OMR,
    FCL,
    FC,
    FCR,
    SUB1,
    SUB2,
    SUB3,
    SUB4,
    SUB5,
    SUBOUT,
    NONE
  };
  Q_ENUM(FieldPositions)

  FieldPositions fieldPositionEnum{};  // as set before the match; 0 where the server told none
  FieldPositions matchPositionEnum{};  // now
  bool onField = false;                // stands on the pitch of the line-up screen
  bool subbedOut = false;
  /// Shared by the copies of a player, so that a line-up being planned shows what happens meanwhile.
  std::shared_ptr<std::vector<MatchIcon>> matchEvents = std::make_shared<std::vector<MatchIcon>>();

  static MatchPlayer PlayerFromToken(const Json& json);
  /// Elements without content are left out.
  static std::vector<MatchPlayer> MatchPlayersFromToken(const Json& json);
  /// The place that a code such as "dcl" names. Pitches have no place in the very middle of two lines, so "dmc" and
  /// "omc" stand for their left neighbours.
  static FieldPositions FieldPositionFromCode(const QString& code);
};

void read(const Json& json, MatchPlayer& player);

}  // namespace Zarvo
