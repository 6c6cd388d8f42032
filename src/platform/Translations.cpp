#include "platform/Translations.h"

#include <QFile>
#include <nlohmann/json.hpp>

Translations& translations() {
  static Translations table;
  return table;
}

Translations::Translations() : fallback_(read(fallbackLanguage)) {}

Translations::Table Translations::read(const QString& language) {
  QFile file(":/texts/" + language + ".json");
  if (!file.open(QIODevice::ReadOnly)) return {};
  const nlohmann::json texts = nlohmann::json::parse(file.readAll().toStdString());
  Table table;
  for (const auto& [term, text] : texts.items()) {
    table.insert(QString::fromStdString(term), QString::fromStdString(text.get<std::string>()));
  }
  return table;
}

QString Translations::text(const QString& term) const {
  if (const auto found = texts_.find(term); found != texts_.end()) return *found;
  if (const auto found = fallback_.find(term); found != fallback_.end()) return *found;
  if (!term.isEmpty()) Q_EMIT termMissing(term);
  return {};
}

void Translations::setLanguage(const QString& code) {
  if (code == language_) return;
  language_ = code;
  texts_ = code == fallbackLanguage ? Table() : read(code);
  Q_EMIT languageChanged();
}
