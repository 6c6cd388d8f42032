#pragma once

#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"

/// Every way to the daily training leads through here: it asks whether the training is due, and opens the training or,
/// until then, the report of the last one.
class TrainingRedirect_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(TrainingRedirect_SlideBehaviour)
  WIDGET(Waiting, waiting)

 protected:
  void OnShow() override;
};
