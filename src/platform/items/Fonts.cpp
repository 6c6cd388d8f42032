#include "platform/items/Fonts.h"

#include <QDirIterator>
#include <QFontDatabase>
#include <QResource>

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
  font.setFamilies({"Noto Sans", "Zyk Arabic"});
  font.setWeight(isBold ? QFont::Bold : QFont::Medium);
  return font;
}

QFont Fonts::title() {
  load();
  QFont font;
  font.setFamilies({"Noto Sans Condensed Black", "Zyk Arabic"});
  font.setWeight(QFont::Black);
  return font;
}
