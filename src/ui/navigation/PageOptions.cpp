#include "ui/navigation/PageOptions.h"

#include "ui/navigation/PageManager.h"
#include "ui/navigation/Slide.h"

PageOptions& PageOptions::Add(const QString& name, const QString& text) {
  outside_[name.toStdString()] = text.toStdString();
  return *this;
}

Json toJson(const PageOptions& options) {
  return {{"texts", options.outside_}, {"slide", options.slide_.toStdString()}};
}

void read(const Json& json, PageOptions& options) {
  const Members member(json);
  member("texts", options.outside_);
  member("slide", options.slide_);
}

PageOptions& PageOptions::SetSlide(const QString& slide) {
  slide_ = slide;
  return *this;
}

PageOptions& PageOptions::SetCurrentSlide() {
  if (const ::Slide* current = PageManager::Instance().CurrentSlide) lastSlide_ = current->objectName();
  return *this;
}
