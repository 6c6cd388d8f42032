#pragma once

#include "core/util/Json.h"

namespace Zarvo {

/// A friend of the social network who can be invited to the game.
struct InvitableFriend {
  QString id;
  QString name;
  QString url;  // of the picture

  /// Elements without content are left out.
  static std::vector<InvitableFriend> FriendsFromToken(const Json& json);
};

/// A friend who cannot be read to the end keeps what came before.
void read(const Json& json, InvitableFriend& invitable);

}  // namespace Zarvo
