/*
 * Declares the account page and the settings that it loads with one server call. The private Show
 * methods fill the widgets, and QML reads isSafe, which follows the links to Google and Facebook
 * through the signal linked.
 */
#pragma once

#include "core/util/LocalizeHelper.h"
#include "platform/items/Toggle.h"
#include "settings/LoginLink.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/controls/MainButton.h"

struct GameSettings {
  static constexpr auto call = "user/get-settings";

  QString email;
  std::vector<LocalizeHelper::Language> languages;
};

/// The account: how its club is kept safe, the language, the sound, the e-mail address, and the rules.
class GameSettings_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(GameSettings_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(ShirtPicture, shirt)
  WIDGET(LoginLink, google)
  WIDGET(LoginLink, facebook)
  WIDGET(MainButton, languageButton)
  WIDGET(Picture, languageFlag)
  WIDGET(Toggle, sound)
  WIDGET(Label, email)
  WIDGET(MainButton, emailButton)
  WIDGET(Label, versionNumber)
  WIDGET(MainButton, termsButton)
  WIDGET(MainButton, privacyPolicyButton)
  WIDGET(Label, managerId)
  WIDGET(MainButton, restartAccountButton)
  WIDGET(MainButton, closeAccountButton)
  WIDGET(SceneItem, forMakers)  // what only they need
  WIDGET(MainButton, debugTutorialButton)
  WIDGET(MainButton, buttonDebugLocalPush)
  Q_PROPERTY(bool isSafe READ isSafe NOTIFY linked)  // with one login at least

 public:
  // OnShow has to run at each showing, so that the settings are loaded anew.
  GameSettings_Slide() { onlyRunOnShowOnce = false; }
  QString GetSlideName() const override;
  bool isSafe() const { return isSafe_; }

 Q_SIGNALS:
  // Sent whenever ShowLinks has run, even if isSafe stays the same.
  void linked();

 protected:
  void componentComplete() override;
  void OnShow() override;

 private:
  void ShowLanguage(const std::vector<LocalizeHelper::Language>& languages);
  void ShowSound();
  void ShowLinks();
  void ShowGoogle();
  void ShowFacebook();

  // As the server sent it, so empty where there is no address.
  QString savedEmail_;
  // Stays false until ShowLinks has run for the first time, even for a club that is linked.
  bool isSafe_ = false;
};
