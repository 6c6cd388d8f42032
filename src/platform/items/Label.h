#pragma once

#include "platform/scene/Look.h"
#include "platform/scene/SceneItem.h"

class QQuickText;

/// Text on screen, with the markup of RichText, in one of the styles of Look. Without a width of its own it is as large
/// as its text; with one, a longer text gets smaller, and is cut in the end.
class Label : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QString text READ text WRITE setText NOTIFY changed)
  Q_PROPERTY(QString term READ term WRITE setTerm NOTIFY changed)
  Q_PROPERTY(QFont font READ font WRITE setFont NOTIFY changed)
  Q_PROPERTY(QColor color READ color WRITE setColor NOTIFY changed)
  Q_PROPERTY(bool wraps MEMBER wraps_ NOTIFY changed)
  Q_PROPERTY(Align align READ align WRITE setAlign NOTIFY changed)
  Q_PROPERTY(Across across MEMBER across_ NOTIFY changed)
  Q_PROPERTY(bool isOutlined MEMBER isOutlined_ NOTIFY changed)

 public:
  enum class Align { Left, Center, Right };  // in a right-to-left language Left is where reading starts
  Q_ENUM(Align)
  enum class Across { Top, Middle, Bottom };
  Q_ENUM(Across)

  explicit Label(QQuickItem* parent = nullptr);

  QString text() const { return text_; }
  void setText(const QString& markup);
  void setPlainText(const QString& text);
  /// What the user reads, without markup.
  QString shownText() const;

  /// A text of the translation table: it follows the language.
  QString term() const { return term_; }
  void setTerm(const QString& term);

  QFont font() const { return font_; }
  void setFont(const QFont& font);

  QColor color() const { return color_; }
  void setColor(const QColor& color);

  Align align() const { return align_; }
  void setAlign(Align align);

  /// Whether the text has the room that it needs.
  bool fits() const;
  /// The width that the text would take on one line.
  double preferredWidth();

 Q_SIGNALS:
  void changed();

 protected:
  void componentComplete() override;
  void geometryChange(const QRectF& now, const QRectF& before) override;
  void updatePolish() override;

 private:
  void apply(double fontSize);
  void layOut();
  /// Until the text fits.
  void shrink();

  QQuickText* glyphs_;
  QString text_;
  QString term_;
  QFont font_ = Look::body();
  double shownFontSize_ = 0;
  QColor color_ = Look::white();
  bool wraps_ = false;
  bool isOutlined_ = false;
  Align align_ = Align::Left;
  Across across_ = Across::Middle;
};
