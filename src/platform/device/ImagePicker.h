#pragma once

#include <QString>
#include <functional>

/// Lets the user choose one of the pictures on his device. The call gets its file, or nothing when he cancels; while he
/// is choosing, further calls do nothing.
void pickImage(const QString& title, std::function<void(const QString& file)> onPicked);

/// The device's own dialog; until the program sets one, nothing is picked.
using ImagePicker = std::function<void(const QString& title, std::function<void(const QString& file)> onPicked)>;
ImagePicker& imagePicker();
