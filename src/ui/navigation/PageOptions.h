#pragma once

#include <QMap>
#include <QVariant>
#include <memory>
#include <nlohmann/json.hpp>
#include <optional>

/// What a page is opened with: which club, which match, which slide. Copies are the same options: what the page manager
/// notes in them when a page is left is there when the history comes back to it.
class PageOptions {
 public:
  using Json = nlohmann::ordered_json;

  PageOptions() : fields_(std::make_shared<Fields>()) {}

  static PageOptions GetInstance() { return {}; }
  static PageOptions GetInstance(const QString& key, const QVariant& value) { return PageOptions().Add(key, value); }

  PageOptions& Add(const QString& key, const QVariant& value);
  bool Has(const QString& key) const { return fields_->values.contains(key); }

  /// The getters take numbers from their text too, since push messages carry nothing else.
  QString GetString(const QString& key, const QString& def = {}) const;
  int GetInt(const QString& key, int def = 0) const;
  qint64 GetLong(const QString& key, qint64 def = 0) const;
  bool GetBool(const QString& key) const;
  QVariant GetObject(const QString& key, const QVariant& def = {}) const { return fields_->values.value(key, def); }

  const std::optional<Json>& Data() const { return fields_->data; }
  /// What the page before has just learnt from the server saves a question once: a reload and the way back ask anew.
  std::optional<Json> TakeData() const { return std::exchange(fields_->data, std::nullopt); }
  PageOptions& SetData(Json data);

  /// The slide to open at, by a name that the page knows.
  QString Slide() const { return fields_->slide; }
  PageOptions& SetSlide(const QString& slide);

  /// The slide that the user was on when the page was left.
  QString SlideWithHierarchyName() const { return fields_->lastSlide; }
  PageOptions& SetCurrentSlide();

 private:
  struct Fields {
    QMap<QString, QVariant> values;
    std::optional<Json> data;
    QString slide;
    QString lastSlide;
  };

  std::shared_ptr<Fields> fields_;
};
