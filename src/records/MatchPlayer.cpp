/*
 * Fills a line-up player in two steps: the base reader takes the Player members, then the two
 * position codes become places. Because the base reader keeps its errors to itself, the codes are
 * read even for a player who was cut short.
 */
#include "records/MatchPlayer.h"

#include "core/util/EnumUtils.h"

namespace Zarvo {

void read(const Json& json, MatchPlayer& player) {
  read(json, static_cast<Player&>(player));
  const Members member(json);
  QString code;
  if (member("field_position", code)) player.fieldPositionEnum = MatchPlayer::FieldPositionFromCode(code);
  if (member("match_position", code)) player.matchPositionEnum = MatchPlayer::FieldPositionFromCode(code);
}

MatchPlayer MatchPlayer::PlayerFromToken(const Json& json) { return recordFrom<MatchPlayer>(json); }
std::vector<MatchPlayer> MatchPlayer::MatchPlayersFromToken(const Json& json) { return recordsFrom<MatchPlayer>(json); }

MatchPlayer::FieldPositions MatchPlayer::FieldPositionFromCode(const QString& code) {
  const auto position = UtilityFunctions::EnumUtils::ParseNotNull<FieldPositions>(code.toUpper());
  if (position == DMC) return DMCL;
  if (position == OMC) return OMCL;
  // Values outside GK to NONE, such as 0, end up as NONE.
  return position < GK || position > NONE ? NONE : position;
}

}  // namespace Zarvo
