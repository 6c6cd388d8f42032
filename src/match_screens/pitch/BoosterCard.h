#pragma once

#include "platform/items/Label.h"
#include "platform/items/Picture.h"
#include "records/MatchReport.h"
#include "ui/widgets/controls/MainButton.h"

/// A card in the manager's hand. A tap raises it, its button plays it.
class BoosterCard : public SceneItem, public PressHandler {
  Q_OBJECT
  QML_NAMED_ELEMENT(BoosterCardBehaviour)
  WIDGET(Picture, boosterGrapic)
  WIDGET(Label, cardTitle)
  WIDGET(MainButton, activateButton)
  Q_PROPERTY(QColor colour MEMBER colour NOTIFY colourChanged)
  Q_PROPERTY(bool isRaised READ isRaised WRITE Raise NOTIFY raisedChanged)

 public:
  using MatchBooster = Zarvo::MatchBooster;
  struct Kind {
    const char *term, *icon;
  };
  static const Kind& KindOf(MatchBooster booster);

  void SetCard(MatchBooster type);
  bool isRaised() const { return isRaised_; }
  void Raise(bool isRaised);
  /// Between the order and the minute that tells of it.
  void SetPending(bool isPending);

  QColor colour;
  std::function<void()> OnTap, OnActivate;

  void pointerClick(const PointerEvent&) override {
    if (OnTap) OnTap();
  }

 Q_SIGNALS:
  void colourChanged();
  void raisedChanged();

 private:
  bool isRaised_ = false;
};
