#include "platform/device/ImagePicker.h"

#include "platform/motion/FrameLoop.h"

ImagePicker& imagePicker() {
  static ImagePicker picker = [](const QString&, const auto& onPicked) { onPicked({}); };
  return picker;
}

void pickImage(const QString& title, std::function<void(const QString&)> onPicked) {
  static bool isOpen = false;
  if (std::exchange(isOpen, true)) return;
  imagePicker()(title, [onPicked](const QString& file) {
    isOpen = false;
    if (!file.isEmpty()) frameLoop().post([onPicked, file] { onPicked(file); });
  });
}
