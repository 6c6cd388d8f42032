/*
 * Reveals a text by moving the border between a visible and a transparent part. Setup and Show
 * both cancel the running tween first, so two texts never write to the label in turn.
 */
#include "first_steps/found_club/TextRevealer.h"

#include "platform/items/RichText.h"
#include "platform/motion/Tween.h"

void TextRevealer::Setup(Label& label, const QString& text, std::function<void()> onFinish) {
  constexpr double lettersInSecond = 150;
  constexpr double delay = 0.1;
  tweens().cancel(*this);
  // The letters to come are there but transparent, so lines don't break anew while the text grows.
  // The watch tells whether the label still exists, as the tween may outlive it.
  const auto say = [&label, text, watch = label.watch()](double letters) {
    if (watch.expired()) return;
    const QString toCome = "<color=#00000000>" + RichText::plain(text.mid(int(letters))) + "</color>";
    label.setText(RichText::plain(text.left(int(letters))) + toCome);
  };
  say(0);
  // The duration grows with the text: 300 letters take two seconds.
  tween::value(*this, 0, double(text.size()), double(text.size()) / lettersInSecond, say)
      .delay(delay)
      .onEnd([&label, text, onFinish = std::move(onFinish), watch = label.watch()] {
        if (!watch.expired()) label.setPlainText(text);
        if (onFinish) onFinish();
      });
}

void TextRevealer::Show(Label& label, const QString& text) {
  tweens().cancel(*this);
  label.setPlainText(text);
}
