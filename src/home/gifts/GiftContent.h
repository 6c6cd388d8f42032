#pragma once

#include "home/gifts/GiftPanel.h"
#include "platform/scene/OptionalWidget.h"
#include "ui/modals/ModalContent.h"
#include "ui/modals/StaffPortrait.h"
#include "ui/widgets/clubs/TeamFigures.h"

/// A login gift with all that lies around it.
struct GiftModal {
  const char* modal;
  LoginGift gift;
  QPointer<GiftPanel> home = {};  // where it waits

  /// The modal for what the gift has to show now.
  static const char* of(const LoginGift& gift);
};

/// Behind the four templates of login gifts: a gift that is ready is claimed, any other one can be looked at and flies
/// back to its place on the home screen.
class GiftContent : public SceneItem, public ModalContent<GiftModal> {
  Q_OBJECT
  QML_NAMED_ELEMENT(GiftContentBehaviour)
  WIDGET(SceneItem, scene)  // all but the prize
  WIDGET(SceneItem, prize)
  OPTIONAL_WIDGET(GiftCountdown, countdown)
  OPTIONAL_WIDGET(MainButton, claimButton)
  OPTIONAL_WIDGET(MainButton, closeButton)
  OPTIONAL_WIDGET(TeamFigures, team)
  OPTIONAL_WIDGET(StaffPortrait, secretary)

  Q_PROPERTY(int day READ day NOTIFY changed)
  Q_PROPERTY(bool isReady READ isReady NOTIFY changed)
  Q_PROPERTY(bool isTomorrow READ isTomorrow NOTIFY changed)
  Q_PROPERTY(QString promise READ promise CONSTANT)

 public:
  void Set(const GiftModal& opened) override;

  int day() const;  // of the first four, or of the campaign
  bool isReady() const { return gift_.isReady(); }
  bool isTomorrow() const;
  QString promise() const;  // of the campaign
  Q_INVOKABLE QString NameOfDay(int day) const;
  Q_INVOKABLE QString TimeBetween(int today, int day) const;
  Q_INVOKABLE void PlayPadlockOpens() const;

 Q_SIGNALS:
  void changed();

 private:
  void Claim();
  void FlyHome();

  LoginGift gift_;
  QPointer<GiftPanel> home_;
};
