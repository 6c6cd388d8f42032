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

/// The server passes on what the network has answered.
struct InvitableFriends {
  std::vector<InvitableFriend> all;
};

inline void read(const Json& json, InvitableFriends& friends) {
  friends.all = InvitableFriend::FriendsFromToken(json.at("fb_data").at("data"));
}

}  // namespace Zarvo
