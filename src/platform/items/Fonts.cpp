#include "platform/items/Fonts.h"

#include <QCoreApplication>
#include <QDirIterator>
#include <QFile>
#include <QFontDatabase>
#include <QResource>

namespace {

/// While it lives, the system's fonts are set up by the client's own short file. Programs that it starts shall not.
class ShortSetup {
 public:
  ShortSetup() { qputenv(setting, QFile::encodeName(QCoreApplication::applicationDirPath() + "/fonts.conf")); }
  ~ShortSetup() { usual_.isNull() ? qunsetenv(setting) : qputenv(setting, usual_); }
  ShortSetup(const ShortSetup&) = delete;
  ShortSetup& operator=(const ShortSetup&) = delete;

 private:
  static constexpr auto setting = "FONTCONFIG_FILE";

  const QByteArray usual_ = qgetenv(setting);
};

}  // namespace

void Fonts::load() {
  static const bool loaded = [] {
    const ShortSetup setup;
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
