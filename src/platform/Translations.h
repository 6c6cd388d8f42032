#pragma once

#include <QHash>
#include <QObject>
#include <QString>

/// The table of display texts: looked up by term, in the language chosen last.
class Translations : public QObject {
  Q_OBJECT

 public:
  static constexpr auto fallbackLanguage = "en-GB";

  Translations();

  /// Empty where the term is missing in the language and in English.
  QString text(const QString& term) const;
  /// With a number in the place of its mark. "{day|days}" in the text says which word goes with 1 and which with
  /// others; languages with more than two forms have more of them.
  QString counted(const QString& term, const QString& mark, qint64 number) const;
  bool has(const QString& term) const { return !text(term).isEmpty(); }

  QString language() const { return language_; }
  void setLanguage(const QString& code);
  bool isRightToLeft() const { return language_.startsWith("ar"); }

 Q_SIGNALS:
  void languageChanged();
  void termMissing(const QString& term) const;

 private:
  using Table = QHash<QString, QString>;
  static Table read(const QString& language);

  QString language_ = fallbackLanguage;
  Table fallback_;
  Table texts_;
};

Translations& translations();
inline QString text(const QString& term) { return translations().text(term); }
