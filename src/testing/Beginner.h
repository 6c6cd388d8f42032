#pragma once

#include <QString>
#include <functional>

class Life;
class MainButton;
class TutorialHandController;

/// Somebody who only does what he is shown: he follows the hand, then the arrow, then the green button.
class Beginner {
 public:
  struct Step {
    QString name;
    std::function<void()> take;
  };

  explicit Beginner(Life& life) : life_(life) {}

  /// False when nothing leads there.
  bool goOnUntil(const std::function<bool()>& isThere);

  /// Can be replaced, to do something else before or instead of the step.
  std::function<void(const Step&)> onStep = [](const Step& step) { step.take(); };
  /// Skips the match, and with it the last lessons.
  bool isImpatient = false;

 private:
  /// None while he can only watch.
  Step next();
  Step to(MainButton& button);
  Step follow(const TutorialHandController& hand);

  Life& life_;
};
