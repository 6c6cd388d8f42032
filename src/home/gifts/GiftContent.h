#pragma once

#include "home/gifts/GiftPanel.h"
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
  // Each template has some of these.
  Q_PROPERTY(GiftCountdown* countdown MEMBER countdown)
  Q_PROPERTY(MainButton* claimButton MEMBER claimButton)
  Q_PROPERTY(MainButton* closeButton MEMBER closeButton)
  Q_PROPERTY(TeamFigures* team MEMBER team)
  Q_PROPERTY(StaffPortrait* secretary MEMBER secretary)

  Q_PROPERTY(int day READ day NOTIFY changed)
  Q_PROPERTY(bool isReady READ isReady NOTIFY changed)
  Q_PROPERTY(bool isTomorrow READ isTomorrow NOTIFY changed)
  Q_PROPERTY(QString promise READ promise CONSTANT)

 public:
  void Set(const GiftModal& opened) override;

  int day() const;  // of the first four, or of the campaign
  bool isReady() const { return gift_.isReady(); }
  bool isTomorrow() const;  // at the latest
  QString promise() const;  // of the campaign
  Q_INVOKABLE QString nameOfDay(int day) const;
  Q_INVOKABLE QString timeOf(int day) const;
  Q_INVOKABLE void PlayPadlockOpens() const;

  GiftCountdown* countdown = nullptr;
  MainButton* claimButton = nullptr;
  MainButton* closeButton = nullptr;
  TeamFigures* team = nullptr;
  StaffPortrait* secretary = nullptr;

 Q_SIGNALS:
  void changed();

 private:
  void Claim();
  void FlyHome();

  LoginGift gift_;
  QPointer<GiftPanel> home_;
};
