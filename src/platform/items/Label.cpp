#include "platform/items/Label.h"

#include <QtQuick/private/qquicktext_p.h>
#include <QtQuick/private/qquicktranslate_p.h>
#include <QRegularExpression>
#include <algorithm>

#include "platform/Translations.h"
#include "platform/items/RichText.h"
#include "platform/scene/Mirror.h"
#include "platform/scene/Stage.h"

namespace {

/// A line goes in the direction of its first letter, or to the right without one. Here that is wrong for "2 / 5", for
/// a score such as "3-2" (the home side stands at the right), for "+11" and "#6", for a sign before a name, and for
/// Arabic that begins with a name: marks set it right.
QString readFromTheRight(const QString& text) {
  constexpr QChar fromRight(0x200F), fromLeft(0x200E);
  static const QRegularExpression score("(?<=\\d)-(?=\\d)"), sign("(?<![\\w=<])([+#-])(?=\\d)");
  const auto has = [](const QString& line, auto... directions) {
    return std::any_of(line.begin(), line.end(), [=](QChar c) { return ((c.direction() == directions) || ...); });
  };
  QStringList lines = text.split('\n');
  for (QString& line : lines) {
    const QString shown = RichText::withoutTags(line);
    const bool isLatin = has(shown, QChar::DirL) && !has(shown, QChar::DirAL, QChar::DirR);
    if (line.isEmpty() || (isLatin && !line.startsWith("<sprite"))) continue;
    if (!isLatin) line.replace(score, "-" + QString(fromRight)).replace(sign, QString(fromLeft) + "\\1");
    line = fromRight + line;
    if (isLatin) line += fromLeft;  // a full stop at its end stays there
  }
  return lines.join('\n');
}

/// How much narrower than they are made the letters are drawn; most never need it.
QQuickScale* narrowing(const QQuickText& glyphs) {
  return glyphs.findChild<QQuickScale*>({}, Qt::FindDirectChildrenOnly);
}

void squeeze(QQuickText& glyphs, double share) {
  QQuickScale* scale = narrowing(glyphs);
  if (!scale) {
    if (share == 1) return;
    scale = new QQuickScale(&glyphs);
    scale->appendToItem(&glyphs);
  }
  scale->setXScale(share);
}

QString withoutLastPicture(const QString& markup) {
  static const QRegularExpression last("(?<=[^\\s>])\\s*<sprite[^<>]*>$");  // not where it stands alone
  return QString(markup).remove(last);
}

const QRegularExpression& words() {
  static const QRegularExpression betweenTags("(?<=^|>)[^<>]+");
  return betweenTags;
}

/// A sentence ends in dots where its room does.
QString begun(const QString& markup, qsizetype letters) {
  for (auto found = words().globalMatch(markup); found.hasNext();) {
    const QRegularExpressionMatch next = found.next();
    const QString whole = RichText::withoutTags(next.captured());
    if (whole.size() > letters) {
      return markup.left(next.capturedStart()) + RichText::plain(whole.left(letters).trimmed()) + "…";
    }
    letters -= whole.size();
  }
  return markup;
}

/// A text with a picture in it, such as a name and its flag, can't end in dots by itself: its longest words do.
QString shortened(const QString& markup, double share) {
  constexpr qsizetype longestName = 40;  // letters
  const qsizetype letters = RichText::withoutTags(markup).size();
  if (letters > longestName && !markup.endsWith('>')) return begun(markup, qsizetype(double(letters) * share));
  QRegularExpressionMatch longest;
  for (auto found = words().globalMatch(markup); found.hasNext();) {
    const QRegularExpressionMatch next = found.next();
    if (next.capturedLength() > longest.capturedLength()) longest = next;
  }
  const QString whole = RichText::withoutTags(longest.captured());
  const QString begin = whole.left(qsizetype(double(whole.size()) * share)).trimmed();
  return QString(markup).replace(longest.capturedStart(), longest.capturedLength(), RichText::plain(begin) + "…");
}

constexpr double narrowest = 0.75;  // a line may be squeezed so far

/// One that is too long for its line even in the smallest letters.
bool hasEndlessWord(const QQuickText& glyphs) {
  const double needed = glyphs.contentWidth() * std::min(1.0, Look::least() / double(glyphs.font().pixelSize()));
  if (needed <= glyphs.width()) return false;
  return RichText::withoutTags(glyphs.text()).contains(' ') || needed * narrowest > glyphs.width();
}

/// While it exists, the text is not laid out: otherwise that would happen for each property that is set.
class AllAtOnce {
 public:
  explicit AllAtOnce(QQuickText& glyphs) : glyphs_(glyphs) { glyphs_.classBegin(); }
  ~AllAtOnce() { glyphs_.componentComplete(); }
  AllAtOnce(const AllAtOnce&) = delete;
  AllAtOnce& operator=(const AllAtOnce&) = delete;

 private:
  QQmlParserStatus& glyphs_;
};

}  // namespace

Label::Label(QQuickItem* parent) : SceneItem(parent), glyphs_(new QQuickText(this)) {
  // Pictures inside of a text are asked for through its context.
  QQmlEngine::setContextForObject(glyphs_, stage().engine().rootContext());
  Mirror::keepUpright(*glyphs_);
  connect(this, &Label::changed, this, &Label::layOut);
  connect(&translations(), &Translations::languageChanged, this, [this] {
    if (!term_.isEmpty()) setText(translations().text(term_));
    layOut();  // the other texts may have to change sides
  });
}

void Label::setText(const QString& markup) {
  if (text_ == markup) return;
  text_ = markup;
  Q_EMIT changed();
}

void Label::setPlainText(const QString& text) { setText(RichText::plain(text)); }

QString Label::shownText() const { return RichText::withoutTags(text_); }

void Label::setTerm(const QString& term) {
  term_ = term;
  setText(translations().text(term));
}

void Label::setFont(const QFont& font) {
  if (font_ == font) return;
  font_ = font;
  Q_EMIT changed();
}

void Label::setColor(const QColor& color) {
  if (color_ == color) return;
  color_ = color;
  Q_EMIT changed();
}

void Label::setAlign(Align align) {
  if (align_ == align) return;
  align_ = align;
  Q_EMIT changed();
}

double Label::preferredWidth() {
  layOut();
  return glyphs_->implicitWidth();
}

void Label::componentComplete() {
  SceneItem::componentComplete();
  layOut();
}

void Label::geometryChange(const QRectF& now, const QRectF& before) {
  SceneItem::geometryChange(now, before);
  if (now.size() != before.size()) polish();
}

void Label::updatePolish() {
  const QQuickScale* narrower = narrowing(*glyphs_);
  const bool isNarrowed = narrower && narrower->xScale() < 1;  // then the text item is wider than the label
  const bool hasItsWidth = !widthValid() || (!isNarrowed && glyphs_->width() == width());
  const bool hasItsHeight = !heightValid() || glyphs_->height() == height();
  if (!hasItsWidth || !hasItsHeight) layOut();
}

void Label::apply(double fontSize) {
  // Set outside of AllAtOnce: QQuickText ignores these changes there unless the text changes, too.
  const bool atLeft = align_ == (Mirror::isOn() ? Align::Right : Align::Left);
  glyphs_->setHAlign(align_ == Align::Center ? QQuickText::AlignHCenter
                     : atLeft                ? QQuickText::AlignLeft
                                             : QQuickText::AlignRight);
  glyphs_->setVAlign(across_ == Across::Middle ? QQuickText::AlignVCenter
                     : across_ == Across::Top  ? QQuickText::AlignTop
                                               : QQuickText::AlignBottom);
  glyphs_->setColor(color_);
  glyphs_->setStyle(isOutlined_ ? QQuickText::Outline : QQuickText::Normal);
  glyphs_->setStyleColor(Look::ink());

  const AllAtOnce setting(*glyphs_);
  const bool breaksWords = wraps_ && glyphs_->wrapMode() == QQuickText::Wrap;
  if (!breaksWords) glyphs_->setWrapMode(wraps_ ? QQuickText::WordWrap : QQuickText::NoWrap);
  glyphs_->setElideMode(QQuickText::ElideNone);
  squeeze(*glyphs_, 1);

  shownFontSize_ = fontSize;
  QFont font = font_;
  font.setPixelSize(qMax(1, qRound(fontSize)));
  glyphs_->setFont(font);
  const bool isRich = RichText::isMarkup(text_);
  const QString text = Mirror::isOn() ? readFromTheRight(text_) : text_;
  glyphs_->setTextFormat(isRich ? QQuickText::RichText : QQuickText::PlainText);
  // Nobody reads a line of more letters; laying out a name without end would hold the frame.
  constexpr int longestLine = 300;
  const QString plain = isRich ? QString() : RichText::withoutTags(text);  // only such a text can end in "…"
  glyphs_->setText(isRich ? RichText::toHtml(text, fontSize, color_.name()) : wraps_ ? plain : plain.left(longestLine));
}

bool Label::fits() const {
  const double slack = 0.5;
  if (glyphs_->elideMode() != QQuickText::ElideNone) return false;
  const QQuickScale* narrower = narrowing(*glyphs_);
  const double needed = wraps_ ? glyphs_->contentWidth() : glyphs_->implicitWidth();
  if (needed * (narrower ? narrower->xScale() : 1) > width() + slack) return false;
  return !wraps_ || glyphs_->contentHeight() <= height() + slack;
}

void Label::layOut() {
  if (!isComponentComplete()) return;

  if (glyphs_->wrapMode() == QQuickText::Wrap) glyphs_->setWrapMode(QQuickText::WordWrap);
  apply(font_.pixelSize());
  const bool hasOwnWidth = widthValid();
  if (hasOwnWidth)
    glyphs_->setWidth(width());
  else
    glyphs_->resetWidth();
  if (wraps_ && hasOwnWidth && hasEndlessWord(*glyphs_)) glyphs_->setWrapMode(QQuickText::Wrap);
  setImplicitSize(glyphs_->implicitWidth(), glyphs_->implicitHeight());
  if (heightValid())
    glyphs_->setHeight(height());
  else
    glyphs_->resetHeight();

  if (hasOwnWidth && !fits()) shrink();
}

void Label::shrink() {
  const double wanted = font_.pixelSize();
  // What is too long at its smallest is not tried at every size between.
  apply(qMin<double>(Look::least(), wanted));
  if (!fits()) {
    const double share = std::min(1.0, width() / glyphs_->implicitWidth());
    if (!wraps_ && share < narrowest && RichText::isMarkup(text_)) {
      const QString whole = text_;
      text_ = withoutLastPicture(whole);
      apply(shownFontSize_);
      if (width() >= narrowest * glyphs_->implicitWidth()) {  // without its flag the name needn't be cut
        apply(wanted);
        if (!fits()) shrink();
        text_ = whole;
        return;
      }
      const auto isTooLong = [this] { return glyphs_->implicitWidth() * narrowest > width(); };
      for (double left = share / narrowest; isTooLong() && left * double(whole.size()) > 1; left *= 0.9) {
        text_ = shortened(whole, left);
        apply(shownFontSize_);
      }
      text_ = whole;
    }
    const double drawn = std::clamp(width() / glyphs_->implicitWidth(), narrowest, 1.0);
    const bool isCut = share < narrowest || (wraps_ && shownText().contains(' '));
    if (isCut) glyphs_->setElideMode(QQuickText::ElideRight);
    if (isCut && wraps_) return;
    glyphs_->setWidth(width() / drawn);  // what is cut is narrow, too: more of it is read
    return squeeze(*glyphs_, drawn);
  }
  for (double size = wanted; size > Look::least();) {
    size = qMax<double>(Look::least(), size - qMax(1.0, size * 0.06));
    apply(size);
    if (fits()) return;
  }
}
