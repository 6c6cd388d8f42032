#pragma once

#include <QString>
#include <functional>

#include "core/util/Json.h"
#include "platform/Owner.h"

/// At certain points of the game the server may have the client offer something: the shop, a bonus, a rewarded video.
namespace Zarvo::DeltaDNA_Engage {

namespace DecisionPoints {
constexpr auto LEAGUE = "league";
constexpr auto TRAINING = "training";
constexpr auto MANAGER_HUB = "manager_hub";
constexpr auto TACTICS = "tactics";
constexpr auto TRANSFER = "transfer";
constexpr auto YOUTH = "youth";
constexpr auto NEXT_MATCH = "next_match";
constexpr auto REWARDED_VIDEOS = "rewarded_videos";
constexpr auto FIRST_OFFER = "first_offer";
constexpr auto REWARDED_VIDEO_WORLD_TOUR = "rewarded_video_world_tour";
}  // namespace DecisionPoints

/// False for half a minute after each request, so that offers don't follow each other directly.
bool isReadyForEngage();
/// Does nothing while isReadyForEngage() is false, except for the tickets of the world tour: the user has asked for
/// those. `onShown` runs when there is nothing to offer, or when it has opened: not if the user has left the
/// page before.
void Engage(const QString& point, std::function<void()> onShown = {});
/// For screens whose buttons depend on the answer: asks as soon as isReadyForEngage() is true.
void EngageWhenReady(const Owner& place, const QString& point);

/// Asks for a rating in the store.
struct RateAppModal {
  static constexpr auto modal = "RateApp_ModalContent";
};

/// Does what the server's answer says.
void RunGameParEngagement(const Json& reply);

}  // namespace Zarvo::DeltaDNA_Engage
