#pragma once

#include "club/kit/KitSelector.h"
#include "ui/navigation/Slide.h"
#include "ui/widgets/Waiting.h"

/// The user changes what his club wears at home, away or in goal. The server refuses kits that look alike.
class KitSelection_Slide : public Slide {
  Q_OBJECT
  QML_NAMED_ELEMENT(KitSelection_SlideBehaviour)
  WIDGET(Waiting, waiting)
  WIDGET(KitSelector, kitSelector)
  WIDGET(MainButton, confirm)
  WIDGET(MainButton, cancel)
  WIDGET(SceneItem, error)

 public:
  enum class KIT_TYPE { PRIMARY, SECONDARY, KEEPERARY };

  QString GetSlideName() const override;
  static KIT_TYPE KitType();

 protected:
  void OnShow() override;

 private:
  void SendKit();
};

struct KitPage {
  KitSelection_Slide::KIT_TYPE kit = KitSelection_Slide::KIT_TYPE::PRIMARY;
};

inline void read(const Json& json, KitPage& told) {
  int kit = 0;
  if (Members{json}.ifReadable("primary", kit)) told.kit = KitSelection_Slide::KIT_TYPE(std::clamp(kit, 0, 2));
}
