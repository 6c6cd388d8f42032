#pragma once

#include "ui/navigation/Slide.h"
#include "ui/widgets/controls/MainButton.h"

/// For testers: which game server to log in to.
class ServerSelect_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(ServerSelect_SlideBehaviour)
  WIDGET(MainButton, live)
  WIDGET(MainButton, dev)
  WIDGET(MainButton, test)
  WIDGET(MainButton, local)

 protected:
  void OnShow() override;
};
