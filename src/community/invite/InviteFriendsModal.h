#pragma once

/// Friends of the social network are asked to join the game.
struct InviteFriendsModal {
  static constexpr auto modal = "InviteFriends_ModalContent";
};
