#pragma once

#include <functional>

#include "platform/items/Label.h"

/// Lets a label say its text letter by letter. The words stand in their places from the first.
class TextRevealer : public Owner {
 public:
  /// Another text takes the place of the one that is being said.
  void Setup(Label& label, const QString& text, std::function<void()> onFinish = {});
  /// Shows the whole text at once.
  void Show(Label& label, const QString& text);
};
