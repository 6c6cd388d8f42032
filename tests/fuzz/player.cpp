#include "records/Player.h"

#include "Decoder.h"

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, std::size_t size) {
  return tryDecoder(data, size, Zarvo::Player::PlayerFromToken);
}
