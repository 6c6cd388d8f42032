#pragma once

#include "core/net/APICallManager.h"
#include "core/util/Json.h"
#include "ui/widgets/controls/MainButton.h"

/// Claims what the server has ready. The button rests until the answer is there, and the money waits for its flight:
///
///     claimRewards(*claimBtn, "world-tour/claim-lifetime-reward", {}, [](const Json& reply) {
///       openModal(RewardsModal{.data = reply});
///     });
///
/// A refusal is told, and the page looks again what there is; or else the screen has an answer of its own.
void claimRewards(MainButton& button, const QString& path, APICallManager::Fields fields,
                  std::function<void(const Json&)> onGranted, std::function<void()> onRefused = {});
