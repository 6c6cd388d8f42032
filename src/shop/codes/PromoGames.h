#pragma once

#include "core/util/Json.h"
#include "ui/widgets/lists/Scroller.h"

/// The games of the house, in the order in which they are shown.
struct SisterGame {
  const char *key, *name, *picture;
};
/// One that this client doesn't know has its key for a name.
SisterGame sisterGame(const QString& key);

/// A game whose code brings credits here.
struct PromoGame : ScrollerData {
  QString key;
  bool isClaimed = false;
  int reward = 0;  // credits
};

/// A code of this game, to be entered in another one.
struct PromoCode : ScrollerData {
  QString key;
  bool isOpen = false;  // the user has come far enough
  QString code;         // empty until he asks for it
  bool isUsed = false;
};

struct PromoGamesReply {
  static constexpr auto call = "user/get-promo-games";

  std::vector<PromoGame> games;
  std::vector<PromoCode> codes;
};

void read(const Json& json, PromoGamesReply& reply);
