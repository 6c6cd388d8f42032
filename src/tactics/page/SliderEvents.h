#pragma once

#include "platform/items/Label.h"
#include "platform/items/Slider.h"

/// The mentality, from catenaccio below to all-out attack above. Before a match it is saved when the finger is lifted;
/// during a match it becomes an order.
class SliderEvents : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(SliderEventsBehaviour)
  WIDGET(Slider, slider)
  WIDGET(Label, text_Stance)

 public:
  /// While the user slides, and once for the first value.
  std::function<void(int)> OnStance;
  /// Only in a running match.
  std::function<void(int)> OnChange;

  void SetUpSlider(bool liveMatch);
  /// The club's mentality until now.
  void StartSliderValue(int mentality);

 private:
  void Change(int mentality);
  void Save();

  bool liveMatch_ = false;
  int saved_ = 0;
};
