#include "platform/items/Fonts.h"

#include <QDirIterator>
#include <QFontDatabase>

namespace {

void loadOnce() {
  static const bool loaded = [] {
    QDirIterator files(":/fonts", {"*.ttf"}, QDir::Files);
    while (files.hasNext()) QFontDatabase::addApplicationFont(files.next());
    return true;
  }();
  Q_UNUSED(loaded);
}

}  // namespace

QFont Fonts::text(bool isBold) {
  loadOnce();
  QFont font;
  font.setFamilies({"Noto Sans", "Zyk Arabic"});
  font.setWeight(isBold ? QFont::Bold : QFont::Medium);
  return font;
}

QFont Fonts::title() {
  loadOnce();
  QFont font;
  font.setFamilies({"Noto Sans Condensed Black", "Zyk Arabic"});
  font.setWeight(QFont::Black);
  return font;
}
