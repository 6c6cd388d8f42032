#include "ui/navigation/PageOptions.h"

#include "ui/navigation/PageManager.h"
#include "ui/navigation/Slide.h"

PageOptions& PageOptions::Add(const QString& name, const QString& text) {
  outside_[name.toStdString()] = text.toStdString();
  return *this;
}

PageOptions& PageOptions::SetSlide(const QString& slide) {
  slide_ = slide;
  return *this;
}

PageOptions& PageOptions::SetCurrentSlide() {
  if (const ::Slide* current = PageManager::Instance().CurrentSlide) lastSlide_ = current->objectName();
  return *this;
}
