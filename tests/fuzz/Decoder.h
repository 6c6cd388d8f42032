#pragma once

#include "core/util/Json.h"

/// Reads whatever is a JSON document at all.
template <class Read>
int tryDecoder(const uint8_t* data, std::size_t size, Read read) {
  const Json json = Json::parse(data, data + size, nullptr, false);
  if (!json.is_discarded()) read(json);
  return 0;
}

/// The same for records that answer a senseless value with an error.
template <class Read>
int tryStrictDecoder(const uint8_t* data, std::size_t size, Read read) {
  return tryDecoder(data, size, [&](const Json& json) {
    try {
      read(json);
    } catch (const std::exception&) {
    }
  });
}
