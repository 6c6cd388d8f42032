#include "records/Fixture.h"

#include "Decoder.h"

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, std::size_t size) {
  return tryStrictDecoder(data, size, recordFrom<Zarvo::Fixture>);
}
