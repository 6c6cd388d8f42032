/*
 * Stands in for the system's keyboard and sends its input to the focused field. Letters gather in
 * one word, which is shown as composed text until commit() writes it.
 */
#pragma once

#include <QtGui/private/qinputmethod_p.h>
#include <qpa/qplatforminputcontext.h>

#include <QGuiApplication>
#include <QInputMethodEvent>

/// The keyboard of a phone: it slides in for a field, can be closed by its user, and composes whole words where the
/// field lets it.
class PhoneKeyboard : public QPlatformInputContext {
 public:
  // Qt asks this context instead of the platform's as long as it is set, so only one keyboard can
  // be in use at a time.
  PhoneKeyboard() { QInputMethodPrivate::get(QGuiApplication::inputMethod())->testContext = this; }
  ~PhoneKeyboard() override { QInputMethodPrivate::get(QGuiApplication::inputMethod())->testContext = nullptr; }

  void type(const QString& letters) {
    QInputMethodQueryEvent question(Qt::ImHints);
    QCoreApplication::sendEvent(QGuiApplication::focusObject(), &question);
    word_ += letters;
    // A field without prediction gets its letters written at once. In others "a" and then "b" show
    // "a" and "ab" as composed text, and nothing is written before commit().
    const bool isWritten = question.value(Qt::ImHints).toInt() & Qt::ImhNoPredictiveText;
    isWritten ? commit() : send(word_, {});
  }
  // The word is emptied before the event goes out, so a commit or reset that the field causes
  // meanwhile can't write it twice.
  void commit() override { send({}, std::exchange(word_, {})); }
  void reset() override { word_.clear(); }

  bool isValid() const override { return true; }
  bool isInputPanelVisible() const override { return isOpen; }
  void showInputPanel() override { isOpen = true; }
  void hideInputPanel() override { isOpen = false; }

  bool isOpen = false;

 private:
  static void send(const QString& composed, const QString& written) {
    QInputMethodEvent event(composed, {});
    event.setCommitString(written);
    if (QObject* field = QGuiApplication::focusObject()) QCoreApplication::sendEvent(field, &event);
  }

  QString word_;
};
