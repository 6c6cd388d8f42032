#pragma once

#include "platform/items/Label.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/controls/MainButton.h"

/// The first page of every start. It logs the device in; when that fails, it says so and offers to try again. Its
/// picture stays until the next page stands behind it.
class Connecting_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Connecting_SlideBehaviour)
  WIDGET(SceneItem, picture)
  WIDGET(SceneItem, connecting)
  WIDGET(SceneItem, failed)
  WIDGET(Label, connectingText)
  WIDGET(Label, dots)
  WIDGET(Label, errorText)
  WIDGET(MainButton, retryBtn)

 public:
  static constexpr double minConnectTime = 0.5;  // seconds in which the page can be seen at all

  void Connect();

 protected:
  void OnShow() override;

 private:
  void ShowConnecting();
  void ShowFail(const QString& reason);
  void MoveDots();
  void FadePicture();

  double shownAt_ = 0;
  int dotCount_ = 0;
};
