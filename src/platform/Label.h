#pragma once

#include <QColor>

#include "platform/SceneItem.h"

class QQuickText;

/// Text on screen, with the markup of RichText. Without a width of its own it is as large as its text.
class Label : public SceneItem {
  Q_OBJECT
  QML_ELEMENT
  Q_PROPERTY(QString text READ text WRITE setText NOTIFY changed)
  Q_PROPERTY(QString term READ term WRITE setTerm NOTIFY changed)
  Q_PROPERTY(double fontSize READ fontSize WRITE setFontSize NOTIFY changed)
  Q_PROPERTY(double smallestFontSize MEMBER smallestFontSize_ NOTIFY changed)
  Q_PROPERTY(QColor color READ color WRITE setColor NOTIFY changed)
  Q_PROPERTY(bool isTitle MEMBER isTitle_ NOTIFY changed)
  Q_PROPERTY(bool isBold MEMBER isBold_ NOTIFY changed)
  Q_PROPERTY(bool wraps MEMBER wraps_ NOTIFY changed)
  Q_PROPERTY(Align align READ align WRITE setAlign NOTIFY changed)
  Q_PROPERTY(Across across MEMBER across_ NOTIFY changed)
  Q_PROPERTY(bool hasShadow MEMBER hasShadow_ NOTIFY changed)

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

  double fontSize() const { return fontSize_; }
  void setFontSize(double size);
  /// With a smallest size the text shrinks as far as needed to fit; this is where it came out.
  double shownFontSize() const { return shownFontSize_; }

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

  QQuickText* glyphs_;
  QString text_;
  QString term_;
  double fontSize_ = 24;
  double smallestFontSize_ = 0;
  double shownFontSize_ = 24;
  QColor color_ = Qt::white;
  bool isTitle_ = false;
  bool isBold_ = false;
  bool wraps_ = false;
  bool hasShadow_ = false;
  Align align_ = Align::Left;
  Across across_ = Across::Middle;
};
