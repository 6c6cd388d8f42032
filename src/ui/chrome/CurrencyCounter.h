#pragma once

#include "ui/widgets/controls/MainButton.h"

/// What the user owns of one currency. It counts to a new amount, so that he sees that something came or went.
class CurrencyCounter : public MainButton {
  Q_OBJECT
  QML_NAMED_ELEMENT(CurrencyCounterBehaviour)
  Q_PROPERTY(bool isAbbreviated MEMBER isAbbreviated_)
  Q_PROPERTY(double popScale MEMBER popScale_)

 public:
  static constexpr double CURRENCY_ANIMATION_SPEED = 0.5;  // seconds
  static constexpr double CURRENCY_ANIMATION_DELAY = 0.8;  // seconds

  void show(qint64 amount);
  /// A further count goes on from where the one before was heading.
  void countTo(qint64 amount);
  /// What is shown or being counted to.
  qint64 currentlyDisplayed() const { return displayed_; }

 private:
  void write(double amount);

  bool isAbbreviated_ = false;
  double popScale_ = 0.5;
  qint64 displayed_ = 0;
};
