#pragma once

#include <functional>
#include <variant>

#include "account/PlayerPrefsHelper.h"
#include "ui/lessons/TutorialProgress.h"

/// Gives advice once on this device. It counts as given when the user closes it: who leaves the page or the game before
/// gets it at the next occasion.
///
/// What is said about something that doesn't come again, such as a first reward, is news instead: see StaffNews.
void sayOnce(std::variant<TutorialEvent, PlayerPrefsEvent> event, int personnelType, const QString& words,
             const char* answer = "Misc/Buttons/Okay", std::function<void()> onRead = {});
