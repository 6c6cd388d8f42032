#include "platform/device/Preferences.h"

#include <QDebug>
#include <QFile>
#include <QThread>

#include "platform/device/DataFolder.h"
#include "platform/device/replaceFile.h"
#include "platform/motion/FrameLoop.h"
#include "platform/motion/Tween.h"
#include "platform/offLoop.h"

Preferences& preferences() {
  frameLoop();  // outlives them, since it hears how their saving went
  static Preferences stored(dataFolder() + "/preferences.json");
  return stored;
}

Preferences::Preferences(QString file) : file_(std::move(file)) {
  writer_.setMaxThreadCount(1);
  if (load(file_)) return;
  if (!QFile::exists(file_) && !QFile::exists(copyPath())) return;  // the first start
  qCritical("the preferences could not be read and were set aside");
  wereDamaged_ = true;
  QFile::remove(damagedPath());
  QFile::copy(file_, damagedPath());  // copied, not moved: the program may end before the backup is written back
  load(copyPath());
  saveLater();
}

bool Preferences::load(const QString& path) {
  QFile file(path);
  if (!file.open(QIODevice::ReadOnly)) return false;
  auto stored = nlohmann::json::parse(file.readAll().toStdString(), nullptr, false);
  if (!stored.is_object()) return false;
  values_ = std::move(stored);
  return true;
}

Preferences::~Preferences() { flush(); }

bool Preferences::has(const QString& key) const { return values_.contains(key.toStdString()); }

QStringList Preferences::keys() const {
  QStringList keys;
  for (const auto& [key, value] : values_.items()) keys.append(QString::fromStdString(key));
  return keys;
}

int Preferences::getInt(const QString& key, int otherwise) const {
  const auto found = values_.find(key.toStdString());
  return found != values_.end() && found->is_number_integer() ? found->get<int>() : otherwise;
}

double Preferences::getFloat(const QString& key, double otherwise) const {
  const auto found = values_.find(key.toStdString());
  return found != values_.end() && found->is_number_float() ? found->get<double>() : otherwise;
}

QString Preferences::getText(const QString& key, const QString& otherwise) const {
  const auto found = values_.find(key.toStdString());
  return found != values_.end() && found->is_string() ? QString::fromStdString(found->get<std::string>()) : otherwise;
}

void Preferences::setInt(const QString& key, int value) { set(key, value); }
void Preferences::setFloat(const QString& key, double value) { set(key, value); }
void Preferences::setText(const QString& key, const QString& value) { set(key, value.toStdString()); }

void Preferences::set(const QString& key, nlohmann::json value) {
  nlohmann::json& stored = values_[key.toStdString()];
  if (stored == value && stored.type() == value.type()) return;
  stored = std::move(value);
  saveLater();
}

void Preferences::remove(const QString& key) {
  if (values_.erase(key.toStdString()) > 0) saveLater();
}

void Preferences::removeAll() {
  values_.clear();
  QFile::remove(damagedPath());
  saveLater();
}

void Preferences::saveLater() {
  if (std::exchange(willSave_, true)) return;
  frameLoop().atFrameEnd([this, watch = owner_.watch()] {
    if (!watch.expired()) save();
  });
}

void Preferences::save() {
  if (!std::exchange(willSave_, false)) return;
  writer_.start([this, watch = owner_.watch(), files = QStringList{file_, copyPath()},
                 text = QByteArray::fromStdString(values_.dump(1))] {
    bool isDone = true;
    for (const QString& file : files) {
      const QString error = replaceFile(file, text);
      if (error.isEmpty()) continue;
      qCritical("the preferences could not be saved: %s", qPrintable(error));
      isDone = false;
    }
    frameLoop().post([this, watch, isDone] {
      if (!watch.expired()) onSaved(isDone);
    });
  });
}

void Preferences::onSaved(bool isDone) {
  constexpr auto nextTry = "next try";
  constexpr double pause = 30;  // seconds
  const bool isNews = isDone == std::exchange(cannotSave_, !isDone);
  tweens().cancelCalls(owner_, nextTry);
  if (isDone) return;
  tween::after(owner_, pause, [this] { saveLater(); }).named(nextTry);
  if (isNews) OnCannotSave.raise();
}

void Preferences::flush() {
  if (writer_.thread() == QThread::currentThread()) save();
  writer_.waitForDone();
}

/// They are saved when the frame ends.
void onceSaved(Callback<> act) {
  const auto flush = [] {
    preferences().flush();
    return true;
  };
  frameLoop().atFrameEnd([=] { offLoop(flush, [act](bool) { act(); }); });
}
