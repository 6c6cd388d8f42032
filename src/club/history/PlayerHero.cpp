#include "club/history/PlayerHero.h"

#include "core/net/APICallManager.h"
#include "core/util/Replies.h"
#include "players/PlayerReply.h"

void PlayerHero::show(qint64 playerId, const QString& pose) {
  wanted_ = playerId;
  setActive(false);
  setImage({});  // else the last player is seen until the new one is drawn
  if (playerId == 0) return;
  const auto onReply = [this, playerId, pose](const Json& reply) {
    const auto told = dataIn<PlayerReply>(reply);
    if (playerId != wanted_ || !told || !told->player) return;
    SetPlayer(*told->player, pose, 1);
    setActive(true);
  };
  // When the player cannot be loaded, the page shows its figures all the same.
  APICallManager::Instance().Ask({"player/get-player", {{"player_id", QString::number(playerId)}}}, {*this, onReply});
}
