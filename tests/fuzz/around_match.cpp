#include "Decoder.h"
#include "records/PostMatch.h"
#include "records/PreMatch.h"

/// What comes before and after a match, as members of one reply.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, std::size_t size) {
  tryDecoder(data, size, [](const Json& reply) {
    if (!reply.is_object()) return;
    Zarvo::PreMatch::PreMatchFromToken(reply.value("prematch", Json()), reply.value("home_team", Json()),
                                       reply.value("away_team", Json()));
  });
  return tryStrictDecoder(data, size, [](const Json& reply) { recordFrom<Zarvo::PostMatch>(reply.at("postmatch")); });
}
