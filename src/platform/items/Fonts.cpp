#include "platform/items/Fonts.h"

#include <fontconfig/fontconfig.h>

#include <QDirIterator>
#include <QFontDatabase>
#include <QResource>

/// The system's fonts stand in for letters that the client's own lack: it is enough to know where they lie. What else
/// the system tells about them are a hundred files, which would be read at each start.
static void findSystemFonts() {
  constexpr auto setup = R"(
    <fontconfig>
      <dir>/usr/share/fonts</dir>
      <dir>/usr/local/share/fonts</dir>
      <dir prefix="xdg">fonts</dir>
      <cachedir>/var/cache/fontconfig</cachedir>
      <cachedir prefix="xdg">fontconfig</cachedir>
      <match target="pattern"><edit name="hintstyle" mode="append"><const>hintslight</const></edit></match>
    </fontconfig>)";
  FcConfig* config = FcConfigCreate();
  FcConfigParseAndLoadFromMemory(config, reinterpret_cast<const FcChar8*>(setup), true);
  FcConfigSetCurrent(config);
  FcConfigDestroy(config);  // Fontconfig keeps it
}

void Fonts::load() {
  static const bool loaded = [] {
    findSystemFonts();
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
