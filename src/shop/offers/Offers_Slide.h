#pragma once

#include "ui/navigation/Slide.h"
#include "ui/widgets/controls/MainButton.h"

/// Rewards without paying: a film on the stadium's screen, and tasks beside it.
class Offers_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(Offers_SlideBehaviour)
  WIDGET(MainButton, videoButton)
  WIDGET(MainButton, tasksButton)
  Q_PROPERTY(bool hasVideo MEMBER hasVideo_ NOTIFY changed)

 Q_SIGNALS:
  void changed();

 protected:
  void OnShow() override;

 private:
  void SetVideoButton();
  void SetOfferWallButton();

  bool hasVideo_ = false;
};
