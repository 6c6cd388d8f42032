#include "platform/items/Fonts.h"

#include <QDirIterator>
#include <QFontDatabase>
#include <QResource>

#include "platform/Translations.h"

/// The Arabic font is named only for right-to-left languages: a second family makes the first text search all fonts of
/// the system. Elsewhere Arabic names are written in whatever font has their letters.
static QStringList withArabic(const QString& own) {
  return translations().isRightToLeft() ? QStringList{own, "Zyk Arabic"} : QStringList{own};
}

void Fonts::load() {
  static const bool loaded = [] {
    QDirIterator files(":/fonts", {"*.ttf"}, QDir::Files);
    while (files.hasNext()) QFontDatabase::addApplicationFontFromData(QResource(files.next()).uncompressedData());
    return true;
  }();
  Q_UNUSED(loaded);
}

QFont Fonts::text(bool isBold) {
  load();
  QFont font;
  font.setFamilies(withArabic("Noto Sans"));
  font.setWeight(isBold ? QFont::Bold : QFont::Medium);
  return font;
}

QFont Fonts::title() {
  load();
  QFont font;
  font.setFamilies(withArabic("Noto Sans Condensed Black"));
  font.setWeight(QFont::Black);
  return font;
}
