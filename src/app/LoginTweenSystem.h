#pragma once

#include "platform/items/Picture.h"
#include "ui/widgets/controls/MainButton.h"

/// How a choice of logins comes in and goes out: the logo rolls into the middle, the buttons follow one by one. A light
/// runs over the one that is pressed.
class LoginTweenSystem : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(LoginTweenSystemBehaviour)
  WIDGET(Picture, logo)
  WIDGET(Picture, theRing)  // glows behind the logo
  WIDGET(MainButton, facebookButton)
  WIDGET(MainButton, googleButton)
  WIDGET(MainButton, letmeplayButton)
  WIDGET(SceneItem, facebookSwoosh)  // the lights
  WIDGET(SceneItem, googleSwoosh)
  WIDGET(SceneItem, letMePlaySwoosh)
  WIDGET(SceneItem, backgroundImage)

 public:
  /// The way out.
  void DoTransition();

 protected:
  void onStart() override;
  void onEnable() override;
};
