/*
 * Reads a player's career, a JSON list with one object for each row, in the order of the list.
 */
#include "records/PlayerTransfer.h"

#include "records/ReadAsFarAsPossible.h"
#include "records/readName.h"

namespace Zarvo {

static void read(const Json& json, PlayerTransfer& row) {
  const Members member(json);
  member("club", row.club);
  member("season", row.season);
  member("club_id", row.club_id);
  member("goals", row.goals);
  member("assists", row.assists);
  member("cards", row.cards);
  member("mom", row.mom);
  member("rating", row.rating);
  member("avg_rating", row.avg_rating);
  member("matches", row.matches);
  member("type", row.type);
  member("group", row.group);
  member("division", row.division);
  member("transfer_price", row.transfer_price);
  member("drop_per_second", row.drop_per_second);
  readName(member, "club_name", row.clubName);
}

void read(const Json& json, std::vector<PlayerTransfer>& career) {
  // Rows from an earlier reading must not stay in front of the new ones.
  career.clear();
  readAsFarAsPossible("Construct career error", [&] {
    if (!json.is_array()) JsonUtilityFunctions::fail(json, "a list");
    // A row is added only once it has been read, so a failing row is left out, and the rows after
    // it are lost too.
    for (const Json& element : json) career.push_back(recordFrom<PlayerTransfer>(element));
  });
}

}  // namespace Zarvo
