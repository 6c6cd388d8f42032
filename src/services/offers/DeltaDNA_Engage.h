#pragma once

#include <QString>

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

/// Closed for half a minute after each request: nobody is offered one thing after the other.
bool isReadyForEngage();
/// Dropped while that is closed, but for the tickets of the world tour, which the user has asked for himself.
void Engage(const QString& point);
/// For a place whose buttons wait for the answer: while that is closed, the question is asked later instead of dropped.
void EngageWhenReady(const Owner& place, const QString& point);

/// Asks for a rating in the store.
struct RateAppModal {
  static constexpr auto modal = "RateApp_ModalContent";
};

/// Does what the server's answer says.
void RunGameParEngagement(const Json& engagement);

}  // namespace Zarvo::DeltaDNA_Engage
