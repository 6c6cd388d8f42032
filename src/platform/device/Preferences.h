#pragma once

#include <QString>
#include <QStringList>
#include <QThreadPool>
#include <nlohmann/json.hpp>

#include "platform/Callback.h"
#include "platform/Event.h"

/// What the device remembers between two starts: whole numbers, floats and texts by key. A value read as another
/// kind gives the default. A copy beside the file stands in for it when it is damaged or missing.
class Preferences {
 public:
  explicit Preferences(QString file);
  ~Preferences();

  /// The file could not be read at this start.
  bool wereDamaged() const { return wereDamaged_; }

  bool has(const QString& key) const;
  QStringList keys() const;
  int getInt(const QString& key, int otherwise = 0) const;
  double getFloat(const QString& key, double otherwise = 0) const;
  QString getText(const QString& key, const QString& otherwise = {}) const;

  void setInt(const QString& key, int value);
  void setFloat(const QString& key, double value);
  void setText(const QString& key, const QString& value);

  void remove(const QString& key);
  void removeAll();

  /// Waits until everything said so far is on the disk.
  void flush();
  /// The disk is full, or protected. Once, until something could be saved again.
  Event<> OnCannotSave;

 private:
  bool load(const QString& file);
  QString copyPath() const { return file_ + ".copy"; }
  QString damagedPath() const { return file_ + ".damaged"; }
  void set(const QString& key, nlohmann::json value);
  void saveLater();
  void save();
  void onSaved(bool isDone);

  Owner owner_;
  QString file_;
  nlohmann::json values_ = nlohmann::json::object();
  bool willSave_ = false;
  bool wereDamaged_ = false;
  bool cannotSave_ = false;
  QThreadPool writer_;  // one thread: files are written in the order of the changes
};

Preferences& preferences();

/// Acts in a later frame, as soon as all that this one has said to the preferences is on the disk. No frame waits for
/// it.
void onceSaved(Callback<> act);
