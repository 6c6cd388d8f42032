#include "ui/chrome/VisitedHelp.h"

#include <QFile>
#include <nlohmann/json.hpp>

#include "platform/device/DataFolder.h"
#include "platform/device/replaceFile.h"

namespace {

constexpr auto noSlide = Slide::SlideState::EMPTY_IGNORE;

QString path() { return dataFolder() + "/pageAssistant.zarvo"; }

}  // namespace

VisitedHelp& VisitedHelp::Instance() {
  static VisitedHelp instance;
  return instance;
}

VisitedHelp::VisitedHelp() {
  QFile file(path());
  if (!file.open(QIODevice::ReadOnly)) return;
  try {
    const auto saved = nlohmann::json::parse(file.readAll().toStdString());
    pages_ = saved.value("pages", pages_);
    slides_ = saved.value("slides", slides_);
  } catch (const std::exception& error) {
    qInfo("what help was read is forgotten: %s", error.what());
  }
}

bool VisitedHelp::has(PageState page, Slide::SlideState slide) const {
  return slide == noSlide ? pages_.contains(int(page)) : slides_.contains(int(slide));
}

void VisitedHelp::add(PageState page, Slide::SlideState slide) {
  const bool isNew = slide == noSlide ? pages_.insert(int(page)).second : slides_.insert(int(slide)).second;
  if (isNew) save();
}

void VisitedHelp::save() const {
  const std::string text = nlohmann::json{{"pages", pages_}, {"slides", slides_}}.dump();
  const QString error = replaceFile(path(), text);
  if (!error.isEmpty()) qWarning("cannot write %s: %s", qPrintable(path()), qPrintable(error));
}
