/*
 * Looks up texts in two tables read from JSON resources: the chosen language first, then English,
 * which is loaded once and stays. counted builds on text and lets formFor pick the word form. A
 * language without a readable file has an empty table, so English answers.
 */
#include "platform/Translations.h"

#include <QFile>
#include <QJsonDocument>
#include <QJsonObject>
#include <QRegularExpression>

Translations& translations() {
  static Translations table;
  return table;
}

Translations::Translations() : fallback_(read(fallbackLanguage)) {}

Translations::Table Translations::read(const QString& language) {
  QFile file(":/texts/" + language + ".json");
  if (!file.open(QIODevice::ReadOnly)) return {};
  const QJsonObject texts = QJsonDocument::fromJson(file.readAll()).object();
  Table table;
  for (auto text = texts.begin(); text != texts.end(); ++text) table.insert(text.key(), text.value().toString());
  return table;
}

QString Translations::text(const QString& term) const {
  // An entry that is there but empty ends the search too: no English, no termMissing.
  if (const auto found = texts_.find(term); found != texts_.end()) return *found;
  if (const auto found = fallback_.find(term); found != fallback_.end()) return *found;
  if (!term.isEmpty()) Q_EMIT termMissing(term);
  return {};
}

/// Which of a word's forms goes with the number, in the order in which the texts give them.
static int formFor(qint64 number, const QString& language) {
  // 22 is few (ones 2, tens 22), but 12 is not, as its tens lie within 10 to 20.
  const qint64 ones = number % 10, tens = number % 100;
  const bool isFew = ones >= 2 && ones <= 4 && (tens < 10 || tens > 20);
  if (language == "ru-RU") return ones == 1 && tens != 11 ? 0 : isFew ? 1 : 2;
  if (language == "pl-PL") return number == 1 ? 0 : isFew ? 1 : 2;
  if (language == "ro-RO") return number == 1 ? 0 : number == 0 || (tens > 0 && tens < 20) ? 1 : 2;
  if (language == "ar-QA") return number == 1 ? 0 : number == 2 ? 1 : tens >= 3 && tens <= 10 ? 2 : 3;
  if (language == "fr-FR") return number < 2 ? 0 : 1;
  return number == 1 ? 0 : 1;
}

QString Translations::counted(const QString& term, const QString& mark, qint64 number) const {
  static const QRegularExpression forms("\\{([^}]*)\\}");
  QString words = text(term);
  for (QRegularExpressionMatch found; (found = forms.match(words)).hasMatch();) {
    const QStringList choice = found.captured(1).split('|');
    // A text with fewer forms than the language uses its last one: Polish 5 asks for form 2, and
    // of two forms gets index 1.
    const int form = std::min(formFor(number, language_), int(choice.size()) - 1);
    words.replace(found.capturedStart(), found.capturedLength(), choice[form]);
  }
  return words.replace(mark, QString::number(number));
}

void Translations::setLanguage(const QString& code) {
  if (code == language_) return;
  language_ = code;
  // English needs no second copy: with this table empty, lookups fall through to fallback_.
  texts_ = code == fallbackLanguage ? Table() : read(code);
  Q_EMIT languageChanged();
}
