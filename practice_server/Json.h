#pragma once

#include <nlohmann/json.hpp>

/// Its members keep their order.
using Json = nlohmann::ordered_json;
