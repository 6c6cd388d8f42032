#include "platform/device/ImagePicker.h"

#include <QFileDialog>
#include <QStandardPaths>

#include "platform/motion/FrameLoop.h"

namespace {

void askWithDialog(const QString& title, std::function<void(const QString&)> onPicked) {
  auto* dialog = new QFileDialog(nullptr, title, QStandardPaths::writableLocation(QStandardPaths::PicturesLocation));
  dialog->setAttribute(Qt::WA_DeleteOnClose);
  dialog->setFileMode(QFileDialog::ExistingFile);
  dialog->setMimeTypeFilters({"image/png", "image/jpeg"});
  QObject::connect(dialog, &QFileDialog::finished, [dialog, onPicked](int answer) {
    onPicked(answer == QFileDialog::Accepted ? dialog->selectedFiles().value(0) : QString());
  });
  dialog->open();
}

}  // namespace

std::function<void(const QString&, std::function<void(const QString&)>)>& imagePicker() {
  static std::function<void(const QString&, std::function<void(const QString&)>)> picker = askWithDialog;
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
