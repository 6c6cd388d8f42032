#pragma once

#include "Found.h"
#include "core/net/APICallManager.h"
#include "testing/Life.h"
#include "testing/Play.h"

/// The client against a practice server of its own.
class Online : public testing::Test, protected Life {
 protected:
  using Life::Life;

  /// The data of the server's answer, whatever the client shows.
  Json answerTo(const QString& path, const APICallManager::Fields& fields = {}) {
    const Owner listener;  // ends with what it writes to
    std::optional<Json> data;
    APICallManager::Instance().Ask({path, fields}, {listener, [&](const Json& reply) { data = reply["data"]; }});
    EXPECT_TRUE(passUntil([&] { return data.has_value(); })) << "no answer to " << qPrintable(path);
    return data.value_or(Json());
  }

  Owner owner;
};
