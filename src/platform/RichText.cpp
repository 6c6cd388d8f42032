/*
 * Turns markup into HTML for Qt's rich text. toHtml walks through the matches of tagPattern: the
 * text before each tag goes through run with the Style in force, then the tag may change that
 * Style or add a break, blanks or a picture. What the pattern doesn't match is text and comes out
 * escaped.
 */
#include "platform/RichText.h"

#include <QRegularExpression>
#include <QVector>

namespace RichText {
namespace {

// The word boundary keeps "<sizes>" from passing for a size tag. voffset, style and Aabb match but
// have no branch in toHtml: the tags vanish, the text between them stays.
const QRegularExpression& tagPattern() {
  static const QRegularExpression pattern(
      R"(<(/?)(#[0-9A-Fa-f]{3,8}|br|b|i|s|u|color|size|sprite|space|voffset|uppercase|nobr|style|AaBb|Aabb)\b([^<>]*)>)");
  return pattern;
}

/// What applies to the text at one point. Each tag has a pile of its own, so that wrong nesting does no harm.
struct Style {
  int bold = 0, italic = 0, struck = 0, underlined = 0, upper = 0, unbroken = 0, header = 0;
  QVector<QString> colors;
  QVector<double> sizes;
};

QString argument(const QString& arguments, const QString& name) {
  // A tag's own value follows its name at once; further ones carry a name of theirs.
  const QRegularExpression pattern((name.isEmpty() ? QStringLiteral("^") : "\\b" + name) +
                                   R"re(\s*=\s*"?([^"\s]+)"?)re");
  return pattern.match(arguments).captured(1);
}

// The suffix is tested before the sign, so "-1em" is a multiple of the font size, not a
// difference. With 24 for both sizes, "50%" gives 12, "2em" 48 and "+4" 28.
double length(const QString& text, double fontSize, double relativeTo) {
  const QString number = QString(text).remove(QRegularExpression("[a-z%]"));
  if (text.endsWith('%')) return relativeTo * number.toDouble() / 100;
  if (text.endsWith("em")) return fontSize * number.toDouble();
  if (text.startsWith('+') || text.startsWith('-')) return relativeTo + number.toDouble();
  return number.toDouble();
}

// A name takes precedence over the sheet, which is padded to two digits: "7" gives "text/07". The
// tint loses its "#", which would start a fragment in the URL.
QString image(const QString& arguments, double size, const QString& color) {
  const QString sheet = argument(arguments, {});
  const QString name = argument(arguments, "name");
  const bool isTinted = !argument(arguments, "tint").isEmpty();
  const QString path = name.isEmpty() ? "text/" + sheet.rightJustified(2, '0') : "flags/" + name.toLower();
  const int pixels = qRound(size * 1.15);
  // A picture that begins a line would be drawn at the left edge, whatever the alignment: hence the tiny blank.
  return QStringLiteral(
             "<span style=\"font-size:1px\">&#160;</span><img src=\"image://pictures/%1?height=%2%3\" height=\"%2\" "
             "style=\"vertical-align:middle\"/>")
      .arg(path)
      .arg(pixels)
      .arg(isTinted ? "&amp;tint=" + QString(color).remove('#') : QString());
}

QString run(const QString& text, const Style& style) {
  QString shown = style.upper ? text.toUpper() : text;
  // Decoded before escaping, or "&lt;" would show as its code. "&amp;" comes last, so that
  // "&amp;lt;" yields the text "&lt;" and not "<".
  shown.replace("&lt;", "<").replace("&gt;", ">").replace("&amp;", "&");
  shown = shown.toHtmlEscaped().replace('\n', "<br/>");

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

// Stops at 0, so that a stray closing tag doesn't cancel the next opening one.
void count(int& depth, bool closes) { depth = closes ? qMax(0, depth - 1) : depth + 1; }

}  // namespace

bool isMarkup(const QString& text) { return text.contains('<') || text.contains('&'); }

QString plain(const QString& text) {
  QString safe = text;
  // "&" goes first; later it would also hit the entities just made, turning "<" into "&amp;lt;".
  return safe.replace('&', "&amp;").replace('<', "&lt;").replace('>', "&gt;");
}

QString withoutTags(const QString& markup) {
  QString text = markup;
  return text.remove(tagPattern()).replace("&lt;", "<").replace("&gt;", ">").replace("&amp;", "&");
}

// Size and color are only starting values for relative sizes and tinted pictures; text outside
// such tags carries neither in the HTML.
QString toHtml(const QString& markup, double fontSize, const QString& color) {
  QString html;
  Style style;
  qsizetype read = 0;
  auto tags = tagPattern().globalMatch(markup);
  while (tags.hasNext()) {
    const auto tag = tags.next();
    if (tag.capturedStart() > read) html += run(markup.mid(read, tag.capturedStart() - read), style);
    read = tag.capturedEnd();

    const bool closes = !tag.captured(1).isEmpty();
    const QString name = tag.captured(2);
    const QString arguments = tag.captured(3);
    const double size = style.sizes.isEmpty() ? fontSize : style.sizes.last();
    if (name == "b") count(style.bold, closes);
    if (name == "i") count(style.italic, closes);
    if (name == "s") count(style.struck, closes);
    if (name == "u") count(style.underlined, closes);
    if (name == "uppercase") count(style.upper, closes);
    if (name == "nobr") count(style.unbroken, closes);
    if (name == "AaBb") count(style.header, closes);
    if (name == "br") html += "<br/>";
    if (name == "space") {
      // A blank counts as a quarter of the font size: "<space=2em>" at 24 is 48 / 6 = 8 blanks.
      const int blanks = qMax(1, qRound(length(argument(arguments, {}), size, size) / (size / 4)));
      html += QString("&nbsp;").repeated(blanks);
    }
    if (name == "sprite" && !closes) {
      html += image(arguments, size, style.colors.isEmpty() ? color : style.colors.last());
    }
    if (name == "size") {
      // Measured against the size in force, so sizes nest: 50% within 50% of 24 is 6.
      if (!closes)
        style.sizes.push_back(length(argument(arguments, {}), size, size));
      else if (!style.sizes.isEmpty())
        style.sizes.pop_back();
    }
    // Both spellings share one pile, so "</color>" also ends "<#FF8800>".
    if (name == "color" || name.startsWith('#')) {
      if (!closes)
        style.colors.push_back(name == "color" ? argument(arguments, {}) : name);
      else if (!style.colors.isEmpty())
        style.colors.pop_back();
    }
  }
  return html + run(markup.mid(read), style);
}

}  // namespace RichText
