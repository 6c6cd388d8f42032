#include "ui/navigation/PageOptions.h"

#include "ui/navigation/PageManager.h"
#include "ui/navigation/Slide.h"

PageOptions& PageOptions::Add(const QString& key, const QVariant& value) {
  fields_->values.insert(key, value);
  return *this;
}

QString PageOptions::GetString(const QString& key, const QString& def) const {
  if (!Has(key)) return def;
  const QString text = fields_->values.value(key).toString();
  return text.isNull() ? QString("") : text;
}

int PageOptions::GetInt(const QString& key, int def) const {
  bool isNumber = false;
  const int number = GetString(key).toInt(&isNumber);
  return isNumber ? number : def;
}

qint64 PageOptions::GetLong(const QString& key, qint64 def) const {
  bool isNumber = false;
  const qint64 number = GetString(key).toLongLong(&isNumber);
  return isNumber ? number : def;
}

bool PageOptions::GetBool(const QString& key) const {
  const QString text = GetString(key);
  return text == "true" || text == "1";
}

PageOptions& PageOptions::SetData(Json data) {
  fields_->data = std::move(data);
  return *this;
}

PageOptions& PageOptions::SetSlide(const QString& slide) {
  fields_->slide = slide;
  return *this;
}

PageOptions& PageOptions::SetCurrentSlide() {
  if (const ::Slide* current = PageManager::Instance().CurrentSlide) fields_->lastSlide = current->objectName();
  return *this;
}
