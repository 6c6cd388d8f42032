#pragma once

#include "core/util/LocalizeHelper.h"
#include "platform/items/Toggle.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"
#include "ui/widgets/clubs/ShirtPicture.h"
#include "ui/widgets/controls/MainButton.h"

struct GameSettings {
  QString email;
  std::vector<LocalizeHelper::Language> languages;
};

/// A login that keeps the club safe: made or not yet.
class LoginLink : public SceneItem {
  Q_OBJECT
  QML_NAMED_ELEMENT(LoginLinkBehaviour)
  WIDGET(Label, description)
  WIDGET(MainButton, button)
  Q_PROPERTY(bool isLinked MEMBER isLinked_ NOTIFY changed)

 public:
  explicit LoginLink(QQuickItem* parent = nullptr) : SceneItem(parent) {}

  /// As whom the user is known there.
  void ShowLinked(const QString& as);
  void ShowOffer(const char* term);
  bool isLinked() const { return isLinked_; }

 Q_SIGNALS:
  void changed();

 private:
  bool isLinked_ = false;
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
  Q_PROPERTY(bool isSafe READ isSafe NOTIFY linked)  // with one login at least

 public:
  explicit GameSettings_Slide(QQuickItem* parent = nullptr) : Slide(parent) { onlyRunOnShowOnce = false; }
  QString GetSlideName() const override;
  bool isSafe() const { return isSafe_; }

 Q_SIGNALS:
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

  QString savedEmail_;
  bool isSafe_ = false;
};
