#pragma once

#include "core/net/APICallManager.h"
#include "core/util/Json.h"
#include "ui/widgets/controls/MainButton.h"

/// Sends a change of the club or of its manager, once for each press. What is refused or lost leaves everything as it
/// was, and the form says why.
void sendChange(MainButton& confirm, Label& mistake, const QString& path, APICallManager::Fields fields,
                std::function<void(const Json& data)> onChanged);
