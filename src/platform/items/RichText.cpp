#include "platform/items/RichText.h"

#include <QHash>
#include <QRegularExpression>
#include <QVector>

#include "platform/scene/Mirror.h"
#include "platform/textLocale.h"

namespace RichText {
namespace {

const QRegularExpression& tagPattern() {
  static const QRegularExpression pattern(
      R"(<(/?)(#[0-9A-Fa-f]{3,8}|br|b|i|s|u|color|size|sprite|space|voffset|uppercase|name|nobr|style|AaBb|Aabb)\b([^<>]*)>)");
  return pattern;
}

/// What applies to the text at one point. Each tag has a pile of its own, so that wrong nesting does no harm.
struct Style {
  int bold = 0, italic = 0, struck = 0, underlined = 0, upper = 0, name = 0, unbroken = 0, header = 0;
  QVector<QString> colors;
  QVector<double> sizes;
};

struct Tag {
  QString name, arguments;
  bool closes = false;
};

/// Undoes plain().
QString unescaped(QString text) { return text.replace("&lt;", "<").replace("&gt;", ">").replace("&amp;", "&"); }

/// A tag's own value has no name; further ones carry one.
QString argument(const QString& arguments, const QString& name) {
  static const QRegularExpression pattern(R"re((\w*)\s*=\s*"?([^"\s]+)"?)re");
  for (auto values = pattern.globalMatch(arguments); values.hasNext();) {
    const QRegularExpressionMatch value = values.next();
    if (value.captured(1) == name) return value.captured(2);
  }
  return {};
}

/// Nothing but the colour: behind a semicolon the renderer would be told to load a file.
QString colorIn(const QString& arguments) {
  static const QRegularExpression pattern("^#?\\w+");
  return pattern.match(argument(arguments, {})).captured();
}

double length(const QString& text, double fontSize, double relativeTo) {
  static const QRegularExpression unit("[a-z%]");
  const QString number = QString(text).remove(unit);
  if (text.endsWith('%')) return relativeTo * number.toDouble() / 100;
  if (text.endsWith("em")) return fontSize * number.toDouble();
  if (text.startsWith('+') || text.startsWith('-')) return relativeTo + number.toDouble();
  return number.toDouble();
}

QString image(const QString& arguments, double size, const QString& color) {
  const QString sheet = argument(arguments, {});
  const QString name = argument(arguments, "name");
  const bool isTinted = !argument(arguments, "tint").isEmpty();
  const QString path = name.isEmpty() ? "text/" + sheet.rightJustified(2, '0') : "flags/" + name.toLower();
  const int pixels = qRound(size * (name.isEmpty() ? 1.15 : 0.8));  // flags are as high as capital letters
  // A picture that begins a line would be drawn at the left edge, whatever the alignment: hence the tiny blank.
  return QStringLiteral(
             "<span style=\"font-size:1px\">&#160;</span><img src=\"image://pictures/%1?height=%2%3\" height=\"%2\" "
             "style=\"vertical-align:middle\"/>")
      .arg(path)
      .arg(pixels)
      .arg(isTinted ? "&amp;tint=" + QString(color).remove('#') : QString());
}

/// As the user's language writes them: Turkish keeps the dot of an i, Greek leaves the accents out.
QString capitals(const QString& text) {
  const QLocale language = textLocale();
  const QString large = language.toUpper(text);
  if (language.language() != QLocale::Greek) return large;
  constexpr QChar accent(0x0301);
  return large.normalized(QString::NormalizationForm_D).remove(accent).normalized(QString::NormalizationForm_C);
}

QString run(const QString& text, const Style& style) {
  const QString given = unescaped(text);
  const QString plainText = !style.upper ? given : style.name ? given.toUpper() : capitals(given);
  const QString shown = plainText.toHtmlEscaped().replace('\n', "<br/>");

  QString css;
  if (style.bold || style.header) css += "font-weight:700;";
  if (style.italic) css += "font-style:italic;";
  if (style.struck) css += "text-decoration:line-through;";
  if (style.underlined) css += "text-decoration:underline;";
  if (style.unbroken) css += "white-space:nowrap;";
  if (!style.colors.isEmpty()) css += "color:" + style.colors.last() + ";";
  if (!style.sizes.isEmpty()) css += QStringLiteral("font-size:%1px;").arg(qRound(style.sizes.last()));
  return css.isEmpty() ? shown : "<span style=\"" + css + "\">" + shown + "</span>";
}

/// What the tag itself adds to the text.
QString shown(const Tag& tag, double size, const QString& color) {
  if (tag.name == "br") return "<br/>";
  if (tag.name == "sprite" && !tag.closes) return image(tag.arguments, size, color);
  if (tag.name != "space") return {};
  const int blanks = qMax(1, qRound(length(argument(tag.arguments, {}), size, size) / (size / 4)));
  return QString("&nbsp;").repeated(blanks);
}

template <class Value>
void pile(QVector<Value>& values, bool closes, const Value& next) {
  if (!closes)
    values.push_back(next);
  else if (!values.isEmpty())
    values.pop_back();
}

/// What the tag changes for the text behind it.
void restyle(Style& style, const Tag& tag, double size) {
  static const QHash<QString, int Style::*> depths{
      {"b", &Style::bold},          {"i", &Style::italic},  {"s", &Style::struck},      {"u", &Style::underlined},
      {"uppercase", &Style::upper}, {"name", &Style::name}, {"nobr", &Style::unbroken}, {"AaBb", &Style::header},
  };
  if (const auto depth = depths.value(tag.name)) style.*depth = qMax(0, style.*depth + (tag.closes ? -1 : 1));
  if (tag.name == "size") pile(style.sizes, tag.closes, length(argument(tag.arguments, {}), size, size));
  if (tag.name == "color") pile(style.colors, tag.closes, colorIn(tag.arguments));
  if (tag.name.startsWith('#')) pile(style.colors, tag.closes, tag.name);
}

/// Qt may break a line after a picture, but never before one. To keep "<nobr>coin 500</nobr>" together, the coin is
/// written last, in a right-to-left part, which shows it first. A full stop after it is included, or it would begin the
/// next line.
QString picturesLast(QString markup) {
  static const QRegularExpression pattern("<nobr>(<sprite[^<>]*>)\\s*([^<]*)</nobr>([.,:;!?]*)");
  const QString fromLeft(QChar(0x2066)), fromRight(QChar(0x2067)), end(QChar(0x2069));
  const QString ownWay = Mirror::isOn() ? fromRight : fromLeft, otherWay = Mirror::isOn() ? fromLeft : fromRight;
  return markup.replace(pattern, "<nobr>" + otherWay + ownWay + "\\2\\3" + end + " \\1" + end + "</nobr>");
}

}  // namespace

bool isMarkup(const QString& text) { return text.contains('<'); }

QString plain(const QString& text) {
  QString safe = text;
  return safe.replace('&', "&amp;").replace('<', "&lt;").replace('>', "&gt;");
}

QString name(const QString& text) { return text.isEmpty() ? text : "<name>" + plain(text) + "</name>"; }

QString withoutTags(const QString& markup) { return unescaped(QString(markup).remove(tagPattern())); }

QString toHtml(const QString& text, double fontSize, const QString& color) {
  // A coin doesn't touch its sum.
  static const QRegularExpression sumBehind("(<sprite[^<>]*>)(?=\\d)"), sumBefore("(?<=\\d)(?=<sprite)");
  const QString markup = picturesLast(text).replace(sumBehind, "\\1\u00A0").replace(sumBefore, "\u00A0");
  QString html;
  Style style;
  qsizetype read = 0;
  for (auto tags = tagPattern().globalMatch(markup); tags.hasNext();) {
    const QRegularExpressionMatch found = tags.next();
    if (found.capturedStart() > read) html += run(markup.mid(read, found.capturedStart() - read), style);
    read = found.capturedEnd();

    const Tag tag{found.captured(2), found.captured(3), !found.captured(1).isEmpty()};
    const double size = style.sizes.isEmpty() ? fontSize : style.sizes.last();
    html += shown(tag, size, style.colors.isEmpty() ? color : style.colors.last());
    restyle(style, tag, size);
  }
  return html + run(markup.mid(read), style);
}

}  // namespace RichText
